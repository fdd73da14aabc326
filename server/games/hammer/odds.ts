/** What comes back to the players of all hits, in the long run; the tiles add a little. */
export const RETURN = 0.94;

/** Points for one hit, by mallet. */
export const stakes = [1, 2, 5, 10, 50];

/** From the rat to the pig: how often it pays the hit that catches it, and the seconds that it stands. */
export const animals = [
  { multiple: 3, stands: 6 },
  { multiple: 4, stands: 6 },
  { multiple: 6, stands: 6 },
  { multiple: 5, stands: 5 },
  { multiple: 12, stands: 7 },
  { multiple: 8, stands: 6 },
  { multiple: 9, stands: 6 },
  { multiple: 10, stands: 6 },
  { multiple: 15, stands: 7 },
  { multiple: 20, stands: 7 },
  { multiple: 30, stands: 8 },
  { multiple: 50, stands: 8 },
];

/** How many hits find a tile. */
export const TILE_SHARE = 0.05;

/** Dragons and winds: few enough that sets come together. */
export const tiles = [0x41, 0x42, 0x45, 0x46, 0x47];

/** What a set pays, by how often its tiles are alike: the highest number first. */
const sets = new Map([
  ['4', 50],
  ['31', 8],
  ['22', 5],
]);

export function multipleOf(set: readonly number[]): number {
  const alike = tiles.map((tile) => set.filter((one) => one === tile).length).filter(Boolean);
  return sets.get(alike.sort((a, b) => b - a).join('')) ?? 0;
}
