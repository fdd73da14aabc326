import type { Sprite } from '../../engine';
import type { HeadData } from './notifications';

/** Shows players' pictures. `class_face_manager.ts` puts the function in when it loads, and brings the painters. */
export const faces = { loadHeadImg(_sprite: Sprite, _source: string | HeadData) {} };
