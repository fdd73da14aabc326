import { Component, type Label, type Node, type Point } from '../engine';
import { FishType } from './common/GameDefine311';
import { Flight } from './Flight';

/** The treasure chest that the toad leaves when it is caught. */
export class BossDie extends Flight {
  static override id = 'BossDie311';
  boss_rote!: Label;

  setBaoXRatio(multiple: number) {
    this.boss_rote.text = `${multiple}倍`;
  }

  baoxiangAction(from: Point, to: Point) {
    this.fly(from, to);
  }
}

/** The handbook with the multiples that each fish pays. */
export class FishHelp extends Component {
  static override id = 'FishHelp311';
  fishHelpNode!: Node;
  /** The multiples of the three bosses. */
  text1!: Label;
  text2!: Label;
  text3!: Label;
  /** The other multiples, in the labels `number_handbook_1` and so on. */
  multiples: Label[] = [];

  init() {
    this.fishHelpNode.active = false;
  }

  showNode() {
    this.fishHelpNode.active = true;
  }

  setFishRatio(multiples: readonly number[]) {
    for (let i = 0; i < FishType.FT_GOLD_SHUANGJI_SHARK; i++)
      this.multiples[i].text = `${multiples[i] ?? 0}倍`;
  }

  setBossText(start: number, more: number) {
    for (const text of [this.text1, this.text2, this.text3]) text.text = `${start}倍起\n每次加${more}倍`;
  }
}

/** The present that the gift carp leaves when it is caught. */
export class GiftNode extends Flight {
  static override id = 'GiftNode311';
  gift_text!: Label;

  setGiftNum(count: number) {
    this.gift_text.text = `×${count}`;
  }

  giftNodeAction(from: Point, to: Point) {
    this.fly(from, to);
  }
}
