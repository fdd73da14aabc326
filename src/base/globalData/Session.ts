import { FRIEND_STATION } from '../facts/lobbyEnums';
import { ROOMMODE_NOCHEAT } from '../GlobalDef';
import { gate } from '../gate/gate';
import { NotificationCenter } from '../NotificationCenter';
import { Identity } from './Identity';
import { struct_game_data, struct_global_user_data, type struct_room_data } from './lobbyRecords';
import {
  MSG_UPDATE_SELF_CHARM,
  MSG_UPDATE_SELF_DIAMOND,
  MSG_UPDATE_SELF_FACE,
  MSG_UPDATE_SELF_GIFT,
  MSG_UPDATE_SELF_GOLD,
  MSG_UPDATE_SELF_POSITION,
  MSG_UPDATE_SELF_SCORE,
  MSG_UPDATE_SELF_TICKET,
} from './notifications';

/** The scenes of the client, and the areas of the lobby. */
export const SCENE_NULL = 0;
export const SCENE_LOGON = 1;
export const SCENE_ROOM = 2;
export const SCENE_GAME = 3;

export const PLAZA_NULL = 0;
export const PLAZA_GOLD = 1;
export const PLAZA_DIAMOND = 2;
export const PLAZA_MATCH = 3;

type Counted =
  | '_long_gold'
  | '_long_score'
  | '_long_charm'
  | '_int_face_id'
  | '_int_gift'
  | '_int_ticket'
  | '_int_diamond';

/** The signed-in user, and their position in the client. */
export class Session extends Identity {
  readonly _the_user_data = new struct_global_user_data();
  /** The game of the edition, with the client versions that the server admits. */
  readonly _the_game_data = new struct_game_data();
  _vector_room_data: struct_room_data[] = [];

  _int_curr_scene = SCENE_NULL;
  _int_curr_plaza = PLAZA_NULL;
  /** The room where the user plays, as kind × 1000 + room id; 0 for none. */
  m_nIsInGame = 0;
  /** Number of the friend room that is being joined. */
  _str_room_id = '';
  _bool_friend_gold = false;
  _bool_replay = false;
  /** Station of the room whose replay is shown. */
  m_nRecordStation = -1;
  m_nSelfBankGold = 0;
  /** Half the milliseconds that a message takes to the gate and back. */
  m_nDelay = 0;
  m_nStartTick = 0;
  m_bIsSwitching = false;
  _bool_need_relogon = false;
  _bool_need_tick = true;

  get_curr_scene() {
    return this._int_curr_scene;
  }

  set_curr_scene(scene: number) {
    this._int_curr_scene = scene;
  }

  get_self_gold() {
    return this._the_user_data._long_gold;
  }

  set_self_gold(gold: number) {
    this.setOwn('_long_gold', gold, MSG_UPDATE_SELF_GOLD);
  }

  set_self_gift(gift: number) {
    this.setOwn('_int_gift', gift, MSG_UPDATE_SELF_GIFT);
  }

  set_self_ticket(ticket: number) {
    this.setOwn('_int_ticket', ticket, MSG_UPDATE_SELF_TICKET);
  }

  get_self_diamond() {
    return this._the_user_data._int_diamond;
  }

  set_self_diamond(diamond: number) {
    this.setOwn('_int_diamond', diamond, MSG_UPDATE_SELF_DIAMOND);
  }

  /**
   * Sets the user's position. The gate is only told of a change, so that its own report is not sent back to
   * it.
   */
  set_self_position(position: number) {
    const before = this.m_nIsInGame;
    this.m_nIsInGame = position;
    if (position !== before) gate.channel.ReportPosition();
    NotificationCenter.postNotification(MSG_UPDATE_SELF_POSITION, 0);
  }

  /**
   * Whether the log-on server's list has a gold room or a friend room of a kind. Gold rooms have lower
   * stations, or a mode of their own.
   */
  find_room_list(kind: number, isFriendRoom = false) {
    return this._vector_room_data.some(({ _int_game_id, _int_station, _int_room_mode }) => {
      if (_int_game_id !== kind) return false;
      if (isFriendRoom) return _int_station === FRIEND_STATION;
      return _int_station < FRIEND_STATION || _int_room_mode === ROOMMODE_NOCHEAT;
    });
  }

  private setOwn(field: Counted, value: number, notification: string) {
    this._the_user_data[field] = value;
    NotificationCenter.postNotification(notification, 0);
  }

  // Scripts may call these names; the client itself needs none of them.
  get_self_score() {
    return this._the_user_data._long_score;
  }
  set_self_score(score: number) {
    this.setOwn('_long_score', score, MSG_UPDATE_SELF_SCORE);
  }
  get_self_charm() {
    return this._the_user_data._long_charm;
  }
  set_self_charm(charm: number) {
    this.setOwn('_long_charm', charm, MSG_UPDATE_SELF_CHARM);
  }
  get_self_face() {
    return this._the_user_data._int_face_id;
  }
  set_self_face(face: number) {
    this.setOwn('_int_face_id', face, MSG_UPDATE_SELF_FACE);
  }
  get_self_gift() {
    return this._the_user_data._int_gift;
  }
  get_self_ticket() {
    return this._the_user_data._int_ticket;
  }
  get_self_position() {
    return this.m_nIsInGame;
  }
}
