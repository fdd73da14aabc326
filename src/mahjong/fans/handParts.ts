import { isChow, isConcealedKong, isPung, type Meld } from '../melds';
import { type FanMah, FanMahType } from './splits';

const { FMT_JIANG, FMT_SHUN, FMT_KE } = FanMahType;

/** A meld on the table or a group of the split hand. Most tests treat both alike. */
interface Part {
  isRun: boolean;
  /** Three or four equal tiles. */
  isSet: boolean;
  isPair: boolean;
  isConcealed: boolean;
  first: number;
  last: number;
}

export type HandTest = (
  melds: readonly Meld[],
  meldCount: number,
  groups: readonly FanMah[],
  groupCount: number,
) => boolean;

const meldPart = (meld: Meld): Part => ({
  isRun: isChow(meld),
  isSet: isPung(meld),
  isPair: false,
  isConcealed: isConcealedKong(meld),
  first: meld.bMahs[0],
  last: meld.bMahs[2],
});

const groupPart = ({ bType, bMah }: FanMah): Part => ({
  isRun: bType === FMT_SHUN,
  isSet: bType === FMT_KE,
  isPair: bType === FMT_JIANG,
  isConcealed: true,
  first: bMah[0],
  last: bMah[bType === FMT_JIANG ? 0 : 2],
});

/** Makes a test that sees melds and groups as one hand. */
export const hand =
  (test: (parts: Part[]) => boolean): HandTest =>
  (melds, meldCount, groups, groupCount) =>
    test([...melds.slice(0, meldCount).map(meldPart), ...groups.slice(0, groupCount).map(groupPart)]);

/** Tests the lowest tile of every run. */
export const runs = (test: (starts: number[]) => boolean) =>
  hand((parts) => test(parts.filter((part) => part.isRun).map((part) => part.first)));

/** Tests the tile of every set. */
export const sets = (test: (tiles: number[]) => boolean) =>
  hand((parts) => test(parts.filter((part) => part.isSet).map((part) => part.first)));

/**
 * Whether some tile is in the list together with the tiles that many steps above it. Steps
 * never reach another suit.
 */
export const hasLadder = (tiles: readonly number[], ...steps: number[]) =>
  tiles.some((tile) => steps.every((step) => tiles.includes(tile + step)));
export const hasEqual = (tiles: readonly number[], number: number) =>
  tiles.some((tile) => tiles.filter((other) => other === tile).length === number);
