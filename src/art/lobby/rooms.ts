import type { Brush, Picture, PictureSource } from '../../engine/picture';
import { colour } from '../colours';
import { drawIcon } from '../icons';
import { painted } from '../painted';
import { withShadow } from '../shapes';
import { drawText } from '../type';
import { drawMoonDisc } from './compose';
import { gameTile } from './games';
import { coinHeap } from './goods';
import { drawRoomTable } from './roomTable';
import { lobbyDoor, type TileDesign } from './tile';

const size = [227, 442] as const;
/** The art of the friends' door is made for a tile twice as wide. */
const doorWidth = 452;

const safe = { light: '#5BB4CE', dark: '#0F4567', art: shield };

/** Rooms by level: the higher the stakes, the more gold and the warmer the colour. */
const levels: Record<number, TileDesign> = {
  1: { light: '#52AE8E', dark: '#14564A', art: gold(1) },
  2: { light: '#4595BC', dark: '#11374F', art: gold(3) },
  3: { light: '#9D78AE', dark: '#40244D', art: gold(6) },
  4: { light: '#E0664C', dark: '#771E15', art: gold(8) },
  6: safe,
};
const special: TileDesign = { light: '#EBB04A', dark: '#83460A', art: gold(8) };

/** Tiles that have their title painted on them. */
const named: Record<string, () => Picture> = {
  room_friend: () => titled('friend', friendTile(), '好友房', '选规则，叫上朋友'),
  room_erren: () => titled('two', gameTile(110)!, '二人场'),
  room_erddz: () => titled('two landlord', gameTile(110)!, '二人斗地主'),
  room_ssrddz: () => titled('three landlord', gameTile(102)!, '三人斗地主'),
};

/**
 * `back_1` and so on are the grounds of rooms by level, `room_1` the badges on them; 6 is for rooms where
 * players cannot choose with whom they play.
 */
export const roomAtlas: PictureSource = (frame) => {
  if (Object.hasOwn(named, frame)) return named[frame]();
  const [, kind, level] = /^(back|room)_(\d+)$/.exec(frame) ?? [];
  if (kind === 'back') return ground(level, levels[Number(level)] ?? special);
  if (kind === 'room' && Object.hasOwn(levels, level)) return levelBadge(Number(level));
  return undefined;
};

/** Pictures that are called by a packaged path. */
export const roomPaths: PictureSource = (name) => {
  if (name === 'room_back_04') return ground('special', special);
  return name === 'room_friend' ? named.room_friend() : undefined;
};

const ground = (level: string, design: TileDesign) => lobbyDoor(`room ${level}`, size, design);

/** A star for each level, or a shield. */
function levelBadge(level: number) {
  return painted(`level ${level}`, [150, 40], (c, w, h) => {
    const icon = level === 6 ? 'shield-check-fill' : 'star-fill';
    const count = level === 6 ? 1 : level;
    withShadow(c, { colour: 'rgba(60,30,0,.45)', blur: 5, down: 2 }, () => {
      for (let i = 0; i < count; i++)
        drawIcon(c, icon, w / 2 + (i - (count - 1) / 2) * 36, h / 2, 34, colour.gold200);
    });
  });
}

/** Small heaps are drawn larger, around their own middle. */
function gold(amount: number): TileDesign['art'] {
  const [x, y, scale] = amount === 1 ? [91, 88, 1.7] : amount === 3 ? [77, 80, 1.5] : [75, 62, 1.2];
  return (c, w, h) => {
    drawMoonDisc(c, w / 2, h * 0.56, w * 0.38);
    const heap = coinHeap(amount);
    c.translate(w / 2, h * 0.56);
    c.scale(scale, scale);
    c.translate(-x, -y);
    heap.paint(c, heap.width, heap.height);
  };
}

function shield(c: Brush, w: number, h: number) {
  drawMoonDisc(c, w / 2, h * 0.56, w * 0.38);
  drawIcon(c, 'shield-check-fill', w / 2, h * 0.56, 130, colour.blue600);
}

function friendTile() {
  const art: TileDesign['art'] = (c, w, h) => {
    const scale = w / doorWidth;
    c.translate(0, h * 0.04);
    c.scale(scale, scale);
    drawRoomTable(c, doorWidth, h / scale);
  };
  return lobbyDoor('room friend', size, { light: '#E87F5D', dark: '#8A281B', art });
}

function titled(name: string, tile: Picture, title: string, line = '') {
  return painted(
    `room tile ${name}`,
    size,
    (c, w, h) => {
      tile.paint(c, w, h);
      const shadow = { colour: 'rgba(40,10,0,.5)', blur: 4, down: 2 };
      const style = { colour: '#FFF6DC', align: 'center', shadow, maxWidth: w - 24 } as const;
      drawText(c, title, w / 2, h - (line ? 76 : 36), { ...style, size: 34 });
      if (line) drawText(c, line, w / 2, h - 34, { ...style, size: 20, weight: 'normal' });
    },
    { margin: 20, stretches: true },
  );
}
