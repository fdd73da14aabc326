/*
 * Makes gallery entries for panels that need a signed-in player. It wraps a staged entry so that
 * the sample player is written to the shared user data before the entry's nodes are created.
 */
import { g_config } from '../src/base/class_config';
import { g_the_global_data } from '../src/base/class_global_data';
import { USER_RIGHT_BINDMOBILE } from '../src/base/facts/lobbyEnums';
import type { Node, NodeData } from '../src/engine';
import type { Entry } from './entries';
import { staged } from './staged';

const player = {
  _int_user_id: 1048576,
  _str_account: 'qfmy2024',
  _str_nick_name_utf8: '清风明月',
  _int_sex: 1,
  _int_face_id: 2,
  _int_user_right: USER_RIGHT_BINDMOBILE,
  _str_mobile: '13812345678',
  _int_experience: 1234,
  _int_pay: 0,
  _long_gold: 1_286_000,
  _int_diamond: 3280,
};

/** A panel for a signed-in player; `changes` are made to the player's data. */
export function signedIn(
  name: string,
  panel: NodeData,
  run: (scene: Node) => void,
  changes: Partial<typeof player> = {},
  ground: Parameters<typeof staged>[1] = 'lobby',
): Entry {
  const entry = staged(name, ground, [panel], run);
  // Filled in on each create, because the entries share one global user data. The changes are
  // assigned last and win: { _int_diamond: 0 } replaces 3280.
  const create = () => {
    g_config.init_parameter(205);
    Object.assign(g_the_global_data._the_user_data, player, changes);
    return entry.create();
  };
  return { name, create };
}
