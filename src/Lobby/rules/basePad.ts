/*
 * Describes the pad on which a base score is typed, as node data that the dialogs can place. Each
 * key sends its word to onClickNumEvent of the given dialog, which does the work; nothing is
 * computed here but places.
 */
import { colour, text, textButton } from '../../art';
import { input } from '../../art/parts/controls';
import { panel } from '../../art/parts/panel';
import { BlockInput, type NodeData, to, use } from '../../engine';
import type { Dialog } from './lines';

const keySize = [84, 52] as const;
const rowLength = 6;

/** The keys for a base score, below what has been typed. `bottom` is where they end. */
export function basePad(type: Dialog, bottom: number): NodeData {
  // Places count from 0, six to a row, centred on x = 0. Place 0 is at x = -230, place 5 at 230,
  // and place 6 starts the second row at y = -60. Steps of 92 and 60 leave gaps of 8 around a key.
  // The word is also the node's name.
  const key = (kind: 'paper' | 'jade' | 'gold', words: string, word: string, place: number) =>
    textButton(kind, words, {
      name: word,
      size: keySize,
      fontSize: 26,
      pos: [((place % rowLength) - 2.5) * 92, -Math.floor(place / rowLength) * 60],
      click: to(type, 'onClickNumEvent', word),
    });
  const digit = (word: string, place: number) => key('paper', word, word, place);
  // 106 is half the height of 212, so the lower edge lies at `bottom`. It starts hidden until the
  // player asks for it.
  return {
    name: 'Panel_setdifen',
    active: false,
    pos: [106, bottom + 106],
    size: [588, 212],
    sprite: { picture: panel('plain') },
    components: [use(BlockInput)],
    children: [
      {
        name: 'ImgDiBack',
        pos: [0, 60],
        size: [544, 52],
        sprite: { picture: input('focus') },
        children: [
          text('', 28, colour.ink900, {
            name: 'DfLabel',
            size: [500, 0],
            style: { bold: true, overflow: 'shrink' },
          }),
        ],
      },
      ...[...'12345'].map(digit),
      key('jade', '清除', 'delete', 5),
      ...[...'67890'].map((word, i) => digit(word, rowLength + i)),
      key('gold', '确定', 'sure', 11),
    ],
  };
}
