/*
 * Builds the single lines of a rule dialog: options from a table, the fee and the base score. Each
 * is a node with its caption and options in coordinates of its own, so a caller only picks the
 * height at which it stands. Touches are sent as words to the dialog's handlers, and `place`
 * spaces the options from a common left edge.
 */
import { colour, text } from '../../art';
import { option } from '../../art/controlNodes';
import { icon } from '../../art/icons';
import { input } from '../../art/parts/controls';
import { type ComponentClass, type NodeData, type Receiver, ToggleGroup, to, use } from '../../engine';
import type { PanelRuleLayer } from './PanelRuleLayer';
import type { Line } from './ruleTable';

export type Dialog = ComponentClass<PanelRuleLayer>;

export const lineHeight = 68;
/** Where the options begin, seen from the middle of a dialog, and how far they stand apart. */
const left = -260;
const pitch = 160;
/**
 * Narrower than `pitch`, to leave room for the field after the fourth choice.
 */
const basePitch = 118;
/** Middle of the field for a base score of one's own. */
const fieldX = left + 3 * basePitch + 210;

/**
 * The caption is anchored at its left edge, so captions of any length begin at -380.
 */
function line(name: string, caption: string, y: number, children: NodeData[]): NodeData {
  const style = { bold: true };
  const words = text(caption, 28, colour.ink700, { pos: [-380, 0], anchor: [0, 0.5], style });
  return { name, pos: [0, y], children: [words, ...children] };
}

/**
 * The toggle group makes its options exclude each other; switches are left outside of one.
 */
const group = (name: string, children: NodeData[]): NodeData => ({
  name,
  components: [use(ToggleGroup)],
  children,
});

/**
 * Positions are middles, hence the half width. Option 1 at a step of 160 is 156 wide and reaches
 * from -100 to 56, which leaves a gap of 4.
 */
const place = (i: number, step: number, width = step - 4) => ({
  width,
  pos: [left + i * step + width / 2, 0] as const,
});

export function optionLine(type: Dialog, { panel, group: name, caption, options }: Line, y: number) {
  // An option with a word is one of a choice and reports being checked. One without a word is a
  // switch and sends no word along.
  const nodes = options.map(({ name, text, word }, i) =>
    option(word ? 'radio' : 'check', text, {
      name,
      ...place(i, pitch),
      // Switches only click.
      [word ? 'check' : 'click']: to(type, 'OnEventToggleJS', word),
    }),
  );
  return line(panel, caption, y, name ? [group(name, nodes)] : nodes);
}

/** An option of every dialog; it is called like the word that it sends. */
const common = (
  type: Dialog,
  word: string,
  words: string,
  where: ReturnType<typeof place>,
  click?: Receiver,
) => option('radio', words, { name: word, ...where, click, check: to(type, 'onToggleCheckedEvent', word) });

export function feeLine(type: Dialog, y: number): NodeData {
  // The words serve as node names, too, so the toggles lie at `fee/fees/zuan` and `fee/fees/jin`
  // within the dialog's lines.
  const fees = [common(type, 'zuan', '钻石', place(0, pitch)), common(type, 'jin', '金币', place(1, pitch))];
  return line('fee', '支付', y, [group('fees', fees)]);
}

export const note = (name: string, words: string, x: number, y: number) =>
  text(words, 20, colour.ink500, { name, pos: [left + x, y], anchor: [0, 0.5] });

export function baseLine(type: Dialog, y: number): NodeData {
  // Used as the click of the last choice, apart from its `check`, so that a touch opens the keys
  // even when the choice is already made.
  const openPad = to(type, 'onClickNumEvent', 'BtnRight');
  const arrow = (name: string, picture: 'caret-up-fill' | 'caret-down-fill', word: string): NodeData => ({
    name,
    pos: [fieldX + 38, 0],
    touchMargin: 10,
    sprite: { picture: icon(picture, colour.jade600, 28) },
    button: { click: to(type, 'onClickNumEvent', word) },
  });
  // The last choice begins at -260 + 3 * 118 = 94 and is 272 wide, so it ends at 366, exactly
  // where the field does (304 + 62). Both arrows stand on the same spot, so the dialog has to show
  // one at most.
  return line('PanelDF', '底分', y, [
    group('bases', [
      ...[1, 2, 5].map((score, i) => common(type, `${score}fen`, `${score}分`, place(i, basePitch))),
      // Reaches over the field beside it, so that a touch there opens the keys, too.
      common(type, 'zdyfen', '自定义', place(3, basePitch, 272), openPad),
    ]),
    { name: 'field', pos: [fieldX, 0], size: [124, 52], sprite: { picture: input() } },
    text('1', 28, colour.ink900, { name: 'DfNum', pos: [fieldX - 14, 0], style: { bold: true } }),
    arrow('BtnOpenSet', 'caret-up-fill', 'BtnRight'),
    arrow('BtnCloseSet', 'caret-down-fill', 'BtnLeft'),
  ]);
}
