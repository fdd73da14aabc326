import { type FanMah, FanMahType } from '../fans/splits';
import { ComboMahFlag, type Meld } from '../melds';
import { MAKE_MAH } from '../tiles';

const TYPES = ' dcbhf';

/** Tiles as text, the values before the type: "123d 55h" is dots 1 to 3 and two red dragons. */
export const tiles = (text: string) =>
  text
    .split(' ')
    .flatMap((run) => [...run.slice(0, -1)].map((value) => MAKE_MAH(TYPES.indexOf(run.slice(-1)), +value)));

const isRun = ([first, second]: number[]) => first !== second;

/** The groups of a split hand: "123d 555b 11h". */
export const groups = (text: string): FanMah[] =>
  split(text)
    .map(tiles)
    .map((bMah) => {
      if (bMah.length === 2) return { bType: FanMahType.FMT_JIANG, bMah };
      return { bType: isRun(bMah) ? FanMahType.FMT_SHUN : FanMahType.FMT_KE, bMah };
    });

/** Melds on the table: "123d 555b 1111h", a concealed kong as "*1111h". */
export const melds = (text: string): Meld[] =>
  split(text).map((part) => {
    const bMahs = tiles(part.replace('*', ''));
    if (isRun(bMahs)) return { enFlag: ComboMahFlag.CMF_QCHOW, bMahs };
    if (bMahs.length === 3) return { enFlag: ComboMahFlag.CMF_PUNG, bMahs };
    return { enFlag: part.startsWith('*') ? ComboMahFlag.CMF_AKONG : ComboMahFlag.CMF_BKONG, bMahs };
  });

const split = (text: string) => text.split(' ').filter(Boolean);
