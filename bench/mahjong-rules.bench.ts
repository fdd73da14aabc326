import { FanEvaluator } from '../src/mahjong/fans/FanEvaluator';
import type { FanMah } from '../src/mahjong/fans/splits';
import { Gamelogic } from '../src/mahjong/Gamelogic';
import { tiles } from '../src/mahjong/testing/hands';
import { medianMs } from './measure';

/** Time for a frame at 120 Hz. A check for a win has to take less. */
const FRAME_MS = 8;

const [WILD] = tiles('5b');
/** The hand with four wild tiles that can be split in the most ways. */
const HAND_14 = tiles('2233334444d 5555b');
const HAND_17 = tiles('3333444455566d 5555b');
const NO_WIN = tiles('147d 258c 147h 9d 5555b');

export default {
  name: 'Mahjong rules',
  run() {
    const logic = new Gamelogic();
    logic.SetCaiShen(WILD);
    const evaluator = new FanEvaluator({}, logic);
    const winCheck = (hand: number[]) => () => {
      const splits: FanMah[][] = [];
      return evaluator.IsPiHu(hand, hand.length, splits);
    };
    return [
      { label: 'win check, 14 tiles with four wild', run: winCheck(HAND_14) },
      { label: 'win check, 17 tiles with four wild', run: winCheck(HAND_17) },
      { label: 'win check, four wild tiles are not enough', run: winCheck(NO_WIN) },
    ].map(({ label, run }) => ({ label, ms: medianMs(run), limit: FRAME_MS }));
  },
};
