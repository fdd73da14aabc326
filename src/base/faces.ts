import type { Sprite } from '../engine';
import type { HeadData } from './globalData/notifications';

/** Shows players' pictures. The avatar manager takes its place here when it loads, and brings the painters. */
export const faces = { loadHeadImg(_sprite: Sprite, _source: string | HeadData) {} };
