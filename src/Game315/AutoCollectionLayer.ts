import { MSG_CLICK_AUTO_SURE } from '../base/class_global_data';
import { NotificationCenter } from '../base/NotificationCenter';
import type { Component, Toggle } from '../engine';
import { AudioUtils315 } from './AudioUtils315';
import { PopupLayer } from './PopupLayer';

/** Which animals the auto mode shall hit. */
export class AutoCollectionLayer extends PopupLayer {
  static override id = 'AutoCollectionLayer';
  /** The order of a box on the panel is its animal. */
  m_pCheckBoxAni: Toggle[] = [];

  onClickEvent(button: Component | null, command: string) {
    if (button) AudioUtils315.playBtnClick();
    if (command === 'Reset') for (const box of this.m_pCheckBoxAni) box.isChecked = false;
    else this.ShowLayer(false);
    if (command === 'Sure') NotificationCenter.postNotification(MSG_CLICK_AUTO_SURE);
  }
}
