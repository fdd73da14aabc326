import { AudioUtils } from './AudioUtils115';

/** Data of this game for the common widgets. */
export const kit = { scene: 'GameScene115', sounds: AudioUtils };
