import { g_the_global_data } from '../base/class_global_data';
import { class_game_frame } from '../base/frame/class_game_frame';
import { ROOMMODE_NOCHEAT, type tagUserData, US_LOOKON } from '../base/GlobalDef';
import type { WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { type RecordType, readBody } from '../base/socket/bodies';
import type { Button } from '../engine';
import type { DialogLayer } from '../Public/DialogLayer';
import type { DissRoomLayer } from '../Public/DissRoomLayer';
import type { GameRankLayer } from '../Public/GameRankLayer';
import type { LoadingLayer } from '../Public/LoadingLayer';
import type { ToastLayer } from '../Public/ToastLayer';
import type { ChatPanel, FriendCentre, OnlookerList, PropAnimations, ReplayBar, Seat } from './panels';
import type { TableData, TableNodes, TableSounds, TableTraits } from './TableTraits';

const FRIEND_ROOMS = 5;

/** What a table's scene is made of, and what its game has to say about itself. */
export abstract class TableParts extends class_game_frame {
  protected abstract readonly traits: TableTraits;
  protected abstract readonly data: TableData;
  protected abstract readonly sounds: TableSounds;
  /** By view. */
  protected abstract get seats(): readonly Seat[];

  m_pTastLayer!: ToastLayer;
  m_pDialogLayer!: DialogLayer;
  m_pDissRoomLayer!: DissRoomLayer;
  m_pGameRankLayer: GameRankLayer | null = null;
  m_pLoadingLayer: LoadingLayer | null = null;
  m_pLookLayer: OnlookerList | null = null;
  m_pReplayLayer: ReplayBar | null = null;
  m_pGameChatLayer: ChatPanel | null = null;
  m_pGameAnimationLayer: PropAnimations | null = null;
  m_pFriendLayer: FriendCentre | null = null;
  /** Is held to talk. */
  m_pBtnSpeak: Button | null = null;

  /** Clears the table for a new hand. */
  abstract Clear(): void;
  /** Starts the music that fits the moment, at the volume that is set now. */
  abstract playBgMusic(): void;
  protected abstract playClick(): void;

  /** Where a chair is shown; -1 before the own one is known. Games that turn the table in their own way say so. */
  protected viewOf(chair: number) {
    return this.switch_to_view_id(chair);
  }

  protected chairOf(view: number) {
    return this.switch_to_chair_id(view);
  }

  protected seatOf(chair: number): Seat | undefined {
    return this.seats[this.viewOf(chair)];
  }

  protected get chairs() {
    return Array.from({ length: this.traits.chairs }, (_, chair) => chair);
  }

  /** Onlookers are at a chair too, but don't sit there. */
  protected playerAt(chair: number): tagUserData | null {
    return this._ptr_user_data[chair] ?? null;
  }

  protected get isFriendTable() {
    return g_the_game_room._the_room_data._int_station === FRIEND_ROOMS;
  }

  /** The server seats the players of such a room, and calls them ready. */
  protected get isNoCheatRoom() {
    return g_the_game_room._the_room_data._int_room_mode === ROOMMODE_NOCHEAT;
  }

  protected get isOnlooker() {
    return this.get_self_user_data()?.cbUserStatus === US_LOOKON;
  }

  protected get isReplay() {
    return g_the_global_data._bool_replay;
  }

  /** Hands played at this friend table. */
  protected get handsPlayed() {
    return g_the_game_room._the_table_info2.wTablePlayRanderTimes;
  }

  /** Reads a packet's body. One that is too short to be this message changes nothing. */
  protected take<R extends WireRecord>(
    type: RecordType<R>,
    view: DataView,
    size: number,
    use: (record: R) => void,
    least?: number,
  ) {
    const record = readBody(type, view, size, least);
    if (record) use.call(this, record);
    return true;
  }

  protected nodeOf(name: keyof TableNodes) {
    const path = this.traits.nodes[name];
    return path === undefined ? null : this.node.find(path);
  }

  protected show(name: keyof TableNodes, isShown: boolean) {
    const node = this.nodeOf(name);
    if (node) node.active = isShown;
  }
}
