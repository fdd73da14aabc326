import { AudioUtils } from './AudioUtils119';

/** The settings of this game for the common widgets. */
export const kit = { scene: 'GameScene119', sounds: AudioUtils };
