import { AudioUtils } from './AudioUtils108';

/** Data of this game for the common widgets. */
export const kit = { scene: 'GameScene108', sounds: AudioUtils };
