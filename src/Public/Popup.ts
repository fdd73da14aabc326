import { backKey } from '../base/backKey';
import {
  type Action,
  BlockInput,
  Button,
  Component,
  call,
  type Ease,
  easeIn,
  easeOut,
  fadeTo,
  Node,
  scaleTo,
  sequence,
  stage,
} from '../engine';

/** A panel's scale when it begins to come, or has left. */
const smaller = 0.92;
/** Not quite transparent, or the first touch would fall through. */
const faint = 1;

/**
 * How panels come and go: the node fades with all that it holds, and the panel
 * grows to its size. Whoever just switches the node on sees it come too; switched
 * off, it is gone at once.
 */
export class Popup extends Component {
  static override id = 'Popup';
  panel!: Node;
  /** The back key presses the one of these that is in sight: the panel's red cross if none is named. */
  back: Button[] = [];
  private isLeaving = false;
  private hiddenAt = -1;
  private shield!: Node;
  private moves: [Node, Action][] = [];

  get isOpen(): boolean {
    return this.node.active && !this.isLeaving;
  }

  open(): void {
    if (!this.node.active) this.node.active = true;
    else if (this.isLeaving) this.enter();
  }

  close(): void {
    if (!this.isOpen) return;
    this.isLeaving = true;
    this.shield.active = true;
    backKey.closed(this);
    this.move(0.15, easeIn, faint, smaller, () => {
      this.node.active = false;
    });
  }

  goBack(): boolean {
    const button = this.back.find(({ node, interactable }) => node.activeInHierarchy && interactable);
    button?.press();
    return button !== undefined;
  }

  override onLoad(): void {
    const cross = this.panel.find('close')?.getComponent(Button);
    if (cross && this.back.length === 0) this.back = [cross];
    this.shield = shieldFor(this.node);
  }

  /** Screens hide a popup and show it again to bring it up to date; that must not blink. */
  override onEnable(): void {
    if (stage.time === this.hiddenAt && !this.isLeaving) backKey.opened(this);
    else {
      this.node.opacity = faint;
      this.panel.scale = smaller;
      this.enter();
    }
  }

  override onDisable(): void {
    this.hiddenAt = stage.time;
    backKey.closed(this);
  }

  /** From wherever it stands, also on its way out. */
  private enter(): void {
    this.isLeaving = false;
    this.shield.active = false;
    backKey.opened(this);
    this.move(0.2, easeOut, 255, 1);
  }

  private move(seconds: number, ease: Ease, opacity: number, scale: number, then = () => {}): void {
    const { node, panel } = this;
    for (const [moved, action] of this.moves) moved.stopAction(action);
    this.moves = [
      [panel, scaleTo(seconds, scale).eased(ease)],
      [node, sequence(fadeTo(seconds, opacity).eased(ease), call(then))],
    ];
    for (const [moved, action] of this.moves) moved.runAction(action);
  }
}

/** Lies over a leaving panel, so that nobody presses its buttons again. */
function shieldFor(popup: Node): Node {
  const shield = new Node('shield');
  shield.setSize(4000, 4000);
  shield.active = false;
  shield.addComponent(BlockInput);
  popup.addChild(shield, 1);
  return shield;
}
