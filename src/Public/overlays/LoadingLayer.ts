import { Component, delay, fadeIn, type Node, sequence, stage } from '../../engine';
import { PATIENCE, TINY_MODE } from '../Constant';
import { toast } from '../speech';

/** The screen that waits. It can handle the end of the time itself. */
interface Owner extends Component {
  waitedInVain?(text: string): void;
}

/** Takes all touches while an answer is awaited, and closes itself when its time is up. */
export class LoadingLayer extends Component {
  static override id = 'LoadingLayer';
  /** Everything that the overlay shows. */
  picture!: Node;
  /** The parts that a small overlay does not show. */
  grounds: Node[] = [];
  private owner: Owner | null = null;
  private stopLimit = () => {};
  /** When the overlay was hidden last: if the next wait begins at the same moment, it stays as it is. */
  private hiddenAt = -1;

  ShowLoading(show: boolean, limit = PATIENCE) {
    this.stopLimit();
    if (show) this.stopLimit = this.after(limit, () => this.OnTimeout());
    if (show && !this.node.active && stage.time !== this.hiddenAt) this.appear();
    if (this.node.active && !show) this.hiddenAt = stage.time;
    this.node.active = show;
  }

  setMode(mode: number) {
    for (const ground of this.grounds) ground.active = mode !== TINY_MODE;
  }

  setParentCom(owner: Owner) {
    this.owner = owner;
  }

  OnTimeout() {
    if (!this.node.active) return;
    this.ShowLoading(false);
    const text = '网络超时，请稍后重试！';
    if (this.owner?.waitedInVain) this.owner.waitedInVain(text);
    else toast(text);
  }

  /** Appears after a moment, so that quick answers do not make the screen flicker. */
  private appear() {
    this.picture.stopAllActions();
    this.picture.opacity = 0;
    this.picture.runAction(sequence(delay(0.2), fadeIn(0.2)));
  }
}
