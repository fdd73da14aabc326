import { g_the_global_data } from '../base/class_global_data';
import { class_game_frame } from '../base/frame/class_game_frame';
import { ROOMMODE_MATCH, ROOMMODE_NOCHEAT, type tagUserData, US_LOOKON } from '../base/GlobalDef';
import { GS_FREE, GS_PLAYING } from '../base/GlobalFrame';
import { sizeof } from '../base/lobby_define';
import type { WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { type Button, instantiate, Label, type Node, type NodeData } from '../engine';
import type { BroadcastLayer } from '../Public/broadcasts/BroadcastLayer';
import { broadcastLayer } from '../Public/broadcasts/BroadcastLayer.prefab';
import type { GameBroadcast } from '../Public/broadcasts/GameBroadcast';
import { gameBroadcast } from '../Public/broadcasts/GameBroadcast.prefab';
import type { FriendLayer } from '../Public/friends/FriendLayer';
import type { LoadingLayer } from '../Public/LoadingLayer';
import { fastPayLayer } from '../Public/pay/FastPayLayer.prefab';
import { settingLayer } from '../Public/settings/SettingLayer.prefab';
import type { TipNode } from '../Public/TipScript';
import { tipNode } from '../Public/TipScript.prefab';
import type { ToastLayer } from '../Public/ToastLayer';
import { recordLayer } from '../Public/voice/RecordLayer.prefab';
import { toast } from '../Public/words';
import type { LookOnLayer } from './onlookers/LookOnLayer';
import type { QuickPay, Seat, SettingsPanel } from './panels';
import type { DialogLayer } from './popups/DialogLayer';
import type { DissRoomLayer } from './popups/DissRoomLayer';
import type { GameRankLayer } from './popups/GameRankLayer';
import type { GameAnimationLayer } from './props/GameAnimationLayer';
import type { ReplayLayer } from './replay/ReplayLayer';
import type { TableData, TableNodes, TableSounds, TableTraits } from './TableTraits';
import type { ChatNode } from './talk/ChatNode';
import { chatNode } from './talk/ChatNode.prefab';
import type { GameChatLayer } from './talk/GameChatLayer';
import type { Countdown } from './widgets/clocks/Countdown';

/** All others are buttons that say something to somebody. */
export const informing = new Set<keyof TableNodes>(['plate', 'time', 'delay', 'rules']);

/**
 * A table as its parts see it: what lies on it, and what its game says about itself.
 * A game overrides what is different there.
 */
export abstract class Table extends class_game_frame {
  abstract readonly traits: TableTraits;
  abstract readonly data: TableData;
  abstract readonly sounds: TableSounds;
  /** By view. */
  abstract get seats(): readonly Seat[];

  /** Clears the table for a new hand. */
  abstract Clear(): void;
  /** Shows who sits where. */
  abstract UpdateUser(): void;
  /** Shows the buttons that make sense now. */
  abstract UpdateButton(): void;
  /** Back to the lobby, while the seat stays the player's. */
  abstract on_btn_return_ok(): void;
  /** Asks the others to end a friend table. */
  abstract on_btn_diss_ok(): void;
  /** A phrase or an emotion, by its number. */
  abstract SendChat: (phrase: number) => void;
  abstract SendEmotion: (emotion: number) => void;

  // What the scene's layout brings. A table does without panels that it has not bound.
  m_pTastLayer!: ToastLayer;
  m_pDialogLayer!: DialogLayer;
  m_pDissRoomLayer!: DissRoomLayer;
  m_pGameRankLayer: GameRankLayer | null = null;
  m_pLoadingLayer: LoadingLayer | null = null;
  /** Holds what players say beside their pictures, above all that is played. */
  m_pSeatTalk!: Node;
  m_pLookLayer!: LookOnLayer;
  m_pReplayLayer!: ReplayLayer;
  m_pGameChatLayer!: GameChatLayer;
  m_pGameAnimationLayer!: GameAnimationLayer;
  m_pFriendLayer!: FriendLayer;
  /** Is held to talk. */
  m_pBtnSpeak: Button | null = null;
  /** Says that the server is still looking for players, in rooms where it seats them. */
  m_pImgMatchTableHint: Node | null = null;

  // What is made when the scene loads, and of what.
  m_pTipNode: NodeData = tipNode;
  m_pGameBroadCastfab: NodeData = gameBroadcast;
  m_pbroadLayerPrefab: NodeData = broadcastLayer;
  m_pSetPrefab: NodeData = settingLayer;
  /** Without it a refusal for lack of gold is a text like any other. */
  m_pFastPayPrefab: NodeData | null = fastPayLayer;
  m_pRecordLayer: NodeData = recordLayer;
  m_prfChatNode: NodeData = chatNode;
  m_pTIpNodeComponent!: TipNode;
  m_pGameBroadCast!: GameBroadcast;
  m_pBroadcastLayer!: BroadcastLayer;
  m_pSetLayer: SettingsPanel | null = null;
  m_pFastPayLayer: QuickPay | null = null;
  /** By view. */
  m_pChatNode: ChatNode[] = [];

  /** The chair that was last offered to somebody. */
  m_nInviteChair = 0;
  /** The server has said how the table stands. Before that nobody knows how many play at it. */
  protected isKnown = false;

  override start() {
    this.playBgMusic();
  }

  CreateChatNode(): Node {
    return instantiate(this.m_prfChatNode);
  }

  /** Starts the music that fits the moment, at the volume that is set now. */
  playBgMusic() {
    this.sounds.playBgMusic(this.track);
  }

  /** The same, but what plays already goes on. */
  setMusicVolume() {
    this.sounds.setBgVolume(this.track);
  }

  private get track() {
    return this.get_game_status() > GS_FREE ? 1 : 0;
  }

  /** Two ways on, each with its name. */
  choose(text: string, [one, first]: [string, () => void], [other, second]: [string, () => void]) {
    this.m_pDialogLayer.node.active = true;
    this.m_pDialogLayer.ShowDialogLayer(text, one, other, this, first, this, second);
  }

  /** Runs news over the table. Those of the system have a colour of their own. */
  runNews(text: string, isSystems: boolean) {
    this.m_pGameBroadCast.show(text, isSystems);
  }

  // Who sits where

  /** Where a chair is shown; -1 before the own one is known, and for a chair that the table does not have. */
  viewOf(chair: number): number {
    if (!this.chairs.includes(chair)) return -1;
    return this.data.GetDirectionFromChair?.(chair) ?? this.switch_to_view_id(chair);
  }

  chairOf(view: number): number {
    return this.data.GetChairFromDirection?.(view) ?? this.switch_to_chair_id(view);
  }

  seatOf(chair: number): Seat | undefined {
    return this.seats[this.viewOf(chair)];
  }

  get chairs() {
    return Array.from({ length: this.traits.chairs }, (_, chair) => chair);
  }

  /** Onlookers are at a chair too, but don't sit there. */
  playerAt(chair: number): tagUserData | null {
    return this._ptr_user_data[chair] ?? null;
  }

  /** Whether the empty chair belongs to the table, and the player can do something with it. */
  isOffered(_chair: number) {
    return this.isKnown && !this.isReplay;
  }

  /** Whether whoever sits there is asked when the table is to be dissolved. */
  hasVote(_chair: number) {
    return true;
  }

  // The moment

  get isFriendTable() {
    return g_the_game_room.isFriendRoom;
  }

  /** The server seats the players of such a room, and calls them ready. */
  get isNoCheatRoom() {
    return g_the_game_room._the_room_data._int_room_mode === ROOMMODE_NOCHEAT;
  }

  /** Friends stay together, who is seated by the server is so for each hand, and onlookers go with their player. */
  get mayChangeTable() {
    return !this.isFriendTable && !this.isNoCheatRoom && !this.isInMatch && !this.isOnlooker;
  }

  /** The players of a match that has begun stay with each other. */
  private get isInMatch() {
    return g_the_game_room._the_room_data._int_room_mode === ROOMMODE_MATCH && this.handsPlayed > 0;
  }

  get isOnlooker() {
    return this.get_self_user_data()?.cbUserStatus === US_LOOKON;
  }

  /** Onlookers keep quiet, and read why. */
  mayAct(refusal: string) {
    if (this.isOnlooker) toast(refusal);
    return this.get_self_user_data() !== null && !this.isOnlooker;
  }

  /** The table is on its way back into the room, see `WayBack`. */
  get isLineLost() {
    return g_the_game_room._ptr_game_room_callback === this;
  }

  get isReplay() {
    return g_the_global_data._bool_replay;
  }

  /** As the server calls the game, once it has told. */
  get gameName() {
    const { kind, name } = this.traits;
    return g_the_global_data.m_MapGameName.find(kind) ?? name;
  }

  /** Who looks on, or sees a hand of the past, has nothing to choose. */
  get isWatching() {
    return this.isOnlooker || this.isReplay;
  }

  /** Whether others would have to play without the player. */
  get isInHand() {
    return this.get_game_status() === GS_PLAYING;
  }

  /** Whether a result is on the table, over which no hint should lie. */
  get isSettling() {
    return false;
  }

  /** Hands played at this friend table. */
  get handsPlayed() {
    return g_the_game_room._the_table_info2.wTablePlayRanderTimes;
  }

  /** What the rules of a friend table say, in a line. */
  get rulesText() {
    return this.nodeOf('rules')?.getComponent(Label)?.text ?? '';
  }

  /** Counts the seconds that the player has left. */
  get ownClock(): Countdown | undefined {
    return undefined;
  }

  // Tools

  nodeOf(name: keyof TableNodes) {
    const path = this.traits.nodes[name];
    return path === undefined ? null : this.node.find(path);
  }

  /** In a replay nobody is there who could be spoken to: only what informs is shown. */
  show(name: keyof TableNodes, isShown: boolean) {
    const node = this.nodeOf(name);
    if (node) node.active = isShown && (!this.isReplay || informing.has(name));
  }

  /** Asks something of the game. */
  request<R extends WireRecord>(sub: number, record: R, values: Partial<R> = {}) {
    Object.assign(record, values);
    return this.send_data4(sub, record, sizeof(record));
  }
}
