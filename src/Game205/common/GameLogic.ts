import { Gamelogic } from '../../mahjong/Gamelogic';

export { Gamelogic };

/** This game plays without a wild tile. */
export const m_Logic = new Gamelogic();
