/*
 * Holds the look of every painted game and turns a kind number into a finished tile. `designs`
 * joins two colours and a drawing function for each kind; the helpers further down build those
 * functions, and `gameTile` hands the design to `lobbyTile`, whose painting calls them. They get
 * the width, the height above the front hill and whether the tile is tall. The table is filled
 * while the module loads, so the helpers must stay function declarations, which can be called
 * above the place where they are written.
 */
import type { Brush, Picture, PictureSource } from '../../engine/picture';
import { circle, fill, inField } from '../shapes';
import { drawCardFan, drawMoonDisc, drawTileAt } from './compose';
import { drawKoi } from './koi';
import {
  bomb,
  crossedSwords,
  crown,
  fan,
  type LobbyObject,
  mallet,
  prizeMachine,
  snowflake,
} from './objects';
import { lobbyTile, type TileDesign } from './tile';

/**
 * The height it gets ends at the front hill: a small tile of 227 × 213 passes on 213 - 58 = 155.
 * That hill is painted after the art, so whatever reaches lower goes behind it.
 */
type Art = TileDesign['art'];
const jade = { light: '#36A58C', dark: '#0C463D' };
const paleJade = { light: '#52AE8E', dark: '#14564A' };
const blue = { light: '#4595BC', dark: '#11374F' };
const sea = { light: '#5BB4CE', dark: '#0F4567' };
const red = { light: '#E0664C', dark: '#771E15' };
const coral = { light: '#E98462', dark: '#8A281B' };
const gold = { light: '#EBB04A', dark: '#83460A' };
const plum = { light: '#9D78AE', dark: '#40244D' };

const landlord = cardsUnder(crown, [0x41, 0x42, 0x32, 0x31]);

/**
 * Mahjong is jade, the arcade is blue, card games have the warm colours; the art is made of our
 * own cards and tiles.
 */
const designs = {
  205: { ...jade, art: tiles(0x45, [0x31, 0x19], [0x46, 0x47]) },
  298: { ...jade, art: tiles(0x46, [0x29, 0x31], [0x45, 0x15]) },
  299: { ...jade, art: tiles(0x31, [0x45, 0x19], [0x41, 0x46]) },
  212: { ...paleJade, art: tiles(0x11, [0x55, 0x41], [0x57, 0x29]) },
  102: { ...red, art: landlord },
  106: { ...red, art: landlord },
  110: { ...gold, art: cardsUnder(crown, [0x42, 0x32, 0x21]) },
  197: { ...plum, art: cardsUnder(fan, [0x42, 0x2d, 0x3c, 0x1b], 0.5, 0.66) },
  199: { ...blue, art: cardsUnder(snowflake, [0x31, 0x21, 0x11], 0.5, 0.6) },
  108: { ...blue, art: cardsUnder(crossedSwords, [0x3d, 0x2d, 0x1d], 0.78, 1) },
  115: { ...coral, art: cardsAnd(bomb, [0x33, 0x23, 0x13, 0x03]) },
  119: { ...gold, art: cards([0x3a, 0x2a, 0x1a]) },
  121: { ...plum, art: cards([0x32, 0x21, 0, 0]) },
  311: { ...sea, art: pond },
  314: {
    ...coral,
    // The smaller side decides the size: at 227 × 155 it is 145.7, from the height, and on a tall
    // field of 227 × 364 it is 181.6, from the width.
    art: (c, w, h) => inField(c, w / 2, h * 0.52, Math.min(w * 0.8, h * 0.94), () => prizeMachine(c)),
  },
  315: { ...gold, art: hammered },
} satisfies Record<number, TileDesign>;

export type PaintedGame = keyof typeof designs;
/**
 * Whole-number keys come out in ascending order, so this list starts 102, 106, 108 however the
 * table above is arranged.
 */
export const gameKinds = Object.keys(designs).map(Number);

/** The tile of a game in the lobby, 227 × 213 or twice as tall. */
export function gameTile(kind: number): Picture | undefined {
  // The cast lets any number be looked up; a kind without a design gives undefined, which the
  // caller gets instead of a picture.
  const design = designs[kind as PaintedGame] as TileDesign | undefined;
  return design && lobbyTile(`game ${kind}`, [227, 213], design);
}

/** Frames are named by the kind alone. */
export const gameAtlas: PictureSource = (frame) =>
  /^\d+$/.test(frame) ? gameTile(Number(frame)) : undefined;

/** One tile in front of two; a tall picture has room for two more. */
function tiles(front: number, back: readonly [number, number], middle: readonly [number, number]): Art {
  return (c, w, h, tall) => {
    if (tall) {
      // Painted from back to front, so the last tile overlaps the others.
      drawTileAt(c, back[0], w * 0.27, h * 0.34, w * 0.33, -0.14);
      drawTileAt(c, back[1], w * 0.73, h * 0.34, w * 0.33, 0.14);
      drawTileAt(c, middle[0], w * 0.25, h * 0.76, w * 0.35, -0.06);
      drawTileAt(c, middle[1], w * 0.75, h * 0.76, w * 0.35, 0.06);
      drawTileAt(c, front, w * 0.5, h * 0.6, w * 0.44);
    } else {
      // Tile widths follow the height here because a small field is wider than high: with a height
      // of 155 the front tile is 88 wide and 131 high. The `middle` pair is left out.
      drawTileAt(c, back[0], w * 0.25, h * 0.66, h * 0.5, -0.1);
      drawTileAt(c, back[1], w * 0.75, h * 0.66, h * 0.5, 0.1);
      drawTileAt(c, front, w * 0.5, h * 0.6, h * 0.57);
    }
  };
}

/** A fan alone; it is large enough to carry the picture. */
function cards(hand: readonly number[]): Art {
  // Four cards spread wider than three, so they are drawn smaller and turned less: the outer ones
  // stand at 1.5 × 0.184 = 0.276 either way, against 0.2 for three.
  const room = hand.length > 3 ? 0.92 : 1;
  return (c, w, h, tall) => {
    if (tall) drawMoonDisc(c, w / 2, h * 0.39, w * 0.37);
    const height = room * (tall ? w * 0.6 : h * 0.86);
    drawCardFan(c, hand, { x: w / 2, top: h * (tall ? 0.42 : 0.36), height, step: 0.2 * room });
  };
}

/** An object over a fan; its size is a part of the height of a small tile and of the width of a tall one. */
function cardsUnder(object: LobbyObject, hand: readonly number[], small = 0.44, large = 0.56): Art {
  const room = hand.length > 3 ? 0.86 : 1;
  return (c, w, h, tall) => {
    if (tall) {
      // Moon, fan, object: the object comes last and lies over both. The fan starts at 0.82 of the
      // height and its lower part sinks behind the front hill.
      drawMoonDisc(c, w / 2, h * 0.39, w * 0.37);
      drawCardFan(c, hand, { x: w / 2, top: h * 0.82, height: w * 0.58 * room, step: 0.21 * room });
      inField(c, w / 2, h * 0.38, w * large, () => object(c));
    } else {
      // The object's upper edge stays at 0.07 of the height whatever its size. With 0.44 it ends
      // at 0.51, just above the fan at 0.538; beyond 0.475 the two overlap, and the fan, drawn
      // second, covers the object's foot.
      inField(c, w / 2, h * (0.07 + small / 2), h * small, () => object(c));
      drawCardFan(c, hand, { x: w / 2, top: h * (0.45 + small * 0.2), height: h * 0.72, step: 0.16 });
    }
  };
}

/** An object that lies beside a fan. */
function cardsAnd(object: LobbyObject, hand: readonly number[]): Art {
  // Built once with the default sizes; tall tiles have no room beside the fan and use it instead.
  const hovering = cardsUnder(object, hand);
  return (c, w, h, tall) => {
    if (tall) return hovering(c, w, h, tall);
    drawCardFan(c, hand, { x: w * 0.37, top: h * 0.48, height: h * 0.72, step: 0.13 });
    inField(c, w * 0.7, h * 0.52, h * 0.68, () => object(c));
  };
}

function pond(c: Brush, w: number, h: number, tall: boolean) {
  // Places are shares of the field, radii are fixed units. The bubbles come first so that the fish
  // swim over them.
  for (const [x, y, r] of [
    [0.12, 0.3, 6],
    [0.18, 0.14, 4],
    [0.9, 0.3, 5],
    [0.86, 0.14, 3],
    [0.08, 0.5, 3],
  ]) {
    circle(c, w * x, h * y, r);
    fill(c, 'rgba(255,255,255,.34)');
  }
  const size = tall ? w * 0.82 : h * 0.96;
  inField(c, w * 0.56, h * (tall ? 0.36 : 0.5), size, () => drawKoi(c));
  inField(c, w * (tall ? 0.34 : 0.21), h * (tall ? 0.7 : 0.8), size * 0.44, () =>
    drawKoi(c, '#FFDF9A', '#E59A2B'),
  );
}

function hammered(c: Brush, w: number, h: number) {
  // The height limits a small tile (0.44 × 155 = 68), the width a tall one (0.36 × 227 = 82), so
  // no separate case is needed.
  const size = Math.min(w * 0.36, h * 0.44);
  drawTileAt(c, 0x45, w * 0.34, h * 0.72, size, -0.12);
  inField(c, w * 0.62, h * 0.4, size * 2, () => mallet(c));
}
