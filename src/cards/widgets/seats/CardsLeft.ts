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

/** How many cards a player still has. The last two and the last one make themselves felt. */
export class CardsLeft extends Component {
  static override id = 'CardsLeft';
  m_pCardNum!: DigitLabel;
  /** In place of the number: the last card, and the last two. */
  jumpNums: Node[] = [];
  /** Blinks over the last two, at tables that warn each other. */
  lamp: Node | null = null;

  show(count: number): void {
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

  /** The hand is over. */
  hide(): void {
    this.node.active = false;
    for (const number of this.jumpNums) number.stopAllActions();
    this.warn(false);
  }

  private warn(on: boolean): void {
    const { lamp } = this;
    if (!lamp || on === lamp.active) return;
    lamp.active = on;
    lamp.stopAllActions();
    if (on) lamp.runAction(repeatForever(sequence(fadeOut(beat), fadeIn(beat))));
  }
}

const pulse = () =>
  repeatForever(sequence(scaleTo(beat, 1.8).eased(easeInOut), scaleTo(beat, 1).eased(easeInOut)));
