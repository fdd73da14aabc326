import { MAH_BAI_BAN } from './tileNames';
import { GET_MAH_TYPE, INVALID_MAH, IS_FENGMAH, IS_JIANMAH, IS_VALID_MAH, MAH_INDEX_COUNT } from './tiles';

/**
 * Counts, sorts and takes out tiles. Each game has an instance of its own, because it holds the wild tile.
 * Every operation looks only at the first `count` entries of a list.
 */
export class Gamelogic {
  m_bCaiShen = INVALID_MAH;

  SetCaiShen(tile: number) {
    this.m_bCaiShen = tile;
  }

  /** The wild tile ranks below all others, and the white dragon takes the place that it left. */
  GetLogicValue(tile: number) {
    if (!IS_VALID_MAH(this.m_bCaiShen)) return tile;
    if (tile === this.m_bCaiShen) return 0;
    return tile === MAH_BAI_BAN ? this.m_bCaiShen : tile;
  }

  RandMah(tiles: number[], count: number) {
    if (count < 2) return;
    const place = () => Math.floor(Math.random() * count);
    for (let swap = 0; swap < 1000; swap++) {
      const [a, b] = [place(), place()];
      [tiles[a], tiles[b]] = [tiles[b], tiles[a]];
    }
  }

  SortMah(tiles: number[], count: number) {
    sortFirst(tiles, count, (tile) => this.GetLogicValue(tile));
  }

  /** As `SortMah`, but the wild tile stays at its own face. */
  SortMah2(tiles: number[], count: number) {
    sortFirst(tiles, count, (tile) => (tile === this.m_bCaiShen ? tile : this.GetLogicValue(tile)));
  }

  /** As `SortMah`, but the tiles of one type come last. */
  SortMah3(tiles: number[], count: number, type: number) {
    const last = (tile: number) => (GET_MAH_TYPE(tile) === type ? 256 : 0);
    sortFirst(tiles, count, (tile) => last(tile) + this.GetLogicValue(tile));
  }

  DeleteMah(tiles: number[], count: number, tile: number) {
    const at = tiles.indexOf(tile);
    if (at < 0 || at >= count) return false;
    tiles.splice(at, 1);
    return true;
  }

  /** Takes tiles out. It stops at the first one that is missing; those before it stay out. */
  DeleteMahs(tiles: number[], count: number, taken: readonly number[], takenCount: number) {
    if (takenCount > count) return false;
    return taken.slice(0, takenCount).every((tile, i) => this.DeleteMah(tiles, count - i, tile));
  }

  GetMahCount(tiles: readonly number[], count: number, tile: number) {
    return tiles.slice(0, count).filter((other) => other === tile).length;
  }

  GetMahCountByValue(tiles: readonly number[], count: number, value: number) {
    return tiles.slice(0, count).filter((tile) => this.GetLogicValue(tile) === value).length;
  }

  GetMahCountByType(tiles: readonly number[], count: number, type: number) {
    return tiles.slice(0, count).filter((tile) => GET_MAH_TYPE(tile) === type).length;
  }

  /** How many of the three suits occur. */
  GetMahTypeCount(tiles: readonly number[], count: number) {
    return [1, 2, 3].filter((type) => this.GetMahCountByType(tiles, count, type) > 0).length;
  }

  /** Counts the tiles by their byte into a table of `MAH_INDEX_COUNT` entries. */
  SwitchToIndex(tiles: readonly number[], count: number, table: number[]) {
    countInto(table, tiles.slice(0, count));
  }

  /** Counts the tiles by their logic value. */
  SwitchToIndex2(tiles: readonly number[], count: number, table: number[]) {
    countInto(
      table,
      tiles.slice(0, count).map((tile) => this.GetLogicValue(tile)),
    );
  }

  GetGangNum(tiles: readonly number[], count: number) {
    return countTiles(tiles, count).filter((copies) => copies === 4).length;
  }

  GetDoubleCount(tiles: readonly number[], count: number) {
    return countTiles(tiles, count).filter((copies) => copies >= 2).length;
  }

  /** 4 for all four winds plus 3 for all three dragons. */
  HasQiXing(tiles: readonly number[], count: number) {
    const faces = [...new Set(tiles.slice(0, count))];
    const [winds, dragons] = [faces.filter(IS_FENGMAH).length, faces.filter(IS_JIANMAH).length];
    return (winds === 4 ? 4 : 0) + (dragons === 3 ? 3 : 0);
  }
}

/** How often each tile byte occurs among the first `count` tiles. */
export function countTiles(tiles: readonly number[], count: number) {
  const table: number[] = [];
  countInto(table, tiles.slice(0, count));
  return table;
}

/** Empty places (255) lie beyond the table and are not counted. */
function countInto(table: number[], positions: readonly number[]) {
  for (let i = 0; i < MAH_INDEX_COUNT; i++) table[i] = 0;
  for (const position of positions) if (position < MAH_INDEX_COUNT) table[position]++;
}

function sortFirst(tiles: number[], count: number, key: (tile: number) => number) {
  const sorted = tiles.slice(0, count).sort((a, b) => key(a) - key(b));
  tiles.splice(0, sorted.length, ...sorted);
}
