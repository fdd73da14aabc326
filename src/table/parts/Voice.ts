import { CMD_GF_Voice, SUB_GF_VOICE } from '../../base/CMD_Frame';
import {
  g_the_global_data,
  MSG_CANCEL_AUDIO_RECORD,
  MSG_CLICK_VOICE,
  MSG_CLICK_VOICE2,
  MSG_FINISH_AUDIO_RECORD,
  MSG_START_AUDIO_RECORD,
} from '../../base/class_global_data';
import type { tagUserData } from '../../base/GlobalDef';
import type { Component } from '../../engine';
import {
  type ClipFailed,
  type ClipStored,
  holdToSpeak,
  RECORDERRORMESSAGE,
  RECORDINFOMESSAGE,
  type SpeakOverlay,
  type VoiceClips,
} from '../../Public/voice';
import { tell } from '../../Public/words';
import { type Concern, reader } from '../Concern';
import type { Table } from '../Table';
import { bound } from './Popups';
import type { Talk } from './Talk';

/** Members speak from so much experience on. */
const speakersExperience = 100;
/** Enough for the address that a voice message ends in. */
const shortestVoice = 17;

/** Voice messages: the speak button is held, the clip is stored, the table hears of it. */
export class Voice implements Concern {
  /** The service that records and plays; none while there is no such service. */
  clips: VoiceClips | null = null;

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
  readonly reads = { [SUB_GF_VOICE]: reader(CMD_GF_Voice, (voice) => this.hear(voice), shortestVoice) };

  load() {
    const { table } = this;
    const { m_pBtnSpeak: button } = table;
    const overlay = bound<SpeakOverlay>(table, table.m_pRecordLayer, 'RecordLayer');
    table.show('voice', overlay !== null && this.maySpeak);
    if (overlay && button) holdToSpeak(button, overlay, table);
  }

  OnRecordStart(button: Component) {
    if (button === this.table.m_pBtnSpeak) this.clips?.startRecord(this.table);
  }

  OnRecordEnd(button: Component) {
    if (button === this.table.m_pBtnSpeak) this.clips?.stopRecord();
  }

  OnRecordCancel(button: Component) {
    if (button === this.table.m_pBtnSpeak) this.clips?.cancelRecord();
  }

  OnRecordInfo({ url, sec, src }: ClipStored) {
    const own = this.table.get_self_user_data();
    if (src !== this.table || !own) return;
    this.showClip(own, url, sec);
    this.table.send_voice(url, sec);
  }

  OnRecordErrorMessage({ message, src }: ClipFailed) {
    if (src === this.table) tell(message);
  }

  OnClickVoiceMsg() {
    this.talk.open();
  }

  /** A row of the chat history. */
  OnClickVoiceMsg2(row: { m_strPath: string }) {
    this.clips?.playRecordByUrl(row.m_strPath);
  }

  /** The server tells everybody, also the one who spoke. */
  private hear({ userid, url, sec }: CMD_GF_Voice) {
    const user = this.table.get_user_data_by_user_id(userid);
    if (!user || userid === g_the_global_data._the_user_data._int_user_id) return;
    this.clips?.addRecordSec(url, sec);
    this.showClip(user, url, sec);
  }

  private showClip(user: tagUserData, url: string, seconds: number) {
    if (this.table.playerAt(user.wChairID) === user) this.talk.ShowVoice(user.wChairID, seconds);
    this.table.m_pGameChatLayer?.history.AddVoice(user, url, seconds);
  }

  private get maySpeak() {
    const { _int_pay, _int_experience } = g_the_global_data._the_user_data;
    return _int_pay > 0 && _int_experience >= speakersExperience && !this.table.isNoCheatRoom;
  }
}
