import type { tagUserData } from '../GlobalDef';
import { Map as OrderedMap } from '../lobby_define';

/** The players and onlookers at a table of the room. */
export class class_game_table {
  /** Players by chair; null for a chair that was left. */
  readonly _map_table_user_data = new OrderedMap<tagUserData | null>();
  readonly _list_table_look_user_data: tagUserData[] = [];
  _bool_lock = false;
  _int_play_count = 0;
  _int_table_owner = 0;

  sit_down(chair: number, user: tagUserData) {
    this.set_user_data(chair, user);
  }

  set_user_data(chair: number, user: tagUserData | null) {
    this._map_table_user_data.add(chair, user);
  }

  stand_up(chair: number) {
    this.set_user_data(chair, null);
  }

  get_user_data(chair: number) {
    return this._map_table_user_data.find(chair);
  }

  set_lock(isLocked: boolean) {
    this._bool_lock = isLocked;
  }

  clear() {
    this._map_table_user_data.clear();
    this._list_table_look_user_data.length = 0;
  }

  add_look_user(chair: number, user: tagUserData) {
    this.del_look_user(chair, user.dwUserID);
    this._list_table_look_user_data.push(user);
  }

  del_look_user(_chair: number, userId: number) {
    const at = this._list_table_look_user_data.findIndex(({ dwUserID }) => dwUserID === userId);
    if (at >= 0) this._list_table_look_user_data.splice(at, 1);
  }

  /** Players in the order of their chairs, then onlookers in the order in which they came. */
  everybody() {
    const seated = this._map_table_user_data.values().filter((user) => user !== null);
    return [...seated, ...this._list_table_look_user_data];
  }

  // Scripts may call these names; the client itself needs none of them.
  is_lock() {
    return this._bool_lock;
  }
}

/** The tables of a room by id. Each is made when it is first read, because most of them stay empty. */
export const tableList = (count: number) =>
  new Proxy(new Array<class_game_table | null>(count).fill(null), {
    get(tables, id) {
      if (Reflect.get(tables, id) === null) Reflect.set(tables, id, new class_game_table());
      return Reflect.get(tables, id);
    },
  }) as class_game_table[];
