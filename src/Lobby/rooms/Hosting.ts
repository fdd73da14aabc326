/*
 * Takes a player's choice of game and friends to a new friend room. OnFriendOpenRoom shows the
 * game's rule dialog, or enters at once when the game has none. enter_friend_room works from the
 * stored rules: it checks that the user can pay, picks a server and asks for a new table there.
 */
import { SUB_GR_USER_REQ_NEW_TABLE } from '../../base/CMD_Game';
import { g_the_global_data, OPENROOMMESSAGE } from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import type { Set as OrderedSet, struct_room_data } from '../../base/lobby_define';
import { friendServers, hasFriendGames } from '../../Public/roomList';
import { toast } from '../../Public/speech';
import type { LobbyScene } from '../LobbyScene';
import { readFee } from '../rules/frame/fee';
import { lackOfGold } from './lackOfGold';
import { RuleDialogs } from './RuleDialogs';

/** The game of a new friend room, and the friends to invite. */
interface GameChoice {
  m_iSelectKindID: number;
  m_sSelectNumids: OrderedSet<number>;
}

/** Opens friend rooms with the rules that the player chooses. */
export class Hosting implements SceneConcern {
  /**
   * Reads `this.lobby` while fields are being set, so the constructor's parameter property has to
   * be assigned before them.
   */
  readonly rules = new RuleDialogs(this.lobby);

  constructor(private readonly lobby: LobbyScene) {}

  readonly hears = { [OPENROOMMESSAGE]: this.OnFriendOpenRoom };
  readonly obeys = { 创建房间: () => this.lobby.m_pFriendLayer?.picker.ShowLayerEx() };

  get isPossible() {
    return hasFriendGames() && this.lobby.m_pFriendLayer !== null;
  }

  OnFriendOpenRoom(choice?: GameChoice) {
    if (!choice) return;
    const { m_iSelectKindID: kind, m_sSelectNumids: friends } = choice;
    if (!this.rules.isKnown(kind)) {
      this.lobby.enter_friend_room(kind, friends);
      return;
    }
    const dialog = this.rules.find(kind);
    if (!dialog) return;
    this.lobby.m_pFriendLayer?.main.ShowLayer(false);
    // The dialog gets its game and friends before it is shown, so that it opens for this choice
    // and not for an earlier one.
    dialog.m_nKindid = kind;
    dialog.m_setUserids = friends;
    dialog.ShowLayer(true);
  }

  /** Opens a friend room with the rules that were stored last for the game. */
  enter_friend_room(kind: number, friends: OrderedSet<number>) {
    const rules = g_the_global_data.get_rule_value(kind, '');
    if (rules && !this.canPay(kind, rules)) return false;
    const servers = friendServers(kind);
    // Spreads new rooms over the servers by chance. With an empty list the index is 0 and `server`
    // undefined, which ends in the toast and false.
    const server = servers[Math.floor(Math.random() * servers.length)];
    if (!server) toast('这个游戏暂时没有好友房');
    return server !== undefined && this.lobby.enter_room_new_table(server, friends.values().join());
  }

  enter_room_new_table(room: struct_room_data, friends: string) {
    return this.lobby.entry.enterFor(room, SUB_GR_USER_REQ_NEW_TABLE, 0, friends);
  }

  /**
   * Also sets the global payment kind and clears the room id, even when the answer is then no; an
   * unreadable fee leaves both alone. Gold has to cover the stake too: price 10 and stake 100 need
   * 110, while diamonds cover the price alone.
   */
  private canPay(kind: number, rules: string) {
    const fee = readFee(kind, rules);
    if (!fee) return false;
    g_the_global_data._bool_friend_gold = fee.isPaidInGold;
    g_the_global_data._str_room_id = '';
    const notice = fee.isPaidInGold ? lackOfGold(fee.price + fee.stake) : lackOfDiamonds(fee.price);
    if (notice) this.lobby.offers.make(notice);
    return !notice;
  }
}

/**
 * Having exactly the needed amount is enough and gives no notice.
 */
const lackOfDiamonds = (needed: number) =>
  g_the_global_data.get_self_diamond() < needed ? { text: '钻石数量不足！' } : undefined;
