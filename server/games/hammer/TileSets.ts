import { fill } from '../../../src/base/record';
import {
  MALLETS,
  SET_SIZE,
  SUB_S_GAME_AWARD_DATA,
  SUB_S_GAME_MAH_DATA,
  struct_game_award_data,
  struct_game_mah_data,
} from '../../../src/Game315/common/GameMessage315';
import type { GameMessage, GameTable } from '../TableGame';
import { HITS_FOR_TILE, multipleOf, tiles } from './odds';

const none = () => Array.from({ length: MALLETS }, (): number[] => []);

/**
 * The tiles that players find with some of their hits. Four that were found with the same mallet are a set,
 * which may win.
 */
export class TileSets {
  /** By chair and mallet. */
  private readonly found: number[][][];

  constructor(private readonly table: GameTable) {
    this.found = Array.from({ length: table.chairs }, none);
  }

  forget(chair: number) {
    this.found[chair] = none();
  }

  message(chair: number, nIndex = 0, isAni = 0): GameMessage {
    const sets = this.found[chair] ?? none();
    const nCount = sets.map(({ length }) => length);
    return [SUB_S_GAME_MAH_DATA, fill(struct_game_mah_data, { nCount, bMah: sets, nIndex, isAni })];
  }

  /** Perhaps finds a tile. Returns what a set completed by it wins, in stakes. */
  hit(chair: number, mallet: number, hole: number, stake: number): number {
    const { table } = this;
    if (table.random() * HITS_FOR_TILE >= 1) return 0;
    const sets = this.found[chair];
    const set = sets[mallet - 1];
    if (set.length === SET_SIZE) set.length = 0;
    set.push(tiles[Math.floor(table.random() * tiles.length)]);
    this.tell(chair, this.message(chair, hole, 1));
    if (set.length < SET_SIZE) return 0;
    const nAwardMul = multipleOf(set);
    const award = fill(struct_game_award_data, { nAwardMul, nAwardGold: nAwardMul * stake });
    this.tell(chair, [SUB_S_GAME_AWARD_DATA, award]);
    return nAwardMul;
  }

  /** Only the player sees the tiles. */
  private tell(chair: number, message: GameMessage) {
    this.table.tellEach((viewer) => (viewer.chair === chair && !viewer.isOnlooker ? message : undefined));
  }
}
