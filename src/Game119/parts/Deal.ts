import { fill } from '../../base/record';
import { type Concern, reader } from '../../table/Concern';
import { ENUM_GAME_TAKE_FIRST_OVER } from '../common/GameData119';
import {
  GAME_STAUS_SENDCARDS,
  HAND_CARDS_TYPE_FIRST,
  HAND_CARDS_TYPE_KOUDI,
  HAND_CARDS_TYPE_NORMAL,
  VIEW_INDEX_SELF,
} from '../common/GameDef119';
import * as ids from '../common/GameMessage119';
import type { GameScene119 } from '../GameScene119';

/** The start of a hand, its phases, and the cards of all players. */
export class Deal implements Concern {
  /** Whether the server still has to hear that the own cards are dealt. It waits for all players. */
  private isToReport = false;

  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [ids.SUB_S_GAMESTART]: () => this.begin(),
    [ids.SUB_S_GAME_STATE]: reader(ids.struct_game_state, ({ _int_game_state }) =>
      this.table.set_game_status(_int_game_state),
    ),
    [ids.SUB_S_GAME_CONFIG]: reader(ids.struct_game_config, (config) => {
      this.table.data._the_game_config = config;
    }),
    [ids.SUB_S_HAND_CARDS]: reader(ids.struct_hand_cards, (hand) => this.take(hand)),
    [ids.SUB_S_TAKE_FIRST]: reader(ids.struct_take_first, () => {
      if (this.table.isReplay) return;
      this.table.m_pCardLayer.initSendCardAni();
      this.table.m_pCardLayer.takeFirstCardsWithAni();
    }),
    [ids.SUB_S_MING_CARDS]: reader(ids.struct_ming_cards, (hand) => this.showOpenly(hand)),
  };
  readonly hears = { [ENUM_GAME_TAKE_FIRST_OVER]: this.SendTakeFirstEnd };

  clear() {
    this.isToReport = false;
    this.table.m_pCardLayer.Clear();
  }

  /** Reports after a lost line. */
  refresh() {
    if (this.isToReport) this.SendTakeFirstEnd();
  }

  SendTakeFirstEnd() {
    const _bye_chair_id = this.table.data.GetMyChair();
    const end = fill(ids.struct_c_take_first_end, { _bye_chair_id });
    this.isToReport = !this.table.sendPlay(ids.SUB_C_TAKE_FIRST_END, end);
  }

  private begin() {
    const { table } = this;
    table.hand.begin();
    if (table.isReplay)
      for (const tool of ['friends', 'chat', 'onlookers', 'voice'] as const) table.show(tool, false);
    table.showRules();
  }

  /** Takes a hand. The trump suit holds for all players and comes with each of them. */
  private take(hand: ids.struct_hand_cards) {
    const { m_pCardLayer: layer, data, logic } = this.table;
    const { _byt_key_card: key, _hand_card_type: type, _int_hand_cards_count: count } = hand;
    logic.set_key_card(key);
    if (hand._int_chair_id !== data.GetMyChair()) return;
    const cards = hand._byte_hand_cards.slice(0, Math.max(0, count));
    this.table.wayBack.state.compare(cards);
    if (type === HAND_CARDS_TYPE_FIRST) return layer.set_hand_cards(cards, cards.length, key);
    if (type !== HAND_CARDS_TYPE_NORMAL && type !== HAND_CARDS_TYPE_KOUDI) return;
    if (type === HAND_CARDS_TYPE_KOUDI)
      data._int_zhu_cnt = cards.filter((card) => logic.isTrump(card)).length;
    this.show(cards);
    // The hand has come again, and no card flies any more.
    if (this.table.get_game_status() === GAME_STAUS_SENDCARDS) this.SendTakeFirstEnd();
  }

  private showOpenly({ _int_chair_id, _byte_hand_cards, _byte_hand_count }: ids.struct_ming_cards) {
    const { table } = this;
    const view = table.viewOf(_int_chair_id);
    if (!table.isReplay || view < 0) return;
    const cards = _byte_hand_cards.slice(0, _byte_hand_count);
    if (view === VIEW_INDEX_SELF) return this.show(cards);
    table.logic.sort_cards_by_colorsize_down(cards, cards.length);
    table.m_pCardLayer.handNode[view].active = false;
    table.m_pCardLayer.set_bao_type_cards(view, cards, cards.length);
  }

  /** Shows the user's cards, or an empty hand after the last one. */
  private show(cards: number[]) {
    const { m_pCardLayer: layer, logic } = this.table;
    logic.sort_cards_by_colorsize_down(cards, cards.length);
    if (cards.length > 0) layer.set_hand_cards(cards, cards.length, logic.get_key_card(), true);
    else layer.clearHand();
    // No card is chosen now.
    this.table.on_touch_cards_event();
  }
}
