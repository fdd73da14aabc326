import type { BombCards } from '../cards/bombs/table/BombKind';
import { bombHand } from '../cards/bombs/table/bombHand';
import { padded } from '../cards/cards';
import { LandlordCards } from '../cards/landlord/table/LandlordCards';
import { PlayedRow } from '../cards/widgets/hands/PlayedRow';
import { easeOut, moveTo, type Node } from '../engine';
import { MAX_121_CARD_COUNT, MAX_121_HANDCARD_COUNT, VIEW_121_INDEX_SELF } from './logic/GameDefineGUANPAI';

/** Height from which each dealt card comes down. */
const dealtFrom = 229;

/** All cards of the table: the own hand, played cards, and open hands. It knows no rules. */
export default class CardMgrGUANPAI
  extends bombHand(LandlordCards, MAX_121_HANDCARD_COUNT, MAX_121_CARD_COUNT)
  implements BombCards
{
  static override id = 'CardMgrGUANPAI';
  /** Open hands by view. The own one is shown at its usual place. */
  VerticalPanelNode: (Node | null)[] = [];
  private isDealing = false;

  override setSelfHandCards(cards: readonly number[], count: number, deal = false) {
    this.isDealing = deal;
    if (!deal) return super.setSelfHandCards(cards, count);
    this.showHand(cards.slice(0, count), (place) => 0.08 + 0.03 * place);
  }

  override showOutCard(view: number, show: boolean, cards: readonly number[] = []) {
    super.showOutCard(view, show, cards);
    if (view === VIEW_121_INDEX_SELF) this.selfOutCards = show ? [...cards] : [];
  }

  /** The bytes of the hand's cards. */
  get heldCards() {
    return super.gethanddata();
  }

  /** The same with zeros for the empty places. */
  override gethanddata() {
    return padded(this.heldCards, MAX_121_HANDCARD_COUNT);
  }

  /** Removes played cards, and closes the gap. */
  delSelectCard(cards: readonly number[]) {
    const rest = this.heldCards.filter((card) => !cards.includes(card));
    this.setSelfHandCards(rest, rest.length);
  }

  /** Allows touches, but only after the deal: the player who leads is asked before its end. */
  override setSelfHandCardCanTouch(on: boolean) {
    if (!on || !this.isIncomplete) super.setSelfHandCardCanTouch(on);
  }

  /** Raises cards for a hint, which ends a deal at once. */
  override setCardsUp(cards: readonly number[], up: boolean) {
    if (this.isIncomplete) {
      this.setSelfHandCards(this.handCardsData, this.handCardsData.length);
      super.setSelfHandCardCanTouch(true);
    }
    super.setCardsUp(cards, up);
  }

  private get isIncomplete() {
    return this.handCardsData.some((_, place) => !this.isShown(place));
  }

  showVerticalShowOutCard(view: number, show: boolean) {
    const panel = this.VerticalPanelNode[view];
    if (panel) panel.active = show;
  }

  /** Fills an open hand. Whether it is shown stays as it is. */
  showVerticalOutCard(view: number, _isShown: boolean, cards: readonly number[]) {
    this.VerticalPanelNode[view]?.getComponent(PlayedRow)?.show(cards);
  }

  hideAllSmallCard() {
    for (const view of this.VerticalPanelNode.keys()) this.showVerticalShowOutCard(view, false);
  }

  protected override showCard(place: number) {
    super.showCard(place);
    if (!this.isDealing) return;
    const card = this.row[place];
    card.y = dealtFrom;
    card.runAction(moveTo(0.15, card.x, 0).eased(easeOut));
  }
}
