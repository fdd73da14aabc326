import { g_config } from '../../base/class_config';
import {
  g_the_global_data,
  MSG_CANCEL_AUDIO_RECORD,
  MSG_FINISH_AUDIO_RECORD,
  MSG_START_AUDIO_RECORD,
} from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { g_the_game_room } from '../../base/room/class_game_room';
import { Component, type Finger, type Label, type Node, stage } from '../../engine';
import { isWeChatGame } from '../../platform/profile';
import { tell, toast } from '../speech';
import { RECORDERRORMESSAGE, Record } from './Record';

/** Seconds that a voice message may last. */
export const LEFT_SPEAKING_TIME = 20;
/** Remaining seconds from which the countdown is shown. */
const lastSeconds = 5;
/** Seconds below which a press counts as a mistake. */
const shortest = 1;
/** Units above the start at which letting go cancels the recording. */
const farUp = 60;

type Touch = Pick<Finger, 'id' | 'point'>;

/** The screen with the speak button: a table, or a talk with a friend. */
type VoiceSource = 'GameLayer' | 'UserChatLayer';

/**
 * Shown while a speak button is held. It starts the recording, and sends or cancels it when the finger lifts.
 */
export class RecordLayer extends Component {
  static override id = 'RecordLayer';
  m_pImgSpeak!: Node;
  m_pImgWarn!: Node;
  m_pImgSpeakWait: Node[] = [];
  m_pTxtLeftTime!: Label;
  /** Says what the finger can do. The countdown replaces it. */
  advice!: Node;
  /** Sent with every announcement, so that the screen recognises its own. */
  m_pTargetSender: object | null = null;
  m_strSourceLayer: VoiceSource = 'GameLayer';
  m_bTouching = false;
  private m_iCount = 0;
  private m_iLeftTime = 0;
  private startedAt = 0;
  private startedFrom = 0;
  /** The finger that holds the button; others are ignored. */
  private finger = 0;

  /** Makes a button record while it is held. */
  serve(button: Component, source?: VoiceSource) {
    const { node } = button;
    node.on('touchstart', this.OnEventStart, this);
    node.on('touchmove', this.OnEventMove, this);
    node.on('touchcancel', this.OnEventCancel, this);
    node.on('touchend', this.OnEventEnd, this);
    this.SetTargetSender(button, source);
  }

  SetTargetSender(sender: object, source: VoiceSource = 'GameLayer') {
    this.m_pTargetSender = sender;
    this.m_strSourceLayer = source;
  }

  OnEventStart({ id, point }: Touch) {
    if (this.m_bTouching) return;
    this.finger = id;
    const refusal = this.refusal();
    if (refusal) tell(refusal);
    else this.Start(point.y);
  }

  OnEventMove({ id, point }: Touch) {
    if (!this.m_bTouching || id !== this.finger || point.y - this.startedFrom <= farUp) return;
    this.stop();
    this.ShowLayer(false);
    this.announce(MSG_CANCEL_AUDIO_RECORD);
    toast('取消发送', 3);
  }

  OnEventEnd({ id }: Pick<Touch, 'id'>) {
    if (id === this.finger) this.end();
  }

  OnEventCancel(finger: Touch) {
    this.OnEventEnd(finger);
  }

  private end() {
    if (!this.m_bTouching) return;
    this.stop();
    const isLongEnough = stage.time - this.startedAt >= shortest;
    if (isLongEnough) this.ShowLayer(false);
    else this.warn();
    this.announce(isLongEnough ? MSG_FINISH_AUDIO_RECORD : MSG_CANCEL_AUDIO_RECORD);
  }

  ShowLayer(show: boolean) {
    this.node.active = show;
  }

  override onEnable() {
    NotificationCenter.addObserver(RECORDERRORMESSAGE, this, this.giveUp);
  }

  override onDisable() {
    NotificationCenter.removeObserver(RECORDERRORMESSAGE, this);
    this.stop();
  }

  /** Closes when the recording has failed while the button is still held. */
  private giveUp() {
    if (this.m_bTouching && !Record.isRecording) this.ShowLayer(false);
  }

  private refusal(): string | null {
    const { _int_station, _int_game_id } = g_the_game_room._the_room_data;
    const isSilent = _int_station === 5 && g_config.m_mapNoChatGameID.has(_int_game_id);
    if (isWeChatGame()) return '小游戏版本不允许发送语音聊天';
    if (isSilent && this.m_strSourceLayer === 'UserChatLayer') return '为防止作弊，游戏中不允许发送语音聊天';
    return g_the_global_data._the_user_data._int_pay > 0 ? null : '会员才能使用该功能';
  }

  private Start(height: number) {
    const middle = this.node.parent!.fromWorld(stage.width / 2, stage.height / 2);
    this.node.setPosition(middle.x, middle.y);
    this.ShowLayer(true);
    this.m_bTouching = true;
    this.startedFrom = height;
    this.startedAt = stage.time;
    this.m_iCount = 0;
    this.m_iLeftTime = LEFT_SPEAKING_TIME;
    this.m_pImgSpeak.active = true;
    this.m_pImgWarn.active = false;
    this.unschedule(this.HideWarnImage);
    this.showTimeLeft();
    for (const wave of this.m_pImgSpeakWait) wave.active = false;
    this.schedule(this.SpeakLeftTime, 1);
    this.schedule(this.PlayerRemainingFrame, 0.3, { delay: 1 });
    this.announce(MSG_START_AUDIO_RECORD);
  }

  private stop() {
    this.m_bTouching = false;
    this.m_pImgSpeak.active = false;
    this.unschedule(this.SpeakLeftTime);
    this.unschedule(this.PlayerRemainingFrame);
  }

  SpeakLeftTime() {
    this.m_iLeftTime--;
    this.showTimeLeft();
    if (this.m_iLeftTime <= 0) this.end();
  }

  private showTimeLeft() {
    const isNearEnd = this.m_iLeftTime <= lastSeconds;
    this.m_pTxtLeftTime.text = String(this.m_iLeftTime);
    this.m_pTxtLeftTime.node.active = isNearEnd;
    this.advice.active = !isNearEnd;
  }

  /** Shows one more wave at each step, then none again. */
  PlayerRemainingFrame() {
    const steps = this.m_pImgSpeakWait.length + 1;
    this.m_pImgSpeakWait.forEach((wave, i) => {
      wave.active = this.m_iCount < steps - 1 && i <= this.m_iCount;
    });
    this.m_iCount = (this.m_iCount + 1) % steps;
  }

  private warn() {
    this.m_pImgWarn.active = true;
    this.scheduleOnce(this.HideWarnImage, 0.1);
    toast('说话时间太短');
  }

  HideWarnImage() {
    this.m_pImgWarn.active = false;
    this.ShowLayer(false);
  }

  private announce(what: string) {
    NotificationCenter.postNotification(what, this.m_pTargetSender);
  }

  // Scripts may call these names; the client itself needs none of them.
  m_pTargetSrc: object | null = null;
  SetTargetSrc(owner: object) {
    this.m_pTargetSrc = owner;
  }
}
