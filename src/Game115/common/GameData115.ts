import { INVALID_BYTECHAIR, ViewDirection } from '../../cards/bombCodes';
import { BombData } from '../../cards/bombs/BombData';
import { MAX_OUTCARD_COUNT, MAX_PLAYER } from './GameDefine115';

export { INVALID_BYTECHAIR, ViewDirection } from '../../cards/bombCodes';

const {
  enDirectionError,
  enDirectionNorth,
  enDirectionEast,
  enDirectionSouth,
  enDirectionWest,
  enDirectionTop,
} = ViewDirection;

/** Seats by number of players, starting with the own chair. */
const views: Readonly<Record<number, readonly ViewDirection[]>> = {
  2: [enDirectionSouth, enDirectionWest],
  3: [enDirectionSouth, enDirectionWest, enDirectionEast],
  4: [enDirectionSouth, enDirectionWest, enDirectionTop, enDirectionEast],
  5: [enDirectionSouth, enDirectionWest, enDirectionTop, enDirectionNorth, enDirectionEast],
};

/** The data of the current hand and its players. */
export class GameData extends BombData {
  /** Number of chairs at this table; 0 until the server sends it. */
  m_nRealGamePlayer = 0;

  constructor() {
    super(MAX_PLAYER, MAX_OUTCARD_COUNT);
  }

  /** The view of a chair. Chairs beyond the number of players give the views of others. */
  GetDirectionFromChair(chair: number) {
    const { m_bMyChair: own, m_nRealGamePlayer: players } = this;
    if (own === INVALID_BYTECHAIR) return enDirectionError;
    const places = (chair - own + MAX_PLAYER * players) % players;
    return views[players]?.[places] ?? enDirectionError;
  }
}
