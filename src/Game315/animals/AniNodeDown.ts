import { MSG_DOWN_END_ANI_EVENT } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { HoleMove } from './HoleMove';

export class AniNodeDown extends HoleMove {
  static override id = 'AniNodeDown';

  protected override end() {
    this.OnDownEnd();
  }

  /** Has the next animal come up after half a second or a little more. */
  OnDownEnd() {
    const pause = Math.floor(5 + 3 * Math.random()) / 10;
    NotificationCenter.postNotification(MSG_DOWN_END_ANI_EVENT, pause, this.m_pHoleNum);
  }
}
