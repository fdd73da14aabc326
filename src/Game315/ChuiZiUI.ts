/*
 * Plays one stroke of a mallet at a given point. Two sequences run side by side: the picture
 * swings and then shows the impact, while the node as a whole waits, fades and switches itself
 * off.
 */
import {
  Component,
  call,
  delay,
  easeIn,
  fadeTo,
  type Node,
  type Point,
  rotateTo,
  type Sprite,
  sequence,
} from '../engine';
import { mallet } from './art/mallet';

const RAISED = -22;
const DOWN = 58;

/** A mallet that strikes once and then disappears. */
export class ChuiZiUI extends Component {
  static override id = 'ChuiZiUI';
  mallet!: Sprite;
  impact!: Node;

  ChangeChuiZiStyle(type: number) {
    this.node.active = true;
    this.mallet.picture = mallet(type);
  }

  PlayAnimate({ x, y }: Point, _clip: string, _times: number, _target: null, _selector: null) {
    const { node, impact } = this;
    const swung = this.mallet.node;
    node.active = true;
    node.setPosition(x, y);
    // Ends an earlier stroke, whose vanish would otherwise hide the new one halfway.
    node.stopAllActions();
    swung.stopAllActions();
    node.opacity = 255;
    swung.rotation = RAISED;
    impact.active = false;
    const land = call(() => {
      impact.active = true;
    });
    const vanish = call(() => {
      node.active = false;
    });
    swung.runAction(sequence(rotateTo(0.12, DOWN).eased(easeIn), land));
    // The swing lands at 0.12 s, the fade starts at 0.22 s, and the node is gone at 0.32 s.
    node.runAction(sequence(delay(0.22), fadeTo(0.1, 0), vanish));
  }
}
