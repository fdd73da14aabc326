import { roundWindow } from '../../art/panels/window';
import { gate } from '../../base/gate/gate';
import { Component, delay, fadeIn, type Label, type Node, type Sprite, sequence } from '../../engine';
import { PATIENCE } from '../Constant';

/** Fills a page without content: a round window, a line of text, and a button or advice. */
export class PageState extends Component {
  static override id = 'PageState';
  window!: Sprite;
  /** The sun with the ring that runs around it. */
  sign!: Node;
  line!: Label;
  advice!: Label;
  retry!: Node;
  /** The texts of an empty page: what is missing, and how to get it. */
  nothing: readonly [line: string, advice: string] = ['', ''];
  canRetry = true;
  private stopWaiting = () => {};

  /** Hides itself, because the page has content. */
  clear() {
    this.stopWaiting();
    this.node.active = false;
  }

  /** Shows that the page is loading, after a moment, so that quick answers do not make it flicker. */
  wait() {
    this.show('请稍候…');
    this.sign.active = true;
    this.node.stopAllActions();
    this.node.opacity = 0;
    this.node.runAction(sequence(delay(0.2), fadeIn(0.2)));
    this.stopWaiting = this.after(PATIENCE, () => this.fail());
  }

  /** Shows that the page is empty. A search passes texts of its own. */
  beEmpty(nothing = this.nothing) {
    this.show(...nothing);
    this.window.picture = roundWindow('calm');
  }

  /** Shows a failure with a button to try again. */
  fail(text = '网络连接异常') {
    this.show(text);
    this.window.picture = roundWindow('rain');
    this.retry.active = this.canRetry;
  }

  /** Reconnects at once; the page itself asks again after this. */
  OnClickRetry() {
    gate.channel.hurry();
  }

  private show(line: string, advice = '') {
    this.stopWaiting();
    this.node.stopAllActions();
    this.node.opacity = 255;
    this.node.active = true;
    this.window.picture = null;
    this.sign.active = false;
    this.retry.active = false;
    this.line.text = line;
    this.advice.text = advice;
  }
}
