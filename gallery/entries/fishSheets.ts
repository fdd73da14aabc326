/*
 * Draws three boards of the fishing game's artwork on a background of water: all animals, a choice
 * of animals at three moments of their movement, and the cannons, tools and finds. The boards are
 * built once as node data when the module loads. The one for movement is also posed afterwards:
 * its limbs are bent by the moment that each animal carries as its name.
 */
import { creatureNode } from '../../src/art/arcade/creature';
import type { NodeData, Picture } from '../../src/engine';
import { atlas311 } from '../../src/Game311/art/atlas311';
import { barrel, barrelSize } from '../../src/Game311/art/barrel';
import { bloodBar } from '../../src/Game311/art/boss';
import { creatureOf, fish } from '../../src/Game311/art/fish';
import { bend, swingOf } from '../../src/Game311/art/fish/stroke';
import { seaScene } from '../../src/Game311/art/sea';
import { bullet, net } from '../../src/Game311/art/shots';
import { hereArrow } from '../../src/Game311/art/tools';
import { chest, present } from '../../src/Game311/art/treasure';
import { place, put, remark } from '../board';
import { posed } from '../staged';

const inWater = (children: NodeData[]): NodeData => ({
  name: 'Canvas',
  align: { left: 0, right: 0, top: 0, bottom: 0 },
  children: [{ sprite: { picture: seaScene() } }, ...children],
});

/** An animal, made smaller if it is larger than this. */
const shown = (kind: number, x: number, y: number, width: number, height: number) => {
  // `field` gives the proportion of width to height. An animal of length 260 with a field of 2 to
  // 1 is 130 high; in a space of 130 by 180 the width allows 0.5 and the height about 1.38, so 0.5
  // is taken. The 1 keeps small animals from being enlarged.
  const { length, field } = creatureOf(kind);
  const scale = Math.min(1, width / length, (height * field[0]) / (length * field[1]));
  return creatureNode(creatureOf(kind), {}, { pos: place(x, y), scale });
};

/** All kinds, in their own size as far as there is room. */
const kinds = inWater(
  fish.map((_, i) => shown(i + 1, 80 + (i % 9) * 140, 90 + Math.floor(i / 9) * 180, 130, 180)),
);

/** The same animals at three moments of their movement, one below the other. */
const moments = [0.75, 0, 0.25];
/**
 * Two groups of seven kinds. Each group takes three lines of the board, one for each moment.
 */
const swimmers = [
  [6, 11, 16, 19, 20, 21, 24],
  [22, 26, 28, 29, 31, 33, 34],
];
/**
 * The second group starts after the three lines of the first, at 64 + 3 × 118 = 418. The name
 * replaces the one from `shown` and holds the moment as text, since the node data has to carry it
 * to the pose below.
 */
const motion = inWater(
  swimmers.flatMap((row, half) =>
    moments.flatMap((moment, i) =>
      row.map((kind, column) => ({
        ...shown(kind, 100 + column * 180, 64 + (3 * half + i) * 118, 150, 108),
        name: String(moment),
      })),
    ),
  ),
);

/**
 * Centres each picture on its point by taking half its size off, so pictures of different sizes
 * stand in line. A picture that is undefined throws here as soon as its width is read.
 */
const row = (y: number, pictures: (Picture | undefined)[], gap = 170) =>
  pictures.map((picture, i) => put(picture!, 100 + i * gap - picture!.width / 2, y - picture!.height / 2));
const levels = [1, 2, 3, 4, 5, 6, 7];
const tools = ['tools_ai_1', 'tools_ai_3', 'tools_ai_gray', 'tools_aim_1', 'aim'];

/** The parts of the seven cannons, the tools, and what players find in the water. */
const parts = inWater([
  ...levels.flatMap((level, i) => [
    remark(`${level}级`, 100 + i * 170, 24),
    put(barrel(level), 52 + i * 170, 40, barrelSize),
    put(bullet(level), 150 + i * 170, 70, [32, 62]),
    put(net(level), 20 + i * 170, 190, [160, 160]),
  ]),
  ...row(430, tools.map(atlas311)),
  ...row(600, [bloodBar(0.6), hereArrow(), chest(), present()], 250),
]);

export default [
  { name: 'fish, all kinds', create: () => kinds },
  posed('fish, motion', motion, ({ children }) => {
    // The name turns back into a number here, `0.75` into 0.75, so it must stay numeric.
    for (const animal of children)
      for (const limb of animal.children) {
        // Limbs without a swing stay as they were drawn.
        const swing = swingOf(limb.name);
        if (swing) bend(limb, swing, Number(animal.name));
      }
  }),
  { name: 'fish, parts', create: () => parts },
];
