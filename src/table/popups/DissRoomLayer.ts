import {
  g_the_global_data,
  MSG_AGREE_DISSMISS_TABLE,
  MSG_CANCEL_DISSMISS_TABLE,
} from '../../base/class_global_data';
import { CMD_GF_ReqDissTableInfo } from '../../base/GlobalFrame';
import { NotificationCenter } from '../../base/NotificationCenter';
import { set } from '../../base/record';
import { Component, type Label, type Node } from '../../engine';

/**
 * The vote on dissolving a friend room. The scene sets the text, and shows the buttons to a player who has
 * not voted yet. The countdown also runs while the panel is hidden.
 */
export class DissRoomLayer extends Component {
  static override id = 'DissRoomLayer';
  m_pTxtMsg!: Label;
  clockTxt!: Label;
  m_pBtnYes!: Node;
  m_pBtnNo!: Node;
  m_pDissInfo = new CMD_GF_ReqDissTableInfo();

  SetDissInfo({ curWaitTime, dissChairID, totalWaitTime }: CMD_GF_ReqDissTableInfo) {
    set(this.m_pDissInfo, { curWaitTime, dissChairID, totalWaitTime });
    this.clockTxt.text = curWaitTime;
    this.schedule(this.tick, 1, { whileHidden: true });
  }

  OnClickEvent(_button: Component, data: string) {
    g_the_global_data.playMusic('button');
    const message = data === 'Yes' ? MSG_AGREE_DISSMISS_TABLE : MSG_CANCEL_DISSMISS_TABLE;
    NotificationCenter.postNotification(message, 0);
  }

  /** Counts down. After a pause of the phone all missed seconds are subtracted. */
  private tick(elapsed: number) {
    const left = Math.max(0, this.m_pDissInfo.curWaitTime - Math.max(1, Math.round(elapsed)));
    this.m_pDissInfo.curWaitTime = left;
    this.clockTxt.text = left;
    if (left === 0) this.unschedule(this.tick);
  }
}
