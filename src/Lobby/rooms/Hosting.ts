import { SUB_GR_USER_REQ_NEW_TABLE } from '../../base/CMD_Game';
import { g_the_global_data, OPENROOMMESSAGE } from '../../base/class_global_data';
import type { Concern } from '../../base/frame/Concern';
import type { Set as OrderedSet, struct_room_data } from '../../base/lobby_define';
import { g_the_game_room } from '../../base/room/class_game_room';
import type { Component } from '../../engine';
import { childPanel, type OpenRoomPanel, type Panel, type RuleDialog } from '../features/panels';
import type { LobbyScene } from '../LobbyScene';
import { lackOfGold, readFee } from './friendRoomFee';
import { friendServers } from './roomList';

/** A game for a new friend room, and the friends to invite. */
export interface GameChoice {
  m_iSelectKindID: number;
  m_sSelectNumids: OrderedSet<number>;
}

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

/** Opens friend rooms, by the rules that the player chooses. */
export class Hosting implements Concern {
  constructor(private readonly lobby: LobbyScene) {}

  readonly hears = { [OPENROOMMESSAGE]: this.OnFriendOpenRoom };
  readonly obeys = { 创建房间: () => this.friendPanel<OpenRoomPanel>('OpenRoomLayer')?.ShowLayerEx() };

  get isPossible(): boolean {
    return this.friendPanel('OpenRoomLayer') !== null;
  }

  ruleDialogFor(kind: number): RuleDialog | null {
    return this.lobby[ruleDialogs[kind as keyof typeof ruleDialogs]] ?? null;
  }

  OnFriendOpenRoom(choice?: GameChoice) {
    if (!choice) return;
    const { m_iSelectKindID: kind, m_sSelectNumids: friends } = choice;
    if (!(kind in ruleDialogs)) {
      this.lobby.enter_friend_room(kind, friends);
      return;
    }
    const dialog = this.ruleDialogFor(kind);
    if (!dialog) return;
    this.friendPanel<Panel>('FriendMainLayer')?.ShowLayer(false);
    dialog.m_nKindid = kind;
    dialog.m_setUserids = friends;
    dialog.ShowLayer(true);
  }

  /** Opens a friend room under the rules last stored for the game. */
  enter_friend_room(kind: number, friends: OrderedSet<number>): boolean {
    const rules = g_the_global_data.get_rule_value(kind, '');
    if (rules && !this.canPay(kind, rules)) return false;
    const servers = friendServers(kind);
    const server = servers[Math.floor(Math.random() * servers.length)];
    return server !== undefined && this.lobby.enter_room_new_table(server, friends.values().join());
  }

  enter_room_new_table(room: struct_room_data, friends: string): boolean {
    if (!this.lobby.enter_room(room)) return false;
    g_the_game_room.set_action_type(SUB_GR_USER_REQ_NEW_TABLE, 0, friends);
    return true;
  }

  /** A part of the friend centre. */
  private friendPanel<T extends Component>(name: string): T | null {
    const { m_pFriendLayer: centre } = this.lobby;
    return centre && childPanel<T>(centre.node, name);
  }

  private canPay(kind: number, rules: string): boolean {
    const fee = readFee(kind, rules);
    if (!fee) return false;
    g_the_global_data._bool_friend_gold = fee.isPaidInGold;
    const isShort = g_the_global_data.get_self_diamond() < (fee.diamonds ?? 0);
    const notice = isShort ? { text: '钻石数量不足！' } : lackOfGold(fee.gold ?? 0);
    if (notice) this.lobby.offers.make(notice);
    return !notice;
  }
}
