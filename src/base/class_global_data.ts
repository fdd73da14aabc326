import { StartUp } from './globalData/StartUp';

export {
  RED_FLAG_COUNT,
  RED_FLAG_INDEX_CHANGEHEAD,
  RED_FLAG_INDEX_HEAD,
  RED_FLAG_STRING,
} from './globalData/Flags';
export { GLOBAL_MAX_GAME_VERSION } from './globalData/Identity';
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
export {
  URL_FLAG_FIRST_INDEX,
  URL_FLAG_NULL,
  URL_FLAG_SECOND_INDEX,
  URL_FLAG_THIRD_INDEX,
} from './globalData/WebRequests';
export * from './globalData/webPaths';
export { SQLData } from './storage/tables';

/**
 * What the whole client shares. Each layer stands on the one before and holds one part of it:
 * - `Identity`: the edition, its servers, this device
 * - `Session`: the signed-in user, and where in the client they are
 * - `Lobby`: games, friends, activities, broadcasts
 * - `Tables`: what the device keeps, wherever it does
 * - `Records`: the account, notices, rules and chats among it
 * - `Orders`: purchases that are not delivered yet
 * - `CachedNumbers`: days, versions and other numbers that the device remembers
 * - `SettingsCache`: volumes, speech, the order of the games
 * - `WebRequests`: signed addresses of web services, links of their pages
 * - `Flags`: red points, addresses of pages
 * - `Services`: what the phone and the web services do for the user
 * - `StartUp`: `init`, and the change of user
 */
export class class_global_data extends StartUp {}

export const g_the_global_data = new class_global_data();
