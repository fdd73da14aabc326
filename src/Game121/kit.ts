import { AudioUtils } from './AudioUtilsGUANPAI';

/** What the widgets of this table have to know of it. */
export const kit = { scene: 'GameSceneGuanPai121', sounds: AudioUtils };
