import { messageBubble } from '../../../art/panels/people';
import type { struct_history_msg } from '../../../base/globalData/lobbyRecords';
import { Component, type Label, type Node, type Sprite } from '../../../engine';
import type { Person, PlayerPicture } from '../../panels/PlayerPicture';
import { CHAT_VOICE } from './messages';

/** Widest line; longer texts are broken. */
const longest = 290;
const margin = { width: 38, height: 16 };
/** Where the two bubbles begin, from the row's edge. */
const beside = 60;
const timeHeight = 36;
/** Of the picture. */
const shadow = 6;

export type Fate = 'sent' | 'waiting' | 'failed';

/** One message, beside its sender's picture. The user's own messages stand at the right. */
export class SaidRow extends Component {
  static override id = 'SaidRow';
  picture!: PlayerPicture;
  bubble!: Sprite;
  text!: Label;
  /** The icon before the length of a voice message. */
  speaker!: Node;
  time!: Label;
  /** The button that sends a refused message again. */
  again!: Node;
  message!: struct_history_msg;
  fate: Fate = 'sent';

  show(message: struct_history_msg, who: Person, { isOwn, time }: { isOwn: boolean; time: string }) {
    this.message = message;
    const isVoice = message._int_chattype === CHAT_VOICE;
    this.speaker.active = isVoice;
    this.write(isVoice ? `${message._int_voicetime}″` : message._str_msg);
    this.bubble.picture = messageBubble(isOwn ? 'own' : 'other');
    this.picture.show(who);
    this.place(isOwn, time);
  }

  /** Shows the message's state. One without an answer yet is paler. */
  tell(fate: Fate) {
    this.fate = fate;
    this.bubble.node.opacity = fate === 'waiting' ? 150 : 255;
    this.again.active = fate === 'failed';
  }

  private write(words: string) {
    const { text } = this;
    text.set({ text: words, overflow: 'none' });
    if (text.node.width <= longest) return;
    text.node.width = longest;
    text.set({ overflow: 'wrap' });
  }

  private place(isOwn: boolean, time: string) {
    const { node, bubble, text, speaker, again, picture } = this;
    const voiceRoom = speaker.active ? 54 : 0;
    const width = text.node.width + margin.width + voiceRoom;
    const height = Math.max(52, text.node.height + margin.height);
    const side = isOwn ? 1 : -1;
    node.height = height + shadow + (time ? timeHeight : 0);
    const top = node.height / 2 - (time ? timeHeight : 0);
    const edge = side * (node.width / 2 - beside);
    this.time.text = time;
    this.time.node.y = node.height / 2 - 14;
    picture.node.setPosition(side * (node.width / 2 - 25), top - 25);
    bubble.node.setSize(width, height);
    bubble.node.setPosition(edge - (side * width) / 2, top - height / 2);
    text.node.x = voiceRoom / 2;
    speaker.x = 26 - width / 2;
    again.setPosition(edge - side * (width + 28), top - height / 2);
  }
}
