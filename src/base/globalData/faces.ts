import type { Sprite } from '../../engine';
import type { HeadData } from './notifications';

/**
 * Shows players' pictures. `class_face_manager.ts` replaces the empty function when it loads, because it
 * needs the painters.
 */
export const faces = { loadHeadImg(_sprite: Sprite, _source: string | HeadData) {} };
