import type { Brush, Picture } from '../../engine/picture';
import { colour } from '../colours';
import { drawMoonDisc } from '../lobby/compose';
import { coinHeap, gemHeap } from '../lobby/goods';
import { lobbyDoor } from '../lobby/tile';
import { painted } from '../painted';
import { downward, fill, roundBox, shadows } from '../shapes';
import { drawText, serif } from '../type';

const grounds = {
  jade: { light: '#52AE8E', dark: '#14564A' },
  blue: { light: '#4595BC', dark: '#11374F' },
  plum: { light: '#9D78AE', dark: '#40244D' },
  coral: { light: '#E98462', dark: '#8A281B' },
  red: { light: '#E0664C', dark: '#771E15' },
  sea: { light: '#5BB4CE', dark: '#0F4567' },
} as const;

export type GoodsGround = keyof typeof grounds;

export interface Goods {
  name: string;
  ground: GoodsGround;
  picture: Picture;
  /** Where the picture stands: the middle of its foot. */
  foot: readonly [x: number, y: number];
  /** How much of the tile's width it takes. */
  room: number;
  /** What comes on top: tall tiles write it on the moon. */
  extra?: string;
}

/** Anything that can be had, on the front hill of a tile before a pale moon. */
export function goodsTile({ name, ground, picture, foot, room, extra = '' }: Goods) {
  return lobbyDoor(`goods ${name} ${extra}`, [208, 260], {
    ...grounds[ground],
    art(c, w, h) {
      const isTall = h > 250;
      drawMoonDisc(c, w / 2, h * (isTall ? 0.44 : 0.52), isTall ? w * 0.42 : h * 0.4);
      if (extra && isTall) drawExtra(c, w / 2, h * 0.44, extra);
      const scale = (w * room) / picture.width;
      c.translate(w / 2, h + (isTall ? 4 : 6));
      c.scale(scale, scale);
      c.translate(-foot[0], -foot[1]);
      picture.paint(c, picture.width, picture.height);
    },
  });
}

/** "送3万": the verb small above the amount. */
function drawExtra(c: Brush, x: number, y: number, words: string) {
  const style = { colour: colour.red500, font: serif, align: 'center' } as const;
  drawText(c, words[0], x, y - 48, { ...style, size: 30 });
  drawText(c, words.slice(1), x, y - 2, { ...style, size: 54 });
}

/** What a pack of gold or gems looks like; `amount` 1 to 8 is how much there is of it. */
export function pack(
  kind: 'gold' | 'gems',
  amount: number,
  ground: GoodsGround,
  { room = 0.9, extra = '' } = {},
) {
  const isGold = kind === 'gold';
  const picture = isGold ? coinHeap(amount) : gemHeap(amount);
  const foot = isGold ? ([amount < 3 ? 91 : 75, 106] as const) : ([75, amount > 1 ? 102 : 90] as const);
  return goodsTile({ name: `${kind} ${amount} ${ground}`, ground, picture, foot, room, extra });
}

/** Lies over goods that are gone; name and button on the front hill stay clear. */
export function soldOut() {
  return painted(
    'sold out',
    [208, 260],
    (c, w, h) => {
      roundBox(c, 3, 3, w - 6, h - 128, [20, 20, 0, 0]);
      fill(c, 'rgba(40,46,44,.5)');
    },
    { stretches: true },
  );
}

/** Hangs over a tile's upper edge; its words are a label. */
export function ribbon() {
  return painted(
    'ribbon',
    [92, 40],
    (c, w, h) => {
      c.beginPath();
      c.moveTo(0, 6);
      c.quadraticCurveTo(0, 0, 6, 0);
      c.lineTo(w, 0);
      c.lineTo(w - 12, h / 2);
      c.lineTo(w, h);
      c.lineTo(6, h);
      c.quadraticCurveTo(0, h, 0, h - 6);
      c.closePath();
      fill(c, downward(c, 0, h, colour.red400, colour.red600), shadows.small);
    },
    { stretches: true, margin: 8 },
  );
}
