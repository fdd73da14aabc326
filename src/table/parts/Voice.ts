import {
  g_the_global_data,
  MSG_CANCEL_AUDIO_RECORD,
  MSG_CLICK_VOICE,
  MSG_CLICK_VOICE2,
  MSG_FINISH_AUDIO_RECORD,
  MSG_START_AUDIO_RECORD,
  ownId,
} from '../../base/class_global_data';
import type { tagUserData } from '../../base/GlobalDef';
import { CMD_GF_Voice, SUB_GF_VOICE } from '../../base/GlobalFrame';
import type { Component } from '../../engine';
import { placeOver } from '../../Public/overlays/zOrders';
import { tell, toast } from '../../Public/speech';
import {
  RECORDERRORMESSAGE,
  RECORDINFOMESSAGE,
  Record,
  type struct_record_error,
  type struct_record_info,
} from '../../Public/voice/Record';
import { RecordLayer } from '../../Public/voice/RecordLayer';
import { type Concern, reader } from '../Concern';
import type { Table } from '../Table';
import type { Talk } from './Talk';

/** Experience that a player needs to send voice messages. */
const speakersExperience = 100;
/** Least size of a voice message: up to the first byte of its address. */
const shortestVoice = 17;

/**
 * Voice messages: the player holds the speak button, the clip is uploaded, and the table gets its address.
 */
export class Voice implements Concern {
  constructor(
    private readonly table: Table,
    private readonly talk: Talk,
  ) {}

  readonly hears = {
    [MSG_START_AUDIO_RECORD]: this.OnRecordStart,
    [MSG_FINISH_AUDIO_RECORD]: this.OnRecordEnd,
    [MSG_CANCEL_AUDIO_RECORD]: this.OnRecordCancel,
    [RECORDINFOMESSAGE]: this.OnRecordInfo,
    [RECORDERRORMESSAGE]: this.OnRecordErrorMessage,
    [MSG_CLICK_VOICE]: this.OnClickVoiceMsg,
    [MSG_CLICK_VOICE2]: this.OnClickVoiceMsg2,
  };
  /** Nothing at its click: the button works while it is held. */
  readonly obeys = { voice() {} };
  readonly reads = { [SUB_GF_VOICE]: reader(CMD_GF_Voice, (voice) => this.hear(voice), shortestVoice) };

  load() {
    const { table } = this;
    const { m_pBtnSpeak: button } = table;
    table.show('voice', this.maySpeak);
    if (button) placeOver(table.node, table.m_pRecordLayer, RecordLayer).serve(button);
  }

  /** Ends a recording, so that the microphone does not stay open in the next scene. */
  leave() {
    Record.leave(this.table);
  }

  OnRecordStart(button: Component) {
    if (button === this.table.m_pBtnSpeak) Record.startRecord(this.table);
  }

  OnRecordEnd(button: Component) {
    if (button === this.table.m_pBtnSpeak) Record.stopRecord();
  }

  OnRecordCancel(button: Component) {
    if (button === this.table.m_pBtnSpeak) Record.cancelRecord();
  }

  OnRecordInfo({ url, sec, src }: struct_record_info) {
    if (src !== this.table) return;
    const own = this.table.get_self_user_data();
    if (own && this.table.send_voice(url, sec)) this.showClip(own, url, sec);
    else toast('语音没有发出，请重新录音');
  }

  OnRecordErrorMessage({ message, src }: struct_record_error) {
    if (src === this.table) tell(message);
  }

  OnClickVoiceMsg() {
    this.talk.open();
  }

  /** Plays a clip from the chat history. */
  OnClickVoiceMsg2(row: { m_strPath: string }) {
    Record.playRecordByUrl(row.m_strPath);
  }

  /** Shows a voice message. The server also returns the player's own, which are shown already. */
  private hear({ userid, url, sec }: CMD_GF_Voice) {
    const user = this.table.get_user_data_by_user_id(userid);
    if (!user || userid === ownId()) return;
    Record.addRecordSec(url, sec);
    this.showClip(user, url, sec);
  }

  private showClip(user: tagUserData, url: string, seconds: number) {
    if (this.table.playerAt(user.wChairID) === user) this.talk.ShowVoice(user.wChairID, seconds);
    this.table.m_pGameChatLayer.history.AddVoice(user, url, seconds);
  }

  private get maySpeak() {
    const { _int_pay, _int_experience } = g_the_global_data._the_user_data;
    return _int_pay > 0 && _int_experience >= speakersExperience && !this.table.isNoCheatRoom;
  }
}
