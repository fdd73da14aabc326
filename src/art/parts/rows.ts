import { colour } from '../colours';
import { painted } from '../painted';
import { fill, innerLine, linear, roundBox } from '../shapes';

/** One line of a list or a settlement; the player's own, the winner's or the chosen one is gold. */
export function listRow(kind: 'plain' | 'gold' = 'plain') {
  return painted(
    `list row ${kind}`,
    [600, 72],
    (c, w, h) => {
      const radius = h < 100 ? 16 : 18;
      roundBox(c, 0, 0, w, h, radius);
      const box = [0, 0, w, h, radius] as const;
      if (kind === 'gold') {
        fill(c, linear(c, 0, 0, w, 0, '#FFE3A0', '#FFF3D0'));
        innerLine(c, box, colour.gold400, 2.5, 1);
      } else {
        fill(c, 'rgba(255,253,246,.9)');
        innerLine(c, box, '#E3CFA0', 1.5, 1);
      }
    },
    { stretches: true, margin: 1 },
  );
}
