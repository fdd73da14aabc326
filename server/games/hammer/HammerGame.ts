import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game315/common/GameMessage315';
import type { Packet } from '../../wire/packet';
import { bookFor } from '../arcade';
import type { GameMessage, GameTable, TableGame, Viewer } from '../TableGame';
import { Hammerers } from './Hammerers';
import { Holes } from './Holes';
import { animals, hitsFor, stakes } from './odds';
import { TileSets } from './TileSets';

/**
 * Seconds that clients wait for the server's message beyond an animal's time, before they let it go by
 * themselves.
 */
const PATIENCE = 3;

/** Ten holes with an animal each. Every hit costs its stake, and may catch the animal. */
export class HammerGame implements TableGame {
  readonly status = 100;
  readonly holes = new Holes(this.table);
  readonly tiles = new TileSets(this.table);
  private readonly hammerers = new Hammerers(this.table, this);

  constructor(readonly table: GameTable) {}

  startHand() {
    this.holes.start();
    this.hammerers.start();
  }

  show({ chair, isOnlooker }: Viewer) {
    const messages: GameMessage[] = [
      [ids.SUB_S_GAME_CONFIG, this.configuration],
      [ids.SUB_S_GAME_TOTAL_DATA, fill(ids.struct_game_total_data, { int_total_data: this.holes.residents })],
    ];
    if (!isOnlooker) messages.push(this.tiles.message(chair));
    return { snapshot: new ids.CMD_S_StatusPlay(), messages };
  }

  /** A player who leaves for good loses the tiles; after a lost line they are still there. */
  presenceChanged(chair: number) {
    if (this.table.isAbsent(chair)) this.tiles.forget(chair);
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub !== ids.SUB_C_GAME_HIT_MARK) return;
    const { int_index, int_mark_id, int_MalletType } = packet.read(ids.struct_game_hit_mark);
    this.hit(chair, int_index, int_mark_id, int_MalletType);
  }

  /**
   * Pays for the hit and may catch the animal. A hit that comes too late, after the animal has gone, costs
   * nothing.
   */
  hit(chair: number, hole: number, animal: number, mallet: number) {
    const { table } = this;
    const points = stakes[mallet - 1];
    if (!points || this.holes.residentOf(hole) !== animal) return;
    const stake = points * table.rules.df;
    if (table.purse(chair) < stake) return;
    const mark = { int_chair_id: chair, int_mark_id: animal, int_index: hole, int_MalletType: mallet };
    table.tell(ids.SUB_C_GAME_HIT_MARK, fill(ids.struct_game_hit_mark, mark));
    this.pay(chair, -points);
    if (table.random() * hitsFor(animal) < 1) {
      const { pays } = animals[animal];
      this.pay(chair, points * pays);
      this.catch(chair, hole, animal, mallet, stake * pays);
    }
    if (!table.isAbsent(chair)) this.pay(chair, points * this.tiles.hit(chair, mallet, hole, stake));
    table.tellPurse(chair);
  }

  private catch(chair: number, hole: number, animal: number, mallet: number, gold: number) {
    const caught = {
      int_chair_id: chair,
      int_index: hole,
      int_mark_id: animal,
      int_gold: gold,
      int_mallet_type: mallet,
    };
    this.table.tell(ids.SUB_S_GAME_HIT_ANI, fill(ids.struct_game_hit_ani, caught));
    this.holes.catch(hole);
  }

  private pay(chair: number, points: number) {
    if (points) bookFor(this.table, chair, points);
  }

  private get configuration() {
    return fill(ids.struct_game_config, {
      int_Mallet_value: stakes.map((stake) => stake * this.table.rules.df),
      int_ani_mul: animals.map(({ pays }) => pays),
      int_stand_time: animals.map(({ stands }) => stands + PATIENCE),
      int_aim_time: 10,
    });
  }
}
