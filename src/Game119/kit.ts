import { AudioUtils } from './AudioUtils119';

/** What the widgets of this table have to know of it. */
export const kit = { scene: 'GameScene119', sounds: AudioUtils };
