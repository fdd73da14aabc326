import { colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, roundBox, stroke } from '../shapes';
import { drawText } from '../type';

const lights = {
  playing: [colour.gold300, colour.gold500],
  online: ['#6FC79A', colour.jade500],
  offline: ['#C9BBA2', colour.ink300],
} as const;

/** Where a friend is. */
export type Whereabouts = keyof typeof lights;

/** Sits on the lower right corner of a friend's picture. */
export function friendLight(where: Whereabouts) {
  const [top, foot] = lights[where];
  return painted(`friend light ${where}`, [20, 20], (c, w) => {
    circle(c, w / 2, w / 2, w / 2);
    fill(c, '#FFFDF6');
    circle(c, w / 2, w / 2, w / 2 - 3);
    fill(c, downward(c, 0, w, top, foot));
  });
}

/** Pales the picture of a friend who is away. */
export function awayVeil() {
  return painted(
    'away veil',
    [60, 60],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, w * 0.24);
      fill(c, 'rgba(238,226,196,.5)');
      innerLine(c, [0, 0, w, h, w * 0.24], 'rgba(170,150,110,.5)', 1);
    },
    { stretches: true },
  );
}

/** A member's picture has it at its lower left corner. */
export function memberMark() {
  return painted('member mark', [38, 20], (c, w, h) => {
    roundBox(c, 0, 0, w, h, 6);
    fill(c, '#FFFDF6');
    roundBox(c, 2, 2, w - 4, h - 4, 4);
    fill(c, downward(c, 0, h, colour.plum500, colour.plum700));
    drawText(c, 'VIP', w / 2, h / 2, { size: 13, colour: colour.gold200, align: 'center', maxWidth: w - 8 });
  });
}

const bubbles = {
  other: { paint: '#FFFDF6', line: '#E3CFA0' },
  own: { paint: '#D3EBD6', line: '#A9D0B2' },
} as const;

/** The paper behind a chat message. Its sharp corner points at the speaker. */
export function messageBubble(from: keyof typeof bubbles) {
  const { paint, line } = bubbles[from];
  return painted(
    `message bubble ${from}`,
    [240, 52],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, from === 'own' ? [18, 5, 18, 18] : [5, 18, 18, 18]);
      fill(c, paint, { colour: 'rgba(90,60,20,.18)', blur: 5, down: 2 });
      stroke(c, line, 1.5);
    },
    { stretches: true, margin: 8 },
  );
}
