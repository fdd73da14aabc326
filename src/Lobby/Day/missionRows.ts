import { text, textButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { coin } from '../../art/parts/money';
import { listRow } from '../../art/parts/rows';
import type { NodeData, Receivers, Use } from '../../engine';

interface Mission {
  /** A picture, or the gold that it gives. */
  gives: NodeData;
  title: string;
  line?: string;
  /** Behind the title, how often it has been done. */
  count?: string;
  button: [name: string, words: string, click: Receivers];
  /** Shown in place of the button when the mission is done. */
  done?: string;
  components?: readonly Use[];
}

const width = 514;
const left = 92 - width / 2;
const lineHeight = 26;
/** Height of a mission that has so many lines below its title. */
export const missionHeight = (lines: number) => 52 + lineHeight * lines;

/** A mission with its reward, half as wide as the panel. */
export const mission = (
  name: string,
  { gives, title, line = '', count, button: [button, words, click], done, components }: Mission,
): NodeData => ({
  name,
  size: [width, missionHeight(linesOf(line))],
  sprite: { picture: listRow() },
  components,
  children: [
    { ...gives, name: 'gives', pos: [48 - width / 2, 0] },
    text(title, title.length > 8 ? 22 : 24, textOn.paper, {
      name: 'title',
      pos: [left, 2 + (lineHeight / 2) * linesOf(line)],
      anchor: [0, 0.5],
      style: { bold: true },
    }),
    ...(count === undefined
      ? []
      : [text(count, 20, textOn.paperHint, { name: 'count', pos: [left + 104, 14], anchor: [0, 0.5] })]),
    text(line, 20, textOn.paperSecond, {
      name: 'line',
      pos: [left, -16],
      anchor: [0, 0.5],
      size: [286, 28],
      style: { overflow: 'shrink', align: 'left', lineHeight },
    }),
    textButton('jade', words, { name: button, pos: [186, 0], size: [116, 54], fontSize: 24, click }),
    ...(done
      ? [
          text(done, 24, colour.jade600, {
            name: 'done',
            active: false,
            pos: [186, 0],
            style: { bold: true },
          }),
        ]
      : []),
  ],
});

const linesOf = (text: string) => text.split('\n').length;

/** A coin, and how much gold it stands for. */
export const reward = (gold: string): NodeData => ({
  children: [
    { pos: [0, 11], sprite: { picture: coin(38) } },
    text(gold, 20, textOn.paper, { name: 'amount', pos: [0, -23], style: { bold: true } }),
  ],
});
