export const copies = (tiles: readonly number[], tile: number) =>
  tiles.filter((other) => other === tile).length;

/** The tiles with one copy of `tile` less. */
export function without(tiles: readonly number[], tile: number) {
  const place = tiles.indexOf(tile);
  return tiles.filter((_, at) => at !== place);
}
