import { g_the_global_data, MSG_CLICK_VOICE } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { getLableRealSize } from '../../base/screen';
import {
  AnimationPlayer,
  type Button,
  Component,
  call,
  delay,
  easeOut,
  fadeIn,
  Label,
  moveBy,
  type Node,
  type Point,
  type Sprite,
  sequence,
} from '../../engine';
import { emotionClip } from './emotionClips';
import { startOfEmotion } from './emotionPlaces';

/** Widest line, and the most lines. The history has the whole text. */
const longest = 252;
const mostLines = 3;
/** Space around the text, besides that of every text. */
const margin = { width: 23, height: 16 };

/**
 * Shows a player's words, voice clip or emotion beside the picture. A bubble on the left begins at the
 * picture, one on the right ends there. The next one replaces it.
 */
export class ChatNode extends Component {
  static override id = 'ChatNode';
  m_pImgChatLeft!: Sprite;
  m_pImgChatRight!: Sprite;
  m_pTextLeft!: Label;
  m_pTextRight!: Label;
  /** Buttons for voice clips, with their seconds. */
  m_pBtnVoiceLeft!: Button;
  m_pBtnVoiceRight!: Button;
  m_pAimationNode!: Node;
  /** First position of emotions. */
  point: Point = { x: 0, y: 0 };

  override onLoad() {
    const { x, y } = this.m_pAimationNode;
    this.point = { x, y };
  }

  SetChat(isLeft: boolean, text: string, seconds = 5) {
    this.begin(seconds);
    const paper = (isLeft ? this.m_pImgChatLeft : this.m_pImgChatRight).node;
    const { width, height } = write(isLeft ? this.m_pTextLeft : this.m_pTextRight, text);
    paper.setSize(width + margin.width, height + margin.height);
    paper.active = true;
  }

  SetVoice(isLeft: boolean, _text: string, seconds = 5) {
    this.begin(seconds);
    const { node } = isLeft ? this.m_pBtnVoiceLeft : this.m_pBtnVoiceRight;
    node.child('seconds').getComponent(Label)!.text = `${seconds}″`;
    node.active = true;
  }

  /** Shows an emotion, which moves out of the picture and stays beside it. */
  SetEmotion(view: number, index: number, kind: number) {
    const clip = emotionClip(index);
    if (!clip) return;
    this.begin();
    const { m_pAimationNode: face, point } = this;
    const { x, way } = startOfEmotion(kind, view, point.x, this.node.width);
    face.setPosition(x, point.y);
    face.active = true;
    face.getComponent(AnimationPlayer)!.play(clip);
    const leave = call(() => {
      face.active = false;
    });
    face.runAction(sequence(moveBy(0.2, way, 0).eased(easeOut), delay(2), leave));
  }

  Clear() {
    const { m_pAimationNode: face } = this;
    face.stopAllActions();
    for (const { node } of [this.m_pImgChatLeft, this.m_pImgChatRight]) node.active = false;
    for (const { node } of [this.m_pBtnVoiceLeft, this.m_pBtnVoiceRight]) node.active = false;
    face.active = false;
  }

  OnTimeout() {
    this.Clear();
  }

  onClickBtn() {
    g_the_global_data.playMusic('click');
    NotificationCenter.postNotification(MSG_CLICK_VOICE, this);
  }

  /** Removes the current content and shows the node, for some seconds or until the next content. */
  private begin(seconds?: number) {
    const { node } = this;
    node.active = true;
    this.Clear();
    this.unschedule(this.OnTimeout);
    if (seconds) this.scheduleOnce(this.OnTimeout, seconds);
    node.stopAllActions();
    node.opacity = 0;
    node.runAction(fadeIn(0.15));
  }
}

/** Writes a text of at most three lines and returns its size. */
function write(label: Label, text: string) {
  label.text = text;
  const size = getLableRealSize(label, longest);
  if (label.lines.length <= mostLines) return size;
  // Keeps the line breaks, because a new text would break elsewhere and lose its spaces.
  label.text = `${label.lines.slice(0, mostLines).join('\n').slice(0, -2)}…`;
  return getLableRealSize(label, longest);
}
