import { g_the_global_data, NotifyType } from '../../../base/class_global_data';
import { struct_friend_info, type struct_history_msg } from '../../../base/globalData/lobbyRecords';
import { fill } from '../../../base/record';
import { tellCentre } from '../centre';
import { letters } from '../friendNews';
import { INFOPAGE_CONVR } from '../rows/UserItemNode';
import { outbox } from '../talk/outbox';
import { by, PeopleList } from './PeopleList';

const { m_MapHistoryMsg: talks } = g_the_global_data;

/** The list of talks, each with its last message. */
export class ConversationLayer extends PeopleList {
  static override id = 'ConversationLayer';

  override get page() {
    return INFOPAGE_CONVR;
  }

  CreateHistoryConersation() {
    const last = talks.values().flatMap((talk) => talk.at(-1) ?? []);
    this.addRows(last.map((message) => ({ record: recordOf(message), isRequest: false })));
    tellCentre(NotifyType.UPDATEHISTORYCONERSATION);
  }

  HasUnReadMsg() {
    return this.rows.some(({ m_bIsMsgRead }) => !m_bIsMsgRead);
  }

  AddHistoryConersationItem(id: number, text: string, time: number, isNew: boolean) {
    const record = fill(struct_friend_info, {
      _int_numid: id,
      _str_msg: text,
      _int_chattime: time,
    });
    this.addRows([{ record, isRequest: false }]);
    this.UpdateHistoryConersation(id, isNew);
  }

  /** Shows the last message. A new one may move the row to the top. */
  UpdateHistoryConersation(id: number, isNew: boolean) {
    const message = talks.find(id)?.at(-1);
    if (message) this.rowOf(id)?.tell(summary(message), message._int_chattime);
    if (isNew) tellCentre(NotifyType.UPDATEHISTORYCONERSATION);
  }

  /** Removes the row and the talk itself; the next scene would otherwise list it again. */
  DeleteHistoryConersation(id: number) {
    talks.remove(id);
    g_the_global_data.forget_conversation(id);
    outbox.forget(id);
    this.RemoveItemNode(this.rowOf(id)?.node);
  }

  protected override tellNobody() {
    if (letters.areMissing) this.state.wait();
    else super.tellNobody();
  }

  /** Sorts by time, the latest first. */
  override sort() {
    this.list.sort(by(({ m_iChatTime }) => -m_iChatTime));
  }
}

/** The text of a message. For a voice message it is its length. */
export const summary = ({ _str_msg, _int_voicetime }: struct_history_msg) =>
  _str_msg || `[语音] ${_int_voicetime}″`;

const recordOf = (message: struct_history_msg) =>
  fill(struct_friend_info, {
    _int_numid: message._int_numid,
    _str_msg: summary(message),
    _int_chattime: message._int_chattime,
  });
