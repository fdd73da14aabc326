/*
 * Turns a choice of game, a typed number, an invitation or a shared link into a request to a
 * friend server. The paths that enter a room first find a server among the lobby's rooms, then
 * call `enter_room` of the base class, and only when that returns true leave one action (new
 * table, join or look on) with the room session. A refused entry therefore leaves no action
 * behind. Games with a rule dialog stop at that dialog instead, and `g_the_global_data` carries
 * the room number and the kind of payment onwards.
 */
import {
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_LOOK_USER,
  SUB_GR_USER_REQ_NEW_TABLE,
} from '../base/CMD_Game';
import { g_the_global_data, SCENE_ROOM } from '../base/class_global_data';
import { FRIEND_STATION, type Set as OrderedSet, type struct_room_data } from '../base/lobby_define';
import { g_the_game_room } from '../base/room/class_game_room';
import type { Component } from '../engine';
import { LobbyEntry } from './LobbyEntry';
import { childPanel, type Panel, type RuleDialog } from './panels';
import type { KeyboardLayer } from './popups/KeyboardLayer';
import { lackOfGold, readFee } from './rooms/friendRoomFee';
import { gameOfNumber, isOnServer, isPaidInGold, numberIn, sentJoinText } from './rooms/roomNumbers';

/** A game for a new friend room, and the friends to invite. */
export interface GameChoice {
  m_iSelectKindID: number;
  m_sSelectNumids: OrderedSet<number>;
}

/** A friend who plays, and where. */
interface PlayingFriend {
  m_iServerID: number;
  m_iKindID: number;
  m_iNumid: number;
}

/**
 * Maps a game id to the name of the field that holds its dialog, not to the dialog itself, because
 * the field may be null. `as const` keeps the names literal, so that `ruleDialogFor` can index
 * `this` with them. A new entry needs a field of that name in `LobbyNodes`.
 */
const ruleDialogs = {
  102: 'm_pRuleSRDDZLayer',
  106: 'm_pRule106Layer',
  108: 'm_pRule108Layer',
  110: 'm_pRule110Layer',
  115: 'm_pRule115Layer',
  119: 'm_pRule119Layer',
  121: 'm_pRule121Layer',
  197: 'm_pRule197Layer',
  199: 'm_pRule199Layer',
  205: 'm_pRule205Layer',
  212: 'm_pRule212Layer',
  298: 'm_pRule298Layer',
  299: 'm_pRule299Layer',
} as const;

/** Gold that a purchase brings at least. */
const SMALLEST_PURCHASE = 10_000;

/** Opens friend rooms, and joins those of others: by number, by invitation, or to look on. */
export abstract class LobbyFriendRooms extends LobbyEntry {
  OnFriendOpenRoom(choice?: GameChoice) {
    if (!choice) return;
    const { m_iSelectKindID: kind, m_sSelectNumids: friends } = choice;
    // Game 102 has an entry and goes on to its dialog; a game without one, such as 311, opens its
    // room at once under the stored rules.
    if (!(kind in ruleDialogs)) {
      this.enter_friend_room(kind, friends);
      return;
    }
    const dialog = this.ruleDialogFor(kind);
    // A listed game whose dialog is null opens nothing, and the friend panel stays up because it
    // is hidden only after this check.
    if (!dialog) return;
    this.friendPanel<Panel>('FriendMainLayer')?.ShowLayer(false);
    dialog.m_nKindid = kind;
    dialog.m_setUserids = friends;
    dialog.ShowLayer(true);
  }

  /** Opens a friend room under the rules last stored for the game. */
  enter_friend_room(kind: number, friends: OrderedSet<number>): boolean {
    // Without stored rules the fee check is skipped. A failed check ends here, before a server is
    // chosen.
    const rules = g_the_global_data.get_rule_value(kind, '');
    if (rules && !this.canPay(kind, rules)) return false;
    const servers = this.friendServers(kind);
    // `Math.random()` stays below 1, so the index never reaches the length. With no servers it is
    // 0, which yields undefined, and the method returns false.
    const server = servers[Math.floor(Math.random() * servers.length)];
    return server !== undefined && this.enter_room_new_table(server, friends.values().join());
  }

  enter_room_new_table(room: struct_room_data, friends: string): boolean {
    if (!this.enter_room(room)) return false;
    // Said only after `enter_room` has set up the session for this room; the friends' ids travel
    // as one text.
    g_the_game_room.set_action_type(SUB_GR_USER_REQ_NEW_TABLE, 0, friends);
    return true;
  }

  /** The keyboard has a number. */
  OnFriendJoinRoom({ m_strPassword }: Pick<KeyboardLayer, 'm_strPassword'>) {
    const server = this.serverOf(m_strPassword);
    if (server) this.enter_room_for_invite(server, m_strPassword);
    else this.say('密码输入有误，请检查！');
  }

  /**
   * Finds the game from the number first, then the first friend server of that game that the
   * number fits. Undefined covers both an unknown game and a missing server, so callers need just
   * one check.
   */
  private serverOf(number: string): struct_room_data | undefined {
    const kind = gameOfNumber(g_the_global_data.get_kind_id(), number);
    if (kind === undefined) return undefined;
    return this.friendServers(kind).find((room) => isOnServer(number, room._int_room_id));
  }

  /** `joinText` is the number of a friend room, or an invitation. */
  enter_room_for_invite(room: struct_room_data, joinText: string): boolean {
    // The number and the payment flag are written after this check, so a refused entry leaves the
    // earlier values in place.
    if (!this.enter_room(room)) return false;
    const number = numberIn(joinText);
    g_the_global_data._str_room_id = number;
    g_the_global_data._bool_friend_gold = isPaidInGold(number);
    g_the_game_room.set_action_type(SUB_GR_USER_REQ_JOIN_TABLE, 0, sentJoinText(joinText));
    return true;
  }

  /** Follows a shared link, with its values as texts. */
  doEnterRoomByParams(gameid: string, roomid: string, ...places: string[]) {
    if (g_the_global_data.get_curr_scene() !== SCENE_ROOM) return;
    const room = this.findRoom(Number(gameid), Number(roomid));
    if (!room) return;
    // The parts are joined with dots: "102", "5" and "123456" become "102.5.123456". The flag is
    // true only if entry has begun; until the game starts or entry fails, it keeps `holdRoom` from
    // replacing the session's room.
    this.m_bGettingShareParm = this.enter_room_for_invite(room, [gameid, roomid, ...places].join('.'));
  }

  OnFriendLook(friend?: PlayingFriend) {
    const room = friend && this.findRoom(friend.m_iKindID, friend.m_iServerID);
    if (room) this.enter_room_look_user(room, friend.m_iNumid);
  }

  enter_room_look_user(room: struct_room_data, userId: number): boolean {
    if (!this.enter_room(room)) return false;
    // Here the second argument names the user to watch, and the text stays empty; the other two
    // actions pass 0 and a text.
    g_the_game_room.set_action_type(SUB_GR_USER_REQ_LOOK_USER, userId, '');
    return true;
  }

  /** Who was short of gold for a friend room and has bought some goes there now. */
  autoEnterFriendRoom() {
    const gold = g_the_global_data.get_self_gold();
    const before = Number.parseInt(g_the_global_data.get_config_value('self_gold', String(gold)), 10);
    // With 3000 stored, 13000 now gives 10000 and goes on, while 12999 stops. If no amount is
    // stored, the difference is 0. The negated `>=` also stops on NaN, which `<` would let
    // through.
    if (!(gold - before >= SMALLEST_PURCHASE)) return;
    const number = g_the_global_data.get_config_value('room_id');
    const server = number.length === 6 && this.serverOf(number);
    if (server) this.enter_room_for_invite(server, number);
  }

  /**
   * Null means either that the game has no entry or that its dialog is not there.
   */
  protected ruleDialogFor(kind: number): RuleDialog | null {
    return this[ruleDialogs[kind as keyof typeof ruleDialogs]] ?? null;
  }

  /** A part of the friend centre. */
  protected friendPanel<T extends Component>(name: string): T | null {
    return this.m_pFriendLayer && childPanel<T>(this.m_pFriendLayer.node, name);
  }

  private friendServers(kind: number): struct_room_data[] {
    return this.rooms.filter(
      ({ _int_game_id, _int_station }) => _int_game_id === kind && _int_station === FRIEND_STATION,
    );
  }

  /**
   * Notes in the global data whether the room is paid in gold, even if the user then turns out to
   * be short. Diamonds are checked first, and a missing amount counts as 0. An unreadable fee
   * returns false without a notice.
   */
  private canPay(kind: number, rules: string): boolean {
    const fee = readFee(kind, rules);
    if (!fee) return false;
    g_the_global_data._bool_friend_gold = fee.isPaidInGold;
    const isShort = g_the_global_data.get_self_diamond() < (fee.diamonds ?? 0);
    const notice = isShort ? { text: '钻石数量不足！' } : lackOfGold(fee.gold ?? 0);
    if (notice) this.tell(notice);
    return !notice;
  }
}
