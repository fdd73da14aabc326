import { GS_PLAYING } from '../../../base/GlobalFrame';
import { fromGbk } from '../../../base/tools/encodings';
import type { Node } from '../../../engine';
import { toast } from '../../../Public/speech';
import { reader } from '../../../table/Concern';
import { TableScene } from '../../../table/TableScene';
import { talkNews } from '../../../table/usualTalk';
import type { TableTools } from '../../../table/widgets/buttons/TableTools';
import type { FriendBill } from '../../widgets/results/FriendBill';
import type { CardHead } from '../../widgets/seats/CardHead';
import type { CardSeat } from '../../widgets/seats/CardSeat';
import type { BombData } from '../BombData';
import * as ids from '../messages';
import type { BombCards, BombKind, BombSounds, OwnCards } from './BombKind';
import { Clocks } from './parts/Clocks';
import { Counts } from './parts/Counts';
import { HandEnd } from './parts/HandEnd';
import { OwnHand } from './parts/OwnHand';
import { OwnTurn } from './parts/OwnTurn';
import { PowerButtons } from './parts/PowerButtons';
import { Ranks } from './parts/Ranks';
import { Stakes } from './parts/Stakes';
import { Tricks } from './parts/Tricks';
import { Trust } from './parts/Trust';

/** A side of the table, with a player who has a part in the game and a place at its end. */
type BombSeat = CardSeat & { m_pHeadNode: CardHead };

/** In seconds, as long as the server has not told. */
const usualWait = 20;

/**
 * A table where bombs of many cards beat everything below them. Its parts hold what all such games play; a game adds
 * what it alone has, and says how it shows its cards.
 */
export abstract class BombScene extends TableScene {
  abstract override readonly data: BombData;
  abstract override readonly sounds: BombSounds;
  /** The own hand on the screen. */
  abstract readonly ownCards: OwnCards;

  /** By view. */
  players: BombSeat[] = [];
  cardMgr!: BombCards;
  /** All buttons of a turn. */
  btnNode!: Node;
  /** Lays the own hand in another order; not every game has it. */
  m_pBtnSort!: Node;
  m_pToolbarLayer!: TableTools;
  m_pBillLayer!: FriendBill;

  constructor(readonly kind: BombKind) {
    super();
  }

  readonly stakes = this.own(new Stakes(this));
  readonly clocks = this.own(new Clocks(this));
  readonly counts = this.own(new Counts(this));
  readonly ranks = this.own(new Ranks(this));
  readonly trust = this.own(new Trust(this));
  readonly tricks = this.own(new Tricks(this));
  readonly ownHand = this.own(new OwnHand(this));
  readonly ownTurn = this.own(new OwnTurn(this));
  readonly powerButtons = this.own(new PowerButtons(this));
  readonly handEnd = this.own(new HandEnd(this));
  protected readonly words = this.own({
    plays: {
      [ids.SUB_S_GAMESTART]: () => this.startHand(),
      [ids.SUB_S_MESSAGE]: reader(ids.CMD_S_Message, ({ szMessage }) => toast(fromGbk(szMessage))),
      ...talkNews(this),
    },
  });

  /** Writes what the table plays for. `base` is 0 while it changes with the players. */
  abstract tellStakes(base: number): void;
  /** At a friend table: how many hands were ordered, and which one this is. */
  tellRounds() {}
  /** Somebody's play is there: what is heard and seen of it. `isLead` and `isLast` only where the game tells it. */
  abstract celebrate(view: number, cards: readonly number[], isLead: boolean, isLast?: boolean): void;
  /** The own pass is heard at once, the others' when the server tells of them. */
  abstract soundPass(view: number): void;
  /** The hand can be laid in another order, or not any more. */
  offerSorting(on: boolean) {
    if (this.m_pBtnSort) this.m_pBtnSort.active = on;
  }

  /** Others hear how many cards somebody has left. */
  countChanged(_chair: number, _count: number) {}

  /** Of a hand that is over, what somebody still held. */
  showLeft(view: number, left: readonly number[]) {
    // What was said last would stand on the cards.
    this.players[view]?.say();
    this.cardMgr.showOutCard(view, true, left);
  }

  /** How the friend table has ended. A game may keep the bill behind its last result until somebody asks for it. */
  showTotals(totals: { nWinLose: number[] }, players = this.traits.chairs, isKept = false) {
    this.m_pBillLayer.ShowRoundEnd(totals, players);
    if (isKept) this.m_pBillLayer.node.active = false;
    else this.showBillLayer();
  }

  /** What is known of a table outlives it. */
  override onLoad() {
    this.data.Reset();
    this.data.m_bPlayingUser.fill(true);
    this.data.m_bDiss = this.data.m_bFudongBase = false;
    super.onLoad();
    this.m_pToolbarLayer.node.active = true;
  }

  /** It says no more than whether a hand is played: the table follows in messages of the game. */
  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    this.data.m_bDiss = false;
    super.on_game_scene_message(status, isLookingOn, view, size);
    if (this.isInHand) this.places.everybodyPlays();
    return true;
  }

  /** Nobody is looked for while the player still looks at the last hand. */
  override UpdateUser() {
    super.UpdateUser();
    if (this.handEnd.isShown && this.m_pImgMatchTableHint) this.m_pImgMatchTableHint.active = false;
  }

  protected startHand() {
    this.Clear();
    this.set_game_status(GS_PLAYING);
    this.UpdateButton();
    this.m_pToolbarLayer.node.active = true;
  }

  /** How long the server waits for somebody to get ready. */
  get readySeconds() {
    const { _int_start_time: seconds } = this.data._the_game_config;
    return seconds > 0 ? seconds : usualWait;
  }

  // What is different at such a table

  get seats() {
    return this.players;
  }

  override get ownClock() {
    return this.players[this.traits.ownView]?.clock;
  }

  override seatOf(chair: number): BombSeat | undefined {
    return this.players[this.viewOf(chair)];
  }

  override hasVote(chair: number) {
    return this.data.m_bPlayingUser[chair];
  }

  // By these names other modules call what the parts do.
  get m_pClockNode() {
    return this.players.map(({ clock }) => clock);
  }
  get m_pBtnOutNode() {
    return this.btnNode.child('out');
  }
  get m_pBtnHintNode() {
    return this.btnNode.child('hint');
  }
  /** Hands the game to the server, in games whose tool bar offers it. */
  ActionTuoGuan() {}
  OnTouchCardsMessage = this.ownTurn.check.bind(this.ownTurn);
  OnClock = this.gettingReady.timeUp.bind(this.gettingReady);
  showBillLayer = this.handEnd.showBill.bind(this.handEnd);
  on_btn_outcard = this.ownTurn.play.bind(this.ownTurn);
  on_btn_hint = this.ownTurn.raiseHint.bind(this.ownTurn);

  // And each message by its name.
  on_event_game_start = this.message(ids.SUB_S_GAMESTART);
  OnSubGameEnd = this.message(ids.SUB_S_GAMEEND);
  OnSubMessage = this.message(ids.SUB_S_MESSAGE);
  OnSubBasePoint = this.message(ids.SUB_S_BASEPOINT);
  on_event_friendroom_gameend = this.message(ids.SUB_S_GAMEEND3);
  OnSubPlayEmotion = this.message(ids.SUB_C_PLAY_EMOTION);
  OnSubPlayChat = this.message(ids.SUB_C_PLAY_CHAT);
  on_event_game_config = this.message(ids.SUB_S_GAME_CONFIG);
  on_event_button_power = this.message(ids.SUB_S_BUTTON_POWER);
  OnSubHandCards = this.message(ids.SUB_S_HAND_CARDS);
  on_event_out_cards = this.message(ids.SUB_S_OUT_CARDS);
  OnSubHandCount = this.message(ids.SUB_S_HAND_CARDS_COUNT);
  on_event_max_cards = this.message(ids.SUB_S_MAX_CARDS);
  on_event_user_status = this.message(ids.SUB_S_USER_STATUS);
  on_event_user_rank = this.message(ids.SUB_S_USER_RANK);
  OnSubGameClock = this.message(ids.SUB_S_GAME_CLOCK);
  on_event_user_trust = this.message(ids.SUB_S_USER_TRUST);
  on_event_game_finish = this.message(ids.SUB_S_GAME_FINISH);
  on_event_award = this.message(ids.SUB_S_AWARD);
}
