/*
 * Takes the user through one play: it opens the panel, limits the cards, judges each selection and
 * sends the result. offer() starts the turn from the button mask, and touches and hints then lead
 * to check(), which locks or unlocks the play button by the verdict of classify(). classify()
 * leaves its findings in the table's shared data, and play() reads them from there, so a play
 * relies on a selection that has just passed. The cards are laid out as soon as they are sent,
 * without waiting for the server's echo.
 */
import { fill } from '../../base/record';
import { enable } from '../../cards/widgets/buttons/turnButtons';
import { type Concern, reader } from '../../table/Concern';
import { mayFollow } from '../common/follow119';
import {
  BiTypeEnum,
  BUTTON_POWER_HINT,
  BUTTON_POWER_OUTCARD,
  CardType_DOUBLE,
  CardType_LIAN_DUI,
  CardType_SHUAI_PAI,
  CardType_WRONG,
  GAME_STATUS_OUTCARD,
  VIEW_INDEX_SELF,
} from '../common/GameDef119';
import * as ids from '../common/GameMessage119';
import { findPlays } from '../common/hints119';
import { cardsOf, ofClass, pairsOf, tractorsOf, without } from '../common/plays119';
import { judge } from '../common/trick119';
import type { GameScene119 } from '../GameScene119';

const PLAY = BUTTON_POWER_OUTCARD | BUTTON_POWER_HINT;
const { BiType_None } = BiTypeEnum;

/** The user's turn: the cards that can be chosen, the hints, and the play. */
export class OwnTurn implements Concern {
  /** The last judgement of the server. Each selection is judged from there. */
  private told = { type: BiType_None, isSameColor: false };

  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [ids.SUB_S_GAME_SOUND_BI]: reader(ids.struct_sound_bi, ({ _int_bi_type, _bool_same_color }) => {
      // Kept apart from data._int_bi_type, which classify() overwrites with its own verdict on
      // each selection. Judging from that field would build on the user's previous choice.
      this.told = { type: _int_bi_type, isSameColor: _bool_same_color !== 0 };
    }),
    [ids.SUB_S_BUTTON_POWER]: reader(ids.struct_button_power, ({ _int_visible_power }) =>
      this.offer(_int_visible_power & PLAY),
    ),
    // The phase may come after the buttons.
    [ids.SUB_S_GAME_STATE]: () => this.check(),
  };
  readonly obeys = { 出牌: () => this.play(), 提示: () => this.hint() };

  load() {
    this.table.node.on('touchCards', () => this.check(), this);
    this.clear();
  }

  clear() {
    this.told = { type: BiType_None, isSameColor: false };
    this.close();
  }

  close() {
    this.table.m_pActionPanel.active = false;
  }

  /** Opens the user's turn. It needs both bits of the button mask; one alone changes nothing. */
  private offer(buttons: number) {
    // The mask is already cut down to PLAY, so a message that carries only other buttons arrives
    // as 0 and closes the panel.
    if (buttons === 0 || !this.table.mayPlay) return this.close();
    if (buttons !== PLAY) return;
    this.table.openAnswers(this.table.m_pActionPanel);
    // Locked first, because prepare() may raise nothing. The last check() then unlocks the button
    // at once if the raised cards already make a legal play.
    this.enable(false);
    this.prepare();
    this.check_have_hint_cards();
    this.check();
  }

  check_have_hint_cards() {
    const { data, logic, m_pCardLayer } = this.table;
    // With no best play on the table the user leads, and the search gets no lead to follow.
    const lead = data._int_max_cards_count > 0 ? data._first_out_comb : undefined;
    data.ret_outcomb_list = findPlays(logic, m_pCardLayer.getAllCards(), lead);
  }

  /** Darkens cards that cannot be played, and raises those that must be. */
  private prepare() {
    const { data, logic, m_pCardLayer: layer } = this.table;
    const { _first_out_comb: lead, _int_first_cards_count: count } = data;
    if (data._int_max_cards_count === 0 || count === 0) return;
    const hand = layer.getAllCards();
    // The first card led stands for the class that has to be followed.
    const held = ofClass(logic, hand, data._byte_first_cards[0]);
    if (held.length >= count) {
      const shapes = this.shapesIn(held);
      const allowed = shapes.length > 0 ? held.filter((card) => shapes.flat().includes(card)) : held;
      // If a pair is led and the hand has five cards of its class with one pair among them, only
      // that pair stays allowed and the rest of the hand is passed on as locked. Without a
      // matching shape the whole class stays allowed.
      layer.setIamgeCardTouchEndable(without(logic, hand, allowed));
      // Raised only when there is no choice left: one pair gives 2 cards for a lead of 2, while
      // two pairs give 4 and the user must pick.
      if (shapes.length > 0 && shapes.flat().length === lead.singlecardscount)
        layer.setCardsUp(shapes.flat(), true);
    }
    // With 2 cards of the class against a lead of 4, both must go and the other 2 are free, so
    // nothing was locked above.
    if (held.length > 0 && held.length <= count) layer.setCardsUp(held, true);
  }

  /** The pairs or tractors in the hand with which such a lead must be answered. */
  private shapesIn(held: readonly number[]) {
    const { data, logic } = this.table;
    const { cardtype, singlecardscount } = data._first_out_comb;
    if (cardtype === CardType_DOUBLE) return pairsOf(logic, held);
    return cardtype === CardType_LIAN_DUI ? tractorsOf(logic, held, singlecardscount) : [];
  }

  /** Unlocks the button to play if the chosen cards are allowed. */
  check() {
    const { table } = this;
    // Touches are reported outside the user's turn too, so both the phase and the open panel are
    // required.
    if (table.get_game_status() !== GAME_STATUS_OUTCARD || !table.m_pActionPanel.active) return;
    if (table.m_pCardLayer.getAllCards().length > 0) this.enable(this.classify());
  }

  private classify() {
    const { data, logic, m_pCardLayer } = this.table;
    const chosen = m_pCardLayer.getSelectCard();
    const isLead = data._int_max_cards_count === 0;
    if (chosen.length === 0) return false;
    if (isLead && !logic.is_one_color(chosen, chosen.length)) return false;
    const lead = data._first_out_comb;
    if (!isLead && !mayFollow(logic, lead, m_pCardLayer.getAllCards(), chosen)) return false;
    const own = data._self_out_comb;
    // play() later takes its cards from this same _self_out_comb, not from the raised cards.
    if (logic.get_card_type(lead, chosen, chosen.length, own, isLead) === CardType_WRONG) return false;
    const best = data._byte_max_cards;
    const judgement = isLead ? { type: BiType_None } : judge(logic, { lead, best, ...this.told }, own);
    // Written only after all tests have passed, so a refused selection leaves the earlier
    // judgement in place.
    data._bool_first_play = isLead;
    data._int_bi_type = judgement.type;
    if ('isSameColor' in judgement) data._bool_same_color = judgement.isSameColor;
    return true;
  }

  /** Shows the next proposal, from the last to the first and then again. */
  private hint() {
    const { data, m_pCardLayer } = this.table;
    const next = data.ret_outcomb_list.pop();
    if (!next) return;
    // The proposal goes back to the front, so [A, B, C] offers C, then B, then A, then C again.
    data.ret_outcomb_list.unshift(next);
    m_pCardLayer.setCardsUp(cardsOf(next), true);
    this.check();
  }

  private play() {
    const { table } = this;
    const { data, m_pCardLayer } = table;
    const own = data._self_out_comb;
    const cards = cardsOf(own);
    const play = { _byte_out_cards: cards, _int_out_cards_count: cards.length };
    const _int_chair_id = data.GetMyChair();
    // If the play is not sent, the panel, the clock and the hand stay as they are and the user can
    // try again.
    if (!table.sendPlay(ids.SUB_S_OUT_CARDS, fill(ids.struct_out_cards, { _int_chair_id, ...play }))) return;
    table.clocks.stop(VIEW_INDEX_SELF);
    this.close();
    table.tricks.lay(VIEW_INDEX_SELF, own, data._bool_first_play || data._int_bi_type !== BiType_None);
    m_pCardLayer.removeSubCardsWithAction(cards);
    // A throw stays silent here; Tricks sounds it when the server's echo shows the same cards.
    if (own.cardtype !== CardType_SHUAI_PAI) {
      table.tricks.play_outcards_sound(VIEW_INDEX_SELF, own, data._bool_first_play, data._int_bi_type);
    }
  }

  private enable(on: boolean) {
    enable(this.table.m_pActionPanel.child('Button_play'), on);
  }
}
