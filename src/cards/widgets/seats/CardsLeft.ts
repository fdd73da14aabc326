import {
  Component,
  type DigitLabel,
  easeInOut,
  fadeIn,
  fadeOut,
  type Node,
  repeatForever,
  scaleTo,
  sequence,
} from '../../../engine';

const beat = 0.3;

/** Shows the number of a player's cards. The last two and the last one are emphasised. */
export class CardsLeft extends Component {
  static override id = 'CardsLeft';
  m_pCardNum!: DigitLabel;
  /** Shown instead of the number: for the last card, and for the last two. */
  jumpNums: Node[] = [];
  /** Blinks for the last two cards, at tables with such a warning. */
  lamp: Node | null = null;

  show(count: number) {
    this.node.active = true;
    this.m_pCardNum.text = count;
    this.m_pCardNum.node.active = !this.jumpNums[count - 1];
    this.jumpNums.forEach((number, i) => {
      const isShown = count === i + 1;
      if (isShown === number.active) return;
      number.active = isShown;
      number.stopAllActions();
      number.scale = 1;
      if (isShown) number.runAction(pulse());
    });
    this.warn(count > 0 && count <= this.jumpNums.length);
  }

  /** Hides the number at the end of a hand. */
  hide() {
    this.node.active = false;
    for (const number of this.jumpNums) {
      number.stopAllActions();
      number.active = false;
    }
    this.warn(false);
  }

  private warn(on: boolean) {
    const { lamp } = this;
    if (!lamp || on === lamp.active) return;
    lamp.active = on;
    lamp.stopAllActions();
    if (on) lamp.runAction(repeatForever(sequence(fadeOut(beat), fadeIn(beat))));
  }
}

const pulse = () =>
  repeatForever(sequence(scaleTo(beat, 1.8).eased(easeInOut), scaleTo(beat, 1).eased(easeInOut)));
