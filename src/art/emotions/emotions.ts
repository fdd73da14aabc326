/*
 * Paints the faces that players send, each put together from a tile, two eyes, a mouth and extra
 * signs. The table names the parts, `emotion` looks a row up by its number, and `drawEmotion`
 * calls the drawing functions from the eyes, mouths and signs tables. Eyes and mouths are drawn
 * around their own middle and moved into place by `at`; signs use the field of the whole tile. A
 * row's place in the table is its number, so new rows belong at the end.
 */
import type { Brush, Picture } from '../../engine/picture';
import { colour } from '../colours';
import { painted } from '../painted';
import { downward, fill, innerLine, roundBox } from '../shapes';
import { eyes } from './eyes';
import { mouths } from './mouths';
import { signs } from './signs';

/**
 * Taken from the keys of the drawing table, so a row that names an eye without a drawing does not
 * compile.
 */
type Eye = keyof typeof eyes;

interface Emotion {
  name: string;
  /** How the picture moves where it is shown. */
  mood: 'calm' | 'glad' | 'moved' | 'sad' | 'cross';
  /**
   * One name serves both eyes; a pair gives each its own, as for a wink: ['happy', 'open'] closes
   * the one at x 33.
   */
  eyes: Eye | readonly [left: Eye, right: Eye];
  mouth: keyof typeof mouths;
  /**
   * Drawn in this order, so a later sign covers an earlier one.
   */
  more?: readonly (keyof typeof signs)[];
  /** Colour that rises into the face. */
  flush?: string;
}

/** In the order in which tables number them. */
export const emotions: readonly Emotion[] = [
  { name: '微笑', mood: 'calm', eyes: 'open', mouth: 'smile', more: ['blush'] },
  { name: '大笑', mood: 'glad', eyes: 'happy', mouth: 'laugh', more: ['blush'] },
  { name: '笑哭', mood: 'glad', eyes: 'happy', mouth: 'laugh', more: ['tears'] },
  { name: '喜欢', mood: 'moved', eyes: 'loving', mouth: 'smile', more: ['blush'] },
  { name: '飞吻', mood: 'calm', eyes: ['happy', 'open'], mouth: 'kiss', more: ['blush', 'kissHeart'] },
  { name: '得意', mood: 'calm', eyes: 'open', mouth: 'smirk', more: ['shades'] },
  { name: '调皮', mood: 'calm', eyes: ['open', 'happy'], mouth: 'tongue', more: ['blush'] },
  {
    name: '害羞',
    mood: 'moved',
    eyes: 'shut',
    mouth: 'wavy',
    more: ['blush', 'hearts'],
    flush: 'rgba(232,104,80,.16)',
  },
  { name: '惊讶', mood: 'glad', eyes: 'wide', mouth: 'open', more: ['alarm'] },
  { name: '疑问', mood: 'sad', eyes: 'side', mouth: 'flat', more: ['question'] },
  { name: '无语', mood: 'sad', eyes: 'flat', mouth: 'flat', more: ['dots'] },
  { name: '流汗', mood: 'cross', eyes: 'open', mouth: 'wavy', more: ['sweat'] },
  { name: '委屈', mood: 'sad', eyes: 'moist', mouth: 'sad', more: ['blush', 'tear'] },
  { name: '大哭', mood: 'cross', eyes: 'shut', mouth: 'bawl', more: ['streams'] },
  { name: '生气', mood: 'cross', eyes: 'angry', mouth: 'sad', more: ['vein'], flush: 'rgba(224,99,74,.2)' },
  {
    name: '发火',
    mood: 'cross',
    eyes: 'angry',
    mouth: 'teeth',
    more: ['fire'],
    flush: 'rgba(224,99,74,.42)',
  },
  { name: '晕了', mood: 'calm', eyes: 'dizzy', mouth: 'wavy' },
  { name: '睡觉', mood: 'sad', eyes: 'shut', mouth: 'open', more: ['sleep'] },
  { name: '发财', mood: 'glad', eyes: 'rich', mouth: 'laugh', more: ['blush'] },
  { name: '加油', mood: 'glad', eyes: 'angry', mouth: 'smile', more: ['band'] },
  { name: '胜利', mood: 'glad', eyes: 'happy', mouth: 'laugh', more: ['crown', 'confetti'] },
  { name: '认输', mood: 'sad', eyes: 'squeezed', mouth: 'wavy', more: ['flag'] },
  { name: '快点', mood: 'glad', eyes: 'flat', mouth: 'sad', more: ['clock'] },
  { name: '送花', mood: 'calm', eyes: 'happy', mouth: 'smile', more: ['blush', 'rose'] },
];

/** A mahjong tile that makes a face; none for a number without one. */
export function emotion(index: number): Picture | undefined {
  // A number outside the table, such as -1 or the table's length, gives undefined here, and the
  // `&&` below hands it on without painting.
  const face = emotions[index];
  // The margin holds what sticks out of the 100 by 100 field: the crown's middle jewel is centred
  // at y -11, and the headband's ribbon reaches x 103.
  return face && painted(`emotion ${index}`, [100, 100], (c) => drawEmotion(c, face), { margin: 26 });
}

/**
 * The order makes the layers: tile, eyes, mouth, then signs, so that the dark glasses cover the
 * eyes and tears run over the face.
 */
function drawEmotion(c: Brush, { eyes: look, mouth, more = [], flush }: Emotion) {
  drawTile(c, flush);
  const [left, right] = typeof look === 'string' ? [look, look] : look;
  at(c, 33, 52, () => eyes[left](c));
  // Only the right eye is ever mirrored, and only if it slants. The others are drawn alike on both
  // sides, which keeps the highlight of an open eye on the same side in both.
  at(c, 67, 52, () => eyes[right](c), slanting.has(right));
  at(c, 50, 70, () => mouths[mouth](c));
  for (const sign of more) signs[sign](c);
}

/**
 * A new eye with a slanting brow or shape has to be added here, or both eyes will lean the same
 * way.
 */
const slanting: ReadonlySet<Eye> = new Set<Eye>(['angry', 'moist', 'squeezed']);

/**
 * Moves first and flips second, so the flip is around the eye's own middle and not the tile's
 * edge: the point (6, -4) of a mirrored eye at (67, 52) lands on (61, 48). The restore puts the
 * field back for the next part.
 */
function at(c: Brush, x: number, y: number, draw: () => void, isMirrored = false) {
  c.save();
  c.translate(x, y);
  if (isMirrored) c.scale(-1, 1);
  draw();
  c.restore();
}

/** Green back, ivory edge, pale face. */
function drawTile(c: Brush, flush?: string) {
  // Three boxes on top of each other, each leaving a strip of the one before: green from y 10 to
  // 18, ivory from 18 to 24, and ivory again below the face from 93 to 96.
  roundBox(c, 12, 10, 76, 86, 17);
  fill(c, downward(c, 10, 30, colour.jade300, colour.jade500), {
    colour: 'rgba(4,26,24,.42)',
    blur: 8,
    down: 4,
  });
  roundBox(c, 12, 18, 76, 78, 17);
  fill(c, '#DCCBA0');
  roundBox(c, 12, 24, 76, 69, 16);
  fill(c, downward(c, 24, 93, '#FFFEF8', '#F6ECD3'));
  // Fills the path of the face box once more, so it must come before anything that starts another
  // path. The paint is translucent and tints the face beneath.
  if (flush) fill(c, flush);
  innerLine(c, [12, 24, 76, 69, 16], 'rgba(255,255,255,.9)', 1.6);
}
