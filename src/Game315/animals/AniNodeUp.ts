/*
 * Posts which animal has finished coming up, and at which hole, once the clip of the base class
 * ends.
 */
import { MSG_UP_ANI_EVENT } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { HoleMove } from './HoleMove';

export class AniNodeUp extends HoleMove {
  static override id = 'AniNodeUp';

  protected override end() {
    NotificationCenter.postNotification(MSG_UP_ANI_EVENT, this.mark_id, this.m_pHoleNum);
  }
}
