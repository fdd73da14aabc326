import { alpha, colour } from '../colours';
import { painted } from '../painted';
import { fill, innerLine, roundBox, withShadow } from '../shapes';

const feltPlates = {
  mahjong: 'rgba(5,34,32,.58)',
  cards: 'rgba(4,24,36,.55)',
} as const;

/** Lies under labels on felt: room info, names, the bottom cards. Low ones become pills. */
export function feltPlate(table: keyof typeof feltPlates = 'mahjong') {
  return painted(
    `felt plate ${table}`,
    [252, 76],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h <= 40 ? h / 2 : 16);
      fill(c, feltPlates[table]);
    },
    { stretches: true },
  );
}

/** Under the tiles that would win, in front of the player's own hand. */
export function waitPlate() {
  return painted(
    'wait plate',
    [454, 92],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 18);
      fill(c, 'rgba(5,34,32,.78)');
      innerLine(c, [0, 0, w, h, 18], alpha(colour.gold300, 0.6), 1.5);
    },
    { stretches: true },
  );
}

/** Pale ground for the small tiles on a claim button. */
export function claimPlate() {
  return painted(
    'claim plate',
    [101, 54],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 10);
      fill(c, 'rgba(255,250,232,.72)');
    },
    { stretches: true },
  );
}

const glows = {
  /** Around the 胡 button. */
  claim: { colour: '#FFC46B', blur: 30, radius: 24 },
  /** Around the tile that was just played. */
  tile: { colour: '#FFD77A', blur: 26, radius: 10 },
  /** Around the picture of the player in turn. */
  turn: { colour: colour.gold300, blur: 22, radius: 24 },
} as const;

/** Light around a part of the same size. It is open in the middle, so it may lie over the part too. */
export function glow(kind: keyof typeof glows) {
  const { blur, radius, ...light } = glows[kind];
  return painted(
    `glow ${kind}`,
    [92, 92],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, radius);
      c.fillStyle = light.colour;
      withShadow(c, { ...light, blur, down: 0 }, () => c.fill());
      c.globalCompositeOperation = 'destination-out';
      roundBox(c, 1, 1, w - 2, h - 2, radius - 1);
      c.fill();
    },
    { stretches: true, margin: blur + 4 },
  );
}
