import { faceOf } from '../../../src/cards/cards';
import type { Node } from '../../../src/engine';
import { GameScene115 } from '../../../src/Game115/GameScene115';
import { scene } from '../../../src/Game115/GameScene115.prefab';
import { BombPerson } from '../bombs/BombPerson';
import type { Door } from '../support/TablePerson';

export class Person115 extends BombPerson<GameScene115> {
  constructor(
    protected readonly random: () => number,
    door: Door,
  ) {
    super(GameScene115, scene, door);
  }

  protected get cardNodes(): readonly Node[] {
    return this.scene.cardMgr.selfHandNode2.children;
  }

  /**
   * Taps piles of equal cards, each as a whole. The two piles of jokers are raised together when they are a
   * bomb.
   */
  protected override choose(cards: readonly number[]) {
    const { cardMgr } = this.scene;
    if (!cardMgr.isPiled) return super.choose(cards);
    for (const [place, card] of cardMgr._single_cards.entries()) {
      const isWanted = cards.some((one) => faceOf(one) === faceOf(card));
      const isRaised = cardMgr._single_cards[place] > 0xff;
      if (card && isWanted !== isRaised) this.tapCard(cardMgr.selfHandNode.children[place]);
    }
  }
}
