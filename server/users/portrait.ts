import { createRequire } from 'node:module';

const SIZE = 128;
const FACES = ['dog-face', 'bear', 'raccoon', 'hamster', 'polar-bear', 'wolf', 'monkey-face', 'frog'];
/** Sky and hills behind the faces. */
const GROUNDS = [
  ['#F6C9A8', '#E89F7D'],
  ['#BFDDEB', '#86B5CE'],
  ['#FBE3A6', '#E9BE63'],
  ['#CFE3C0', '#95BE8B'],
  ['#DCCDEA', '#AD97CB'],
];
const HILLS = 'M0 96Q26 62 58 92Q92 48 128 86V128H0Z';

/** Stands for the picture that a test account is said to have uploaded: an animal before some hills. */
export function portrait(userId: number): Buffer {
  const { icons, width } = createRequire(import.meta.url)('@iconify-json/fluent-emoji-flat/icons.json');
  const [sky, hills] = GROUNDS[userId % GROUNDS.length];
  const { body } = icons[FACES[userId % FACES.length]];
  const scale = (0.82 * SIZE) / width;
  return Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">
<path fill="${sky}" d="M0 0H${SIZE}V${SIZE}H0Z"/><path fill="${hills}" d="${HILLS}"/>
<g transform="translate(${0.09 * SIZE} ${0.13 * SIZE}) scale(${scale})">${body}</g></svg>`);
}
