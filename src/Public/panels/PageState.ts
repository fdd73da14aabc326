import { roundWindow } from '../../art/panels/window';
import { gate } from '../../base/gate';
import { Component, delay, fadeIn, type Label, type Node, type Sprite, sequence } from '../../engine';

/** Seconds after which an answer will hardly come any more. */
const longest = 20;

/** What a page shows while it has nothing else: a round window, a line, and what helps. */
export class PageState extends Component {
  static override id = 'PageState';
  window!: Sprite;
  /** The sun with the ring that runs around it. */
  sign!: Node;
  line!: Label;
  advice!: Label;
  retry!: Node;
  /** What is said of an empty page, and how it would fill. */
  nothing: readonly [line: string, advice: string] = ['', ''];
  canRetry = true;
  private stopWaiting = () => {};

  /** The page has something to show. */
  clear(): void {
    this.stopWaiting();
    this.node.active = false;
  }

  /** Answers that come at once should not make the page flicker. */
  wait(): void {
    this.show('请稍候…');
    this.sign.active = true;
    this.node.stopAllActions();
    this.node.opacity = 0;
    this.node.runAction(sequence(delay(0.2), fadeIn(0.2)));
    this.stopWaiting = this.after(longest, () => this.fail());
  }

  /** What was looked for has words of its own when it is not there. */
  beEmpty(nothing = this.nothing): void {
    this.show(...nothing);
    this.window.picture = roundWindow('calm');
  }

  /** The player can have it tried again. */
  fail(text = '网络连接异常'): void {
    this.show(text);
    this.window.picture = roundWindow('rain');
    this.retry.active = this.canRetry;
  }

  /** The page asks again right after this. */
  OnClickRetry(): void {
    gate.channel.hurry();
  }

  private show(line: string, advice = ''): void {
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
