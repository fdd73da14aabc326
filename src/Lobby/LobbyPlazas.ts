import { g_config } from '../base/class_config';
import {
  g_the_global_data,
  PLAZA_DIAMOND,
  PLAZA_GOLD,
  PLAZA_MATCH,
  PLAZA_NULL,
} from '../base/class_global_data';
import { Layout, type Node, Toggle } from '../engine';
import { LobbyAudioUtils } from '../Public/LobbyAudioUtils';
import { isWeChatGame } from '../platform/profile';
import { LobbyTiles } from './LobbyTiles';
import { comeIn, goOut } from './plazas/fading';
import type { NormalRoomLayer } from './plazas/NormalRoomLayer';

/** What `ShowRooms` shows; any other number is a game, whose rooms it lists. */
export const GOLD_PLAZA = 0;
export const FRIEND_PLAZA = 1000;
export const MATCH_PLAZA = 1001;

const plazas: { readonly [caption: string]: { id: number; tab: string; list: number } } = {
  金币场: { id: PLAZA_GOLD, tab: 'CheckBoxGold', list: GOLD_PLAZA },
  好友场: { id: PLAZA_DIAMOND, tab: 'CheckBoxDiamond', list: FRIEND_PLAZA },
  比赛场: { id: PLAZA_MATCH, tab: 'CheckBoxMatch', list: MATCH_PLAZA },
};
/** The name by which `OnEventPlaza` knows a plaza. */
export const captionOf = (id: number) =>
  Object.keys(plazas).find((caption) => plazas[caption].id === id) ?? '';
const plazaOf = (list: number) => Object.values(plazas).find((plaza) => plaza.list === list)?.id;

/** Between the screen and what stands at its side. */
const edge = 40;
/** Gold that stands for a diamond when the mini game looks whether the user can open a friend room. */
const GOLD_FOR_DIAMOND = 5000;

/** The three plazas, and the page of each game with its rooms. */
export abstract class LobbyPlazas extends LobbyTiles {
  /** What has been said to everybody. */
  strip!: Node;
  /** Leads back from the friend plaza. */
  goldField!: Node;

  /** Shows a plaza, by its name, and makes it the one that the lobby opens with. */
  OnEventPlaza(_sender: unknown, caption: string) {
    LobbyAudioUtils.playMusic('button');
    const plaza = plazas[caption];
    if (plaza) {
      this.m_pImgRoomTypeBack.child(`GameModeList/${plaza.tab}`).getComponent(Toggle)!.isChecked = true;
      this.ShowRooms(plaza.list);
    }
    g_the_global_data.set_room_default(plaza?.id ?? PLAZA_NULL);
  }

  ShowRooms(list: number) {
    const plaza = plazaOf(list);
    this.m_pSVRoom.content.destroyChildren();
    this.m_pSVRoom.node.active = plaza === undefined || plaza === PLAZA_GOLD;
    this.firendFieldNode.active = plaza === PLAZA_DIAMOND;
    for (const door of this.firendFieldNode.children) door.active = false;
    this.matchFieldNode.active = plaza === PLAZA_MATCH;
    this.goldField.active = plaza === PLAZA_DIAMOND && g_the_global_data.get_kind_id() !== 205;
    if (plaza !== undefined) g_the_global_data._int_curr_plaza = plaza;
    if (plaza !== PLAZA_MATCH) this.showMoney(plaza === PLAZA_DIAMOND && !isWeChatGame());
    if (plaza === PLAZA_GOLD) this.add_room_list();
    if (plaza === PLAZA_DIAMOND) this.showFriendDoors();
    if (plaza === undefined) this.openPage(list);
    this.m_pBtnRoomSort.active = plaza === PLAZA_GOLD && this.canSort && this.shownGames.length > 1;
    this.fitStrip();
    this.turnPage(plaza === undefined);
  }

  ShowRoomBackType() {
    for (const node of this.plazaLine) comeIn(node, 0.2);
  }

  /** Only some editions have matches. */
  protected offerMatches() {
    const modes = this.m_pImgRoomTypeBack.child('GameModeList');
    modes.child(plazas.比赛场.tab).active = g_config.m_vMatchGame.length > 0;
    modes.getComponent(Layout)!.updateLayout();
  }

  protected abstract get canSort(): boolean;

  protected get roomPage(): NormalRoomLayer {
    return this.m_pNormalRoomLayer.getComponent('NormalRoomLayer') as NormalRoomLayer;
  }

  /** What stands between head and tiles on a plaza, but not on the page of a game. */
  private get plazaLine(): Node[] {
    return [this.m_pImgRoomTypeBack, this.strip];
  }

  /** The broadcasts take what tabs and button leave. */
  private fitStrip() {
    const tabs = this.m_pImgRoomTypeBack.child('GameModeList').width;
    const hasButton = this.m_pBtnRoomSort.active || this.goldField.active;
    this.strip.align = { left: edge + tabs + 16, right: edge + (hasButton ? 70 : 0), top: 104 };
    this.strip.realign();
  }

  private showMoney(inDiamonds: boolean) {
    this.m_pImgGoldLogo.active = !inDiamonds;
    this.m_pImgDiamondLogo.active = inDiamonds;
  }

  private turnPage(toGame: boolean) {
    const page = this.m_pNormalRoomLayer;
    if (page.active === toGame) return;
    if (toGame) {
      for (const node of this.plazaLine) goOut(node);
      comeIn(page, 1);
    } else {
      page.stopAllActions();
      page.active = false;
      this.ShowRoomBackType();
    }
  }

  private openPage(kind: number) {
    this.listRooms(kind);
    this.roomPage.SetGameSelected(kind);
  }

  /** Doors that are there already stay as they are. */
  protected showFriendDoors() {
    const isOffered: Record<string, boolean> = {
      ButtonFCreate: this.friendPanel('OpenRoomLayer') !== null && !(isWeChatGame() && this.isTooPoorToOpen),
      ButtonFJoin: true,
      ButtonFBill: this.m_pBillLayer !== null,
    };
    for (const [name, isShown] of Object.entries(isOffered)) {
      const door = this.firendFieldNode.child(name);
      if (!isShown) door.active = false;
      else if (!door.active) comeIn(door, 0.5);
    }
  }

  private get isTooPoorToOpen(): boolean {
    const { m_nShowOpenRoomDiamondNum: price, m_nSelfBankGold } = g_the_global_data;
    const gold = g_the_global_data.get_self_gold() + m_nSelfBankGold;
    return g_the_global_data.get_self_diamond() < price && gold < GOLD_FOR_DIAMOND * price;
  }
}
