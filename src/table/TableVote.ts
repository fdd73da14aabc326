/*
 * Lets a player ask to dissolve the room and shows how the others vote. A confirmed question sends
 * the request; after that `OnDissState` rebuilds the panel from the full list of answers in each
 * message, so no tally is kept here. The panel's `m_pDissInfo` must already name the asker and the
 * waiting time by then.
 */
import { type CMD_GF_PlayerDismissState, type CMD_GF_RespDissTable, DismissState } from '../base/CMD_Frame';
import { nicknameOf } from '../Public/nickname';
import { TableInvitations } from './TableInvitations';

const { STATE_REPLYING, STATE_REPLY_DISSMIS, STATE_REPLY_CONTINUE_GAME } = DismissState;

/**
 * A refusal needs no text, because `OnDissState` returns with the panel hidden before it looks up
 * answers.
 */
const answers: Record<number, string> = {
  [STATE_REPLYING]: '等待选择\n\n',
  [STATE_REPLY_DISSMIS]: '同意解散\n\n',
};

/** A friend table ends before its time when everybody agrees. */
export abstract class TableVote extends TableInvitations {
  protected askToDissolve(what = '房间') {
    if (this.isOnlooker) this.tell('旁观玩家不能申请解散房间');
    else {
      this.choose(
        `是否申请解散${what}?`,
        ['继续游戏', this.on_btn_diss_cancel],
        ['申请解散', this.on_btn_diss_ok],
      );
    }
  }

  on_btn_diss_ok() {
    this.send_req_diss();
  }

  on_btn_diss_cancel() {}

  OnAgreeDissNotify() {
    this.send_resp_diss(1);
  }

  OnCancelDissNotify() {
    this.send_resp_diss(0);
  }

  /** One refusal ends the vote, and so does the last consent. */
  OnDissState({ state }: CMD_GF_PlayerDismissState) {
    const layer = this.m_pDissRoomLayer;
    const voters = this.chairs.filter((chair) => this.hasVote(chair));
    // Hidden first, so both returns below leave it closed. With three voters, two consents and one
    // pending answer keep the panel open; a third consent or a single refusal closes it.
    layer.node.active = false;
    if (voters.some((chair) => state[chair] === STATE_REPLY_CONTINUE_GAME)) return;
    if (voters.every((chair) => state[chair] === STATE_REPLY_DISSMIS)) return;
    const { dissChairID: asker, totalWaitTime } = layer.m_pDissInfo;
    const isAsked = state[this.get_self_chair_id()] === STATE_REPLYING && !this.isOnlooker;
    // The asker is named in the first line already, and empty chairs are left out of the text,
    // though both count among the voters above.
    const others = voters.filter((chair) => chair !== asker && this.get_user_data(chair));
    layer.node.active = true;
    layer.m_pBtnYes.active = layer.m_pBtnNo.active = isAsked;
    layer.m_pTxtMsg.text = [
      `【${this.nameAt(asker)}】申请解散房间，请等待其他玩家选择。超过${totalWaitTime}秒未选择，则默认同意。\n\n`,
      ...others.map((chair) => `【${this.nameAt(chair)}】${answers[state[chair]] ?? ''}`),
    ].join('');
  }

  protected hearAnswer({ userid, opcode }: CMD_GF_RespDissTable) {
    // Only a refusal, sent as 0 by `OnCancelDissNotify`, is announced.
    if (opcode !== 0) return;
    const name = this.get_user_data_by_user_id(userid) ? nicknameOf(userid) : userid;
    this.tell(`玩家 [${name}]拒绝了解散房间请求`);
  }

  protected hasVote(_chair: number) {
    return true;
  }

  private nameAt(chair: number) {
    return nicknameOf(this.get_user_data(chair)?.dwUserID ?? 0);
  }
}
