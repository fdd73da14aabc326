import { g_config } from '../base/class_config';
import {
  g_the_global_data,
  PLAZA_DIAMOND,
  PLAZA_GOLD,
  PLAZA_MATCH,
  PLAZA_NULL,
} from '../base/class_global_data';
import type { struct_room_data } from '../base/lobby_define';
import {
  call,
  fadeIn,
  fadeOut,
  instantiate,
  Layout,
  type Node,
  type NodeData,
  sequence,
  Toggle,
} from '../engine';
import { isWeChatGame } from '../platform/profile';
import type { GameNode } from './GameNode';
import { sceneOf } from './gameScenes';
import { LobbyAudioUtils } from './LobbyAudioUtils';
import { LobbyMiniGame } from './LobbyMiniGame';
import type { NormalRoomLayer } from './NormalRoomLayer';
import type { RoomNode } from './RoomNode';
import { isListed, isSpecial } from './roomRules';
import { TileField, tallTiles } from './TileField';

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

/** Games that have friend rooms. */
const withFriendRooms = [106, 298, 299, 108, 205, 115, 212, 119, 121, 110];
/** Nobody sees a game that asks for so much experience. */
const NEVER = 999;
/** Between the screen and what stands at its side. */
const edge = 40;
/** Gold that stands for a diamond when the mini game looks whether the user can open a friend room. */
const GOLD_FOR_DIAMOND = 5000;
const FOR_THREE = 102;
const FOR_TWO = 110;

/** The three plazas, and the page of each game with its rooms. */
export abstract class LobbyPlazas extends LobbyMiniGame {
  /** What has been said to everybody. */
  strip!: Node;
  /** Stands in the place of tiles where there are none. */
  nothing!: Node;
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
    this.matchFieldNode.active = plaza === PLAZA_MATCH;
    this.m_pBtnRoomSort.active = false;
    this.goldField.active = plaza === PLAZA_DIAMOND && g_the_global_data.get_kind_id() !== 205;
    if (plaza !== undefined) g_the_global_data._int_curr_plaza = plaza;
    if (plaza !== PLAZA_MATCH) this.showMoney(plaza === PLAZA_DIAMOND && !isWeChatGame());
    if (plaza === PLAZA_GOLD) this.add_room_list();
    if (plaza === PLAZA_DIAMOND) this.showFriendDoors();
    if (plaza === undefined) this.listRooms(list);
    this.fitStrip();
    this.turnPage(plaza === undefined);
  }

  /** Whether the game has a gold room, and the user may see it. */
  find_room_list(kind: number): boolean {
    if (!sceneOf(kind) || !g_the_global_data.find_room_list(kind)) return false;
    const needed = g_the_global_data.m_MapHideList.find(kind) ?? 0;
    return needed !== NEVER && g_the_global_data._the_user_data._int_experience >= needed;
  }

  /** The games of the gold plaza, in the player's order. */
  add_room_list() {
    const kinds = this.gameOrder().filter((kind) => this.find_room_list(kind));
    this.m_pBtnRoomSort.active = this.canSort && kinds.length > 1;
    for (const kind of kinds) this.addTile<GameNode>(this.m_pGameNamePrefab, 'GameNode').SetTexture(kind);
    this.placeTiles(tallTiles(kinds.length));
  }

  gameOrder(): number[] {
    return g_the_global_data._str_room_list.split(',').map((kind) => Number.parseInt(kind, 10));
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
      page.active = false;
      this.ShowRoomBackType();
    }
  }

  private listRooms(kind: number) {
    const version = g_the_global_data.get_version();
    for (const room of this.rooms) {
      if (room._int_game_id === kind && isListed(room, version)) this.addRoom(room);
    }
    this.addCousins(kind);
    if (!isWeChatGame() && withFriendRooms.includes(kind)) this.addFriendRoom(kind);
    this.placeTiles(Number.POSITIVE_INFINITY);
    this.roomPage.SetGameSelected(kind);
  }

  private addRoom(room: struct_room_data): RoomNode {
    const tile = this.addTile<RoomNode>(this.m_pRoomNodePrefab, 'RoomNode');
    tile.SetRoomData(room);
    if (isSpecial(room)) tile.LoadBtnTexture('textures/lobby/room_back_04');
    return tile;
  }

  /** Landlord games for two and for three players lead to each other. */
  private addCousins(kind: number) {
    const last = (game: number, station: number) =>
      this.rooms.findLast(
        ({ _int_game_id, _int_station }) => _int_game_id === game && _int_station === station,
      );
    const forThree = kind === 110 ? last(FOR_THREE, 1) : undefined;
    const forTwo = kind === 106 ? last(FOR_TWO, 2) : undefined;
    if (forThree) {
      const tile = this.addRoom(forThree);
      tile.LoadSpriteTexture('room_ssrddz');
      tile.HideAllInfo();
    }
    if (forTwo) this.addRoom(forTwo).setErRenDDZFrame();
  }

  /** Leads to the rules of a new friend room, so without those it would lead nowhere. */
  private addFriendRoom(kind: number) {
    const game = g_the_global_data.get_kind_id() === 205 && kind === 110 ? FOR_THREE : kind;
    if (!this.ruleDialogFor(game)) return;
    const tile = this.addTile<RoomNode>(this.m_pRoomNodePrefab, 'RoomNode');
    tile.setFriendFrame();
    tile.setKindId(game);
  }

  private addTile<T>(data: NodeData, component: string): T {
    const tile = instantiate(data);
    this.m_pSVRoom.content.addChild(tile);
    comeIn(tile, 0.5);
    return tile.getComponent(component) as T;
  }

  private placeTiles(tall: number) {
    this.nothing.active = this.m_pSVRoom.content.children.length === 0;
    this.m_pSVRoom.content.getComponent(TileField)!.place(tall);
    this.m_pSVRoom.scrollTo(0);
  }

  private showFriendDoors() {
    const isOffered: Record<string, boolean> = {
      ButtonFCreate: this.friendPanel('OpenRoomLayer') !== null && !(isWeChatGame() && this.isTooPoorToOpen),
      ButtonFJoin: true,
      ButtonFBill: this.m_pBillLayer !== null,
    };
    for (const [name, isShown] of Object.entries(isOffered)) {
      const door = this.firendFieldNode.child(name);
      door.active = isShown;
      if (isShown) comeIn(door, 0.5);
    }
  }

  private get isTooPoorToOpen(): boolean {
    const { m_nShowOpenRoomDiamondNum: price, m_nSelfBankGold } = g_the_global_data;
    const gold = g_the_global_data.get_self_gold() + m_nSelfBankGold;
    return g_the_global_data.get_self_diamond() < price && gold < GOLD_FOR_DIAMOND * price;
  }
}

function comeIn(node: Node, seconds: number) {
  node.stopAllActions();
  node.opacity = 0;
  node.active = true;
  node.runAction(fadeIn(seconds));
}

function goOut(node: Node) {
  node.stopAllActions();
  node.runAction(
    sequence(
      fadeOut(0.2),
      call(() => (node.active = false)),
    ),
  );
}
