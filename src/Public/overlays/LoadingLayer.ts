import { Component, delay, fadeIn, type Node, sequence, stage } from '../../engine';
import { PATIENCE, TINY_MODE } from '../Constant';
import { toast } from '../speech';

/** Who waits. They can handle the end of the time themselves. */
export interface Waiting {
  waitedInVain?(text: string): void;
}

/** Takes all touches while an answer is awaited, and closes itself when its time is up. */
export class LoadingLayer extends Component {
  static override id = 'LoadingLayer';
  /** Everything that the overlay shows. */
  picture!: Node;
  /** The parts that a small overlay does not show. */
  grounds: Node[] = [];
  private owner: (Component & Waiting) | null = null;
  /** Who has the overlay for themselves. */
  holder: Waiting | undefined;
  private stopLimit = () => {};
  /** When the overlay was hidden last: if the next wait begins at the same moment, it stays as it is. */
  private hiddenAt = -1;

  /** A wait with a `holder` is ended by them alone, or by the next wait. */
  ShowLoading(show: boolean, limit = PATIENCE, holder?: Waiting) {
    if (!show && this.holder && this.holder !== holder) return;
    this.holder = show ? holder : undefined;
    this.stopLimit();
    if (show) this.stopLimit = this.after(limit, () => this.OnTimeout());
    if (show && !this.node.active && stage.time !== this.hiddenAt) this.appear();
    if (this.node.active && !show) this.hiddenAt = stage.time;
    this.node.active = show;
  }

  setMode(mode: number) {
    for (const ground of this.grounds) ground.active = mode !== TINY_MODE;
  }

  setParentCom(owner: Component & Waiting) {
    this.owner = owner;
  }

  OnTimeout() {
    if (!this.node.active) return;
    const waiting = this.holder ?? this.owner;
    this.ShowLoading(false, 0, this.holder);
    const text = '网络超时，请稍后重试！';
    if (waiting?.waitedInVain) waiting.waitedInVain(text);
    else toast(text);
  }

  /** Appears after a moment, so that quick answers do not make the screen flicker. */
  private appear() {
    this.picture.stopAllActions();
    this.picture.opacity = 0;
    this.picture.runAction(sequence(delay(0.2), fadeIn(0.2)));
  }
}
