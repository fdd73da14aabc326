import { MAH_SUO_YI } from '../mahjong/tileNames';
import { mahjongAudio } from '../mahjong/widgets/sounds/mahjongAudio';
import { PlayerAction } from './common/GameData';

/** The recording for a laid-out set: three dragons, four winds, or both. */
const laidOutSets: Record<number, number> = { 3: 3, 4: 2, 7: 1 };

const calls = {
  [PlayerAction.AT_SHAO]: () => ['shao', 0],
  [PlayerAction.AT_TAN1]: (_, set) => ['Tan', laidOutSets[set] ?? 4],
  [PlayerAction.AT_TAN2]: (_, tile) => ['Tan', tile === MAH_SUO_YI ? 0 : 5],
} satisfies Parameters<typeof mahjongAudio>[1];

export class AudioUtils extends mahjongAudio('Canvas/AudioNode', calls) {
  static override id = 'AudioUtils';
}
