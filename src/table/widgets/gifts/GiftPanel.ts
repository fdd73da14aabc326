import { backKey, type Closable, spanOf } from '../../../base/screen/backKey';
import { Component, easeIn, easeOut, Label, moveTo, type Point, scaleTo, spawn } from '../../../engine';
import { tableAbove } from '../../tableAbove';

/** Seconds after which the panel closes. */
const shownFor = 5;
const seconds = 0.2;

/** Shows the rewards for special plays. The panel unfolds from its button and folds back into it. */
export abstract class GiftPanel extends Component implements Closable {
  /** Positions of the open and of the folded panel. */
  m_vBig: Point = { x: 0, y: 0 };
  m_vSmall: Point = { x: 0, y: 0 };

  override onLoad() {
    const { node } = this;
    this.m_vBig = { x: node.x, y: node.y };
    this.findButton();
    node.setPosition(this.m_vSmall.x, this.m_vSmall.y);
    node.scale = 0;
  }

  ShowLayer(show: boolean) {
    const { node } = this;
    node.active = true;
    node.stopAllActions();
    this.unschedule(this.leave);
    this.findButton();
    const { x, y } = show ? this.m_vBig : this.m_vSmall;
    const ease = show ? easeOut : easeIn;
    node.runAction(spawn(moveTo(seconds, x, y).eased(ease), scaleTo(seconds, show ? 1 : 0).eased(ease)));
    if (show) this.scheduleOnce(this.leave, shownFor);
    if (show) backKey.opened(this);
    else backKey.closed(this);
  }

  /** Folds the panel if it is open: what a player gets appears where it lies. */
  makeRoom() {
    if (this.node.scale > 0) this.ShowLayer(false);
  }

  override onDisable() {
    backKey.closed(this);
  }

  get span() {
    return spanOf(this.node);
  }

  goBack() {
    this.onClickEvent();
    return true;
  }

  onClickEvent() {
    tableAbove(this)?.sounds.playBtnClick();
    this.ShowLayer(false);
  }

  /** Shows a play's reward, or hides a play without one. */
  protected showGift(cell: number, gift: number) {
    const back = this.child(`ImageMBack${cell}`);
    back.active = gift > 0;
    back.child(`TextGift${cell}`).getComponent(Label)!.text = gift;
  }

  private leave() {
    this.ShowLayer(false);
  }

  /** Finds the button's position, which depends on the screen's width. */
  private findButton() {
    const button = this.node.parent?.find('ButtonMission');
    button?.realign();
    if (button) this.m_vSmall = { x: button.x, y: button.y };
  }
}
