import { backKey, type Closable, spanOf } from '../../base/screen/backKey';
import { Component, easeIn, easeOut, moveTo, type Node, type Point, scaleTo, spawn } from '../../engine';

/** Unfolds a panel from its button, and folds it back into that. The back key folds it, too. */
export abstract class FoldingPanel extends Component implements Closable {
  /** Positions of the open and of the folded panel. */
  m_vBig: Point = { x: 0, y: 0 };
  m_vSmall: Point = { x: 0, y: 0 };
  /** The panel's scale when it is open; it is 0 when it is folded. */
  protected readonly open: number = 1;

  protected abstract get panel(): Node;
  /** What a touch on the open panel does; the back key does it, too. */
  protected abstract leave(): void;

  /** Opens or folds the panel. It moves to fixed positions, so that quick taps can't displace it. */
  protected fold(isOpen: boolean, animate = true) {
    const { panel } = this;
    const { x, y } = isOpen ? this.m_vBig : this.m_vSmall;
    const scale = isOpen ? this.open : 0;
    const ease = isOpen ? easeOut : easeIn;
    if (isOpen) backKey.opened(this);
    else backKey.closed(this);
    panel.stopAllActions();
    if (animate) panel.runAction(spawn(moveTo(0.2, x, y).eased(ease), scaleTo(0.2, scale).eased(ease)));
    else {
      panel.setPosition(x, y);
      panel.scale = scale;
    }
  }

  override onDisable() {
    backKey.closed(this);
  }

  get span() {
    return spanOf(this.panel);
  }

  goBack() {
    this.leave();
    return true;
  }
}
