import { AudioUtils } from './AudioUtils110';

/** Data of this game for the common widgets. */
export const kit = { scene: 'ERDDZScene', sounds: AudioUtils };
