import { Services } from './globalData/Services';

export * from './globalData/notifications';
export {
  PLAZA_DIAMOND,
  PLAZA_GOLD,
  PLAZA_MATCH,
  PLAZA_NULL,
  SCENE_GAME,
  SCENE_LOGON,
  SCENE_NULL,
  SCENE_ROOM,
} from './globalData/Session';
export * from './globalData/webPaths';

/** What the whole client shares. Each layer below keeps one part of it and stands on the ones before. */
export class class_global_data extends Services {}

export const g_the_global_data = new class_global_data();
