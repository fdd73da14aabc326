import { fill } from '../../../src/base/record';
import {
  BUTTON_POWER_KOUDI,
  GAME_STATUS_KOUDI,
  HAND_CARDS_TYPE_KOUDI,
  KouEnum,
  MAX_BASECARD_COUNT,
} from '../../../src/Game119/common/GameDef119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import type { Packet } from '../../wire/packet';
import type { GameMessage, Viewer } from '../TableGame';
import { chooseBurial } from './burial';
import { bottomFact, buttons, handFact } from './facts';
import type { Hand } from './Hand';
import type { Phase } from './Phase';

export const BURIAL_SECONDS = 40;

/** The banker takes up the bottom cards, and buries as many cards in their place. */
export class Burying implements Phase {
  readonly status = GAME_STATUS_KOUDI;

  constructor(
    private readonly hand: Hand,
    private readonly banker: number,
    private readonly onEnd: () => void,
  ) {}

  start() {
    const { cards, waits } = this.hand;
    cards.hands[this.banker].push(...cards.bottom);
    this.hand.tellHands();
    waits.ask(this.banker, BURIAL_SECONDS);
    this.hand.tellOffers();
  }

  /** Takes the banker's choice, if it has the right number of cards and the banker holds them. */
  receive(chair: number, packet: Packet) {
    if (packet.sub !== ids.SUB_S_BASE_CARDS || !this.hand.waits.isOpenTo(chair)) return;
    const { _byte_base_cards, _byte_base_cards_count } = packet.read(ids.struct_base_cards);
    if (_byte_base_cards_count !== MAX_BASECARD_COUNT || !this.hand.cards.holds(chair, _byte_base_cards))
      return;
    this.bury(_byte_base_cards);
  }

  answerFor(chair: number) {
    this.bury(chooseBurial(this.hand.logic, this.hand.cards.hands[chair]), true);
  }

  facts(viewer: Viewer): GameMessage[] {
    return [handFact(this.hand.cards, viewer, this.hand.key)];
  }

  offer(viewer: Viewer): GameMessage[] {
    const { cards, key, waits } = this.hand;
    if (viewer.isOnlooker || viewer.chair !== this.banker || !waits.isOpenTo(viewer.chair)) return [];
    return [
      bottomFact(viewer.chair, cards.bottom, { _bool_ani: 1 }),
      handFact(cards, viewer, key, HAND_CARDS_TYPE_KOUDI),
      buttons(BUTTON_POWER_KOUDI),
    ];
  }

  /**
   * Buries the cards. The banker's own client has already taken them out of the hand, unless the server has
   * chosen them.
   */
  private bury(buried: number[], isAutomatic = false) {
    const { table, cards, waits } = this.hand;
    cards.take(this.banker, buried);
    cards.bottom = buried;
    if (isAutomatic) this.hand.tellHands(this.banker);
    else this.hand.tellOnlookers(this.banker);
    waits.answered(this.banker);
    const end = { _int_chiar_id: this.banker, _int_kou_style: KouEnum.Kou_di };
    table.tell(ids.SUB_C_KOU_DI, fill(ids.struct_c_kou_di, end));
    this.onEnd();
  }
}
