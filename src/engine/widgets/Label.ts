import { Component } from '../Component';
import { Change } from '../changes';
import { breakEvenly, breakLines, cutOff, lineHeight, textWidth } from '../text';
import type { TextStyle, TextVisual } from '../visual';

export interface LabelData extends Partial<TextStyle> {
  text?: string;
  /**
   * 'none': the node takes the text's size. 'wrap': lines break at the node's width and set its height.
   * 'shrink': long text is made smaller until it fits the node. 'clip': it ends in "…" where the node does.
   */
  overflow?: 'none' | 'wrap' | 'shrink' | 'clip';
}

const plain: TextStyle = {
  fontSize: 24,
  color: 0xffffff,
  bold: false,
  serif: false,
  letterSpacing: 0,
  lineHeight: 0,
  align: 'center',
  verticalAlign: 'center',
};

/** Shows text as it stands, never as markup. Its size is right as soon as the text is set. */
export class Label extends Component implements TextVisual {
  static override id = 'Label';
  readonly kind = 'text';
  lines: readonly string[] = [];
  style: TextStyle = plain;
  private words = '';
  private given: TextStyle = plain;
  /** The width that the lines were made for. */
  private room = 0;
  private overflow: NonNullable<LabelData['overflow']> = 'none';

  get text(): string {
    return this.words;
  }

  set text(value: string | number) {
    const words = String(value);
    if (words === this.words) return;
    this.words = words;
    this.lay();
  }

  get color() {
    return this.given.color;
  }

  set color(color: number) {
    if (color !== this.given.color) this.restyle({ color });
  }

  /** Changes some of the style, or the way long text is treated. */
  set(data: LabelData) {
    const { text, overflow, ...style } = data;
    this.node.visual = this;
    if (overflow) this.overflow = overflow;
    if (this.overflow !== 'none') this.node.on('size', this.roomChanged, this);
    if (text !== undefined) this.words = text;
    this.restyle(style);
  }

  private roomChanged() {
    if (this.overflow !== 'none' && this.node.width !== this.room) this.lay();
  }

  private restyle(style: Partial<TextStyle>) {
    this.given = { ...this.given, ...style };
    this.lay();
  }

  private fitting(paragraphs: string[]) {
    const { given, overflow } = this;
    const { width } = this.node;
    if (width === 0) return paragraphs;
    if (overflow === 'clip') return paragraphs.map((line) => cutOff(line, given, width));
    if (overflow !== 'wrap') return paragraphs;
    return (given.align === 'center' ? breakEvenly : breakLines)(paragraphs, given, width);
  }

  private lay() {
    this.node.visual = this;
    this.room = this.node.width;
    const paragraphs = this.words.split('\n');
    const wrap = this.overflow === 'wrap' && this.node.width > 0;
    this.lines = this.fitting(paragraphs);
    const width = Math.max(0, ...this.lines.map((line) => textWidth(line, this.given)));
    this.style = this.overflow === 'shrink' ? shrunk(this.given, width, this.node.width) : this.given;
    if (this.overflow === 'none') this.node.width = width;
    if (this.overflow === 'none' || wrap) this.node.height = this.lines.length * lineHeight(this.given);
    this.node.changed(Change.visual);
  }
}

function shrunk(style: TextStyle, width: number, room: number) {
  if (room <= 0 || width <= room) return style;
  return { ...style, fontSize: Math.max(1, Math.floor((style.fontSize * room) / width)) };
}
