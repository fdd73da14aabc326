import { INVALID_BYTECHAIR } from '../../cards/bombCodes';
import { BombData } from '../../cards/bombs/BombData';
import { MAX_OUTCARD_COUNT, MAX_PLAYER } from './GameDefine115';

export { INVALID_BYTECHAIR } from '../../cards/bombCodes';

/** The places on the screen. East is at the left, West at the right; the own seat lies south. */
export enum ViewDirection {
  enDirectionError = -1,
  enDirectionNorth,
  enDirectionEast,
  enDirectionSouth,
  enDirectionWest,
  enDirectionTop,
  enDirectionCount,
}

const {
  enDirectionError,
  enDirectionNorth,
  enDirectionEast,
  enDirectionSouth,
  enDirectionWest,
  enDirectionTop,
} = ViewDirection;

/** By the number of players: who sits where, from the own chair on. */
const views: Readonly<Record<number, readonly ViewDirection[]>> = {
  2: [enDirectionSouth, enDirectionWest],
  3: [enDirectionSouth, enDirectionWest, enDirectionEast],
  4: [enDirectionSouth, enDirectionWest, enDirectionTop, enDirectionEast],
  5: [enDirectionSouth, enDirectionWest, enDirectionTop, enDirectionNorth, enDirectionEast],
};

/** What belongs to the hand that is played, and who plays it. */
export class GameData extends BombData {
  /** Chairs at this table; 0 before the server has told. */
  m_nRealGamePlayer = 0;

  constructor() {
    super(MAX_PLAYER, MAX_OUTCARD_COUNT);
  }

  /** Chairs that the table does not have repeat the places of the others. */
  GetDirectionFromChair(chair: number): ViewDirection {
    const { m_bMyChair: own, m_nRealGamePlayer: players } = this;
    if (own === INVALID_BYTECHAIR) return enDirectionError;
    const places = (chair - own + MAX_PLAYER * players) % players;
    return views[players]?.[places] ?? enDirectionError;
  }
}
