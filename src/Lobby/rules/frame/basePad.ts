/*
 * Builds the key panel on which players type a base score, hidden until the dialog shows it.
 * Digits, clearing and accepting all go to the dialog's `onClickNumEvent` as words, and the digits
 * typed so far appear in `DfLabel`.
 */
import { colour, text, textButton } from '../../../art';
import { input } from '../../../art/parts/controls';
import { panel } from '../../../art/parts/panel';
import { BlockInput, type NodeData, to, use } from '../../../engine';
import type { Dialog } from './lines';

const size = [796, 156] as const;
const digits = [...'1234567890'];
/**
 * Distance between the middles of the ten digit keys. They are centred on 0: the first stands at
 * -4.5 * 75 = -337.5, the last at 337.5, each 67 wide.
 */
const pitch = 75;

/** The keys for a base score, below the typed number. `bottom` is their lower edge. */
export function basePad(type: Dialog, bottom: number): NodeData {
  // `word` is the node's name as well as the message, so tests and handler both depend on it.
  const key = (
    kind: 'paper' | 'jade' | 'gold',
    words: string,
    word: string,
    x: number,
    y: number,
    width: number,
  ) =>
    textButton(kind, words, {
      name: word,
      size: [width, 54],
      fontSize: 26,
      pos: [x, y],
      click: to(type, 'onClickNumEvent', word),
    });
  return {
    name: 'Panel_setdifen',
    active: false,
    pos: [0, bottom + size[1] / 2],
    size,
    sprite: { picture: panel('plain') },
    components: [use(BlockInput)],
    children: [
      {
        name: 'ImgDiBack',
        pos: [-149, 33],
        size: [444, 52],
        sprite: { picture: input('focus') },
        children: [
          text('', 28, colour.ink900, {
            name: 'DfLabel',
            size: [400, 0],
            style: { bold: true, overflow: 'shrink' },
          }),
        ],
      },
      key('jade', '清除', 'delete', 152, 33, 142),
      key('gold', '确定', 'sure', 302, 33, 142),
      ...digits.map((word, i) => key('paper', word, word, (i - 4.5) * pitch, -32, pitch - 8)),
    ],
  };
}
