/*
 * Shows the talk with one friend and keeps its rows in step with the outbox. ShowLayer picks the
 * friend and fills the list from the stored talk and the outbox; later changes touch single rows.
 * Typed, spoken and repeated messages all end in send, which queues the message, adds a waiting
 * row and hands the content to the centre. An answer arrives through OnChatMsg or OnSoundMsg with
 * user 0 and settles the oldest waiting message, so the order of posting matters.
 */
import { g_the_global_data, NotifyType } from '../../../base/class_global_data';
import { g_the_web_socket } from '../../../base/gateChannel/class_web_socket';
import type { struct_history_msg } from '../../../base/globalData/lobbyRecords';
import { set } from '../../../base/record';
import { gettimestamp } from '../../../base/tools/time';
import {
  type Button,
  Component,
  type EditBox,
  instantiate,
  type Label,
  type NodeData,
} from '../../../engine';
import { LONGEST_WAIT } from '../../commands';
import { Popup } from '../../Popup';
import type { Person } from '../../panels/PlayerPicture';
import type { RowList } from '../../panels/RowList';
import { click, friendCommand, tellCentre, wish } from '../centre';
import { whereabouts } from '../friendBook';
import { CHAT_VOICE, isOwn, message, talkWith, timeAbove } from './messages';
import { outbox } from './outbox';
import { type Fate, SaidRow } from './SaidRow';

const whereWords = { playing: '正在打牌', online: '在线', offline: '离线' } as const;

/** The talk with one friend. Messages that the server refuses stay in it and can be sent again. */
export class UserChatLayer extends Component {
  static override id = 'UserChatLayer';
  m_pTxtName!: Label;
  m_pTxtWhere!: Label;
  m_pLVChat!: RowList;
  m_pTFChat!: EditBox;
  m_pChatRow!: NodeData;
  /**
   * Stays 0 until a talk is opened, and with 0 no draft is stored. Closing does not reset it.
   */
  m_iNumid = 0;
  private friend: Person = { userid: 0, faceid: 0, right: 0 };

  get isOpen() {
    return this.part(Popup).isOpen;
  }

  ShowLayer(user: number, nickname: string, face: number, show: boolean) {
    const popup = this.part(Popup);
    // Has to run before m_iNumid and the field change, or the text for the old friend would be
    // stored under the new one.
    if (popup.isOpen) this.keepDraft();
    if (!show) {
      popup.close();
      this.node.emit('open');
      return;
    }
    const known = g_the_global_data.m_MapFriendInfo.find(user);
    this.m_iNumid = user;
    this.friend = { userid: user, faceid: face, right: known?._int_right ?? 0, pay: known?._int_pay };
    this.m_pTxtName.text = nickname;
    this.tellWhere(known?._int_online ?? 0);
    this.m_pTFChat.text = outbox.draftTo(user);
    popup.open();
    this.readAgain();
    this.node.emit('open');
  }

  tellWhere(presence: number) {
    this.m_pTxtWhere.text = whereWords[whereabouts(presence)];
  }

  OnClickSpace() {
    click();
    this.leave();
  }

  leave() {
    this.ShowLayer(0, '', 0, false);
    tellCentre(NotifyType.USERCHATLAYERONCLICKSPACE, this);
  }

  OnClickSend() {
    click();
    const text = this.m_pTFChat.text.trim();
    // Built before the checks, because the room is measured for the whole command. Without room
    // the field keeps its text.
    const command = friendCommand('fchat', wish({ userid: this.m_iNumid, value: text }));
    if (!text || !g_the_web_socket.hasRoomFor(command)) return;
    this.m_pTFChat.text = '';
    this.keepDraft();
    this.send(message(this.m_iNumid, 'own', { text }));
  }

  /** Sends a voice message, which has been stored at `url`. */
  speak(friend: number, url: string, seconds: number) {
    this.send(message(friend, 'own', { url, seconds }));
  }

  /** Sends a refused message again. */
  OnClickAgain(button: Button) {
    click();
    const row = button.node.parent!.getComponent(SaidRow)!;
    outbox.takeBack(row.message);
    this.m_pLVChat.remove(row.node);
    // giveUp measures the wait from _int_chattime, so with its old time the message could count as
    // late at once.
    this.send(set(row.message, { _int_chattime: gettimestamp() }));
  }

  /** Takes a friend's message, or with `user` 0 the server's answer to the user's own. */
  OnChatMsg(user: number, text: string, isTaken = true) {
    if (user) this.hear(message(user, 'friend', { text }));
    else this.settle(isTaken);
  }

  OnSoundMsg(user: number, url: string, seconds: number, isTaken = true) {
    if (user) this.hear(message(user, 'friend', { url, seconds }));
    else this.settle(isTaken);
  }

  /** Marks the last message as failed, because there was no connection for it. */
  neverWentOut() {
    // Takes the newest message, the one just posted; settle takes the oldest. Earlier messages
    // keep their places in the queue.
    const said = outbox.takeDown();
    if (said) this.rowOf(said)?.tell('failed');
  }

  override onLoad() {
    this.m_pTFChat.node.on('enter', this.OnClickSend, this);
    this.m_pTFChat.node.on('changed', this.keepDraft, this);
  }

  override onDisable() {
    this.keepDraft();
  }

  private send(said: struct_history_msg) {
    // Runs before post, which notes the present connection for the whole queue: messages of a lost
    // connection would otherwise seem to belong to this one.
    this.giveUp();
    outbox.post(said);
    if (said._int_numid === this.m_iNumid) this.add([[said, 'waiting']]);
    this.after(LONGEST_WAIT, () => this.giveUp());
    const { _int_numid: userid, _int_chattype, _str_msg, _str_path, _int_voicetime: time } = said;
    if (_int_chattype === CHAT_VOICE) {
      tellCentre(NotifyType.USERCHATLAYERONSPEAKTOUCH, wish({ userid, value: _str_path, time }));
    } else tellCentre(NotifyType.USERCHATLAYERONCLICKSEND, wish({ userid, value: _str_msg }));
  }

  /** Marks messages as failed that the server can answer no more. */
  private giveUp() {
    for (const late of outbox.giveUp()) this.rowOf(late)?.tell('failed');
  }

  private settle(isTaken: boolean) {
    // Messages of a lost connection must leave the queue first, or this answer would be given to
    // one of them.
    this.giveUp();
    const said = outbox.settle(isTaken);
    if (!said) return;
    if (isTaken) tellCentre(NotifyType.USERCHATLAYERADDCHATTOMAP, said);
    this.rowOf(said)?.tell(isTaken ? 'sent' : 'failed');
  }

  private hear(said: struct_history_msg) {
    tellCentre(NotifyType.USERCHATLAYERADDCHATTOMAP, said);
    if (this.isOpen && said._int_numid === this.m_iNumid) this.add([[said, 'sent']]);
  }

  private readAgain() {
    // The returned messages need no marking here: they are now among the refused ones, and all
    // rows are built anew below.
    outbox.giveUp();
    this.m_pLVChat.clear();
    this.add([
      ...talkWith(this.m_iNumid).map((said) => [said, 'sent'] as const),
      ...outbox.refusedTo(this.m_iNumid).map((said) => [said, 'failed'] as const),
      ...outbox.waitingFor(this.m_iNumid).map((said) => [said, 'waiting'] as const),
    ]);
  }

  private add(said: readonly (readonly [struct_history_msg, Fate])[]) {
    // Each message is compared with the one above it, beginning with the last row already shown.
    // In an empty list, messages at 1000, 1200 and 1600 seconds show the time, nothing (200 is
    // under 300) and the time again (400).
    let before = this.rows.at(-1)?.message;
    const rows = said.map(([one, fate]) => {
      const row = instantiate(this.m_pChatRow);
      const shown = row.getComponent(SaidRow)!;
      const who = isOwn(one) ? ownPicture() : this.friend;
      shown.show(one, who, { isOwn: isOwn(one), time: timeAbove(one, before) });
      shown.tell(fate);
      before = one;
      return row;
    });
    this.m_pLVChat.add(rows);
    this.m_pLVChat.view.scrollTo(1);
  }

  /**
   * Compares objects, not contents, so row and outbox must hold the same record. Finds nothing
   * when another friend's talk is shown, and callers allow for that.
   */
  private rowOf(said: struct_history_msg) {
    return this.rows.find(({ message }) => message === said);
  }

  private get rows() {
    return this.m_pLVChat.rows.map((row) => row.getComponent(SaidRow)!);
  }

  private keepDraft() {
    if (this.m_iNumid) outbox.keepDraft(this.m_iNumid, this.m_pTFChat.text);
  }
}

function ownPicture(): Person {
  const user = g_the_global_data._the_user_data;
  return {
    userid: user._int_user_id,
    faceid: user._int_face_id,
    right: user._int_user_right,
    sex: user._int_sex,
  };
}
