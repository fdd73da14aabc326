import { AudioUtils } from './AudioUtils115';

/** What the widgets of this table have to know of it. */
export const kit = { scene: 'GameScene115', sounds: AudioUtils };
