import { Gamelogic as TileLogic } from '../../mahjong/Gamelogic';
import {
  GET_MAH_TYPE,
  GET_MAH_VALUE,
  INVALID_MAH,
  IS_FENGMAH,
  IS_JIANMAH,
  IS_NUMMAH,
  MAKE_MAH,
} from '../../mahjong/tiles';

/** Tiles that follow on each other in a ring, from the lowest to the highest value. */
const RINGS = [
  { holds: IS_NUMMAH, low: 1, high: 9 },
  { holds: IS_FENGMAH, low: 1, high: 4 },
  { holds: IS_JIANMAH, low: 5, high: 7 },
];

export class Gamelogic extends TileLogic {
  /** Brings a number into the range by whole turns. Unlike the operator % it never returns a negative one. */
  GetRemainder(number: number, low: number, high: number) {
    const size = high - low + 1;
    return ((number % size) + size) % size;
  }

  /** The tile some steps after this one. The wild tile is one step after the tile that was turned over. */
  GetMahByOffSet(tile: number, offset: number) {
    const ring = RINGS.find(({ holds }) => holds(tile));
    if (!ring) return INVALID_MAH;
    const { low, high } = ring;
    const steps = this.GetRemainder(GET_MAH_VALUE(tile) - low + offset, low, high);
    return MAKE_MAH(GET_MAH_TYPE(tile), low + steps);
  }
}

export const m_Logic = new Gamelogic();
