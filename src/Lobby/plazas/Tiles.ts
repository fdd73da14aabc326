import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import type { struct_room_data } from '../../base/lobby_define';
import { instantiate, type NodeData } from '../../engine';
import { playableRooms, sceneOf } from '../../Public/roomList';
import { isWeChatGame } from '../../platform/profile';
import type { LobbyScene } from '../LobbyScene';
import { comeIn } from './fading';
import type { GameNode } from './GameNode';
import type { RoomNode } from './RoomNode';
import { isListed, isSpecial } from './roomRules';
import { TileField } from './TileField';

/** Games whose friend rooms are opened from the friend plaza alone. */
const withoutFriendTile = [102, 197, 199];
/** Needed experience with which the server hides a game from all players. */
const NEVER = 999;
const FOR_THREE = 102;
const FOR_TWO = 110;

/** The tiles of games and rooms. */
export class Tiles implements SceneConcern {
  constructor(private readonly lobby: LobbyScene) {}

  readonly obeys = { OnBtnRoomListSort: this.OnBtnRoomListSort };

  OnBtnRoomListSort() {
    this.lobby.m_pRoomListSortLayer.ShowLayer(true);
  }

  /** Whether the game has a gold room, and the user may see it. */
  find_room_list(kind: number) {
    if (!sceneOf(kind) || !g_the_global_data.find_room_list(kind)) return false;
    const needed = g_the_global_data.m_MapHideList.find(kind) ?? 0;
    return needed !== NEVER && g_the_global_data._the_user_data._int_experience >= needed;
  }

  /** All games of the edition in the player's order, also those that are not shown. */
  get gameOrder() {
    return g_the_global_data._str_room_list.split(',').map((kind) => Number.parseInt(kind, 10));
  }

  get shownGames() {
    return this.gameOrder.filter((kind) => this.find_room_list(kind));
  }

  clear() {
    this.lobby.m_pSVRoom.content.destroyChildren();
  }

  add_room_list() {
    const kinds = this.shownGames;
    for (const kind of kinds) this.add<GameNode>(this.lobby.m_pGameNamePrefab, 'GameNode').SetTexture(kind);
    this.place(true);
  }

  /** Lists the rooms of a game, and after them related games and the button for a friend room. */
  listRooms(kind: number) {
    const version = g_the_global_data.get_version();
    for (const room of playableRooms()) {
      if (room._int_game_id === kind && isListed(room, version)) this.addRoom(room);
    }
    this.addCousins(kind);
    if (!isWeChatGame() && !withoutFriendTile.includes(kind)) this.addFriendRoom(kind);
    this.place(false);
  }

  private addRoom(room: struct_room_data) {
    const tile = this.add<RoomNode>(this.lobby.m_pRoomNodePrefab, 'RoomNode');
    tile.SetRoomData(room);
    if (isSpecial(room)) tile.LoadBtnTexture('textures/lobby/room_back_04');
    return tile;
  }

  /** Adds the landlord game for the other number of players: two or three. */
  private addCousins(kind: number) {
    const last = (game: number, station: number) =>
      playableRooms().findLast(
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

  /** Adds the button for a new friend room, if the edition has such rooms of the game. */
  private addFriendRoom(kind: number) {
    const game = g_the_global_data.get_kind_id() === 205 && kind === 110 ? FOR_THREE : kind;
    if (!g_config.m_vSelectGame.includes(game)) return;
    const tile = this.add<RoomNode>(this.lobby.m_pRoomNodePrefab, 'RoomNode');
    tile.setFriendFrame();
    tile.setKindId(game);
  }

  private add<T>(data: NodeData, component: string) {
    const tile = instantiate(data);
    this.lobby.m_pSVRoom.content.addChild(tile);
    comeIn(tile, 0.5);
    return tile.getComponent(component) as T;
  }

  private place(hasPairs: boolean) {
    const { m_pSVRoom: view, nothing } = this.lobby;
    nothing.active = view.content.children.length === 0;
    view.content.getComponent(TileField)!.place(hasPairs);
    view.scrollTo(0);
  }
}
