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

const size = [514, 78] as const;
const left = 92 - size[0] / 2;
/** Characters that fit into one line below a title. */
const lineLength = 16;

/** A mission with its reward, half as wide as the panel. */
export const mission = (
  name: string,
  { gives, title, line = '', count, button: [button, words, click], done, components }: Mission,
): NodeData => ({
  name,
  size,
  sprite: { picture: listRow() },
  components,
  children: [
    { ...gives, name: 'gives', pos: [48 - size[0] / 2, 0] },
    text(title, title.length > 8 ? 22 : 24, textOn.paper, {
      name: 'title',
      pos: [left, line.length > lineLength ? 22 : 15],
      anchor: [0, 0.5],
      style: { bold: true },
    }),
    ...(count === undefined
      ? []
      : [text(count, 20, textOn.paperHint, { name: 'count', pos: [left + 104, 14], anchor: [0, 0.5] })]),
    below(line),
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

const below = (line: string): NodeData => {
  const place = { name: 'line', anchor: [0, 0.5] } as const;
  return line.length > lineLength
    ? text(line, 18, textOn.paperSecond, {
        ...place,
        pos: [left, -15],
        size: [286, 44],
        style: { overflow: 'wrap', align: 'left', lineHeight: 22 },
      })
    : text(line, 20, textOn.paperSecond, {
        ...place,
        pos: [left, -16],
        size: [286, 28],
        style: { overflow: 'shrink', align: 'left' },
      });
};

/** A coin, and how much gold it stands for. */
export const reward = (gold: string): NodeData => ({
  children: [
    { pos: [0, 11], sprite: { picture: coin(38) } },
    text(gold, 20, textOn.paper, { name: 'amount', pos: [0, -23], style: { bold: true } }),
  ],
});
