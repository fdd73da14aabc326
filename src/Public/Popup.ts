import { g_the_global_data } from '../base/class_global_data';
import { set } from '../base/record';
import { backKey } from '../base/screen/backKey';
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
import { comeForward, Z_ORDER } from './overlays/zOrders';

/** A panel's scale at the start of its way in and at the end of its way out. */
const smaller = 0.92;
/** The same for a panel that grows out of a button. */
const tiny = 0.05;
/** Lowest opacity: with 0 the first touch would go through the panel. */
const faint = 1;
/** How far a panel's shadow reaches. */
const shadow = 46;
/** How far a title stands out above its panel. */
const title = 22;

/**
 * Opens and closes a panel: the node fades with everything in it, and the panel grows or slides in. Setting
 * the node's `active` opens it with the same motion, but closes it at once.
 */
export class Popup extends Component {
  static override id = 'Popup';
  panel!: Node;
  /**
   * Buttons that the back key may press; it presses the first that is shown. By default
   * the panel's red cross.
   */
  back: Button[] = [];
  /** Where the panel comes from. Large ones slide in from an edge of the screen, with a sound. */
  from: 'place' | 'left' | 'right' | 'top' = 'place';
  /** The button that a panel grows out of, and shrinks into. */
  source: Node | null = null;
  private isLeaving = false;
  /** Seconds that the panel still waits before it opens. */
  private wait = 0;
  private hiddenAt = -1;
  private shield!: Node;
  private moves: [Node, Action][] = [];
  /** How the panel stands when it is open. */
  private home = { x: 0, y: 0, scale: 1 };

  get isOpen() {
    return this.node.active && !this.isLeaving;
  }

  /** Lower and upper edge of the open panel in the world, with its title. */
  get span() {
    const { home, panel, node } = this;
    const { y, height } = panel.box;
    const edge = (at: number) => node.toWorld(home.x, home.y + at * home.scale).y;
    return { bottom: edge(y), top: edge(y + height + title) };
  }

  /**
   * Opens the panel, at once or after `wait` seconds in which the screen behind it can be seen. A
   * touch ends the wait.
   */
  open(wait = 0) {
    if (this.isOpen && this.wait <= wait) return comeForward(this.node);
    this.wait = wait;
    if (!this.node.active) this.node.active = true;
    else this.enter();
  }

  close() {
    if (!this.isOpen) return;
    this.isLeaving = true;
    this.shield.active = true;
    this.sound('slide_close');
    backKey.closed(this);
    this.move(false, () => {
      this.node.active = false;
    });
  }

  goBack() {
    if (this.wait > 0) {
      this.open();
      return true;
    }
    const button = this.back.find(({ node, interactable }) => node.activeInHierarchy && interactable);
    button?.press();
    return button !== undefined;
  }

  override onLoad() {
    const cross = this.panel.find('close')?.getComponent(Button);
    if (cross && this.back.length === 0) this.back = [cross];
    this.shield = shieldFor(this.node);
    this.shield.on('touchstart', () => this.isOpen && this.open());
    this.home = { x: this.panel.x, y: this.panel.y, scale: this.panel.scale };
    this.node.on('size', this.followScreen, this);
  }

  /** A popup that is hidden and shown again in one frame, to refresh it, stays as it is. */
  override onEnable() {
    if (stage.time === this.hiddenAt && !this.isLeaving) backKey.opened(this);
    else {
      this.node.opacity = faint;
      const { x, y, scale } = this.away;
      this.panel.setPosition(x, y);
      this.panel.scale = scale;
      this.enter();
    }
  }

  override onDisable() {
    this.hiddenAt = stage.time;
    backKey.closed(this);
  }

  /** Starts the way in from the panel's present place, also while it is closing. */
  private enter() {
    this.isLeaving = false;
    if (this.wait === 0) this.sound('slide_open');
    this.shield.active = this.wait > 0;
    comeForward(this.node);
    backKey.opened(this);
    const come = call(() => this.open());
    if (this.wait > 0) this.run([[this.node, sequence(delay(this.wait), come)]]);
    else this.move(true);
  }

  /** The panel's place before it opens and after it has closed: just beyond the edge that it comes from. */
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

  /** Moves the panel's place when the screen's shape changes, for panels that keep to an edge. */
  private followScreen() {
    const { panel } = this;
    if (!panel.align) return;
    panel.realign();
    set(this.home, { x: panel.x, y: panel.y });
    if (this.isOpen && this.wait === 0) this.move(true);
  }

  private sound(name: 'slide_open' | 'slide_close') {
    if (this.from !== 'place') g_the_global_data.playMusic(name);
  }

  private move(isComing: boolean, then = () => {}) {
    const { node, panel } = this;
    const ease = isComing ? easeOut : easeIn;
    const seconds = isComing || this.from !== 'place' ? 0.2 : 0.15;
    const { x, y, scale } = isComing ? this.home : this.away;
    this.run([
      [panel, spawn(moveTo(seconds, x, y).eased(ease), scaleTo(seconds, scale).eased(ease))],
      [node, sequence(fadeTo(seconds, isComing ? 255 : faint).eased(ease), call(then))],
    ]);
  }

  /** Replaces the running motion. */
  private run(moves: Popup['moves']) {
    for (const [moved, action] of this.moves) moved.stopAction(action);
    this.moves = moves;
    for (const [moved, action] of moves) moved.runAction(action);
  }
}

/** Takes all touches while the panel closes or waits, so that nothing on it or over it can be pressed. */
function shieldFor(popup: Node) {
  const shield = new Node('shield');
  shield.setSize(4000, 4000);
  shield.active = false;
  shield.addComponent(BlockInput);
  popup.addChild(shield, Z_ORDER.toast);
  return shield;
}
