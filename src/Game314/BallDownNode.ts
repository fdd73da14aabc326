import { AnimationPlayer, Component, type Sprite } from '../engine';
import { ballPicture } from './art/atlas314';

/** The ball that falls into the door after a twist. Its colour is random. */
export class BallDownNode extends Component {
  static override id = 'BallDownNode';
  m_pAniBall!: Sprite;

  get clip() {
    return this.m_pAniBall.node.getComponent(AnimationPlayer)!;
  }

  changeBallColor(index: number) {
    this.m_pAniBall.picture = ballPicture(index) ?? this.m_pAniBall.picture;
  }
}
