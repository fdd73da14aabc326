import { text, textButton, titledPanel } from '../../art';
import { colour, textOn } from '../../art/colours';
import { textField } from '../../art/controlNodes';
import { Button, EditBox, Label, type NodeData, part, type Receiver, type Use, use } from '../../engine';
import { popup } from '../popupNodes';
import { Form } from './Form';

type FieldData = Parameters<typeof textField>[1] & {
  name: string;
  width?: number;
  beside?: NodeData[];
  /** A line of advice below the field. */
  advice?: string;
};

interface FormData {
  title: string;
  /** A line above the fields. */
  lead?: NodeData;
  fields: FieldData[];
  /** The last button submits the form. */
  buttons: { name: string; words: string; click: Receiver }[];
  close: Receiver;
  /** Set for a form over another one, which has darkened the screen already. */
  isSecond?: boolean;
  components: readonly Use[];
}

const width = 560;
const inner = width - 80;

/** A popup with fields to fill in. It stands high, because the keyboard of a phone covers the lower half. */
export function formPopup(
  name: string,
  { title, lead, fields, buttons, close, isSecond, components }: FormData,
): NodeData {
  const first = lead ? 132 : 92;
  const pitch = fields.some(({ advice }) => advice) ? 108 : 76;
  const noteY = first + fields.length * pitch - 20;
  const height = noteY + 142;
  const y = (fromTop: number) => height / 2 - fromTop;
  const panel = titledPanel(title, {
    name: 'panel',
    size: [width, height],
    pos: [0, 290 - height / 2],
    close,
    children: [
      ...(lead ? [{ ...lead, pos: [0, y(76)] as const }] : []),
      ...fields.map((field, i) => line(field, y(first + i * pitch))),
      text('', 20, colour.red600, { name: 'note', pos: [0, y(noteY)] }),
      ...foot(buttons, y(height - 70)),
    ],
  });
  const form = use(Form, {
    fields: fields.map((field) => part(EditBox, `panel/${field.name}`)),
    note: part(Label, 'panel/note'),
    submit: part(Button, `panel/${buttons.at(-1)!.name}`),
  });
  const whole = popup(name, panel, [form, ...components]);
  return isSecond ? { ...whole, sprite: undefined } : whole;
}

/** A field begins at the left; what stands beside it has the rest of the line. */
function line({ width = inner, beside = [], advice = '', ...field }: FieldData, y: number): NodeData {
  const below = text(advice, 20, textOn.paperHint, { name: 'advice', pos: [0, -46] });
  const made = textField(width, { ...field, pos: [(width - inner) / 2, y] });
  return { ...made, children: advice ? [below, ...beside] : beside };
}

function foot(buttons: FormData['buttons'], y: number): NodeData[] {
  const room = (inner + 20) / buttons.length;
  return buttons.map(({ name, words, click }, i) =>
    textButton(i === buttons.length - 1 ? 'gold' : 'paper', words, {
      name,
      click,
      pos: [(i - (buttons.length - 1) / 2) * room, y],
      size: [room - 20, 76],
    }),
  );
}
