import { AudioUtils } from './AudioUtils108';

/** What the widgets of this table have to know of it. */
export const kit = { scene: 'GameScene108', sounds: AudioUtils };
