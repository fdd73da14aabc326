import { g_config } from '../../base/class_config';
import {
  g_the_global_data,
  MSG_RETURN_TO_PLAZA,
  PLAZA_DIAMOND,
  PLAZA_GOLD,
  PLAZA_MATCH,
  PLAZA_NULL,
} from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import { Layout, Toggle } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { isWeChatGame } from '../../platform/profile';
import { isApproved } from '../features/hidden';
import type { LobbyScene } from '../LobbyScene';
import { FriendDoors } from './FriendDoors';
import { comeIn, goOut } from './fading';
import type { NormalRoomLayer } from './NormalRoomLayer';
import type { Tiles } from './Tiles';

/** Ids for `ShowRooms`. Any other number is a game, whose rooms it lists. */
export const GOLD_PLAZA = 0;
const FRIEND_PLAZA = 1000;
const MATCH_PLAZA = 1001;

const plazas: { readonly [caption: string]: { id: number; tab: string; list: number } } = {
  金币场: { id: PLAZA_GOLD, tab: 'CheckBoxGold', list: GOLD_PLAZA },
  好友场: { id: PLAZA_DIAMOND, tab: 'CheckBoxDiamond', list: FRIEND_PLAZA },
  比赛场: { id: PLAZA_MATCH, tab: 'CheckBoxMatch', list: MATCH_PLAZA },
};
/** The caption by which `OnEventPlaza` finds a plaza. */
export const captionOf = (id: number) =>
  Object.keys(plazas).find((caption) => plazas[caption].id === id) ?? '';
const hasMatches = () => g_config.m_vMatchGame.length > 0;
const plazaOf = (list: number) => Object.values(plazas).find((plaza) => plaza.list === list)?.id;

/** Space between the edge of the screen and what stands beside it. */
const edge = 40;

/** The three plazas, and the pages with the rooms of each game. */
export class Plazas implements SceneConcern {
  readonly doors = new FriendDoors(this.lobby);

  constructor(
    private readonly lobby: LobbyScene,
    private readonly tiles: Tiles,
  ) {}

  readonly hears = { [MSG_RETURN_TO_PLAZA]: this.OnReturnPlazaNotify };
  readonly obeys = { 返回金币场: () => this.OnEventPlaza(null, '金币场') };

  /** Shows the gold plaza, and the tab for matches if the edition has any. */
  load() {
    const modes = this.lobby.m_pImgRoomTypeBack.child('GameModeList');
    modes.child(plazas.比赛场.tab).active = hasMatches();
    modes.getComponent(Layout)!.updateLayout();
    this.ShowRooms(GOLD_PLAZA);
  }

  OnReturnPlazaNotify() {
    const last = g_the_global_data.get_room_default();
    const isOffered = last !== PLAZA_MATCH || hasMatches();
    this.OnEventPlaza(null, captionOf(isOffered ? last : PLAZA_GOLD));
  }

  /** Opens a plaza by its caption. The lobby opens with it the next time. */
  OnEventPlaza(_sender: unknown, caption: string) {
    LobbyAudioUtils.playMusic('button');
    const plaza = plazas[caption];
    if (plaza) {
      const tabs = this.lobby.m_pImgRoomTypeBack;
      tabs.child(`GameModeList/${plaza.tab}`).getComponent(Toggle)!.isChecked = true;
      this.ShowRooms(plaza.list);
    }
    g_the_global_data.set_room_default(plaza?.id ?? PLAZA_NULL);
  }

  ShowRooms(list: number) {
    const plaza = plazaOf(list);
    const { lobby, tiles, doors } = this;
    tiles.clear();
    doors.close();
    lobby.m_pSVRoom.node.active = plaza === undefined || plaza === PLAZA_GOLD;
    lobby.firendFieldNode.active = plaza === PLAZA_DIAMOND;
    lobby.matchFieldNode.active = plaza === PLAZA_MATCH;
    lobby.goldField.active = plaza === PLAZA_DIAMOND && g_the_global_data.get_kind_id() !== 205;
    if (plaza !== undefined) g_the_global_data._int_curr_plaza = plaza;
    if (plaza !== PLAZA_MATCH) this.showMoney(plaza === PLAZA_DIAMOND && !isWeChatGame());
    if (plaza === PLAZA_GOLD) tiles.add_room_list();
    if (plaza === PLAZA_DIAMOND) doors.open();
    if (plaza === undefined) this.openPage(list);
    lobby.m_pBtnRoomSort.active = plaza === PLAZA_GOLD && isApproved() && tiles.shownGames.length > 1;
    this.fitStrip();
    this.turnPage(plaza === undefined);
  }

  ShowRoomBackType() {
    for (const node of this.plazaLine) comeIn(node, 0.2);
  }

  get roomPage() {
    return this.lobby.m_pNormalRoomLayer.getComponent('NormalRoomLayer') as NormalRoomLayer;
  }

  /** The nodes between head and tiles. The page of a game has none of them. */
  private get plazaLine() {
    return [this.lobby.m_pImgRoomTypeBack, this.lobby.strip];
  }

  /** Fits the broadcasts between the tabs and the button. */
  private fitStrip() {
    const { strip, m_pBtnRoomSort, goldField, m_pImgRoomTypeBack } = this.lobby;
    const tabs = m_pImgRoomTypeBack.child('GameModeList').width;
    const hasButton = m_pBtnRoomSort.active || goldField.active;
    strip.align = { left: edge + tabs + 16, right: edge + (hasButton ? 70 : 0), top: 104 };
    strip.realign();
  }

  private showMoney(inDiamonds: boolean) {
    this.lobby.m_pImgGoldLogo.active = !inDiamonds;
    this.lobby.m_pImgDiamondLogo.active = inDiamonds;
  }

  private turnPage(toGame: boolean) {
    const page = this.lobby.m_pNormalRoomLayer;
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
    this.tiles.listRooms(kind);
    this.roomPage.SetGameSelected(kind);
  }
}
