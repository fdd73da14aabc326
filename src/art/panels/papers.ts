import { colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, inside, roundBox } from '../shapes';

/** Under the name of the page that is open. */
export function chosenPage() {
  return painted(
    'chosen page',
    [164, 60],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 15);
      fill(c, downward(c, -6, h + 6, colour.gold200, colour.gold400), {
        colour: 'rgba(0,0,0,.34)',
        blur: 8,
        down: 3,
      });
      const light = downward(c, 0, h, 'rgba(255,255,255,.75)', 'rgba(255,255,255,0)');
      innerLine(c, [0, 0, w, h, 15], light, 2, 1.5);
    },
    { stretches: true, margin: 10 },
  );
}

/** Sets a coloured picture off from the gold of the open page. */
export function paleDisc() {
  return painted('pale disc', [42, 42], (c) => {
    circle(c, 21, 21, 21);
    fill(c, 'rgba(255,252,238,.78)');
  });
}

/** A quiet ground on paper for what belongs together: a talk, a group of figures. */
export function inset() {
  return painted(
    'inset',
    [400, 400],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 18);
      fill(c, downward(c, 0, h, 'rgba(226,203,152,.42)', 'rgba(226,203,152,.28)'));
      inside(c, () => {
        c.fillStyle = downward(c, 0, 9, 'rgba(90,60,20,.13)', 'rgba(90,60,20,0)');
        c.fillRect(0, 0, w, 9);
      });
      innerLine(c, [0, 0, w, h, 18], 'rgba(190,150,84,.55)', 1.5, 1);
    },
    { stretches: true },
  );
}

/** Under the few things that can be done with a row; its tip points at the row's button. */
export function menuPaper() {
  return painted(
    'menu paper',
    [116, 164],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 20);
      c.moveTo(w - 4, h / 2 - 12);
      c.lineTo(w + 13, h / 2);
      c.lineTo(w - 4, h / 2 + 12);
      c.closePath();
      fill(c, '#FFFAEC', { colour: 'rgba(40,24,8,.42)', blur: 16, down: 5 });
    },
    { stretches: true, margin: 24 },
  );
}
