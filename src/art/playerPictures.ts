import faces from 'virtual:faces';
import type { Brush, Picture } from '../engine/picture';
import { colour } from './colours';
import { faceNames } from './faceNames';
import { hillPath } from './hills';
import { drawIcon } from './icons';
import { addPictures } from './packaged';
import { painted } from './painted';
import { corner } from './playerPhoto';
import { downward, fill, inside, roundBox, shadows } from './shapes';
import { drawVector } from './vectors';

/** The calm grounds that the heads stand on. */
const grounds = [
  '#9CCDB4',
  '#F3D08C',
  '#A9CBDA',
  '#E9B49E',
  '#C5B6D6',
  '#B6D0A8',
  '#F0C0A4',
  '#F2D9A0',
  '#A6D0C6',
  '#B9D3E2',
];

/** How many built-in pictures can be told apart: every head on two grounds. */
export const playerPictureCount = 2 * faceNames.length;

/** The built-in picture with a number from 1 on; higher numbers begin again. */
export function playerPicture(number: number) {
  const index = (number - 1) % playerPictureCount;
  return painted(`player ${index + 1}`, [128, 128], (c, w) => drawPlayer(c, index, w), { stretches: true });
}

function drawPlayer(c: Brush, index: number, size: number) {
  const head = index % faceNames.length;
  const ground = index < faceNames.length ? head : head + 4;
  roundBox(c, 0, 0, size, size, size * corner);
  fill(c, grounds[ground % grounds.length]);
  inside(c, () => {
    for (const [x, height] of [
      [0.18, 0.34],
      [0.86, 0.46],
    ]) {
      hillPath(c, x * size, size * 1.04, size, size * height);
      fill(c, 'rgba(255,255,255,.28)');
    }
    drawVector(c, faces[faceNames[head]], size / 2, size * 0.54, size * 0.82);
  });
}

/** Stands beside what the system says. */
function systemPicture() {
  return painted(
    'player system',
    [128, 128],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, w * corner);
      fill(c, downward(c, 0, h, colour.jade400, colour.jade700));
      drawIcon(c, 'megaphone-fill', w / 2, h / 2, w * 0.62, colour.gold100);
    },
    { stretches: true },
  );
}

/** The golden frame that lies behind a player's picture and shows 5 % around it. */
export function playerFrame() {
  return painted(
    'player frame',
    [80, 80],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, w * 0.24);
      fill(c, downward(c, 0, h, colour.gold200, colour.gold500), shadows.small);
    },
    { stretches: true, margin: 12 },
  );
}

const others: Record<string, () => Picture> = {
  man: () => playerPicture(1),
  woman: () => playerPicture(2),
  wx_share: systemPicture,
};
addPictures('textures/lobby', (name) => (Object.hasOwn(others, name) ? others[name]() : undefined));
addPictures('textures/lobby/userinfo', (name) => {
  const number = Number(/^user2_(\d{2,3})$/.exec(name)?.[1]);
  return number > 0 ? playerPicture(number) : undefined;
});
