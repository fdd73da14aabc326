import { Label } from '../../../engine';
import { tableAbove } from '../../tableAbove';
import { FoldingPanel } from '../FoldingPanel';

/** Seconds after which the panel closes. */
const shownFor = 5;

/** Shows the rewards for special plays. */
export abstract class GiftPanel extends FoldingPanel {
  protected override get panel() {
    return this.node;
  }

  override onLoad() {
    this.m_vBig = { x: this.node.x, y: this.node.y };
    this.findButton();
    this.fold(false, false);
  }

  ShowLayer(show: boolean) {
    this.node.active = true;
    this.unschedule(this.hide);
    this.findButton();
    this.fold(show);
    if (show) this.scheduleOnce(this.hide, shownFor);
  }

  /** Folds a panel that the table hides between hands, so that it does not stand open in the next one. */
  override onDisable() {
    this.fold(false, false);
  }

  /** Folds the panel if it is open, for something that is to be seen alone. */
  makeRoom() {
    if (this.node.scale > 0) this.hide();
  }

  onClickEvent() {
    tableAbove(this)?.sounds.playBtnClick();
    this.hide();
  }

  protected override leave() {
    this.onClickEvent();
  }

  /** Shows a play's reward, or hides a play without one. */
  protected showGift(cell: number, gift: number) {
    const back = this.child(`ImageMBack${cell}`);
    back.active = gift > 0;
    back.child(`TextGift${cell}`).getComponent(Label)!.text = gift;
  }

  private hide() {
    this.ShowLayer(false);
  }

  /** Finds the button's position, which depends on the screen's width. */
  private findButton() {
    const button = this.node.parent?.find('ButtonMission');
    button?.realign();
    if (button) this.m_vSmall = { x: button.x, y: button.y };
  }
}
