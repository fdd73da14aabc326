import { set } from '../../../base/record';
import { fromGbk } from '../../../base/tools/encodings';
import type { Component, Node } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { reader } from '../../../table/Concern';
import { Question } from '../../../table/parts/Question';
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

/** A side of the table. Its head can show crown or hat. */
type LandlordSeat = CardSeat & { m_pHeadNode: LandlordHead };

interface LandlordSounds extends TableSounds {
  playEffect(event: number, option: number, gender: number, size: number, count: number): void;
  playWinOrLose(isWon: boolean): void;
}

/**
 * Base scene of the games in which a landlord plays against all others. Its parts handle what these games
 * share. A game adds the choice of its landlord, and the value of a hand.
 */
export abstract class LandlordScene extends TableScene {
  abstract override readonly data: LandlordData;
  abstract override readonly sounds: LandlordSounds;
  abstract readonly seeking: Seeking;

  /** Seats by view. */
  players: LandlordSeat[] = [];
  /** Holds the buttons of a turn. */
  btnNode!: Node;
  cardMgr!: LandlordCards;
  m_pSettlementLayer!: SettlementLayer;
  m_pEndLayer!: EndLayer;
  /** The play to beat. */
  readonly gameData = new GameData();
  /** The rules of a friend table. */
  private friendRules = '';

  constructor(readonly kind: LandlordKind) {
    super();
  }

  readonly question = this.own(new Question(this));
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
  protected readonly emptySeats = this.own({
    obeys: {
      invite0: () => this.OnClickSeat(0),
      invite1: () => this.OnClickSeat(1),
      invite2: () => this.OnClickSeat(2),
    },
  });
  protected readonly friendTable = this.own({
    plays: {
      [ids.SUB_S_GAMERULEMESSAGE]: reader(
        ids.CMD_S_Message,
        ({ szMessage }) => {
          this.friendRules = fromGbk(szMessage);
          this.showRules();
        },
        1,
      ),
    },
  });

  /** Shows the value of a finished hand. */
  abstract settle(): void;
  /** Takes the state of the table during a hand. Returns false if the body has another size. */
  protected abstract enterHand(view: DataView, size: number): boolean;
  /** The text of the rules line, with the further information that it shows. */
  protected abstract ruleLine(rules: string): string;

  /** Resets the data, which may be from an earlier table. */
  override onLoad() {
    this.data.Reset();
    super.onLoad();
  }

  /**
   * Takes the state of the table. Each status has a record of its own, or one with only the stakes. The
   * chairs for which the server plays follow in another message.
   */
  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    const { m_bTuoGuan } = this.data;
    const isFree = status === ids.GS_WK_FREE;
    // A hand may have ended while the line was lost.
    if (isFree) this.stakes.endHand();
    super.on_game_scene_message(status, isLookingOn, view, size);
    this.data.m_bDiss = false;
    if (isFree) this.data.Reset();
    else {
      const isOwn = !this.isWatching && Boolean(m_bTuoGuan[this.data.GetMyChair()]);
      set(this.data, { m_bTuoGuan, m_bIsTuoGuan: isOwn });
    }
    this.UpdateButton();
    // A user who comes back may be ready already.
    if (isFree && !this.isNoCheatRoom) this.clocks.waitForReady();
    if (size !== ids.CMD_S_StatusFree.fieldSize) return !isFree && this.enterHand(view, size);
    reader(ids.CMD_S_StatusFree, ({ lReserved }) => {
      this.data.m_nBasePoint = lReserved;
      this.stakes.show();
    })(view, size);
    return true;
  }

  override trustChanged() {
    this.handover.show();
  }

  override endHand() {
    this.results.endPlay();
    this.clocks.waitForReady();
  }

  /** Updates the player's gold on the result, because it may arrive after it. */
  override on_game_user_data(...news: Parameters<TableScene['on_game_user_data']>) {
    super.on_game_user_data(...news);
    this.results.copyAssets();
  }

  /** Shows the rules line, which may contain the number of hands. */
  showRules() {
    if (this.isFriendTable && this.friendRules)
      this.rules.show(this.friendRules, () => this.ruleLine(this.friendRules));
  }

  /** Called when the player's turn begins or ends, also because the server takes over or gives it back. */
  turnChanged(_isOffered: boolean) {}

  handLeft(chair: number) {
    return this.results.left[chair] ?? [];
  }

  /** Shows the cards that each chair had left at the end of a hand. */
  showLeft(hands: readonly number[][], _end: HandEnd) {
    for (const [chair, hand] of hands.entries()) {
      const view = this.viewOf(chair);
      if (view !== ids.SELFVIEWSEAT && hand.length > 0) this.cardMgr.showOutCard(view, true, hand);
    }
  }

  /** Leaves the table. At gold tables the server plays on for the user. */
  override on_btn_return_ok() {
    if (!this.isFriendTable) this.trustee.request(true);
    this.scheduleOnce(this.exitGame, 0.1);
  }

  /** For their first hand friends get ready at their own table. */
  override sit_and_ready() {
    return this.isFriendTable && this.handsPlayed === 0 ? this.send_ready_data() : super.sit_and_ready();
  }

  readonly exitGame = () => this.waysOut.keepSeat();

  /** Hides the buttons while the last play is shown before the result. */
  override UpdateButton() {
    super.UpdateButton();
    if (!this.isSettling) return;
    this.show('ready', false);
    this.show('changeTable', false);
  }

  // What differs at a landlord table

  get seats() {
    return this.players;
  }

  override seatOf(chair: number): LandlordSeat | undefined {
    return this.players[this.viewOf(chair)];
  }

  override get ownClock() {
    return this.players[ids.SELFVIEWSEAT]?.clock;
  }

  override get isSettling() {
    return this.m_pSettlementLayer.part(Popup).isOpen;
  }

  override ActionTuoGuan = this.trustee.ask.bind(this.trustee);

  // Scripts may call these names; the client itself needs none of them.
  get headNode() {
    return this.players.map(({ m_pHeadNode }) => m_pHeadNode);
  }
  onClickBtns(button: Component | null, command: string) {
    this.OnClickEvent(button, command);
  }
  seleceCard = this.ownTurn.seleceCard.bind(this.ownTurn);
  removeClock = this.clocks.stop.bind(this.clocks);
  ShowLandFarmerFlag = this.deal.crown.bind(this.deal);
  UpdateUserInfo = this.UpdateUser.bind(this);
  ClearTableFlag = this.Clear.bind(this);
  aniClose = this.moments.aniClose.bind(this.moments);
  OnBtnPassCardClick = this.ownTurn.OnBtnPassCardClick;
  onShowNocard_ClearCard = this.ownTurn.onShowNocard_ClearCard;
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
