/*
 * Records voice clips with the speak button and shows them as bubbles and history rows. The
 * button's touches go to an overlay that knows this table as its target; the `OnRecord` methods
 * start, stop or cancel `clips`, and a stored clip comes back through `OnRecordInfo`, which shows
 * and sends it. Clips of other players arrive in `hearVoice` and end in the same `showClip`. The
 * bubbles are those that the talk class keeps by view.
 */
import type { CMD_GF_Voice } from '../base/CMD_Frame';
import { g_the_global_data } from '../base/class_global_data';
import type { tagUserData } from '../base/GlobalDef';
import type { Component, NodeData } from '../engine';
import type { ClipFailed, ClipStored, SpeakOverlay, VoiceClips } from './panels';
import { TableTalk } from './TableTalk';

/** Members speak from so much experience on. */
const SPEAKERS_EXPERIENCE = 100;

/** Voice messages: the speak button is held, the clip is stored, the table hears of it. */
export abstract class TableVoice extends TableTalk {
  m_pRecordLayer: NodeData | null = null;
  protected clips: VoiceClips | null = null;

  protected makeSpeakOverlay() {
    const overlay = this.bound<SpeakOverlay>(this.m_pRecordLayer, 'RecordLayer');
    const button = this.m_pBtnSpeak;
    // Comes before the early return, so the button is also hidden when there is no overlay to
    // serve it.
    this.show('voice', overlay !== null && this.maySpeak);
    if (!overlay || !button) return;
    const { node } = button;
    node.on('touchstart', overlay.OnEventStart, overlay);
    node.on('touchmove', overlay.OnEventMove, overlay);
    node.on('touchcancel', overlay.OnEventCancel, overlay);
    node.on('touchend', overlay.OnEventEnd, overlay);
    overlay.SetTargetSrc(this);
    overlay.SetTargetSender(button);
  }

  OnRecordStart(button: Component) {
    if (button === this.m_pBtnSpeak) this.clips?.startRecord(this);
  }

  OnRecordEnd(button: Component) {
    if (button === this.m_pBtnSpeak) this.clips?.stopRecord();
  }

  OnRecordCancel(button: Component) {
    if (button === this.m_pBtnSpeak) this.clips?.cancelRecord();
  }

  OnRecordInfo({ url, sec, src }: ClipStored) {
    const own = this.get_self_user_data();
    // `src` is the object that was given to `startRecord`, so clips recorded for something else
    // are ignored.
    if (src !== this || !own) return;
    // The own clip is shown here at once, because `hearVoice` skips it when the server sends it
    // round.
    this.showClip(own, url, sec);
    this.send_voice(url, sec);
  }

  OnRecordErrorMessage({ message, src }: ClipFailed) {
    if (src === this) this.tell(message);
  }

  /** The server tells everybody, also the one who spoke. */
  protected hearVoice({ userid, url, sec }: CMD_GF_Voice) {
    const user = this.get_user_data_by_user_id(userid);
    if (!user || userid === g_the_global_data._the_user_data._int_user_id) return;
    // The length is registered under the clip's address before the clip is shown.
    this.clips?.addRecordSec(url, sec);
    this.showClip(user, url, sec);
  }

  ShowVoice(chair: number, seconds: number) {
    const view = this.viewOf(chair);
    this.m_pChatNode[view]?.SetVoice(this.opensRight(view), '', seconds);
  }

  OnClickVoiceMsg() {
    this.openChat();
  }

  /** A row of the chat history. */
  OnClickVoiceMsg2(row: { m_strPath: string }) {
    this.clips?.playRecordByUrl(row.m_strPath);
  }

  private get maySpeak() {
    const { _int_pay, _int_experience } = g_the_global_data._the_user_data;
    // All three must hold: with `_int_pay` at 1, an experience of 100 is enough and 99 is not, and
    // rooms where the server assigns seats allow no voice at all.
    return _int_pay > 0 && _int_experience >= SPEAKERS_EXPERIENCE && !this.isNoCheatRoom;
  }

  private showClip(user: tagUserData, url: string, seconds: number) {
    // As with typed chat, only a seated speaker gets a bubble, while the history takes the clip of
    // an onlooker too.
    if (this.playerAt(user.wChairID) === user) this.ShowVoice(user.wChairID, seconds);
    this.m_pGameChatLayer?.history.AddVoice(user, url, seconds);
  }
}
