import { Component, delay, fadeIn, type Node, sequence, stage } from '../engine';
import { TINY_MODE } from './Constant';
import { MB_TIP_OK, type TipNode } from './TipScript';
import type { ToastLayer } from './ToastLayer';

/** What a screen can say something with. */
interface Speaker {
  m_pToastLayer?: ToastLayer | null;
  m_pTastLayer?: ToastLayer | null;
  m_pTIpNodeComponent?: TipNode | null;
  /** Says itself that a wait was in vain, and what comes next. */
  waitedInVain?(text: string): void;
}

/** Takes all touches while something is awaited; a wait that nobody ends ends by itself. */
export class LoadingLayer extends Component {
  static override id = 'LoadingLayer';
  /** All that is seen. */
  picture!: Node;
  /** What a small overlay does without. */
  grounds: Node[] = [];
  private owner: Speaker | null = null;
  private stopLimit = () => {};
  /** One wait often follows another at once: that must not be seen. */
  private hiddenAt = -1;

  ShowLoading(show: boolean, limit = 20): void {
    this.stopLimit();
    if (show) this.stopLimit = this.after(limit, () => this.OnTimeout());
    if (show && !this.node.active && stage.time !== this.hiddenAt) this.appear();
    if (this.node.active && !show) this.hiddenAt = stage.time;
    this.node.active = show;
  }

  setMode(mode: number): void {
    for (const ground of this.grounds) ground.active = mode !== TINY_MODE;
  }

  /** The owner is the one who says that a wait was in vain. */
  setParentCom(owner: Component): void {
    this.owner = owner as Speaker;
  }

  OnTimeout(): void {
    if (!this.node.active) return;
    this.ShowLoading(false);
    const text = '网络超时，请稍后重试！';
    const speaker = [this.owner, ...this.componentsAbove()].find(canSpeak);
    const toast = speaker?.m_pToastLayer ?? speaker?.m_pTastLayer;
    if (this.owner?.waitedInVain) this.owner.waitedInVain(text);
    else if (toast) toast.ShowMsg(text);
    else speaker?.m_pTIpNodeComponent?.showTipeNode('提示', text, MB_TIP_OK, true);
  }

  /** Answers that come at once should not make the screen flicker. */
  private appear(): void {
    this.picture.stopAllActions();
    this.picture.opacity = 0;
    this.picture.runAction(sequence(delay(0.2), fadeIn(0.2)));
  }

  private *componentsAbove(): Iterable<Speaker> {
    for (let node = this.node.parent; node; node = node.parent) yield* node.components as Speaker[];
  }
}

const canSpeak = (one: Speaker | null) =>
  Boolean(one?.m_pToastLayer ?? one?.m_pTastLayer ?? one?.m_pTIpNodeComponent);
