import { AudioUtils } from './AudioUtilsSRDDZ';

/** What the widgets of this table have to know of it. */
export const kit = { scene: 'SRDDZScene', sounds: AudioUtils };
