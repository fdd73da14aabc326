import { colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, linear, roundBox } from '../shapes';

/** The first three places of a ranking shine in their medal's metal. */
const metals = ['rgba(255,203,85,.5)', 'rgba(168,188,196,.5)', 'rgba(214,140,92,.42)'];

export function rankRow(place: number) {
  const metal = metals[place - 1];
  return painted(
    `rank row ${metal ? place : 'other'}`,
    [880, 78],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 16);
      fill(c, 'rgba(255,253,246,.9)');
      if (metal) fill(c, linear(c, 0, 0, w / 2, 0, metal, 'rgba(255,253,246,0)'));
      innerLine(c, [0, 0, w, h, 16], '#E3CFA0', 1.5, 1);
    },
    { stretches: true, margin: 1 },
  );
}

/** Under the number of a row. */
export function numberDisc() {
  return painted('number disc', [40, 40], (c) => {
    circle(c, 20, 20, 20);
    fill(c, downward(c, 0, 40, colour.jade400, colour.jade600));
  });
}
