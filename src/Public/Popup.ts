import { backKey } from '../base/backKey';
import { g_the_global_data } from '../base/class_global_data';
import {
  type Action,
  BlockInput,
  Button,
  Component,
  call,
  delay,
  easeIn,
  easeOut,
  fadeTo,
  moveTo,
  Node,
  scaleTo,
  sequence,
  spawn,
  stage,
} from '../engine';

/** A panel's scale when it begins to come, or has left. */
const smaller = 0.92;
/** And inside the button that it comes from. */
const tiny = 0.05;
/** Not quite transparent, or the first touch would fall through. */
const faint = 1;
/** How far a panel's shadow reaches. */
const shadow = 46;
/** How far a title stands out above its panel. */
const title = 22;

/**
 * How panels come and go: the node fades with all that it holds, and the panel
 * grows to its size or slides in. Whoever just switches the node on sees it come
 * too; switched off, it is gone at once.
 */
export class Popup extends Component {
  static override id = 'Popup';
  panel!: Node;
  /** The back key presses the one of these that is in sight: the panel's red cross if none is named. */
  back: Button[] = [];
  /** Large panels slide in from an edge of the screen, which can be heard. */
  from: 'place' | 'left' | 'right' | 'top' = 'place';
  /** The button that a panel grows out of, and shrinks into. */
  source: Node | null = null;
  private isLeaving = false;
  /** Seconds for which it holds back. */
  private wait = 0;
  private hiddenAt = -1;
  private shield!: Node;
  private moves: [Node, Action][] = [];
  /** How the panel stands when it is open. */
  private home = { x: 0, y: 0, scale: 1 };

  get isOpen(): boolean {
    return this.node.active && !this.isLeaving;
  }

  /** Of the panel in its place, with the title on its upper edge. */
  get span() {
    const { home, panel, node } = this;
    const { y, height } = panel.box;
    const edge = (at: number) => node.toWorld(home.x, home.y + at * home.scale).y;
    return { bottom: edge(y), top: edge(y + height + title) };
  }

  /** Comes at once, or lets what is behind it be seen for some seconds, which a touch ends. */
  open(wait = 0): void {
    if (this.isOpen && this.wait <= wait) return;
    this.wait = wait;
    if (!this.node.active) this.node.active = true;
    else this.enter();
  }

  close(): void {
    if (!this.isOpen) return;
    this.isLeaving = true;
    this.shield.active = true;
    this.sound('slide_close');
    backKey.closed(this);
    this.move(false, () => {
      this.node.active = false;
    });
  }

  goBack(): boolean {
    if (this.wait > 0) {
      this.open();
      return true;
    }
    const button = this.back.find(({ node, interactable }) => node.activeInHierarchy && interactable);
    button?.press();
    return button !== undefined;
  }

  override onLoad(): void {
    const cross = this.panel.find('close')?.getComponent(Button);
    if (cross && this.back.length === 0) this.back = [cross];
    this.shield = shieldFor(this.node);
    this.shield.on('touchstart', () => this.isOpen && this.open());
    this.home = { x: this.panel.x, y: this.panel.y, scale: this.panel.scale };
    this.node.on('size', this.followScreen, this);
  }

  /** Screens hide a popup and show it again to bring it up to date; that must not blink. */
  override onEnable(): void {
    if (stage.time === this.hiddenAt && !this.isLeaving) backKey.opened(this);
    else {
      this.node.opacity = faint;
      const { x, y, scale } = this.away;
      this.panel.setPosition(x, y);
      this.panel.scale = scale;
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
    if (this.wait === 0) this.sound('slide_open');
    this.shield.active = this.wait > 0;
    backKey.opened(this);
    const come = call(() => this.open());
    if (this.wait > 0) this.run([[this.node, sequence(delay(this.wait), come)]]);
    else this.move(true);
  }

  /** How the panel stands before it comes and after it has left: just outside the edge that it comes from. */
  private get away() {
    const { home } = this;
    const { box } = this.panel;
    if (this.source) {
      const { x, y } = this.source.toWorld();
      return { ...this.node.fromWorld(x, y), scale: tiny };
    }
    switch (this.from) {
      case 'left':
        return { ...home, x: -stage.width / 2 - shadow - box.x - box.width };
      case 'right':
        return { ...home, x: stage.width / 2 + shadow - box.x };
      case 'top':
        return { ...home, y: stage.height / 2 + shadow - box.y };
      default:
        return { ...home, scale: smaller * home.scale };
    }
  }

  /** A panel that keeps to the screen's edge has another home on a screen of another shape. */
  private followScreen(): void {
    const { panel } = this;
    if (!panel.align) return;
    panel.realign();
    Object.assign(this.home, { x: panel.x, y: panel.y });
    if (this.isOpen && this.wait === 0) this.move(true);
  }

  private sound(name: 'slide_open' | 'slide_close'): void {
    if (this.from !== 'place') g_the_global_data.playMusic(name);
  }

  private move(isComing: boolean, then = () => {}): void {
    const { node, panel } = this;
    const ease = isComing ? easeOut : easeIn;
    const seconds = isComing || this.from !== 'place' ? 0.2 : 0.15;
    const { x, y, scale } = isComing ? this.home : this.away;
    this.run([
      [panel, spawn(moveTo(seconds, x, y).eased(ease), scaleTo(seconds, scale).eased(ease))],
      [node, sequence(fadeTo(seconds, isComing ? 255 : faint).eased(ease), call(then))],
    ]);
  }

  /** In place of what moves now. */
  private run(moves: Popup['moves']): void {
    for (const [moved, action] of this.moves) moved.stopAction(action);
    this.moves = moves;
    for (const [moved, action] of moves) moved.runAction(action);
  }
}

/** Lies over a panel that leaves or is not there yet, so that nobody presses its buttons. */
function shieldFor(popup: Node): Node {
  const shield = new Node('shield');
  shield.setSize(4000, 4000);
  shield.active = false;
  shield.addComponent(BlockInput);
  popup.addChild(shield, 1);
  return shield;
}
