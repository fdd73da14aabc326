import type { Brush, Picture } from '../../engine/picture';
import { drawCrown, drawFan } from '../cards/emblems';
import { colour } from '../colours';
import { drawIcon } from '../icons';
import { drawKoi } from '../lobby/koi';
import { addPictures } from '../packaged';
import { painted } from '../painted';
import { drawRose } from '../plants';
import { circle, downward, fill, inField, linear, radial, roundBox, stroke, withShadow } from '../shapes';
import { drawText, serif } from '../type';
import { outline } from '../vectors';

type Draw = (c: Brush) => void;

/** A covered cup on its saucer, with a breath of steam. */
const tea: Draw = (c) => {
  c.lineCap = 'round';
  c.stroke(outline('M40 22C34 14 46 10 40 2M58 22C52 14 64 10 58 2'));
  fillOutline(c, 'M8 80Q50 98 92 80 80 94 50 94 20 94 8 80Z', downward(c, 78, 96, '#F7F3E4', '#CBBF9C'));
  fillOutline(
    c,
    'M16 44H84C84 70 70 84 50 84 30 84 16 70 16 44Z',
    linear(c, 16, 0, 84, 0, '#DDEBDD', '#FFFFFF', '#B9D6C4'),
  );
  c.beginPath();
  c.ellipse(50, 44, 34, 8, 0, 0, 2 * Math.PI);
  fill(c, downward(c, 36, 52, '#C98A3A', '#8E5A1E'));
  stroke(c, '#F7F3E4', 3);
  c.stroke(outline('M28 66C38 58 46 72 56 62 62 56 70 62 72 66'));
};

function fillOutline(c: Brush, path: string, paint: string | CanvasGradient) {
  c.fillStyle = paint;
  c.fill(outline(path));
}

const mooncake: Draw = (c) => {
  c.beginPath();
  for (let i = 0; i <= 72; i++) {
    const angle = (i * Math.PI) / 36;
    const reach = 42 + 3.4 * Math.cos(12 * angle);
    c.lineTo(50 + reach * Math.cos(angle), 52 + reach * Math.sin(angle));
  }
  fill(c, downward(c, 8, 96, '#E9AE5C', '#A9641F'));
  circle(c, 50, 50, 31);
  fill(c, radial(c, 44, 42, 4, 36, '#F6CD86', '#D08F3C'));
  stroke(c, '#8E5218', 2.6);
  drawText(c, '月', 50, 50, { size: 40, colour: '#8E5218', font: serif, align: 'center' });
};

const lantern: Draw = (c) => {
  c.fillStyle = colour.gold500;
  c.fillRect(48.5, 0, 3, 14);
  c.beginPath();
  c.ellipse(50, 42, 36, 28, 0, 0, 2 * Math.PI);
  fill(c, radial(c, 50, 42, 2, 38, '#FF9C6B', colour.red400, colour.red600));
  for (const across of [12, 25]) {
    c.beginPath();
    c.ellipse(50, 42, across, 28, 0, 0, 2 * Math.PI);
    stroke(c, 'rgba(255,220,150,.6)', 1.8);
  }
  for (const y of [12, 66]) {
    roundBox(c, 35, y, 30, 8, 3);
    fill(c, linear(c, 35, 0, 65, 0, colour.gold500, colour.gold200, colour.gold500));
  }
  c.fillStyle = colour.gold400;
  for (const x of [42, 46, 50, 54, 58]) c.fillRect(x - 1, 74, 2, 22);
};

/** A ring of jade on a red knot. */
const pendant: Draw = (c) => {
  c.strokeStyle = colour.red500;
  c.lineWidth = 3;
  c.stroke(outline('M50 0V14M50 8L38 16 50 24 62 16ZM50 84V90M44 90V100M50 90V100M56 90V100'));
  circle(c, 50, 54, 30);
  fill(c, downward(c, 24, 84, '#8FD3B4', colour.jade500));
  circle(c, 50, 54, 30);
  stroke(c, colour.jade700, 2);
  circle(c, 50, 54, 12);
  fill(c, '#FFF9E8');
  stroke(c, colour.jade700, 2);
  c.strokeStyle = 'rgba(255,255,255,.6)';
  c.lineWidth = 3;
  c.stroke(outline('M28 48Q34 32 48 30'));
};

/** In the order of their numbers. */
const drawings: readonly Draw[] = [
  drawRose,
  tea,
  mooncake,
  lantern,
  (c) => drawFan(c, colour.red500),
  (c) => inField(c, 50, 52, 96, () => drawKoi(c)),
  pendant,
  (c) => drawCrown(c, colour.red500),
];

const shade = { colour: 'rgba(40,24,8,.34)', blur: 5, down: 3 };

/** What friends give each other. */
export const present = (number: number): Picture | undefined => {
  const draw = drawings[number];
  return (
    draw &&
    painted(`present ${number}`, [100, 100], (c) => withShadow(c, shade, () => draw(c)), { margin: 10 })
  );
};

const none = () => painted('no present', [100, 100], (c) => drawIcon(c, 'gift-fill', 50, 50, 76, '#D9C79E'));

addPictures('textures/lobby/friend', (name) => (name === 'hdnoliwu' ? none() : present(Number(name))));
