/*
 * Runs the panel of bottom cards, from the server's message through burying to the result at the
 * end. Messages arrive through `plays` and clicks through `obeys`; the cards are stored in the
 * table's data first and drawn from there. `load` must run before the rest, because it records the
 * resting positions from which later moves are computed. The panel closes by timer, by a new phase
 * or after burying.
 */
import { fill } from '../../base/record';
import { frameName } from '../../cards/cards';
import { enable } from '../../cards/widgets/buttons/turnButtons';
import { call, delay, moveTo, Sprite, sequence } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { atlas119 } from '../art/atlas119';
import {
  BUTTON_POWER_KOUDI,
  EndTypeEnum,
  GAME_STATUS_CHOOSE_ZHU,
  GAME_STATUS_KOUDI,
  GAME_STATUS_OUTCARD,
  KouEnum,
  MAX_BASECARD_COUNT,
} from '../common/GameDef119';
import * as ids from '../common/GameMessage119';
import type { GameScene119 } from '../GameScene119';

/** Units by which the panel moves up when a question is shown below it. */
const CHOICE_RAISE = 40;
const CARD_RAISE = 20;
/** Height above the screen's foot of the line that tells who won the cards. */
const OUTCOME_HEIGHT = 225;
/** Seconds for which the cards are shown again. */
const LOOK_SECONDS = 3;

/** The pictures for whether the banker's side kept the bottom cards, seen from the user's side. */
const outcomes = {
  own: { kept: 'img_ShouDiSuccess', lost: 'img_ShouDiFailure' },
  other: { kept: 'img_KouDiFailure_1', lost: 'img_KouDiSuccess_2' },
} as const;

/**
 * The bottom cards: the banker takes them and buries as many, and at the end they are shown to all players.
 */
export class Bottom implements Concern {
  /** The normal places of panel and cards. */
  private home = 0;
  /**
   * Resting x of each card by index. The spread starts from the first entry.
   */
  private places: number[] = [];

  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [ids.SUB_S_BASE_CARDS]: reader(ids.struct_base_cards, (bottom) => this.take(bottom)),
    [ids.SUB_C_KOU_DI]: reader(ids.struct_c_kou_di, () => {
      this.table.m_pAskPanel.active = false;
    }),
    [ids.SUB_S_BUTTON_POWER]: reader(ids.struct_button_power, ({ _int_visible_power }) =>
      this.offer((_int_visible_power & BUTTON_POWER_KOUDI) !== 0),
    ),
    [ids.SUB_S_GAME_STATE]: reader(ids.struct_game_state, ({ _int_game_state }) => {
      // Tests the value in the message and not the table's status, which Deal sets from the same
      // message, so the order of the two handlers does not matter.
      if (_int_game_state < GAME_STATUS_OUTCARD) return;
      this.close();
      this.table.prompt();
      this.table.m_pAskPanel.active = false;
    }),
    [ids.SUB_S_GAMEEND]: () => this.enable(false),
  };
  readonly obeys = { 扣底: () => this.bury(), 底牌: () => this.look() };

  load() {
    // Both positions must be read before the first `take`, which shifts the panel and moves the
    // cards.
    this.home = this.panel.y;
    this.places = this.cards.map(({ x }) => x);
    this.table.node.on('touchCards', () => this.check(), this);
    // The outcome's height depends on the height of the screen, so a new size has to place it
    // again.
    this.table.node.on('size', () => this.placeOutcome(), this);
    this.clear();
  }

  enter() {
    this.refresh();
  }

  /** Hides the buttons from onlookers and in replays. */
  refresh() {
    this.table.m_pBottomPanel.active = this.table.mayPlay;
  }

  clear() {
    this.close();
    this.enable(false);
    for (const card of this.cards) card.active = false;
    this.showOutcome();
    this.table.m_pAskPanel.active = false;
  }

  forgetTurn() {
    this.close();
  }

  enable(on: boolean) {
    // Inside the method the bare name means the imported function, so this is no recursion.
    enable(this.table.child('BottomPanel/Button_di'), on);
  }

  close() {
    // Cancels the timer that `look` may have started. Otherwise it would later close a panel that
    // had been opened anew.
    this.panel.stopAllActions();
    this.panel.active = false;
  }

  /** Shows the cards. With `animate` it opens the panel, and they spread from the first one. */
  show_base_cards(animate = false) {
    const { _byte_base_cards } = this.table.data;
    if (animate) {
      this.panel.stopAllActions();
      this.panel.active = true;
    }
    for (const [i, card] of this.cards.entries()) {
      card.getComponent(Sprite)!.picture = atlas119(frameName(_byte_base_cards[i]));
      card.active = true;
      card.stopAllActions();
      // All cards start at the first place and travel at one pace: card 1 covers 64 units in 0.02
      // seconds, card 7 covers 448 in 0.14.
      card.setPosition(animate ? this.places[0] : this.places[i], 0);
      if (animate) card.runAction(moveTo(0.02 * i, this.places[i], 0));
    }
  }

  private take(bottom: ids.struct_base_cards) {
    const { data } = this.table;
    const count = Math.min(bottom._byte_base_cards_count, MAX_BASECARD_COUNT);
    const isChoosing = this.table.get_game_status() === GAME_STATUS_CHOOSE_ZHU;
    data._int_base_cards_count = count;
    for (let i = 0; i < count; i++) data._byte_base_cards[i] = bottom._byte_base_cards[i];
    // Computed from `home` each time, so raises do not add up: with a home of 45 the panel stands
    // at 85 during the choice and at 45 otherwise.
    this.panel.y = this.home + (isChoosing ? CHOICE_RAISE : 0);
    if (isChoosing) this.table.stakes.hide();
    else this.enable(true);
    this.show_base_cards(bottom._bool_ani !== 0);
    // Has to come last: `show_base_cards` puts the cards at height 0, which would undo the raise,
    // and the outcome is placed by the panel's new y.
    if (bottom._end_type === EndTypeEnum.EndType_Normal) this.judge(bottom);
  }

  private judge({ _int_chair_id: banker, _bool_shou_di: isKept }: ids.struct_base_cards) {
    const { data, logic } = this.table;
    // The user's side is the banker's if he is the banker or the partner. An opponent who sees
    // `isKept` as 0 gets `other.lost`.
    const isOwn = [banker, data._int_banker_parnter_chair].includes(data.GetMyChair());
    this.showOutcome(outcomes[isOwn ? 'own' : 'other'][isKept ? 'kept' : 'lost']);
    for (const [i, card] of this.cards.entries()) {
      if (!logic.is_wsk_card(data._byte_base_cards[i])) continue;
      // Without this a running spread would pull the card back down to height 0.
      card.stopAllActions();
      card.setPosition(this.places[i], CARD_RAISE);
    }
    const points = logic.get_score_from_wsk(data._byte_base_cards, data._int_base_cards_count);
    this.table.write('BaseCardPanel/Image_base_bg/Image_base_hint/BitmapFontLabel_Base_Score', points);
  }

  private showOutcome(frame?: string) {
    const [flag] = this.outcome;
    for (const part of this.outcome) part.active = frame !== undefined;
    this.placeOutcome();
    if (frame) flag.getComponent(Sprite)!.picture = atlas119(frame);
  }

  private placeOutcome() {
    // Turns a height above the screen's foot into a y within the panel. On a table 720 high with
    // the panel at 45 this gives 225 - 360 - 45 = -180; with the panel at 85 it gives -220.
    for (const part of this.outcome) part.y = OUTCOME_HEIGHT - this.table.node.height / 2 - this.panel.y;
  }

  private offer(isOffered: boolean) {
    const { table } = this;
    const isOwn = isOffered && table.mayPlay;
    table.m_pAskPanel.child('Button_KouDi').active = isOwn;
    // The panel stays as it is, since it also holds the buttons of another question.
    if (!isOwn) return;
    table.openAnswers(table.m_pAskPanel, true);
    this.count();
  }

  /** Updates the button after the selection has changed. */
  check() {
    const { table } = this;
    // The selection can change in other phases too, and the prompt must not appear there.
    if (table.get_game_status() === GAME_STATUS_KOUDI && table.m_pAskPanel.active) this.count();
  }

  /** Tells how many cards are chosen, and enables the button when they are enough. */
  private count() {
    const { table } = this;
    const { length } = table.m_pCardLayer.getSelectCard();
    // Needs the exact number: seven or nine chosen cards leave the button disabled. The 8 in the
    // text below is fixed and does not follow the constant.
    enable(table.child('AskPanel/Button_KouDi'), length === MAX_BASECARD_COUNT);
    table.prompt(`请选8张底牌扣下，已选${length}张，主牌有${table.data._int_zhu_cnt}张`, 'beside');
  }

  private bury() {
    const { table } = this;
    const cards = table.m_pCardLayer.getSelectCard();
    if (cards.length !== MAX_BASECARD_COUNT) return;
    const chair = table.data.GetMyChair();
    const buried = fill(ids.struct_base_cards, {
      _int_chair_id: chair,
      _byte_base_cards: cards,
      _byte_base_cards_count: cards.length,
    });
    // If sending fails, selection, question and panel stay, so the player can press again.
    if (!table.sendPlay(ids.SUB_S_BASE_CARDS, buried)) return;
    const end = fill(ids.struct_c_kou_di, { _int_chiar_id: chair, _int_kou_style: KouEnum.Kou_di });
    table.sendPlay(ids.SUB_C_KOU_DI, end);
    table.m_pAskPanel.active = false;
    this.close();
    table.m_pCardLayer.removeSubCardsWithAction(cards);
  }

  /** Shows the bottom cards for a moment, or hides them. */
  private look() {
    if (this.panel.active) return this.close();
    this.panel.active = true;
    this.show_base_cards();
    this.panel.stopAllActions();
    this.panel.runAction(
      sequence(
        delay(LOOK_SECONDS),
        call(() => this.close()),
      ),
    );
  }

  private get panel() {
    return this.table.m_pBaseCardPanel;
  }

  private get outcome() {
    // `showOutcome` takes the first entry as the flag whose picture it sets, so that name must
    // stay in front.
    return ['Image_shoudi_flag', 'image_base_mult', 'Image_base_bg'].map((name) => this.panel.child(name));
  }

  private get cards() {
    return Array.from({ length: MAX_BASECARD_COUNT }, (_, i) => this.panel.child(`Base_${i}`));
  }
}
