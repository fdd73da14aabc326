import { AudioUtils } from './AudioUtilsSRDDZ';

/** Data of this game for the common widgets. */
export const kit = { scene: 'SRDDZScene', sounds: AudioUtils };
