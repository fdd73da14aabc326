import { type Node, type PictureSource, Sprite } from '../../../engine';
import { frameName } from '../../cards';
import { HandTouches } from './HandTouches';
import { oneDeck, type Step } from './steps';

/** The own hand as a row of overlapping cards along the lower edge. It can be dealt card by card. */
export abstract class CardFan extends HandTouches {
  /** The node of the hand. Its width limits the row. */
  selfHandNode!: Node;
  cardAtlas!: PictureSource;
  selfHandCardArr: Node[] = [];
  /** Functions that cancel the remaining steps of a deal. */
  protected readonly dealSteps: (() => void)[] = [];

  protected get row(): readonly Node[] {
    return this.selfHandCardArr;
  }

  protected readonly step: Step = oneDeck;

  override onLoad() {
    super.onLoad();
    this.selfHandCardArr = [...this.selfHandNode.children];
    this.selfHandNode.on('size', () => this.spread(this.handCardsData.length), this);
  }

  setCardHide() {
    for (const card of this.row) card.active = false;
  }

  /** Darkens the whole hand, while no card can be played. */
  setGray(on: boolean) {
    for (const card of this.row) card.child('shadow').active = on;
  }

  /**
   * Shows other cards, at once or each after its `delay` in seconds. During a deal the hand can't be touched.
   */
  protected showHand(cards: readonly number[], delay?: (place: number) => number) {
    this.dropSlides();
    for (const end of this.dealSteps.splice(0)) end();
    this.setCardHide();
    this.handCardsData = cards.map((card) => card & 0xff);
    this.spread(cards.length);
    if (delay) this.bSelfCardCanTouch = false;
    let left = cards.length;
    const deal = (place: number) => {
      this.showCard(place);
      if (--left === 0) this.bSelfCardCanTouch = true;
    };
    for (const place of cards.keys()) {
      if (delay) this.dealSteps.push(this.after(delay(place), () => deal(place)));
      else this.showCard(place);
    }
  }

  protected showCard(place: number) {
    const card = this.row[place];
    this.dress(card, this.handCardsData[place]);
    card.active = true;
  }

  /** Shows a card's face, or its back without a byte. */
  protected dress(card: Node, byte = 0) {
    card.getComponent(Sprite)!.picture = this.cardAtlas(frameName(byte));
  }

  /** Puts each card at its final place, also those that are not shown yet. */
  protected spread(count: number) {
    const step = this.step(count, this.selfHandNode.width);
    this.row.forEach((card, place) => {
      card.stopAllActions();
      card.setPosition((place - (count - 1) / 2) * step, this.heightOf(place));
    });
  }
}
