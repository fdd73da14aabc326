import {
  MSG_CANCEL_AUDIO_RECORD,
  MSG_FINISH_AUDIO_RECORD,
  MSG_START_AUDIO_RECORD,
} from '../../../base/class_global_data';
import { Concerns, type SceneConcern } from '../../../base/frame/Concern';
import { type Button, Component, type Node, type NodeData } from '../../../engine';
import { placeOver } from '../../overlays/zOrders';
import { tell } from '../../speech';
import {
  RECORDERRORMESSAGE,
  RECORDINFOMESSAGE,
  Record,
  type struct_record_error,
  type struct_record_info,
} from '../../voice/Record';
import { RecordLayer } from '../../voice/RecordLayer';
import { click } from '../centre';
import { CHAT_VOICE } from './messages';
import { SaidRow } from './SaidRow';
import { UserChatLayer } from './UserChatLayer';

/** The friend for whom a recording is meant. Another talk may be open by the time it is stored. */
class ForFriend {
  constructor(
    readonly friend: number,
    private readonly talk: Component,
  ) {}

  /** False once the talk's scene is closed, so that nothing can be sent any more. */
  get isValid() {
    return this.talk.isValid;
  }
}

/** Voice messages in a talk: records while the button is held, and sends the clip to the friend. */
export class ChatVoice extends Component implements SceneConcern {
  static override id = 'ChatVoice';
  m_pRecordLayer!: NodeData;
  private clip = new ForFriend(0, this);
  /** Switches to speaking. It stands beside the text field. */
  microphone!: Node;
  field!: Node;
  send!: Node;
  /** Shown instead of the field while speaking is on. */
  speakButton!: Button;
  pen!: Node;

  readonly hears = {
    [MSG_START_AUDIO_RECORD]: (button: object) => this.isOwn(button) && this.record(),
    [MSG_FINISH_AUDIO_RECORD]: (button: object) => this.isOwn(button) && Record.stopRecord(),
    [MSG_CANCEL_AUDIO_RECORD]: (button: object) => this.isOwn(button) && Record.cancelRecord(),
    [RECORDINFOMESSAGE]: ({ url, sec, src }: struct_record_info) =>
      src instanceof ForFriend && this.part(UserChatLayer).speak(src.friend, url, sec),
    [RECORDERRORMESSAGE]: ({ message, src }: struct_record_error) =>
      src instanceof ForFriend && tell(message),
  };

  private readonly concerns = new Concerns(this, this);

  OnBtnVoice() {
    click();
    this.show(true);
  }

  OnBtnChat() {
    click();
    this.show(false);
  }

  /** Plays a voice message when its bubble is touched. */
  OnClickSaid(bubble: Button) {
    const { _int_chattype, _str_path } = bubble.node.parent!.getComponent(SaidRow)!.message;
    if (_int_chattype === CHAT_VOICE) Record.playRecordByUrl(_str_path);
  }

  override onLoad() {
    placeOver(this.node, this.m_pRecordLayer, RecordLayer).serve(this.speakButton, 'UserChatLayer');
    this.concerns.listen();
    const room = this.microphone.width + 8;
    this.field.width -= room;
    this.field.align = { ...this.field.align, left: 14 + room };
    this.field.realign();
    this.show(false);
  }

  override onDisable() {
    Record.leave(this.clip);
  }

  override onDestroy() {
    this.concerns.stopListening();
  }

  private record() {
    this.clip = new ForFriend(this.part(UserChatLayer).m_iNumid, this);
    Record.startRecord(this.clip);
  }

  private isOwn(button: object) {
    return button === this.speakButton;
  }

  private show(isSpeaking: boolean) {
    for (const node of [this.microphone, this.field, this.send]) node.active = !isSpeaking;
    for (const node of [this.speakButton.node, this.pen]) node.active = isSpeaking;
  }
}
