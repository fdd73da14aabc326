import { GET_MAH_VALUE, IS_NUMMAH } from '../tiles';
import { type FanMah, FanMahType } from './splits';

/** Tests which kind of wait the winning tile ended. */
type WaitTest = (groups: readonly FanMah[], groupCount: number, tile: number) => boolean;

const runsOf = (groups: readonly FanMah[], groupCount: number) =>
  groups.slice(0, groupCount).filter((group) => group.bType === FanMahType.FMT_SHUN);

/** The three of 1-2-3 or the seven of 7-8-9, unless the tile could as well stand in another run. */
export const IsBianZhang: WaitTest = (groups, groupCount, tile) => {
  const value = GET_MAH_VALUE(tile);
  if (!IS_NUMMAH(tile) || (value !== 3 && value !== 7)) return false;
  const runs = runsOf(groups, groupCount);
  const isAtEdge = ({ bMah }: FanMah) => [1, 7].includes(GET_MAH_VALUE(bMah[0]));
  if (runs.some((run) => !isAtEdge(run) && run.bMah.includes(tile))) return false;
  return runs.some((run) => isAtEdge(run) && run.bMah[value === 3 ? 2 : 0] === tile);
};

/** The middle tile of a run. */
export const IsKanZhang: WaitTest = (groups, groupCount, tile) =>
  IS_NUMMAH(tile) && runsOf(groups, groupCount).some((run) => run.bMah[1] === tile);

export const IsKaWuXing: WaitTest = (groups, groupCount, tile) =>
  GET_MAH_VALUE(tile) === 5 && IsKanZhang(groups, groupCount, tile);

/** Whether the hand's last tile made the pair. */
export const IsDanDiaoJiang = (
  tiles: readonly number[],
  count: number,
  groups: readonly FanMah[],
  groupCount: number,
) =>
  groups
    .slice(0, groupCount)
    .some((group) => group.bType === FanMahType.FMT_JIANG && group.bMah[0] === tiles[count - 1]);
