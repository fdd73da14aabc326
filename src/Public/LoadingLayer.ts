import { Component, delay, fadeIn, type Node, sequence, stage } from '../engine';
import { PATIENCE, TINY_MODE } from './Constant';
import { toast } from './words';

/** Says itself that a wait was in vain, and what comes next. */
interface Owner extends Component {
  waitedInVain?(text: string): void;
}

/** Takes all touches while something is awaited; a wait that nobody ends ends by itself. */
export class LoadingLayer extends Component {
  static override id = 'LoadingLayer';
  /** All that is seen. */
  picture!: Node;
  /** What a small overlay does without. */
  grounds: Node[] = [];
  private owner: Owner | null = null;
  private stopLimit = () => {};
  /** One wait often follows another at once: that must not be seen. */
  private hiddenAt = -1;

  ShowLoading(show: boolean, limit = PATIENCE): void {
    this.stopLimit();
    if (show) this.stopLimit = this.after(limit, () => this.OnTimeout());
    if (show && !this.node.active && stage.time !== this.hiddenAt) this.appear();
    if (this.node.active && !show) this.hiddenAt = stage.time;
    this.node.active = show;
  }

  setMode(mode: number): void {
    for (const ground of this.grounds) ground.active = mode !== TINY_MODE;
  }

  setParentCom(owner: Owner): void {
    this.owner = owner;
  }

  OnTimeout(): void {
    if (!this.node.active) return;
    this.ShowLoading(false);
    const text = '网络超时，请稍后重试！';
    if (this.owner?.waitedInVain) this.owner.waitedInVain(text);
    else toast(text);
  }

  /** Answers that come at once should not make the screen flicker. */
  private appear(): void {
    this.picture.stopAllActions();
    this.picture.opacity = 0;
    this.picture.runAction(sequence(delay(0.2), fadeIn(0.2)));
  }
}
