import { Component, delay, fadeIn, type Node, sequence, stage } from '../../engine';
import { PATIENCE, TINY_MODE } from '../Constant';
import { toast } from '../speech';

/** Who waits. They can handle the end of their time themselves. */
export type Waiting = object & { waitedInVain?(text: string): void };

/** Takes all touches while anybody waits for an answer. Each wait has its own time, and ends when that is up. */
export class LoadingLayer extends Component {
  static override id = 'LoadingLayer';
  /** Everything that the overlay shows. */
  picture!: Node;
  /** The parts that a small overlay does not show. */
  grounds: Node[] = [];
  private owner: Waiting = this;
  /** Everybody who waits, with what stops their time. */
  private readonly waits = new Map<Waiting, () => void>();
  /** When the overlay was hidden last: if the next wait begins at the same moment, it stays as it is. */
  private hiddenAt = -1;

  /** Begins the wait of `holder`, or ends it. The overlay stays until nobody waits any more. */
  ShowLoading(show: boolean, limit = PATIENCE, holder = this.owner) {
    this.waits.get(holder)?.();
    this.waits.delete(holder);
    const giveUp = () => this.OnTimeout(holder);
    if (show) this.waits.set(holder, this.after(limit, giveUp));
    const isAwaited = this.waits.size > 0;
    if (isAwaited && !this.node.active && stage.time !== this.hiddenAt) this.appear();
    if (this.node.active && !isAwaited) this.hiddenAt = stage.time;
    this.node.active = isAwaited;
  }

  isHeldBy(holder: Waiting) {
    return this.waits.has(holder);
  }

  setMode(mode: number) {
    for (const ground of this.grounds) ground.active = mode !== TINY_MODE;
  }

  setParentCom(owner: Waiting) {
    this.owner = owner;
  }

  OnTimeout(holder = this.owner) {
    if (!this.isHeldBy(holder)) return;
    this.ShowLoading(false, 0, holder);
    const text = '网络超时，请稍后重试！';
    const listener = holder.waitedInVain ? holder : this.owner;
    if (listener.waitedInVain) listener.waitedInVain(text);
    else if (!this.node.active) toast(text);
  }

  /** Appears after a moment, so that quick answers do not make the screen flicker. */
  private appear() {
    this.picture.stopAllActions();
    this.picture.opacity = 0;
    this.picture.runAction(sequence(delay(0.2), fadeIn(0.2)));
  }
}
