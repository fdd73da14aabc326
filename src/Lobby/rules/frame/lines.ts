import { colour, text } from '../../../art';
import { option } from '../../../art/controlNodes';
import { icon } from '../../../art/icons';
import { input } from '../../../art/parts/controls';
import { type ComponentClass, type NodeData, type Receiver, ToggleGroup, to, use } from '../../../engine';
import { bases } from './commonLines';
import { type RuleLayer, without } from './RuleLayer';
import type { Line } from './ruleTable';

export type Dialog = ComponentClass<RuleLayer>;
/** Makes the receiver that an option calls. */
export type Tell = (word?: string) => Receiver;

/** Where captions and options begin, from the middle of the dialog, and the space between options. */
const captions = -396;
const left = -256;
const right = 400;
const pitch = 174;
const narrowPitch = 118;
/** Around each option. With it, touches on neighbours meet. */
const touchMargin = 2;
export const besideFees = 2 * pitch;
/** Middle of the field for a typed base score, which is the fourth choice. */
const fieldX = left + 3 * narrowPitch + 210;

const captionText = (words: string, y: number) =>
  text(words, 26, colour.ink700, { pos: [captions, y], anchor: [0, 0.5], style: { bold: true } });

export const note = (name: string, words: string, x: number, y: number) =>
  text(words, 20, colour.ink500, { name, pos: [left + x, y], anchor: [0, 0.5] });

const nameOf = ({ panel, caption }: Line) => panel ?? caption;
const groupOf = ({ oneOf, group = 'options' }: Line) => (oneOf ? `${group}/` : '');

/** The paths of a line's toggles, by the dialog's members. */
export const togglesOf = (line: Line): [member: string, path: string][] =>
  Object.entries({ ...line.oneOf, ...line.switches }).map(([toggle, one]) => [
    toggle,
    `${nameOf(line)}/${groupOf(line)}${one?.name ?? toggle}`,
  ]);

/** The options are as high as their line, so that a finger between two lines presses one of them. */
export function optionLine(tell: Tell, line: Line, y: number, height: number): NodeData[] {
  const { caption, explains, without: instead } = line;
  const name = nameOf(line);
  const step = stepOf(line);
  const beside = explains ? [explanation(explains, step * Object.keys(line.oneOf ?? {}).length)] : [];
  return [
    captionText(caption, y),
    { name, pos: [0, y], children: [...choices(tell, line, step, height), ...beside] },
    ...(instead ? [{ ...note(without(name), instead, 0, y), active: false }] : []),
  ];
}

function stepOf({ oneOf = {}, explains }: Line) {
  const count = Object.keys(oneOf).length;
  if (explains) return narrowPitch;
  return count > 4 ? (right - left) / count : pitch;
}

/**
 * The options of a line. Those that exclude each other call their handler at each change,
 * switches only when touched.
 */
function choices(
  tell: Tell,
  { oneOf, switches, group = 'options' }: Line,
  step: number,
  height: number,
  leadOn: { [word: string]: Receiver } = {},
): NodeData[] {
  const width = step - 2 * touchMargin;
  const size = { width, height: height - 2 * touchMargin, touchMargin };
  const place = (i: number) => ({ ...size, pos: [left + i * step + width / 2, 0] as const });
  if (!oneOf)
    return Object.entries(switches ?? {}).map(([toggle, one], i) =>
      option('check', one!.text, { name: one!.name ?? toggle, ...place(i), click: tell() }),
    );
  const children = Object.entries(oneOf).map(([toggle, one], i) => {
    const { text, word = text, name = toggle, isUsual } = one!;
    const calls = { check: tell(word), click: leadOn[word] };
    return option('radio', text, { name, ...place(i), isChecked: isUsual, ...calls });
  });
  return [{ name: group, components: [use(ToggleGroup)], children }];
}

const explanation = (name: string, x: number) =>
  text('', 20, colour.ink500, {
    name,
    pos: [left + x, 0],
    anchor: [0, 0.5],
    size: [right - left - x, 0],
    style: { overflow: 'wrap', align: 'left' },
  });

/** The line of base scores, with a field for a typed one and arrows to and from its keys. */
export function baseLine(type: Dialog, y: number, height: number): NodeData {
  const tell = (word?: string) => to(type, 'onToggleCheckedEvent', word);
  const openPad = to(type, 'onClickNumEvent', 'BtnRight');
  const arrow = (name: string, picture: 'caret-up-fill' | 'caret-down-fill', word: string): NodeData => ({
    name,
    pos: [fieldX + 38, 0],
    touchMargin: (height - 28) / 2,
    sprite: { picture: icon(picture, colour.jade600, 28) },
    button: { click: to(type, 'onClickNumEvent', word) },
  });
  const children: NodeData[] = [
    captionText(bases.caption, 0),
    ...choices(tell, bases, narrowPitch, height, { zdyfen: openPad }),
    {
      name: 'field',
      pos: [fieldX, 0],
      size: [124, 52],
      touchMargin: (height - 52) / 2,
      sprite: { picture: input() },
      button: { click: openPad },
    },
    text('1', 28, colour.ink900, { name: 'DfNum', pos: [fieldX - 14, 0], style: { bold: true } }),
    arrow('BtnOpenSet', 'caret-up-fill', 'BtnRight'),
    arrow('BtnCloseSet', 'caret-down-fill', 'BtnLeft'),
  ];
  return { name: 'm_pPanelDF', pos: [0, y], children };
}
