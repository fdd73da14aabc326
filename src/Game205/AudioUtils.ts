/*
 * Adds the game's calls for laid-out tiles to the shared mahjong sounds. Each entry turns an
 * action into the name of a list in the audio prefab and an index into it.
 */
import { MAH_SUO_YI } from '../mahjong/tileNames';
import type { usualCalls } from '../mahjong/widgets/sounds/calls';
import { mahjongAudio } from '../mahjong/widgets/sounds/mahjongAudio';
import { PlayerAction } from './common/GameData';

/** The recording for a laid-out set: three dragons, four winds, or both. */
const laidOutSets: Record<number, number> = { 3: 3, 4: 2, 7: 1 };

/**
 * The indices follow the order of the prefab's lists. Set 7 gives 1, 七星; a set without an entry
 * falls back to 4, 摊牌.
 */
const calls = {
  [PlayerAction.AT_SHAO]: () => ['shao', 0],
  [PlayerAction.AT_TAN1]: (_, set) => ['Tan', laidOutSets[set] ?? 4],
  [PlayerAction.AT_TAN2]: (_, tile) => ['Tan', tile === MAH_SUO_YI ? 0 : 5],
} satisfies typeof usualCalls;

export class AudioUtils extends mahjongAudio('Canvas/AudioNode', { calls }) {
  static override id = 'AudioUtils';
}
