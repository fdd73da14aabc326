/*
 * Runs the vote to dissolve a table, from the button that asks for it to the server's reports on
 * each player's answer. The server's messages decide what the vote's layer shows; the player's own
 * answer is only sent. A vote that was open when the line was lost is kept as doubtful, and closes
 * by itself unless a new state from the server confirms it.
 */
import { MSG_AGREE_DISSMISS_TABLE, MSG_CANCEL_DISSMISS_TABLE } from '../../base/class_global_data';
import { ROOMMODE_MATCH } from '../../base/GlobalDef';
import {
  CMD_GF_PlayerDismissState,
  CMD_GF_ReqDissTableInfo,
  CMD_GF_RespDissTable,
  DismissState,
  SUB_GF_PLAYER_DISMISS_STATE,
  SUB_GF_REQ_DISSTABLE_INFO,
  SUB_GF_RESP_DISS_TABLE,
} from '../../base/GlobalFrame';
import { tell } from '../../Public/speech';
import { type Concern, reader } from '../Concern';
import { nicknameOf } from '../popups/nickname';
import type { Table } from '../Table';

const { STATE_REPLYING, STATE_REPLY_DISSMIS, STATE_REPLY_CONTINUE_GAME } = DismissState;

/**
 * A refusal needs no words here, since `OnDissState` closes the layer before it would list one.
 */
const answers: Record<number, string> = {
  [STATE_REPLYING]: '等待选择\n\n',
  [STATE_REPLY_DISSMIS]: '同意解散\n\n',
};

/** The vote that dissolves a friend table early, if all players agree. */
export class DissolveVote implements Concern {
  /** Whether the vote may have ended while the line was lost. */
  private isDoubtful = false;

  constructor(private readonly table: Table) {}

  readonly hears = {
    [MSG_AGREE_DISSMISS_TABLE]: this.OnAgreeDissNotify,
    [MSG_CANCEL_DISSMISS_TABLE]: this.OnCancelDissNotify,
  };
  /**
   * The request's details and the state of the votes come in separate messages. `OnDissState`
   * takes the asker and the waiting time from the layer, so the details have to be there first.
   */
  readonly reads = {
    [SUB_GF_REQ_DISSTABLE_INFO]: reader(CMD_GF_ReqDissTableInfo, (info) => this.layer.SetDissInfo(info)),
    [SUB_GF_PLAYER_DISMISS_STATE]: reader(CMD_GF_PlayerDismissState, (votes) => this.OnDissState(votes)),
    [SUB_GF_RESP_DISS_TABLE]: reader(CMD_GF_RespDissTable, (answer) => this.hearAnswer(answer)),
  };
  /**
   * Both commands start the same request and differ only in the word put into the question.
   */
  readonly obeys = { disroom: () => this.open('房间'), dismatch: () => this.open('小组赛') };

  enter() {
    const isMatch = this.table.get_room_data()._int_room_mode === ROOMMODE_MATCH;
    this.table.show('dissolve', this.table.isFriendTable);
    // A friend table gets the first button even in match mode, so the two are never shown
    // together.
    this.table.show('dissolveMatch', isMatch && !this.table.isFriendTable);
  }

  refresh() {
    const { data, isFriendTable, isOnlooker } = this.table;
    // Onlookers can't ask for the end, and a table that is already dissolved has nothing left to
    // ask.
    this.table.show('dissolve', isFriendTable && !isOnlooker && !data.m_bDiss);
  }

  /** The server may tell only now that another hand is played. */
  clear() {
    this.closeDoubtful();
  }

  OnAgreeDissNotify() {
    this.answer(1);
  }

  OnCancelDissNotify() {
    this.answer(0);
  }

  /** After a lost line, a vote stays only if the player can still answer: silence counts as consent. */
  comeBack(isSameHand: boolean) {
    const { m_pBtnYes, m_pDissInfo, node } = this.layer;
    // If the layer is closed already, `&&=` leaves it so and the vote is not doubtful. Otherwise
    // it stays open only if all three conditions hold.
    this.isDoubtful = node.active &&= isSameHand && m_pBtnYes.active && m_pDissInfo.curWaitTime > 0;
    // With 20 seconds left, the layer closes after 20 seconds. If `OnDissState` comes earlier, it
    // clears the doubt and the timer then does nothing.
    if (this.isDoubtful) this.table.scheduleOnce(this.closeDoubtful, m_pDissInfo.curWaitTime);
  }

  /** Shows the state of the vote, or closes it after a refusal or when all have agreed. */
  OnDissState({ state }: CMD_GF_PlayerDismissState) {
    const { layer, table } = this;
    const voters = table.chairs.filter((chair) => table.hasVote(chair));
    // Closed first, so that both returns below leave it closed. The server has spoken, so the
    // doubt ends as well.
    this.isDoubtful = layer.node.active = false;
    if (voters.some((chair) => state[chair] === STATE_REPLY_CONTINUE_GAME)) return;
    // Without any voters this is true too, and the layer stays closed.
    if (voters.every((chair) => state[chair] === STATE_REPLY_DISSMIS)) return;
    const { dissChairID: asker, totalWaitTime } = layer.m_pDissInfo;
    // An onlooker gets no buttons, whatever the state at that chair says.
    const isAsked = state[table.get_self_chair_id()] === STATE_REPLYING && !table.isOnlooker;
    // The asker is named in the first sentence already, and empty chairs have nobody to name.
    const others = voters.filter((chair) => chair !== asker && table.get_user_data(chair));
    layer.node.active = true;
    layer.m_pBtnYes.active = layer.m_pBtnNo.active = isAsked;
    layer.m_pTxtMsg.text = [
      `【${this.nameAt(asker)}】申请解散房间，请等待其他玩家选择。超过${totalWaitTime}秒未选择，则默认同意。\n\n`,
      ...others.map((chair) => `【${this.nameAt(chair)}】${answers[state[chair]] ?? ''}`),
    ].join('');
  }

  private answer(agrees: number) {
    this.table.send_resp_diss(agrees);
    // An ordinary vote stays visible until the server reports its new state. Only a doubtful one
    // closes at once, as no such report may come.
    this.closeDoubtful();
  }

  /**
   * An arrow function, because the table's timer calls it without this object. It must also stay
   * the same function, and checks the doubt only when it runs.
   */
  private readonly closeDoubtful = () => {
    if (this.isDoubtful) this.layer.node.active = false;
  };

  private open(what: string) {
    const { table } = this;
    if (table.isOnlooker) tell('旁观玩家不能申请解散房间');
    else {
      // Nothing is sent before the player confirms; the first choice just drops the question.
      table.choose(`是否申请解散${what}?`, ['继续游戏', () => {}], ['申请解散', table.on_btn_diss_ok]);
    }
  }

  /** Reports another player's refusal. */
  private hearAnswer({ userid, opcode }: CMD_GF_RespDissTable) {
    const { table } = this;
    // Consent is not announced, and players need no message about their own refusal.
    if (opcode !== 0 || userid === table.get_self_user_data()?.dwUserID) return;
    // Someone who has left the table can't be looked up any more, so the user id replaces the
    // name.
    const name = table.get_user_data_by_user_id(userid) ? nicknameOf(userid) : userid;
    tell(`玩家 [${name}]拒绝了解散房间请求`);
  }

  private get layer() {
    return this.table.m_pDissRoomLayer;
  }

  private nameAt(chair: number) {
    return nicknameOf(this.table.get_user_data(chair)?.dwUserID ?? 0);
  }
}
