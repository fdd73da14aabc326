import { button, buttonText } from '../../src/art/parts/button';
import { panel, titlePlate } from '../../src/art/parts/panel';
import type { NodeData } from '../../src/engine';
import type { Entry } from '../entries';

const kinds = ['gold', 'jade', 'blue', 'red', 'paper'] as const;
const states = ['normal', 'pressed', 'off'] as const;

const entry: Entry = {
  name: 'buttons',
  create: () => ({
    name: 'Canvas',
    size: [1200, 560],
    sprite: { picture: panel() },
    children: [
      {
        pos: [0, 272],
        size: [260, 60],
        sprite: { picture: titlePlate() },
        children: [{ label: { text: '按钮', fontSize: 32, bold: true, letterSpacing: 4, color: 0xfff6dc } }],
      },
      ...kinds.flatMap((kind, x) =>
        states.map(
          (state, y): NodeData => ({
            pos: [(x - 2) * 224, 120 - y * 120],
            size: [200, 76],
            sprite: { picture: button(kind, state) },
            children: [
              {
                label: {
                  text: '确定',
                  fontSize: 32,
                  bold: true,
                  letterSpacing: 6,
                  color: Number.parseInt(buttonText(kind, state).slice(1), 16),
                },
              },
            ],
          }),
        ),
      ),
    ],
  }),
};
export default entry;
