import type { tagUserData } from '../../../base/GlobalDef';
import type { Component, Node } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { Question } from '../../../table/parts/Question';
import { TableScene } from '../../../table/TableScene';
import { toastNews } from '../../../table/usualTalk';
import type { TableTools } from '../../../table/widgets/buttons/TableTools';
import type { FriendBill } from '../../widgets/results/FriendBill';
import type { RisingAmount } from '../../widgets/results/RisingAmount';
import type { CardHead } from '../../widgets/seats/CardHead';
import type { CardSeat } from '../../widgets/seats/CardSeat';
import type { BombData } from '../BombData';
import * as ids from '../messages';
import type { BombCards, BombKind, BombSounds, OwnCards } from './BombKind';
import type { HandResult } from './HandResult';
import { Clocks } from './parts/Clocks';
import { Counts } from './parts/Counts';
import { Gains } from './parts/Gains';
import { HandEnd } from './parts/HandEnd';
import { OwnHand } from './parts/OwnHand';
import { OwnTurn } from './parts/OwnTurn';
import { PowerButtons } from './parts/PowerButtons';
import { Ranks } from './parts/Ranks';
import { Stakes } from './parts/Stakes';
import { Tricks } from './parts/Tricks';
import { Trust } from './parts/Trust';

/** A side of the table. Its head can show the player's role and rank. */
type BombSeat = CardSeat & { m_pHeadNode: CardHead };

/** Seconds to wait, until the server sends its own value. */
const usualWait = 20;

/**
 * Base scene of the games in which bombs of many cards beat all other plays. Its parts handle what these
 * games share. A game adds its own parts, and shows its cards in its own way.
 */
export abstract class BombScene extends TableScene {
  abstract override readonly data: BombData;
  abstract override readonly sounds: BombSounds;
  /** Shows the own hand. */
  abstract readonly ownCards: OwnCards;

  /** Seats by view. */
  players: BombSeat[] = [];
  /** What a play or a hand has brought each player, by view. */
  amounts: RisingAmount[] = [];
  cardMgr!: BombCards;
  /** Holds the buttons of a turn. */
  btnNode!: Node;
  /** Button that changes the order of the own hand; missing in some games. */
  m_pBtnSort!: Node;
  /** What each player has won during the hand, by view; missing in some games. */
  m_pInfoNode?: Component & { clearSeat(view: number): void };
  m_pToolbarLayer!: TableTools;
  m_pBillLayer!: FriendBill;
  /** The result of a hand, in games that have a panel for it. */
  m_pEndLayer?: Component & { close(): void };

  constructor(readonly kind: BombKind) {
    super();
  }

  readonly stakes = this.own(new Stakes(this));
  readonly clocks = this.own(new Clocks(this));
  readonly counts = this.own(new Counts(this));
  readonly ranks = this.own(new Ranks(this));
  readonly gains = this.own(new Gains(this));
  readonly trust = this.own(new Trust(this));
  readonly tricks = this.own(new Tricks(this));
  readonly ownHand = this.own(new OwnHand(this));
  readonly question = this.own(new Question(this));
  readonly ownTurn = this.own(new OwnTurn(this));
  readonly powerButtons = this.own(new PowerButtons(this));
  readonly handEnd = this.own(new HandEnd(this));
  protected readonly beginning = this.own({ plays: { [ids.SUB_S_GAMESTART]: () => this.startHand() } });
  protected readonly notes = this.own({ plays: { [ids.SUB_S_MESSAGE]: toastNews } });

  /** Shows the stakes. `base` is 0 if they depend on the players. */
  abstract tellStakes(base: number): void;
  /** Shows the number of hands at a friend table, and that of the current one. */
  tellRounds() {}
  /** Shows and plays the effects of a play. `isLead` and `isLast` are only set in games that send them. */
  abstract celebrate(view: number, cards: readonly number[], isLead: boolean, isLast?: boolean): void;
  /** Plays the sound of a pass: at once for the user, and with the server's message for others. */
  abstract soundPass(view: number): void;
  /** Shows or hides the button that changes the order of the hand. */
  offerSorting(on: boolean) {
    if (this.m_pBtnSort) this.m_pBtnSort.active = on;
  }

  /** Called when a player's number of cards changes. */
  countChanged(_chair: number, _count: number) {}

  /** Called when the player's turn is over. */
  turnEnds() {}

  /** Shows the cards that a player had left at the end of a hand. */
  showLeft(view: number, left: readonly number[]) {
    // Hides the last words, which would cover the cards.
    this.players[view]?.say();
    this.cardMgr.showOutCard(view, true, left);
  }

  /**
   * Shows the bill of a friend table. It waits behind the `result` of the last hand until the player opens it there,
   * which may have happened before the server sends the totals.
   */
  showTotals(totals: { nWinLose: number[] }, players = this.traits.chairs, result?: HandResult<never>) {
    const { isOpen } = this.m_pBillLayer.part(Popup);
    this.m_pBillLayer.ShowRoundEnd(totals, players);
    if (isOpen || !result) return this.showBillLayer();
    this.m_pBillLayer.waitBehind(result.part(Popup), this.showBillLayer);
    result.SetReadyBtn(true);
  }

  /** Resets the data, which may be from an earlier table. */
  override onLoad() {
    this.data.Reset();
    this.data.m_bPlayingUser.fill(true);
    this.data.m_bDiss = this.data.m_bFudongBase = false;
    super.onLoad();
    this.m_pToolbarLayer.node.active = true;
  }

  /** Takes the status, which only says whether a hand is played. The rest follows in messages of the game. */
  override on_game_scene_message(status: number, isLookingOn: boolean, view: DataView, size: number) {
    this.data.m_bDiss = false;
    super.on_game_scene_message(status, isLookingOn, view, size);
    return true;
  }

  /** Takes away what the player had won. After a lost line all players are listed anew, and keep it. */
  override on_game_user_left(user: tagUserData, chair: number, isOnlooker: boolean) {
    super.on_game_user_left(user, chair, isOnlooker);
    if (!isOnlooker && !this.wayBack.isUnderWay) this.m_pInfoNode?.clearSeat(this.viewOf(chair));
  }

  protected startHand() {
    this.hand.begin();
    this.m_pToolbarLayer.node.active = true;
  }

  /** Seconds to get ready. */
  get readySeconds() {
    const { _int_start_time: seconds } = this.data._the_game_config;
    return seconds > 0 ? seconds : usualWait;
  }

  override endHand() {
    this.handEnd.endPlay();
  }

  // What differs at these tables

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

  // Other modules call the parts by these names.
  OnClock = this.gettingReady.timeUp.bind(this.gettingReady);
  showBillLayer = this.handEnd.showBill.bind(this.handEnd);

  // Scripts may call these names; the client itself needs none of them.
  get m_pClockNode() {
    return this.players.map(({ clock }) => clock);
  }
  get m_pBtnOutNode() {
    return this.btnNode.child('out');
  }
  get m_pBtnHintNode() {
    return this.btnNode.child('hint');
  }
  OnTouchCardsMessage = this.ownTurn.check.bind(this.ownTurn);
  on_btn_outcard = this.ownTurn.play.bind(this.ownTurn);
  on_btn_hint = this.ownTurn.raiseHint.bind(this.ownTurn);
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
