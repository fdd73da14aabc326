import { painted } from '../../src/art/painted';
import type { NodeData, Picture } from '../../src/engine';
import type { Entry } from '../entries';

const square = (colour: string) =>
  painted(`square ${colour}`, [100, 100], (c, w, h) => {
    c.fillStyle = colour;
    c.fillRect(0, 0, w, h);
  });
/** Blue in its upper half, so that its turning can be seen. */
const flag = painted('flag', [100, 100], (c, w, h) => {
  c.fillStyle = '#ffffff';
  c.fillRect(0, 0, w, h);
  c.fillStyle = '#0000ff';
  c.fillRect(0, 0, w, h / 2);
});

/** Yellow in its right half and transparent in the left. */
const half = painted('half', [100, 100], (c, w, h) => {
  c.fillStyle = '#ffff00';
  c.fillRect(w / 2, 0, w / 2, h);
});
/** Two pictures on one sheet. */
const pair: Picture[] = [];
for (const picture of [square('#ffffff'), half])
  pair.push({ ...picture, sheet: { name: 'pair', pictures: pair } });

const white = { picture: square('#ffffff') };
const box = (name: string, x: number, more: NodeData): NodeData => ({
  name,
  pos: [x, 0],
  size: [100, 100],
  sprite: white,
  ...more,
});

/**
 * Each property that the renderer has to draw, on a node of its own: opacity, tint, clipping, rotation,
 * sheets. A test compares the colours.
 */
const entry: Entry = {
  name: 'drawing',
  create: () => ({
    name: 'Canvas',
    size: [1000, 300],
    sprite: { picture: square('#000000') },
    children: [
      box('faint', -400, { opacity: 128, children: [{ name: 'inside', size: [50, 50], sprite: white }] }),
      box('tinted', -270, { tint: 0xff0000, children: [{ name: 'inside', size: [50, 50], sprite: white }] }),
      box('clipped', -140, {
        sprite: {},
        clip: true,
        children: [{ name: 'inside', pos: [50, 0], size: [100, 50], sprite: white }],
      }),
      box('turned', -10, { rotation: 90, sprite: { picture: flag } }),
      box('words', 140, { sprite: {}, label: { text: '中', fontSize: 80, color: 0x00ff00, bold: true } }),
      box('hidden', 270, {
        active: false,
        children: [{ name: 'words', label: { text: '藏', fontSize: 80 } }],
      }),
      box('second', 345, { size: [40, 40], sprite: { picture: pair[1] } }),
      box('shrunk', 400, {
        scale: 0.5,
        children: [{ name: 'inside', size: [50, 50], scale: 2, tint: 0x00ff00, sprite: white }],
      }),
    ],
  }),
};
export default entry;
