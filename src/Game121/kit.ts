import { AudioUtils } from './AudioUtilsGUANPAI';

/** Data of this game for the common widgets. */
export const kit = { scene: 'GameSceneGuanPai121', sounds: AudioUtils };
