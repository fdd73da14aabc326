import {
  MSG_CANCEL_AUDIO_RECORD,
  MSG_FINISH_AUDIO_RECORD,
  MSG_START_AUDIO_RECORD,
} from '../../../base/class_global_data';
import { type Concern, startListening, stopListening } from '../../../base/frame/Concern';
import { type Button, Component, instantiate, type Node, type NodeData } from '../../../engine';
import {
  type ClipFailed,
  type ClipStored,
  holdToSpeak,
  RECORDERRORMESSAGE,
  RECORDINFOMESSAGE,
  type SpeakOverlay,
  type VoiceClips,
} from '../../voice';
import { tell } from '../../words';
import { click } from '../centre';
import { CHAT_VOICE } from './messages';
import { SaidRow } from './SaidRow';
import { UserChatLayer } from './UserChatLayer';

/** Speaking in place of writing: while a button is held, what is said is recorded for the friend. */
export class ChatVoice extends Component implements Concern {
  static override id = 'ChatVoice';
  /** Without them nothing is seen of it. */
  m_pRecordLayer: NodeData | null = null;
  clips: VoiceClips | null = null;
  /** Changes to speaking, and stands beside the field. */
  microphone!: Node;
  field!: Node;
  send!: Node;
  /** Seen while speaking. */
  speakButton!: Button;
  pen!: Node;

  readonly hears = {
    [MSG_START_AUDIO_RECORD]: (button: object) => this.isOwn(button) && this.clips?.startRecord(this),
    [MSG_FINISH_AUDIO_RECORD]: (button: object) => this.isOwn(button) && this.clips?.stopRecord(),
    [MSG_CANCEL_AUDIO_RECORD]: (button: object) => this.isOwn(button) && this.clips?.cancelRecord(),
    [RECORDINFOMESSAGE]: ({ url, sec, src }: ClipStored) =>
      src === this && this.part(UserChatLayer).speak(url, sec),
    [RECORDERRORMESSAGE]: ({ message, src }: ClipFailed) => src === this && tell(message),
  };

  OnBtnVoice(): void {
    click();
    this.show(true);
  }

  OnBtnChat(): void {
    click();
    this.show(false);
  }

  /** A bubble was touched. */
  OnClickSaid(bubble: Button): void {
    const { _int_chattype, _str_path } = bubble.node.parent!.getComponent(SaidRow)!.message;
    if (_int_chattype === CHAT_VOICE) this.clips?.playRecordByUrl(_str_path);
  }

  override onLoad(): void {
    if (!this.m_pRecordLayer || !this.clips) return;
    const made = instantiate(this.m_pRecordLayer);
    made.active = false;
    this.node.addChild(made);
    holdToSpeak(this.speakButton, made.getComponent('RecordLayer') as SpeakOverlay, this, 'UserChatLayer');
    const room = this.microphone.width + 8;
    this.field.width -= room;
    this.field.align = { ...this.field.align, left: 14 + room };
    this.field.realign();
    this.show(false);
  }

  override onEnable(): void {
    startListening(this, [this]);
  }

  override onDisable(): void {
    stopListening(this, [this]);
  }

  private isOwn(button: object): boolean {
    return button === this.speakButton;
  }

  private show(isSpeaking: boolean): void {
    for (const node of [this.microphone, this.field, this.send]) node.active = !isSpeaking;
    for (const node of [this.speakButton.node, this.pen]) node.active = isSpeaking;
  }
}
