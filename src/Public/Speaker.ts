import type { Method } from './Constant';
import { Popup } from './Popup';
import { MB_TIP_OK, MB_TIP_OKCANCEL, type TipNode } from './TipScript';

const title = '提示';
/** The box that closes is seen to do so before it comes back. */
const PAUSE = 0.2;

type Answer = (() => void) | null;

interface Message {
  text: string;
  kind: number;
  yes: Answer;
  no: Answer;
}

const waitsForAnswer = ({ yes, no }: Message) => yes !== null || no !== null;

/**
 * Speaks through a message box, where the newest message takes the place of the one that is shown. What leads
 * somewhere is not lost by that: it comes back when the newer one has been answered.
 */
export class Speaker {
  private shown: Message | null = null;
  private covered: Message[] = [];

  constructor(private readonly box: TipNode) {}

  /** A message that waits to be read. */
  tell(text: string, then: Answer = null): void {
    this.say({ text, kind: MB_TIP_OK, yes: then, no: null });
  }

  ask(text: string, yes: () => void, no: Answer = null): void {
    this.say({ text, kind: MB_TIP_OKCANCEL, yes, no });
  }

  /** What was asked has lost its sense, and nobody answers it any more. */
  takeBack(text: string): void {
    this.covered = this.covered.filter((one) => one.text !== text);
    if (this.shown?.text !== text) return;
    this.shown = null;
    this.box.part(Popup).close();
    this.box.after(PAUSE, () => this.comeBack());
  }

  /** Asked twice, it is answered once. */
  private say(message: Message): void {
    const before = this.shown ? [...this.covered, this.shown] : this.covered;
    this.covered = before.filter((one) => waitsForAnswer(one) && one.text !== message.text);
    this.show(message);
  }

  private show(message: Message): void {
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

  /** Unless the answer has brought another message, after which it is this one's turn. */
  private comeBack(): void {
    if (!this.shown && this.covered.length) this.show(this.covered.pop()!);
  }
}
