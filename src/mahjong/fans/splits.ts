import { MAH_BAI_BAN } from '../tileNames';
import { enumMahType, GET_MAH_TYPE, GET_MAH_VALUE, IS_VALID_MAH } from '../tiles';

export enum FanMahType {
  /** The pair. */
  FMT_JIANG,
  /** Three tiles of one suit in a row, lowest first. */
  FMT_SHUN,
  /** Three equal tiles. */
  FMT_KE,
  FMT_GANG,
}

/** One group of a concealed hand that is split into sets and a pair. */
export interface FanMah {
  bType: FanMahType;
  bMah: number[];
}

const { FMT_JIANG, FMT_SHUN, FMT_KE } = FanMahType;
/** Stands for a wild tile in a group of the search. */
const WILD = 0;

/**
 * Visits every way to split the counted tiles into sets and at most one pair, until `visit` answers true.
 * The wild tiles in hand are counted at place 0 meanwhile; a face-down tile, which is counted there too, fits no
 * group. The table is whole again afterwards.
 */
export function visitSplits(
  counts: number[],
  hasPair: boolean,
  wilds: number,
  visit: (groups: FanMah[]) => boolean,
) {
  if (counts[WILD] > 0) return;
  const groups: FanMah[] = [];

  const search = (from: number, hasPair: boolean): boolean => {
    let tile = from;
    while (tile < counts.length && counts[tile] === 0) tile++;
    if (tile >= counts.length) {
      const rest = groupOfWilds(counts[WILD], hasPair);
      return rest !== undefined && visit([...groups, ...rest]);
    }
    return groupsWith(tile, counts, hasPair).some((group) => place(group, tile, hasPair));
  };

  const place = (group: FanMah, from: number, hasPair: boolean) => {
    for (const tile of group.bMah) counts[tile]--;
    groups.push(group);
    const isEnough =
      group.bMah.every((tile) => counts[tile] >= 0) && search(from, hasPair || group.bType === FMT_JIANG);
    groups.pop();
    for (const tile of group.bMah) counts[tile]++;
    return isEnough;
  };

  counts[WILD] = wilds;
  search(1, hasPair);
  counts[WILD] = 0;
}

/** The groups that the lowest tile left could stand in, those with the fewest wild tiles first. */
function groupsWith(tile: number, counts: readonly number[], hasPair: boolean): FanMah[] {
  const groups = [
    { bType: FMT_KE, bMah: [tile, tile, tile] },
    { bType: FMT_KE, bMah: [tile, tile, WILD] },
    { bType: FMT_KE, bMah: [tile, WILD, WILD] },
  ];
  if (!hasPair) {
    groups.push({ bType: FMT_JIANG, bMah: [tile, tile] }, { bType: FMT_JIANG, bMah: [tile, WILD] });
  }
  if (GET_MAH_TYPE(tile) >= enumMahType.MT_ZI) return groups;
  for (const lowest of [tile, tile - 1, tile - 2]) {
    const value = GET_MAH_VALUE(tile) - tile + lowest;
    if (value < 1 || value > 7) continue;
    const bMah = [lowest, lowest + 1, lowest + 2].map((place) => (counts[place] > 0 ? place : WILD));
    groups.push({ bType: FMT_SHUN, bMah });
  }
  return groups;
}

/** The groups that the left-over wild tiles make; undefined when they fit into none. */
function groupOfWilds(wilds: number, hasPair: boolean): FanMah[] | undefined {
  if (wilds === 0) return [];
  if (wilds === 2 && !hasPair) return [{ bType: FMT_JIANG, bMah: [WILD, WILD] }];
  if (wilds === 3) return [{ bType: FMT_KE, bMah: [WILD, WILD, WILD] }];
}

/**
 * The groups in real tiles. What was counted at the wild tile's own place was a white dragon, and the wild tiles
 * show their own face wherever they stand.
 */
export function withRealTiles(groups: readonly FanMah[], wildTile: number) {
  if (!IS_VALID_MAH(wildTile)) return [...groups];
  const real = (tile: number) => (tile === wildTile ? MAH_BAI_BAN : tile === WILD ? wildTile : tile);
  return groups.map(({ bType, bMah }) => ({ bType, bMah: bMah.map(real) }));
}
