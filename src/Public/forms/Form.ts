import { input } from '../../art/parts/controls';
import { effect } from '../../art/sounds';
import { g_the_global_data } from '../../base/class_global_data';
import { PlayEffect } from '../../base/screen/PlayEffect';
import { type Button, Component, type EditBox, type Label, Sprite } from '../../engine';

/** A field, what its text must match, and the message for a text that does not. */
export type Rule = readonly [field: EditBox, right: RegExp | ((text: string) => boolean), text: string];

/** Fields to fill in, with a line below them that names the first mistake. */
export class Form extends Component {
  static override id = 'Form';
  fields: EditBox[] = [];
  note!: Label;
  submit!: Button;

  /** Checks the rules in order, shows the first mistake, and returns whether there was none. */
  check(...rules: Rule[]) {
    this.forgive();
    const broken = rules.find(
      ([{ text }, right]) => !(right instanceof RegExp ? right.test(text) : right(text)),
    );
    if (!broken) return true;
    const [field, , text] = broken;
    field.node.getComponent(Sprite)!.picture = input('error');
    PlayEffect(effect('error'), g_the_global_data.get_effects_volume());
    this.note.text = text;
    return false;
  }

  /** Empties all fields. */
  clear() {
    for (const field of this.fields) field.text = '';
    this.forgive();
  }

  override onLoad() {
    this.fields.forEach((field, i) => {
      const next = this.fields[i + 1];
      field.node.on('changed', this.hush, this);
      field.node.on('ended', this.forgive, this);
      field.node.on('enter', () => (next ? next.focus() : this.submit.press()), this);
    });
  }

  /** Each opening begins without the last one's mistake. */
  override onEnable() {
    this.forgive();
  }

  private hush() {
    this.note.text = '';
  }

  private forgive() {
    this.hush();
    for (const field of this.fields) field.node.getComponent(Sprite)!.picture = input();
  }
}
