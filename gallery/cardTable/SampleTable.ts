/*
 * Runs a card table for one visitor, who bids, takes the bottom cards and plays without opponents.
 * A new hand goes through hold, which sorts the cards, prepares the hints and shows the hand;
 * check then lets the out button work only while the chosen cards form a combination. The hand,
 * nodes and clocks must be set before onEnable, which deals at once.
 */
import { createHintStore } from '../../src/cards/hints';
import type { Combo } from '../../src/cards/landlord/combo';
import { LandlordHints } from '../../src/cards/landlord/LandlordHints';
import { LandlordCards } from '../../src/cards/widgets/LandlordCards';
import { Button, Component, type DigitLabel, type Label, type Node } from '../../src/engine';

export class SampleCards extends LandlordCards {
  static override id = 'gallery/SampleCards';
}

const own = 1;
const rules = new LandlordHints();

/** Lets a visitor bid and play alone, by the rules of the real game. */
export class SampleTable extends Component {
  static override id = 'gallery/SampleTable';
  hand!: readonly number[];
  bottom!: readonly number[];
  cards!: SampleCards;
  /** Play buttons and bids; one of them is shown. */
  playing!: Node;
  bidding!: Node;
  calls!: Node;
  crown!: Node;
  multiple!: Label;
  clocks!: DigitLabel[];
  private hints = createHintStore<Combo>();

  override onEnable() {
    this.node.on('touchCards', this.check, this);
    this.deal(false);
    for (const clock of this.clocks) {
      clock.text = 15;
      // Each clock ticks once a second until onDisable unschedules them.
      this.schedule(() => this.tick(clock), 1);
    }
  }

  override onDisable() {
    this.node.off('touchCards', undefined, this);
    this.unscheduleAll();
  }

  /** As many points as the button says; with one the visitor is the landlord. */
  OnBid(_button: Component, points: string) {
    if (points === '不叫') return this.say('不叫');
    this.say('');
    // Only the first character of the button's words is shown, so '3分' gives 3.
    this.multiple.text = points[0]!;
    this.cards.showDipaiCards(true, true, this.bottom);
    this.hold([...this.cards.gethanddata(), ...this.bottom]);
    this.crown.active = this.playing.active = true;
    this.bidding.active = false;
  }

  OnPlay() {
    const played = this.cards.getSelectCard();
    rules.sortCardsByCount(played);
    // Cards are taken out by value: each card whose code is among the played ones goes, so the
    // codes in a hand must differ.
    const rest = this.cards.gethanddata().filter((card) => !played.includes(card));
    this.say('');
    this.cards.showOutCard(own, true, played);
    this.hold(rest);
    // A hand played to the end is dealt anew after a second, so that the last play can still be
    // seen.
    if (rest.length === 0) this.after(1, () => this.deal(true));
  }

  OnPass() {
    this.cards.clearAllCardUp();
    this.cards.showOutCard(own, false);
    this.say('不出');
  }

  OnHint() {
    const hint = this.hints.getNextHint();
    this.cards.clearAllCardUpEx();
    // Without a hint the list is empty and no card is raised.
    this.cards.setCardsUp(hint?.cards ?? [], true);
  }

  private deal(animate: boolean) {
    this.cards.showOutCard(own, false);
    this.hold(this.hand, animate);
  }

  private hold(hand: readonly number[], animate = false) {
    const sorted = [...hand];
    rules.sortCardsBySizeUp(sorted);
    // Worked out anew for each hand, so that no hint names cards that are already played.
    this.hints.init(rules.hintAllOut([...hand], null));
    this.cards.setSelfHandCards(sorted.reverse(), hand.length, animate);
    if (!animate) this.cards.setSelfHandCardCanTouch(true);
    this.check();
  }

  private check() {
    const chosen = this.cards.getSelectCard();
    this.playing.child('out').getComponent(Button)!.interactable = rules.cardsToCombo(chosen) !== null;
  }

  private say(call: string) {
    for (const word of this.calls.children) word.active = word.name === call;
  }

  private tick(clock: DigitLabel) {
    // Counts 15, 14 and so on down to 0, then starts again at 15, because 0 is falsy and gives 16
    // - 1.
    clock.text = (Number(clock.text) || 16) - 1;
  }
}
