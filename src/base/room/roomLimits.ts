import { g_the_global_data } from '../class_global_data';
import { ROOM_LIMIT, type struct_global_user_data, type struct_room_data } from '../lobby_define';

type Excludes = (user: struct_global_user_data, room: struct_room_data) => boolean;

/** Limits in the order in which a refusal names them. A user exactly at a limit may enter. */
const limits: readonly [bit: number, Excludes][] = [
  [ROOM_LIMIT.ROOM_LIMIT_GOLD_MIN, (user, room) => user._long_gold < room._int_min_gold],
  [ROOM_LIMIT.ROOM_LIMIT_GOLD_MAX, (user, room) => user._long_gold > room._int_max_gold],
  [ROOM_LIMIT.ROOM_LIMIT_SCORE_MIN, (user, room) => user._long_score < room._int_min_score],
  [ROOM_LIMIT.ROOM_LIMIT_SCORE_MAX, (user, room) => user._long_score > room._int_max_score],
  [ROOM_LIMIT.ROOM_LIMIT_CHARM_MIN, (user, room) => user._long_charm < room._int_min_charm],
  [ROOM_LIMIT.ROOM_LIMIT_CHARM_MAX, (user, room) => user._long_charm > room._int_max_charm],
];

/** The first `ROOM_LIMIT` bit that keeps the signed-in user out of the room; 0 if they may enter. */
export function roomLimitFor(room: struct_room_data) {
  const user = g_the_global_data._the_user_data;
  const broken = limits.find(([bit, excludes]) => room._int_limit_mask & bit && excludes(user, room));
  return broken?.[0] ?? 0;
}
