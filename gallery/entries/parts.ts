/*
 * Draws one button in each kind and state on a titled panel, as a grid with a column for each kind
 * and a row for each state.
 */
import { text, textOn } from '../../src/art';
import { button, buttonText } from '../../src/art/parts/button';
import { panel, titlePlate } from '../../src/art/parts/panel';
import type { NodeData } from '../../src/engine';
import type { Entry } from '../entries';

const kinds = ['gold', 'jade', 'blue', 'red', 'paper'] as const;
const states = ['normal', 'pressed', 'off'] as const;
const title = { bold: true, letterSpacing: 6 };

const entry: Entry = {
  name: 'buttons',
  // Columns are 224 apart and the third is at the centre, so x runs from -448 to 448; rows are at
  // 120, 0 and -120. A sixth kind would land at 672, beyond the panel's half width of 600.
  create: () => ({
    name: 'Canvas',
    size: [1200, 560],
    sprite: { picture: panel() },
    children: [
      {
        pos: [0, 272],
        size: [260, 60],
        sprite: { picture: titlePlate() },
        children: [text('按钮', 32, textOn.dark, { style: title })],
      },
      ...kinds.flatMap((kind, x) =>
        states.map(
          (state, y): NodeData => ({
            pos: [(x - 2) * 224, 120 - y * 120],
            size: [200, 76],
            sprite: { picture: button(kind, state) },
            children: [text('确定', 32, buttonText(kind, state), { style: title })],
          }),
        ),
      ),
    ],
  }),
};
export default entry;
