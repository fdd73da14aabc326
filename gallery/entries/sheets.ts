import { sheets } from '../../src/art/catalogue';
import type { NodeData, Picture } from '../../src/engine';
import { place } from '../board';
import { staged } from '../staged';

const room = { width: 1240, height: 690 };
const gap = 12;

/** The corner of each picture when all stand in rows at that scale, and the height of all rows. */
function rowsOf(pictures: readonly Picture[], scale: number) {
  let [x, y, rowHeight] = [0, 0, 0];
  const corners = pictures.map((picture) => {
    const [width, height] = [picture.width * scale + gap, picture.height * scale + gap];
    if (x > 0 && x + width > room.width) [x, y, rowHeight] = [0, y + rowHeight, 0];
    const corner = [x, y] as const;
    x += width;
    rowHeight = Math.max(rowHeight, height);
    return corner;
  });
  return { corners, height: y + rowHeight };
}

/** Makes the pictures as large as the screen allows, but not larger than they are. */
function flow(pictures: readonly Picture[]): NodeData[] {
  let scale = Math.min(1, ...pictures.map(({ width }) => (room.width - gap) / width));
  while (rowsOf(pictures, scale).height > room.height) scale *= 0.96;
  const { corners } = rowsOf(pictures, scale);
  return pictures.map((picture, i) => {
    const [x, y] = corners[i];
    const [width, height] = [picture.width * scale, picture.height * scale];
    return {
      pos: place(26 + x + width / 2, 20 + y + height / 2),
      // Scaled instead of resized: some pictures would be painted anew in other proportions.
      scale,
      sprite: { picture },
    };
  });
}

const grounds: Record<string, 'cards' | 'lobby'> = {
  ...{ digits: 'cards', 'tables and lobby': 'cards' },
  ...{ buttons: 'lobby', controls: 'lobby', icons: 'lobby' },
};
/** Sheets with an entry of their own. */
const shownElsewhere = ['cards', 'tiles', 'marks'];

/** An entry for each of the other sheets. */
export default Object.entries(sheets)
  .filter(([name]) => !shownElsewhere.includes(name))
  .map(([name, pictures]) => ({
    name: `all ${name}`,
    create: () => staged(name, grounds[name] ?? 'mahjong', flow(pictures())).create(),
  }));
