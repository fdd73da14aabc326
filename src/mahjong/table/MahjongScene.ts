import { ROOMMODE_FRIEND, type tagUserData } from '../../base/GlobalDef';
import { GS_FREE } from '../../base/GlobalFrame';
import { fill } from '../../base/record';
import { fromGbk } from '../../base/tools/encodings';
import type { Node, PictureSource } from '../../engine';
import { Popup } from '../../Public/Popup';
import { reader } from '../../table/Concern';
import { TableScene } from '../../table/TableScene';
import { toastNews } from '../../table/usualTalk';
import type { TableTools } from '../../table/widgets/buttons/TableTools';
import type { MahjongData } from '../MahjongData';
import { CMD_C_ClientVerison, CMD_S_StatusFree, CV_NEEDGIFTMISSION2 } from '../messages';
import * as ids from '../subIds';
import { ViewDirection } from '../views';
import type { TableAnimations } from '../widgets/felt/TableAnimations';
import type { TableInfo } from '../widgets/felt/TableInfo';
import type { TurnClock } from '../widgets/felt/TurnClock';
import type { MahjongTable } from '../widgets/MahjongTable';
import type { Settlement } from '../widgets/results/Settlement';
import type { Seat } from '../widgets/seats/Seat';
import { Claims } from './parts/Claims';
import { Deal } from './parts/Deal';
import { Discards } from './parts/Discards';
import { Results } from './parts/Results';
import { Tiles } from './parts/Tiles';
import { Turns } from './parts/Turns';
import type { MahjongProtocol } from './protocol';

type MahjongSounds = MahjongTable['sounds'] & {
  playMahEffect(gender: number, value: number, suit: number): void;
  PlayActionEffect(gender: number, action: number, tile: number): void;
};

/**
 * The scene of a mahjong table. Its parts hold the rules of play; a game adds its own parts and the
 * sizes of its messages.
 */
export abstract class MahjongScene extends TableScene {
  abstract override readonly data: MahjongData;
  abstract override readonly sounds: MahjongSounds;
  /** Which chairs take part in the hand. */
  abstract get playing(): boolean[];
  abstract m_pEndLayer: Settlement;

  /** By view. */
  players: Seat[] = [];
  m_pPlayingMahAtlas!: PictureSource;
  m_pActionNode!: Node;
  m_pImgPlayingAction!: Node;
  m_pAniNode!: TableAnimations;
  m_pInfoNode!: TableInfo;
  m_pClockNode!: TurnClock;
  m_pToolbarLayer!: TableTools;
  /** Hangs over the newest discard. */
  m_pDiamondArrow!: Node;
  /** The discard that can still be claimed, and the view it came from. */
  m_bPlayingMah = 0;
  m_enPlayingDir = -1;

  constructor(readonly protocol: MahjongProtocol) {
    super();
  }

  readonly deal = this.own(new Deal(this));
  readonly tiles = this.own(new Tiles(this));
  readonly discards = this.own(new Discards(this));
  readonly claims = this.own(new Claims(this));
  readonly turns = this.own(new Turns(this));
  readonly results = this.own(new Results(this));
  protected readonly notes = this.own({ plays: { [ids.SUB_S_MESSAGE]: toastNews } });

  override onLoad() {
    super.onLoad();
    this.m_pToolbarLayer.node.active = true;
    this.m_pToolbarLayer.child('bar/ButtonSet').active = this.m_pSetLayer !== null;
    this.data.Reset();
    this.playing.fill(true);
  }

  /** Reads the rules. The table itself follows in messages of the game. */
  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    super.on_game_scene_message(status, isLookingOn, view, size);
    // The next hand has begun while the user was on the way to its table.
    if (this.hand.isOn && this.hand.isLeft) this.Clear();
    this.playBgMusic();
    reader(CMD_S_StatusFree, ({ szRoomInfo }) => this.rules.show(fromGbk(szRoomInfo)))(view, size);
    if (status === GS_FREE) this.betweenHands();
    else {
      this.places.remember(this.data);
      this.UpdateUserEx();
    }
    return true;
  }

  /** Clears the table when the user gets another chair, because all tiles lie by the old view. */
  override on_game_user_enter(user: tagUserData, chair: number) {
    const before = this.data.GetMyChair();
    super.on_game_user_enter(user, chair);
    if (this.data.GetMyChair() !== before) this.clearOutdated();
  }

  /** The result of the last hand stays until the user gets ready for the next one, or that begins. */
  override clearOutdated() {
    this.results.stays = this.isSettling && !this.hand.isOn;
    super.clearOutdated();
  }

  override on_game_user_data(user: tagUserData, chair: number, isOnlooker: boolean) {
    super.on_game_user_data(user, chair, isOnlooker);
    // The winnings are booked after the result has opened.
    if (this.m_pEndLayer.node.active) this.m_pEndLayer.updateScore();
  }

  /** Shows the maker's name on the upper side of the table while no player sits there. */
  override UpdateUser() {
    super.UpdateUser();
    const isTaken = (chair: number) => this.playing[chair] && this.viewOf(chair) === 0;
    this.child('watermark').active = !this.chairs.some(isTaken);
  }

  /** Hides the heads of empty chairs. */
  UpdateUserEx() {
    for (const chair of this.chairs) {
      const seat = this.seatOf(chair);
      if (seat && !this.get_user_data(chair)) seat.m_pHeadNode.node.active = false;
    }
  }

  /** Called when an offer goes, or the next one comes. */
  offerEnds() {}

  override endHand() {
    this.results.endPlay();
    this.results.placeButtons(!this.isFriendTable);
  }

  // Overrides of the common table

  get seats() {
    return this.players;
  }

  override get ownClock() {
    return this.m_pClockNode;
  }

  override hasVote(chair: number) {
    return this.playing[chair];
  }

  override isFree(chair: number) {
    return super.isFree(chair) && (this.playing[chair] || this.get_user_data(chair) !== null);
  }

  override get mayChangeTable() {
    return this.hasOtherTables;
  }

  override get isSettling() {
    return this.m_pEndLayer.part(Popup).isOpen;
  }

  /** Who has won may leave. */
  override get mustStay() {
    return super.mustStay && !this.data.m_bHu[this.data.GetMyChair()];
  }

  // Used by several parts

  /** The seat of a chair; undefined if there is none, or if a message has more tiles than `places`. */
  seatAt(chair: number, count = 0, places = count) {
    return count <= places ? this.players[this.viewOf(chair)] : undefined;
  }

  get ownTiles() {
    return this.players[ViewDirection.enDirectionSouth].m_pMahNode;
  }

  /** The raised tile of the user's hand; 0 when there is none or the hand lies open. */
  get raisedTile() {
    const { ownTiles } = this;
    return ownTiles.m_phandMahsNode.activeInHierarchy ? ownTiles.GetUpMah() : 0;
  }

  /** Where words and gifts of each view appear. */
  get m_vAnimPos() {
    return this.players.map(({ centre }) => centre);
  }

  /** Shows a word in front of a seat. */
  announce(chair: number, word: string) {
    this.m_pAniNode.PlayCommonAnimate(this.m_vAnimPos[this.viewOf(chair)], word);
  }

  private betweenHands() {
    this.request(ids.ASS_CLIENT_VERSION, fill(CMD_C_ClientVerison, { version: CV_NEEDGIFTMISSION2 }));
    if (this.get_room_data()._int_room_mode !== ROOMMODE_FRIEND || this.handsPlayed === 0) return;
    this.places.remember(this.data);
    for (const chair of this.chairs) {
      if (this.playerAt(chair)) this.playing[chair] = true;
      // A chair with an onlooker alone keeps its state.
      else if (!this.get_user_data(chair)) this.playing[chair] = false;
    }
  }

  // Other modules call the parts by these names.
  ActionPlayMah = this.discards.ActionPlayMah.bind(this.discards);
  PlayingMahAction = this.discards.PlayingMahAction.bind(this.discards);
  ActionCommon = this.claims.ActionCommon.bind(this.claims);
  override ActionTuoGuan = this.turns.ActionTuoGuan.bind(this.turns);

  // Scripts may call these names; the client itself needs none of them.
  PlayMahSound = this.discards.PlayMahSound.bind(this.discards);
  PlayingMahSet = this.discards.PlayingMahSet.bind(this.discards);
  PlayActionAnim = this.claims.PlayActionAnim.bind(this.claims);
  OnClock = this.turns.OnClock.bind(this.turns);
  OnDiceEnd = this.deal.OnDiceEnd.bind(this.deal);
  OnSubGameEnd = this.message(ids.SUB_S_GAMEEND);
  OnSubMessage = this.message(ids.SUB_S_MESSAGE);
  OnSubGameClock = this.message(ids.SUB_S_CLOCK);
  OnSubRoundEnd = this.message(ids.SUB_S_GAMEEND3);
  OnSubGameStart = this.message(ids.ASS_DICE);
  OnSubWallMah = this.message(ids.ASS_WALL_MAH);
  OnSubHandMah = this.message(ids.ASS_HAND_MAH);
  OnSubPlayedMah = this.message(ids.ASS_PLAYED_MAH);
  OnSubComboMah = this.message(ids.ASS_COMBO_MAH);
  OnSubBanker = this.message(ids.ASS_BANKER);
  OnSubMingMah = this.message(ids.ASS_MING_MAH);
  OnSubActionType = this.message(ids.ASS_ACTION_TYPE);
  OnSubActionPower = this.message(ids.ASS_ACTION_POWER);
  OnSubPlayingMah = this.message(ids.ASS_PLAYING_MAH);
  OnSubBasePoint = this.message(ids.ASS_BASE_POINT);
  OnSubTuoGuanState = this.message(ids.ASS_TUOGUAN_STATE);
  OnSubHandMah2 = this.message(ids.ASS_HAND_MAH2);
  OnSubWinLose = this.message(ids.ASS_WIN_LOSE);
  OnSubHuState = this.message(ids.ASS_HU_STATE);
  OnSubHuMah = this.message(ids.ASS_HU_MAH);
  OnSubPlayingMahAction = this.message(ids.ASS_PLAYING_MAH_ACTION);
  OnSubGetGift = this.message(ids.ASS_GET_GIFT);
  OnSubUserStatus = this.message(ids.ASS_USER_STATUS);
  OnSubMissionInfo2 = this.message(ids.ASS_MISSION_INFO2);
  OnSubPlayEmotion = this.message(ids.SUB_C_PLAY_EMOTION);
  OnSubPlayChat = this.message(ids.SUB_C_PLAY_CHAT);
  OnSubSendGift = this.message(ids.SUB_C_SENDGIFT);
}
