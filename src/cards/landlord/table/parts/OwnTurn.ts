import { fill } from '../../../../base/record';
import type { Node } from '../../../../engine';
import type { Concern } from '../../../../table/Concern';
import { enable } from '../../../widgets/buttons/turnButtons';
import { CARD_TYPE } from '../../combo';
import { CMD_C_OutCard, SUB_C_OUT_CART, SUB_C_PASS_CARD } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

/**
 * Seconds until a turn without any choice is passed automatically, and until cards that can't be played are
 * lowered.
 */
const PASS_AFTER = 1.23;
const LOWER_AFTER = 0.32;

/** The player's turn: checks the selected cards, offers hints, and passes if there is nothing else to do. */
export class OwnTurn implements Concern {
  private isOwn = false;
  private out!: Node;
  private passing!: Node;
  private help!: Node;
  /** Shown if no cards of the hand beat the trick. */
  private notice!: Node;

  constructor(private readonly table: LandlordScene) {}

  readonly obeys = {
    out: () => this.play(),
    pass: () => this.pass(),
    hint: () => this.raiseHint(),
  };

  load() {
    const { table } = this;
    this.out = table.btnNode.child('out');
    this.passing = table.btnNode.child('pass');
    this.help = table.btnNode.child('hint');
    this.notice = table.child('NoOutCard');
    table.node.on('touchCards', () => this.seleceCard(), this);
    this.clear();
  }

  clear() {
    this.forgetTrick();
    this.end();
  }

  /**
   * Begins the turn. With `isLead` there is nothing to beat. With `isBack` the player has just come back, and
   * the turn is not passed automatically.
   */
  begin(isLead: boolean, isBack = false) {
    const { table } = this;
    if (table.isWatching) return;
    this.cancelPass();
    table.question.ask();
    this.isOwn = true;
    table.data.m_bIsNewTrunOutCard = Number(isLead);
    if (isLead) this.forgetTrick();
    else this.findHints();
    this.show();
    if (!isBack && this.isHopeless) table.scheduleOnce(this.OnBtnPassCardClick, PASS_AFTER);
  }

  /** Ends the turn, after the player's answer or at the end of the hand. */
  end() {
    this.cancelPass();
    this.isOwn = false;
    this.table.data.m_bIsNewTrunOutCard = 0;
    this.show();
  }

  /** Shows the state of the turn. Also called when the server begins or stops to play for the player. */
  show(isOffered = this.isOwn && !this.table.data.m_bIsTuoGuan) {
    const { cardMgr, data, kind, isWatching } = this.table;
    const isLead = data.m_bIsNewTrunOutCard === 1;
    const isBeaten = isOffered && !isLead && kind.hints.getHintDataLength() === 0;
    for (const button of [this.out, this.passing, this.help]) button.active = isOffered;
    for (const button of [this.passing, this.help]) enable(button, !isLead);
    this.notice.active = isBeaten;
    cardMgr.setGray(!isWatching && (isBeaten || data.m_bIsTuoGuan));
    cardMgr.setSelfHandCardCanTouch(!isWatching && !isBeaten && !data.m_bIsTuoGuan);
    this.table.turnChanged(isOffered);
    if (isBeaten) this.table.scheduleOnce(this.onShowNocard_ClearCard, LOWER_AFTER);
    this.seleceCard();
  }

  /**
   * Checks the selected cards. If they are not a valid play, a line within them is selected instead, once.
   */
  seleceCard() {
    const { cardMgr, kind } = this.table;
    const chosen = cardMgr.getSelectCard();
    const isPlay = kind.rules.cardsToCombo(chosen) !== null;
    const isNarrowed = !isPlay && !cardMgr.canJumpLine && this.raiseLine(chosen);
    enable(this.out, isNarrowed || this.isPlayable(chosen));
  }

  /** Lowers cards that were selected before it was known that nothing can be played. */
  readonly onShowNocard_ClearCard = () => {
    if (this.notice.active) this.table.cardMgr.lowerAll(false);
  };

  /**
   * Passes for a player without any choice, if it is still the player's turn. That lasts until the server has heard the
   * pass: it may have taken over meanwhile, and give the turn back.
   */
  readonly OnBtnPassCardClick = () => {
    const { clocks, data } = this.table;
    if (!this.isOwn || data.m_bIsTuoGuan || clocks.chair !== data.GetMyChair()) return;
    if (this.pass()) this.show(false);
  };

  private play() {
    const bCardData = this.table.cardMgr.getSelectCard();
    this.cancelPass();
    this.table.question.play(
      SUB_C_OUT_CART,
      fill(CMD_C_OutCard, { bCardCount: bCardData.length, bCardData }),
      !this.isPlayable(bCardData),
    );
  }

  private pass() {
    this.cancelPass();
    return this.table.question.answer(SUB_C_PASS_CARD);
  }

  private raiseHint() {
    const { cardMgr, kind } = this.table;
    const hint = kind.hints.getNextHint();
    if (!hint) return this.pass();
    cardMgr.clearAllCard_Hint(true);
    cardMgr.setCardsUp(hint.cards, true);
  }

  private forgetTrick() {
    this.table.kind.hints.clear();
    this.table.gameData.resetRound();
  }

  private findHints() {
    const { cardMgr, data, gameData, kind } = this.table;
    const hand = cardMgr.gethanddata().filter(Boolean);
    gameData.preCombo = kind.rules.cardsToCombo(data.m_bOutCard);
    const plays = kind.rules.hintAllOut(hand, gameData.preCombo);
    // Some rules also list planes with a whole triple as wings.
    kind.hints.init(plays.filter(({ cards }) => this.isPlayable(cards)));
  }

  /** Whether the cards are a play that beats the trick, if there is one. */
  private isPlayable(cards: readonly number[]) {
    const { gameData, kind } = this.table;
    const play = kind.rules.cardsToCombo(cards);
    return play !== null && (!gameData.preCombo || kind.rules.compareTwoCombos(play, gameData.preCombo));
  }

  /** Selects a line within the chosen cards, preferably of pairs. */
  private raiseLine(chosen: readonly number[]) {
    const { cardMgr, kind } = this.table;
    const pairs = kind.rules.getAllHintDoubleLine([...chosen]);
    const lines = pairs.length > 0 ? pairs : kind.rules.getAllHintOneLine([...chosen]);
    const line = kind.lineToRaise(lines);
    if (!line) return false;
    cardMgr.clearAllCardUpEx();
    cardMgr.setCardsUp(line.cards, true);
    cardMgr.canJumpLine = true;
    return true;
  }

  /** Whether passing is the only choice: a single card can't beat several, and nothing beats the rocket. */
  private get isHopeless() {
    const { cardMgr, data, gameData } = this.table;
    if (data.m_bIsNewTrunOutCard || data.m_bIsTuoGuan) return false;
    const isLastCard = cardMgr.gethanddata().length === 1 && data.m_bOutCard.length > 1;
    return isLastCard || gameData.preCombo?.type === CARD_TYPE.CT_MISSILE_CARD;
  }

  private cancelPass() {
    this.table.unschedule(this.OnBtnPassCardClick);
  }
}
