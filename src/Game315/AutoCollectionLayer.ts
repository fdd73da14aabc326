import { MSG_CLICK_AUTO_SURE } from '../base/class_global_data';
import { NotificationCenter } from '../base/NotificationCenter';
import type { Component, Toggle } from '../engine';
import { AudioUtils315 } from './AudioUtils315';
import { PopupLayer } from './PopupLayer';

/** The panel for choosing the animals that the auto mode hits. */
export class AutoCollectionLayer extends PopupLayer {
  static override id = 'AutoCollectionLayer';
  /** Its boxes. The z-order of each is the number of its animal. */
  m_pCheckBoxAni: Toggle[] = [];

  onClickEvent(button: Component | null, command: string) {
    if (button) AudioUtils315.playBtnClick();
    if (command === 'Reset') for (const box of this.m_pCheckBoxAni) box.isChecked = false;
    else this.ShowLayer(false);
    if (command === 'Sure') NotificationCenter.postNotification(MSG_CLICK_AUTO_SURE);
  }
}
