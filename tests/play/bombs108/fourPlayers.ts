import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game108/common/GameMessage108';
import { rules108 } from '../../../src/Game108/common/rules108';
import type { Kind } from '../bombs/BombPlayer';

/** Players who declare now and then to play alone against the others. */
export const fourPlayers: Kind = {
  players: ids.GAME_PLAYER,
  rules: rules108,
  records: ids,
  answer: (_buttons, _int_chair_id, random) => [
    ids.SUB_S_WRAP_CARDS,
    fill(ids.struct_wrap_cards, { _int_chair_id, _int_wrap_kind: Number(random() < 0.05) }),
  ],
};
