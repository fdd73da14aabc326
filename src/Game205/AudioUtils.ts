import { MAH_SUO_YI } from '../mahjong/tileNames';
import { mahjongAudio } from '../mahjong/widgets/mahjongAudio';
import { anyOf, type Speaker, speaker, type Word } from '../mahjong/widgets/voices';
import { PlayerAction } from './common/GameData';
import { EndTYPE } from './common/GameMessage';

type Call = (who: Speaker, tile: number) => [word: Word, recording: number];
const chow: Call = (who) => ['chi', who === 'male' ? 0 : anyOf(2)];
/** Which recording tells what set was laid out: three dragons, four winds, or both. */
const laidOutSets: Record<number, number> = { 3: 3, 4: 2, 7: 1 };

const calls: Partial<Record<number, Call>> = {
  [PlayerAction.AT_QCHOW]: chow,
  [PlayerAction.AT_ZCHOW]: chow,
  [PlayerAction.AT_HCHOW]: chow,
  [PlayerAction.AT_PENG]: () => ['peng', anyOf(3)],
  [PlayerAction.AT_AKONG]: () => ['gang', 0],
  [PlayerAction.AT_BKONG]: () => ['gang', 1],
  [PlayerAction.AT_MKONG]: () => ['gang', 2],
  [PlayerAction.AT_SHAO]: () => ['shao', 0],
  [PlayerAction.AT_TAN1]: (_, set) => ['Tan', laidOutSets[set] ?? 4],
  [PlayerAction.AT_TAN2]: (_, tile) => ['Tan', tile === MAH_SUO_YI ? 0 : 5],
};

export class AudioUtils extends mahjongAudio('Canvas/AudioNode') {
  static override id = 'AudioUtils';

  /** Other actions, and several at once, are not called. */
  static PlayActionEffect(gender: number, action: number, tile: number): void {
    const who = speaker(gender);
    const call = calls[action]?.(who, tile);
    if (call) AudioUtils.play(`${who}${call[0]}`, call[1]);
  }

  static PlayHuEffect(gender: number, end: number): void {
    AudioUtils.play(`${speaker(gender)}${end === EndTYPE.FANGPAO ? 'hu' : 'zimo'}`, 0);
  }
}
