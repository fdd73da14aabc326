import { fromGbk } from '../../../base/tools/encodings';
import type { Component, Node } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { reader } from '../../../table/Concern';
import { TableScene } from '../../../table/TableScene';
import type { TableSounds } from '../../../table/TableTraits';
import type { CardSeat } from '../../widgets/seats/CardSeat';
import { GameData } from '../GameData';
import type { LandlordData } from '../LandlordData';
import * as ids from '../messages';
import type { EndLayer } from './EndLayer';
import type { LandlordCards } from './LandlordCards';
import type { LandlordHead } from './LandlordHead';
import type { HandEnd, LandlordKind } from './LandlordKind';
import { Arrival } from './parts/Arrival';
import { Clocks } from './parts/Clocks';
import { Counts } from './parts/Counts';
import { Deal } from './parts/Deal';
import { Handover } from './parts/Handover';
import { Moments } from './parts/Moments';
import { OwnHand } from './parts/OwnHand';
import { OwnTurn } from './parts/OwnTurn';
import { Results } from './parts/Results';
import { Stakes } from './parts/Stakes';
import { Tricks } from './parts/Tricks';
import type { Seeking } from './Seeking';
import type { SettlementLayer } from './SettlementLayer';

/** A side of the table, with a player who wears crown or hat. */
type LandlordSeat = CardSeat & { m_pHeadNode: LandlordHead };

interface LandlordSounds extends TableSounds {
  playEffect(event: number, option: number, gender: number, size: number, count: number): void;
  playWinOrLose(isWon: boolean): void;
}

/**
 * A table where a landlord plays against all others. Its parts hold what is played; a game adds how its landlord is
 * found, and what the hand is worth.
 */
export abstract class LandlordScene extends TableScene {
  abstract override readonly data: LandlordData;
  abstract override readonly sounds: LandlordSounds;
  abstract readonly seeking: Seeking;

  /** By view. */
  players: LandlordSeat[] = [];
  /** All buttons of a turn. */
  btnNode!: Node;
  cardMgr!: LandlordCards;
  m_pSettlementLayer!: SettlementLayer;
  m_pEndLayer!: EndLayer;
  /** What is to be beaten. */
  readonly gameData = new GameData();
  /** The rules of a friend table. */
  private playedBy = '';

  constructor(readonly kind: LandlordKind) {
    super();
  }

  readonly deal = this.own(new Deal(this));
  readonly ownHand = this.own(new OwnHand(this));
  readonly counts = this.own(new Counts(this));
  readonly clocks = this.own(new Clocks(this));
  readonly moments = this.own(new Moments(this));
  readonly tricks = this.own(new Tricks(this));
  readonly ownTurn = this.own(new OwnTurn(this));
  readonly handover = this.own(new Handover(this));
  readonly stakes = this.own(new Stakes(this));
  readonly results = this.own(new Results(this));
  readonly arrival = new Arrival(this);
  protected readonly words = this.own({
    obeys: {
      invite0: () => this.OnClickSeat(0),
      invite1: () => this.OnClickSeat(1),
      invite2: () => this.OnClickSeat(2),
    },
    plays: {
      [ids.SUB_S_EMOTION]: reader(ids.CMD_S_Emotion, ({ Chair, bEmotionID }) =>
        this.PlayEmotion(Chair, bEmotionID),
      ),
      [ids.SUB_S_SOUNDCHAT]: reader(ids.CMD_S_SoundChat, ({ Chair, bSoundChatID }) =>
        this.PlayChat(Chair, bSoundChatID),
      ),
      [ids.SUB_S_GAMERULEMESSAGE]: reader(ids.CMD_S_Message, ({ szMessage }) => {
        this.playedBy = fromGbk(szMessage);
        this.showRules();
      }),
    },
  });

  /** Shows what a finished hand is worth. */
  abstract settle(): void;
  /** The table as it stands. False for a body that is no such record. */
  protected abstract enterHand(view: DataView, size: number): boolean;
  /** The rules of a friend table with all else that its line says. */
  protected abstract ruleLine(rules: string): string;

  /** What is known of a table outlives it. */
  override onLoad() {
    this.data.Reset();
    super.onLoad();
  }

  /** Each status has a record of its own, or the stakes alone. Those for whom the server plays are told later. */
  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    const { m_bTuoGuan, m_bIsTuoGuan } = this.data;
    super.on_game_scene_message(status, isLookingOn, view, size);
    this.data.m_bDiss = false;
    const isFree = status === ids.GS_WK_FREE;
    if (isFree) this.data.Reset();
    else Object.assign(this.data, { m_bTuoGuan, m_bIsTuoGuan });
    // Whoever comes back may be ready already.
    if (isFree && !this.isNoCheatRoom) this.clocks.waitForReady();
    if (size !== ids.CMD_S_StatusFree.fieldSize) return !isFree && this.enterHand(view, size);
    reader(ids.CMD_S_StatusFree, ({ lReserved }) => {
      this.data.m_nBasePoint = lReserved;
      this.stakes.show();
    })(view, size);
    return true;
  }

  /** What was won is booked while the result is already there. */
  override on_game_user_data(...news: Parameters<TableScene['on_game_user_data']>) {
    super.on_game_user_data(...news);
    this.results.copyAssets();
  }

  /** Their line may tell how many hands were played. */
  showRules() {
    if (this.isFriendTable && this.playedBy) this.rules.show(this.playedBy, this.ruleLine(this.playedBy));
  }

  /** The player's turn begins or ends, or the server takes it over, or gives it back. */
  turnChanged(_isOffered: boolean) {}

  handLeft(chair: number) {
    return this.results.left[chair] ?? [];
  }

  /** Of a hand that is over, what each chair still held. */
  showLeft(hands: readonly number[][], _end: HandEnd) {
    for (const [chair, hand] of hands.entries()) {
      const view = this.viewOf(chair);
      if (view !== ids.SELFVIEWSEAT && hand.length > 0) this.cardMgr.showOutCard(view, true, hand);
    }
  }

  /** The server plays on for whoever leaves a hand of gold. */
  override on_btn_return_ok() {
    if (!this.isFriendTable) this.trustee.request(true);
    this.scheduleOnce(this.exitGame, 0.1);
  }

  readonly exitGame = () => this.waysOut.keepSeat();

  /** Nothing lies over the last play while everybody looks at it. */
  override UpdateButton() {
    super.UpdateButton();
    if (!this.isSettling) return;
    this.show('ready', false);
    this.show('changeTable', false);
  }

  // What is different at a landlord table

  get seats() {
    return this.players;
  }

  override seatOf(chair: number): LandlordSeat | undefined {
    return this.players[this.viewOf(chair)];
  }

  override get isInHand() {
    return this.get_game_status() === ids.GS_WK_PLAYING;
  }

  override get ownClock() {
    return this.players[ids.SELFVIEWSEAT]?.clock;
  }

  override get isSettling() {
    return this.m_pSettlementLayer.part(Popup).isOpen;
  }

  // By these names other modules call what the parts do.
  get headNode() {
    return this.players.map(({ m_pHeadNode }) => m_pHeadNode);
  }
  onClickBtns(button: Component | null, command: string) {
    this.OnClickEvent(button, command);
  }
  ActionTuoGuan = this.trustee.ask.bind(this.trustee);
  seleceCard = this.ownTurn.seleceCard.bind(this.ownTurn);
  removeClock = this.clocks.stop.bind(this.clocks);
  ShowLandFarmerFlag = this.deal.crown.bind(this.deal);
  UpdateUserInfo = this.UpdateUser.bind(this);
  ClearTableFlag = this.Clear.bind(this);
  aniClose = this.moments.aniClose.bind(this.moments);
  OnBtnPassCardClick = this.ownTurn.OnBtnPassCardClick;
  onShowNocard_ClearCard = this.ownTurn.onShowNocard_ClearCard;

  // And each message by its name.
  OnSubSendCard = this.message(ids.SUB_S_SEND_CARD);
  OnSubFirstAct = this.message(ids.SUB_S_FIRSTACTIONDATA);
  OnSubGameStart = this.message(ids.SUB_S_GAME_START);
  OnSubOutCard = this.message(ids.SUB_S_OUT_CARD);
  OnSubPassCard = this.message(ids.SUB_S_PASS_CARD);
  OnSubGameEnd = this.message(ids.SUB_S_GAME_END);
  OnSubGameMulinfo = this.message(ids.SUB_S_GAMEMULINFO);
  OnSubGameRule = this.message(ids.SUB_S_GAMERULEMESSAGE);
  OnSubHandCount = this.message(ids.SUB_S_HANDCARDCOUNT);
  OnSubGameClock = this.message(ids.SUB_S_CLOCK);
  OnSubEmotion = this.message(ids.SUB_S_EMOTION);
  OnSubTuoGuan = this.message(ids.SUB_S_TUOGUAN);
  OnSubSoundChat = this.message(ids.SUB_S_SOUNDCHAT);
  OnSubDetailGameMul = this.message(ids.SUB_S_DETAILGAMEMUL);
  OnSubBasePoint = this.message(ids.SUB_S_BASEPOINT);
  OnSubLookData = this.message(ids.SUB_S_LOOKONDATA);
  OnSubGameEnd2 = this.message(ids.SUB_S_GAMEEND2);
  OnSubAllowSan = this.message(ids.SUB_S_ALLOW_SANDAIER);
}
