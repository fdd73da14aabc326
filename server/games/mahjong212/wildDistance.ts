import { MAH_BAI_BAN } from '../../../src/mahjong/tileNames';
import { IS_VALID_MAH } from '../../../src/mahjong/tiles';
import { distance } from '../mahjong/distance';

/** The distance of a hand with wild tiles. The white dragon counts as the tile whose face is wild. */
export function wildDistance(hand: readonly number[], wild: number) {
  if (!IS_VALID_MAH(wild)) return distance(hand);
  const others = hand.filter((tile) => tile !== wild);
  const faces = others.map((tile) => (tile === MAH_BAI_BAN ? wild : tile));
  return distance(faces, hand.length - others.length);
}
