import { AudioUtils } from './AudioUtils110';

/** What the widgets of this table have to know of it. */
export const kit = { scene: 'ERDDZScene', sounds: AudioUtils };
