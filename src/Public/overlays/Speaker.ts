import type { Method } from '../Constant';
import { Popup } from '../Popup';
import { MB_TIP_OK, MB_TIP_OKCANCEL, type TipNode } from './TipScript';

const title = '提示';
/** Seconds between a closing box and the next message, so that the player sees that it is another one. */
const PAUSE = 0.2;

type Answer = (() => void) | null;

interface Message {
  text: string;
  kind: number;
  yes: Answer;
  no: Answer;
  /** Whether the next scene puts the question, too, if this one ends before the answer. */
  lasts?: boolean;
}

const waitsForAnswer = ({ yes, no }: Message) => yes !== null || no !== null;

/**
 * Shows messages in a message box. A new message replaces the one that is shown; if that one has a callback,
 * it comes back after the new one is answered.
 */
export class Speaker {
  private shown: Message | null = null;
  private covered: Message[] = [];

  /** `before` speaks for the scene before this one. */
  constructor(
    private readonly box: TipNode,
    before: Speaker | null = null,
  ) {
    this.covered = before?.all.filter(({ lasts }) => lasts) ?? [];
    if (this.covered.length) box.after(PAUSE, () => this.comeBack());
  }

  /** Shows a message with one button; `then` runs when it is pressed, or when a phone's dialog is left by its back key. */
  tell(text: string, then: Answer = null) {
    this.say({ text, kind: MB_TIP_OK, yes: then, no: then });
  }

  ask(text: string, yes: () => void, no: Answer = null, lasts = false) {
    this.say({ text, kind: MB_TIP_OKCANCEL, yes, no, lasts });
  }

  /** Removes a question that does not matter any more, without an answer. */
  takeBack(text: string) {
    this.covered = this.covered.filter((one) => one.text !== text);
    if (this.shown?.text !== text) return;
    this.shown = null;
    this.box.part(Popup).close();
    this.box.after(PAUSE, () => this.comeBack());
  }

  private get all() {
    return this.shown ? [...this.covered, this.shown] : this.covered;
  }

  /** Shows a message. One with the same text replaces the older one, so it is answered once. */
  private say(message: Message) {
    this.covered = this.all.filter((one) => waitsForAnswer(one) && one.text !== message.text);
    this.show(message);
  }

  private show(message: Message) {
    const { box } = this;
    const { text, kind, yes, no } = message;
    const answer = (then: Answer): Method => {
      return () => {
        this.shown = null;
        if (this.covered.length) box.after(PAUSE, () => this.comeBack());
        then?.();
      };
    };
    this.shown = message;
    box.showTipeNode(title, text, kind, true, box, answer(yes), box, answer(no));
  }

  /** Shows the covered message, unless the answer has opened a new one: then it waits for that. */
  private comeBack() {
    if (!this.shown && this.covered.length) this.show(this.covered.pop()!);
  }
}
