import { Component, easeInOut, fadeTo, repeatForever, sequence } from '../../../engine';

const seconds = 0.8;

/** Lets a light swell and fade for as long as it is shown. */
export class Breath extends Component {
  static override id = 'mahjong/Breath';

  override onEnable() {
    this.node.stopAllActions();
    this.node.opacity = 255;
    const half = (opacity: number) => fadeTo(seconds / 2, opacity).eased(easeInOut);
    this.node.runAction(repeatForever(sequence(half(110), half(255))));
  }
}
