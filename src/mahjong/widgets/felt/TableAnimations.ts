/*
 * Plays two kinds of short effects over the table. PlayAnimate runs a clip on the one
 * AnimationSprite and calls back when its player reports the end, while PlayCommonAnimate builds a
 * new node for each word, which removes itself. onLoad has to come first, because it finds the
 * sprite that the other methods use.
 */
import {
  AnimationPlayer,
  Component,
  call,
  delay,
  easeOut,
  fadeIn,
  fadeOut,
  instantiate,
  type Node,
  type PictureSource,
  type Point,
  removeSelf,
  scaleTo,
  sequence,
  spawn,
} from '../../../engine';
import { funCallBack, type Method } from '../../../Public/Constant';
import { tableAbove } from '../../../table/tableAbove';
import type { MahjongTable } from '../MahjongTable';

/** The dice that open a hand, and the words of claims and wins at the players' seats. */
export abstract class TableAnimations extends Component {
  m_pAtlas!: PictureSource;
  m_pAnimation!: Node;
  readonly callBack = new funCallBack();

  override onLoad() {
    this.m_pAnimation = this.child('AnimationSprite');
    this.m_pAnimation.visible = false;
    // `player` reads m_pAnimation, so the child must have been found before this.
    this.player.on('finished', this.OnAnimateEnd, this);
  }

  PlayAnimate({ x, y }: Point, clip: string, _times = 1, target?: object, selector?: Method) {
    // Set before the clip starts, so that it is in place when the end is reported.
    if (target && selector) this.callBack.set(target, selector);
    this.m_pAnimation.setPosition(x, y);
    this.m_pAnimation.visible = true;
    this.player.play(clip);
    tableAbove<MahjongTable>(this)?.sounds.playMusic('shaizi');
  }

  OnAnimateEnd() {
    this.m_pAnimation.visible = false;
    this.callBack.call();
  }

  /** Shows a word at a seat. Each has a node of its own, so that several can be seen at once. */
  PlayCommonAnimate({ x, y }: Point, word: string) {
    // Only hides the dice; unlike Clear, this does not stop their player.
    this.m_pAnimation.visible = false;
    const picture = this.m_pAtlas(word);
    const group = instantiate({
      name: word,
      pos: [x, y],
      children: [
        { name: 'back', scale: 3, opacity: 0, sprite: { picture: this.m_pAtlas('aniback') } },
        { name: 'word', scale: 0, sprite: { picture } },
        { name: 'echo', opacity: 0, sprite: { picture } },
      ],
    });
    this.node.addChild(group);
    // A function, so that 'back' and 'word' each get a sequence of their own.
    const leave = () => sequence(delay(0.5), fadeOut(0.5));
    group
      .child('back')
      .runAction(sequence(spawn(fadeIn(0.2), scaleTo(0.2, 1).eased(easeOut)), delay(0.2), leave()));
    group.child('word').runAction(sequence(delay(0.2), scaleTo(0.2, 1).eased(easeOut), leave()));
    // Waits until the word has its full size at 0.4 s, then appears half opaque and grows
    // threefold while fading, until 0.6 s.
    group.child('echo').runAction(
      sequence(
        delay(0.4),
        call((echo) => (echo.opacity = 128)),
        spawn(scaleTo(0.2, 3).eased(easeOut), fadeOut(0.2)),
      ),
    );
    // After one second the group goes, and its three children with it.
    group.runAction(sequence(delay(1), removeSelf()));
  }

  Clear() {
    this.player.stop();
    this.m_pAnimation.visible = false;
  }

  private get player() {
    return this.m_pAnimation.getComponent(AnimationPlayer)!;
  }
}
