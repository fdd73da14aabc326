/*
 * Answers picture names for the sorting dialog by taking them apart with patterns and choosing a
 * game tile, a selection frame or a numbered disc. Names that fit neither pattern give undefined.
 */
import type { PictureSource } from '../../engine/picture';
import { colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, shadows } from '../shapes';
import { drawText } from '../type';
import { gameAtlas } from './games';

/**
 * The corner radius, equal to that of a game tile, so the red line follows its edge.
 */
const frame = 22;

/** Lies over the tile of a chosen game. */
function chosenFrame() {
  return painted(
    'chosen game',
    [227, 213],
    (c, w, h) => {
      innerLine(c, [0, 0, w, h, frame], colour.red500, 7);
    },
    { stretches: true, margin: 4 },
  );
}

function place(number: string) {
  return painted(
    `place ${number}`,
    [52, 52],
    (c) => {
      circle(c, 26, 26, 26);
      fill(c, colour.silk50, shadows.small);
      circle(c, 26, 26, 22);
      fill(c, downward(c, 4, 48, colour.red400, colour.red600));
      drawText(c, number, 26, 26, { size: 30, colour: '#FFF8E6', align: 'center', maxWidth: 36 });
    },
    { margin: 10 },
  );
}

/** The dialog that sorts the games: `205_2` is a game, `205_1` its mark when chosen, `sort_1` a place. */
export const sortingPictures: PictureSource = (name) => {
  const [, game, state] = /^(\d+)_([12])$/.exec(name) ?? [];
  // `205_2` goes on to the game pictures as `205` and is undefined for an unknown game; state 1
  // gives the same frame for any number.
  if (game) return state === '1' ? chosenFrame() : gameAtlas(game);
  const [, number] = /^sort_(\d+)$/.exec(name) ?? [];
  return number ? place(number) : undefined;
};
