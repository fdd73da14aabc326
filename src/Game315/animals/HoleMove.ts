/*
 * Moves one animal picture by playing a clip: PlayAnimate places and shows the node, the player's
 * 'finished' event hides it again, and end() then lets the subclass report.
 */
import { type AnimationPlayer, Component, type PictureSource, type Point, type Sprite } from '../../engine';
import { funCallBack, type Method } from '../../Public/Constant';

/** Base of the ways out of the hole and back into it. */
export abstract class HoleMove extends Component {
  m_pAnimation!: AnimationPlayer;
  m_pAniSprite!: Sprite;
  m_pAniAtlas: PictureSource = () => undefined;
  m_pHoleNum = 0;
  mark_id = 0;
  readonly callBack = new funCallBack();

  protected abstract end(): void;

  override onLoad() {
    this.m_pAnimation.on('finished', this.arrive, this);
  }

  override onDisable() {
    this.m_pAnimation.stop();
  }

  PlayAnimate({ x, y }: Point, clip: string, target: object | null, selector: Method | null, animal: number) {
    // Without both values the callback of an earlier call stays in place.
    if (target && selector) this.callBack.set(target, selector);
    this.mark_id = animal;
    this.node.active = true;
    this.node.setPosition(x, y);
    this.m_pAniSprite.picture = this.m_pAniAtlas(String(animal));
    this.m_pAnimation.play(clip);
  }

  OnAnimateEnd() {
    this.callBack.call();
  }

  private arrive() {
    // Hidden before end(), so that a listener which shows this node again is not undone.
    this.node.active = false;
    this.end();
  }
}
