import { Component } from '../Component';
import { isCovered } from '../covered';
import { allTouchable } from '../hit';
import type { Finger } from '../input';
import { Node } from '../Node';
import { type Receivers, tell } from '../receiver';
import { stage } from '../Stage';
import type { TextStyle } from '../visual';
import { type InputElement, openInputElement } from './inputElement';
import { Label } from './Label';
import { type Look, Wardrobe } from './look';

type Lettering = Pick<TextStyle, 'fontSize' | 'color' | 'bold' | 'align'>;
const plain: Lettering = { fontSize: 26, color: 0x222222, bold: false, align: 'left' };

/** What each kind leaves out; a phone's number, also the country's own before it. */
const unwanted = {
  text: null,
  password: null,
  /** A new account, a person's name and the like. */
  word: /\s/g,
  amount: /\s/g,
  number: /\D/g,
  phone: /^\D*(00\D*)?86(?=\D*1)|\D/g,
};

/** As large as in the browser's field; the dot itself can hardly be seen in Chinese fonts. */
const dots = (count: number, fontSize: number) => ({ text: '●'.repeat(count), fontSize: fontSize * 0.36 });

/** A line of text that the player can write. While it is written, a field of the browser lies over it. */
export class EditBox extends Component {
  static override id = 'EditBox';
  /** What it takes; all of 'text' and 'password'. */
  kind: keyof typeof unwanted = 'text';
  /** Characters at most; 0 is without limit. */
  maxLength = 0;
  /**
   * What password managers know the box by, as in HTML. Its field is there for them as long as
   * the box is shown.
   */
  autocomplete: '' | 'username' | 'current-password' = '';
  /** Whether line follows line, as in a talk: at a computer Enter leaves the box ready for the next one. */
  isTalk = false;
  /** Shown while there is no text. */
  hint = '';
  hintColor = 0x777777;
  style: Partial<Lettering> = {};
  /** Left and right of the text. */
  padding = 16;
  /** How the node looks while it is written in. */
  focusLook: Look | null = null;
  /** Called as writing begins, at each change and at the end; on the node 'began', 'changed' and 'ended'. */
  began: Receivers = null;
  changed: Receivers = null;
  ended: Receivers = null;

  private written = '';
  private label: Label | null = null;
  private isWriting = false;
  private element: InputElement | null = null;
  private wardrobe: Wardrobe | null = null;

  get text() {
    return this.written;
  }

  /** Sets the text as it stands: no character is left out and no handler is called. */
  set text(text: string) {
    this.written = text;
    this.element?.write(text);
    this.show();
  }

  /** The whole number that is written here; NaN for anything else. */
  get amount() {
    return /^-?\d{1,15}$/.test(this.written) ? Number(this.written) : Number.NaN;
  }

  /** The whole style of the text. */
  get lettering(): Lettering {
    return { ...plain, ...this.style };
  }

  /** Brings up the keyboard; browsers allow it inside a touch only. */
  focus() {
    if (this.isWriting || !this.life.on) return;
    stage.input.writer?.blur();
    stage.input.writer = this;
    this.isWriting = true;
    this.openElement();
    this.element?.focus();
    this.schedule(this.giveWay);
    this.show();
    this.tellOf('began');
  }

  /** What the keyboard does: the box now holds this, as far as it may. What lies `behind` the caret stays. */
  type(text: string, behind = '') {
    const { maxLength, written } = this;
    // A text that was set may be longer than one that is typed.
    const most = maxLength ? Math.max(maxLength, written.length) : Infinity;
    const room = Math.max(0, most - behind.length);
    // A word that is still composed may lie behind the caret, too, and be longer than the room.
    const taken = (this.clean(text).slice(0, room) + behind).slice(0, most);
    if (!(this.isWriting || this.autocomplete) || taken === written) return;
    this.text = taken;
    this.tellOf('changed');
  }

  /** Leads on to the next box that can be written in, or with -1 back; from the last to the first. */
  leadOn(steps: 1 | -1) {
    const boxes = allTouchable(stage.world).flatMap((node) =>
      isCovered(node) ? [] : (node.getComponent(EditBox) ?? []),
    );
    boxes.at((boxes.indexOf(this) + steps) % boxes.length)?.focus();
  }

  blur() {
    if (!this.isWriting) return;
    this.isWriting = false;
    this.unschedule(this.giveWay);
    if (stage.input.writer === this) stage.input.writer = null;
    if (this.autocomplete) this.element?.rest();
    else this.closeElement();
    this.show();
    this.tellOf('ended');
  }

  override onLoad() {
    const words = new Node('text');
    this.node.addChild(words);
    words.setSize(this.node.width - 2 * this.padding, this.node.height);
    words.align = { left: this.padding, right: this.padding, top: 0, bottom: 0 };
    words.realign();
    this.label = words.addComponent(Label, (label) => label.set({ ...this.lettering, overflow: 'shrink' }));
    this.wardrobe = new Wardrobe(this.node);
    this.show();
  }

  override onEnable() {
    this.node.on('touchstart', this.touched, this);
    this.node.on('touchend', this.touched, this);
    if (this.autocomplete) this.openElement();
  }

  override onDisable() {
    this.node.off('touchstart', this.touched, this);
    this.node.off('touchend', this.touched, this);
    this.blur();
    this.closeElement();
  }

  private openElement() {
    if (this.element) return;
    this.element = openInputElement(this);
    if (this.element) this.schedule(this.followNode);
  }

  private closeElement() {
    this.unschedule(this.followNode);
    this.element?.close();
    this.element = null;
  }

  private touched(finger: Finger) {
    finger.stopped = true;
    if (finger.type === 'touchend') this.focus();
  }

  private clean(text: string) {
    const out = unwanted[this.kind];
    // Chinese keyboards also write wide letters and digits.
    return out ? text.normalize('NFKC').replace(out, '') : text;
  }

  /** Shows the beginning of a text that is too long, but makes a long number smaller. */
  private show() {
    const { label, written, lettering } = this;
    if (!label) return;
    const overflow = written && this.kind === 'text' ? 'clip' : 'shrink';
    const words = { ...lettering, overflow } as const;
    if (!written) label.set({ ...words, text: this.hint, color: this.hintColor, bold: false });
    else if (this.kind === 'password') label.set({ ...words, ...dots(written.length, lettering.fontSize) });
    else label.set({ ...words, text: written });
    label.node.active = !(this.element && this.isWriting);
    this.wardrobe?.wear(...(this.isWriting && this.focusLook ? [this.focusLook] : []));
  }

  /** Ends the writing when a panel covers the box: the field would lie on the panel, and the keyboard on its buttons. */
  private giveWay() {
    if (isCovered(this.node)) this.blur();
  }

  private followNode() {
    this.element?.follow();
  }

  private tellOf(event: 'began' | 'changed' | 'ended') {
    this.node.emit(event, this);
    tell(this[event], this);
  }
}
