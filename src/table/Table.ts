import { g_the_global_data } from '../base/class_global_data';
import { class_game_frame } from '../base/frame/class_game_frame';
import { HEAD_SIZE, ROOMMODE_NOCHEAT, US_LOOKON } from '../base/GlobalDef';
import { sizeof } from '../base/lobby_define';
import type { WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { NOT_SENT } from '../base/socket/texts';
import { type Button, instantiate, Label, type Node, type NodeData } from '../engine';
import type { BroadcastLayer } from '../Public/broadcasts/BroadcastLayer';
import { broadcastLayer } from '../Public/broadcasts/BroadcastLayer.prefab';
import type { GameBroadcast } from '../Public/broadcasts/GameBroadcast';
import { gameBroadcast } from '../Public/broadcasts/GameBroadcast.prefab';
import type { FriendLayer } from '../Public/friends/FriendLayer';
import type { LoadingLayer } from '../Public/overlays/LoadingLayer';
import type { TipNode } from '../Public/overlays/TipScript';
import { tipNode } from '../Public/overlays/TipScript.prefab';
import type { ToastLayer } from '../Public/overlays/ToastLayer';
import type { FastPayLayer } from '../Public/pay/FastPayLayer';
import { fastPayLayer } from '../Public/pay/FastPayLayer.prefab';
import type { SettingLayer } from '../Public/settings/SettingLayer';
import { settingLayer } from '../Public/settings/SettingLayer.prefab';
import { toast } from '../Public/speech';
import { recordLayer } from '../Public/voice/RecordLayer.prefab';
import type { LookOnLayer } from './onlookers/LookOnLayer';
import type { Hand } from './parts/Hand';
import type { DialogLayer } from './popups/DialogLayer';
import type { DissRoomLayer } from './popups/DissRoomLayer';
import type { GameRankLayer } from './popups/GameRankLayer';
import type { GameAnimationLayer } from './props/GameAnimationLayer';
import type { ReplayLayer } from './replay/ReplayLayer';
import { isMatch } from './rooms';
import type { Seat } from './Seat';
import type { TableData, TableNodes, TableSounds, TableTraits } from './TableTraits';
import type { ChatNode } from './talk/ChatNode';
import { chatNode } from './talk/ChatNode.prefab';
import type { GameChatLayer } from './talk/GameChatLayer';
import type { Countdown } from './widgets/clocks/Countdown';

/** Nodes that show information. All others are buttons. */
export const informing = new Set<keyof TableNodes>(['plate', 'time', 'delay', 'rules']);

/**
 * The table as its parts see it: its panels, and the data and traits of its game. A game overrides what
 * differs.
 */
export abstract class Table extends class_game_frame {
  abstract readonly traits: TableTraits;
  abstract readonly data: TableData;
  abstract readonly sounds: TableSounds;
  /** The hand that is played, or lies there. */
  abstract readonly hand: Hand;
  /** Seats by view. */
  abstract get seats(): readonly Seat[];

  /** Clears the table for a new hand. */
  abstract Clear(): void;
  /** Shows the players at their seats. */
  abstract UpdateUser(): void;
  /** Shows the buttons for what the player can do now. */
  abstract UpdateButton(): void;
  /** Ends a hand: nobody has a turn any more, and the player can get ready for the next one. */
  abstract endHand(): void;
  /** Goes back to the lobby and keeps the seat. */
  abstract on_btn_return_ok(): void;
  /** Asks the other players to dissolve a friend table. */
  abstract on_btn_diss_ok(): void;
  /** Sends a phrase or an emotion by its number. */
  abstract SendChat: (phrase: number) => void;
  abstract SendEmotion: (emotion: number) => void;

  // Parts of the scene's layout. Panels that may be null are missing at some tables.
  m_pTastLayer!: ToastLayer;
  m_pDialogLayer!: DialogLayer;
  m_pDissRoomLayer!: DissRoomLayer;
  m_pGameRankLayer: GameRankLayer | null = null;
  m_pLoadingLayer: LoadingLayer | null = null;
  /** Holds the speech bubbles at the seats, above everything of the game. */
  m_pSeatTalk!: Node;
  m_pLookLayer!: LookOnLayer;
  m_pReplayLayer!: ReplayLayer;
  m_pGameChatLayer!: GameChatLayer;
  m_pGameAnimationLayer!: GameAnimationLayer;
  m_pFriendLayer!: FriendLayer;
  /** Button to hold while speaking. */
  m_pBtnSpeak: Button | null = null;
  /** Shown while the server looks for players, in rooms where it assigns the seats. */
  m_pImgMatchTableHint: Node | null = null;

  // Layouts of panels that are made when the scene loads, and then the panels.
  m_pTipNode: NodeData = tipNode;
  m_pGameBroadCastfab: NodeData = gameBroadcast;
  m_pbroadLayerPrefab: NodeData = broadcastLayer;
  m_pSetPrefab: NodeData = settingLayer;
  /** Without it, a refusal for lack of gold is shown like any other message. */
  m_pFastPayPrefab: NodeData | null = fastPayLayer;
  m_pRecordLayer: NodeData = recordLayer;
  m_prfChatNode: NodeData = chatNode;
  m_pTIpNodeComponent!: TipNode;
  m_pGameBroadCast!: GameBroadcast;
  m_pBroadcastLayer!: BroadcastLayer;
  m_pSetLayer: SettingLayer | null = null;
  m_pFastPayLayer: FastPayLayer | null = null;
  /** Speech bubbles by view. */
  m_pChatNode: ChatNode[] = [];

  /** The empty chair for which the player last opened the invitations. */
  m_nInviteChair = 0;
  /** What the server has said a moment ago in a box. It may be why it takes the seat. */
  reason = '';
  /** Whether the server has sent the state of the table. Before that the number of players is unknown. */
  protected isKnown = false;

  override start() {
    this.playBgMusic();
  }

  CreateChatNode() {
    return instantiate(this.m_prfChatNode);
  }

  /** Plays the music for waiting or playing at the current volume. If it plays already, it goes on. */
  playBgMusic() {
    this.sounds.playBgMusic(Number(this.hand.isOn));
  }

  /** Asks the player to choose one of two named actions. */
  choose(text: string, [one, first]: [string, () => void], [other, second]: [string, () => void]) {
    this.m_pDialogLayer.node.active = true;
    this.m_pDialogLayer.ShowDialogLayer(text, one, other, this, first, this, second);
  }

  /** Runs a text over the table. Texts of the system have a colour of their own. */
  runNews(text: string, isSystems: boolean) {
    this.m_pGameBroadCast.show(text, isSystems);
  }

  // Seats

  /**
   * The view where a chair is shown; -1 before the own chair is known, and for a chair that the table does
   * not have.
   */
  viewOf(chair: number) {
    if (!this.chairs.includes(chair)) return -1;
    return this.data.GetDirectionFromChair?.(chair) ?? this.switch_to_view_id(chair);
  }

  chairOf(view: number) {
    return this.data.GetChairFromDirection?.(view) ?? this.switch_to_chair_id(view);
  }

  seatOf(chair: number): Seat | undefined {
    return this.seats[this.viewOf(chair)];
  }

  get chairs() {
    return Array.from({ length: this.traits.chairs }, (_, chair) => chair);
  }

  /** The player on a chair, without onlookers. */
  playerAt(chair: number) {
    return this._ptr_user_data[chair] ?? null;
  }

  /** Whether an empty chair belongs to the table, so that somebody can still come. */
  isFree(_chair: number) {
    return this.isKnown && !this.isReplay;
  }

  /** Whether an empty chair can be offered: it is free, and the player can invite or sit there. */
  isOffered(chair: number) {
    return this.isFree(chair);
  }

  /** Whether the player on the chair votes on dissolving the table. */
  hasVote(_chair: number) {
    return true;
  }

  // State of the table

  get isFriendTable() {
    return g_the_game_room.isFriendRoom;
  }

  /** Whether the corner names the room or its match, so that the rules stand at another place. */
  get namesRoom() {
    return this.isFriendTable;
  }

  /** Whether the server assigns the seats of this room. Its players count as ready. */
  get isNoCheatRoom() {
    return g_the_game_room._the_room_data._int_room_mode === ROOMMODE_NOCHEAT;
  }

  /** Whether the player may go to another table. Mahjong lets onlookers do so, too. */
  get mayChangeTable() {
    return this.hasOtherTables && !this.isOnlooker;
  }

  /** Not with friends, in a match, or where the server assigns the seats. */
  protected get hasOtherTables() {
    return !this.isFriendTable && !this.isNoCheatRoom && !this.isInMatch;
  }

  /** Whether a match has begun, whose players stay together. */
  private get isInMatch() {
    return isMatch() && this.handsPlayed > 0;
  }

  get isOnlooker() {
    return this.get_self_user_data()?.cbUserStatus === US_LOOKON;
  }

  /** Whether the user can play now: not as an onlooker, and not before a lost table has come back. */
  abstract get mayPlayNow(): boolean;

  /** Whether the player can talk to the others. If not, they read why: an onlooker reads the refusal. */
  mayTalk(refusal: string) {
    const isHere = this.get_self_user_data() !== null;
    if (!isHere || this.isOnlooker) toast(isHere ? refusal : NOT_SENT);
    return isHere && !this.isOnlooker;
  }

  /** Whether the table is reconnecting, see `WayBack`. */
  get isLineLost() {
    return g_the_game_room._ptr_game_room_callback === this;
  }

  get isReplay() {
    return g_the_global_data._bool_replay;
  }

  get gameName() {
    return g_the_global_data.m_MapGameName.find(this.traits.kind)!;
  }

  /** Whether the player only watches, as an onlooker or in a replay. */
  get isWatching() {
    return this.isOnlooker || this.isReplay;
  }

  override get hasHand() {
    return !this.traits.neverEnds && !this.isWatching && this.hand.isOn;
  }

  /** Whether the others would have to finish the hand alone if the player left now. */
  get mustStay() {
    return this.hand.isOn;
  }

  /** Whether a result is shown, which no hint should cover. */
  get isSettling() {
    return false;
  }

  /** Number of hands played at this friend table. */
  get handsPlayed() {
    return g_the_game_room._the_table_info2.wTablePlayRanderTimes;
  }

  /** The line with the rules. */
  get rulesText() {
    return this.nodeOf('rules')?.getComponent(Label)?.text ?? '';
  }

  /** The countdown for the player's own turn. */
  get ownClock(): Countdown | undefined {
    return undefined;
  }

  /** Called when the server begins or stops to play for somebody. */
  trustChanged() {}

  /** Clears the table when the server tells of other people or another hand than those it shows. */
  clearOutdated() {
    this.Clear();
  }

  // Tools

  nodeOf(name: keyof TableNodes) {
    const path = this.traits.nodes[name];
    return path === undefined ? null : this.node.find(path);
  }

  /** Shows or hides a node. In a replay only nodes with information are shown. */
  show(name: keyof TableNodes, isShown: boolean) {
    const node = this.nodeOf(name);
    if (node) node.active = isShown && (!this.isReplay || informing.has(name));
  }

  /** Keeps a message of the game, and returns a function that lets the table hear it once more. */
  keep(sub: number, view: DataView, size: number) {
    const copy = new DataView(view.buffer.slice(0, HEAD_SIZE + size));
    return () => this.on_game_message(sub, copy, size);
  }

  /** Sends a message of the game. */
  request(sub: number, record?: WireRecord) {
    return record ? this.send_data4(sub, record, sizeof(record)) : this.send_data3(sub);
  }

  /**
   * Sends what the user does in the game. Returns false if they can't play now: then it must not be shown as done.
   * Where a script's own sender returns nothing, the message counts as sent.
   */
  sendPlay(sub: number, record?: WireRecord) {
    return this.mayPlayNow && this.request(sub, record) !== false;
  }
}
