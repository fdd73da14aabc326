import * as ids from '../../../src/Game315/common/GameMessage315';
import type { Cancel } from '../../clock';
import { fill, type Packet } from '../../wire/packet';
import type { GameMessage, GameTable, TableGame, Viewer } from '../TableGame';
import { Hammerers } from './Hammerers';
import { animals, RETURN, stakes } from './odds';
import { TileSets } from './TileSets';

/** After an animal was caught, for coins and dust to settle. */
const EMPTY_SECONDS = 1.6;

/** Ten holes with an animal each. Every hit costs its stake, and may catch whoever stands there. */
export class HammerGame implements TableGame {
  readonly status = 100;
  /** By hole: who lives there, or was caught there last. */
  private readonly residents: number[] = Array.from({ length: ids.HOLES }, () => this.anyAnimal());
  private readonly emptyHoles = new Set<number>();
  private readonly moves: (Cancel | undefined)[] = [];
  private readonly tiles = new TileSets(this.table);
  private readonly hammerers = new Hammerers(this.table, this);

  constructor(readonly table: GameTable) {}

  startHand() {
    for (let hole = 0; hole < ids.HOLES; hole++) this.moveLater(hole);
    this.hammerers.start();
  }

  show({ chair, isOnlooker }: Viewer) {
    const messages: GameMessage[] = [
      [ids.SUB_S_GAME_CONFIG, this.configuration],
      [ids.SUB_S_GAME_TOTAL_DATA, fill(ids.struct_game_total_data, { int_total_data: this.residents })],
    ];
    if (!isOnlooker) messages.push(this.tiles.message(chair));
    return { snapshot: new ids.CMD_S_StatusPlay(), messages };
  }

  /** The tiles of a lost line wait for it; those of whoever leaves are gone. */
  presenceChanged(chair: number) {
    this.table.after(0, () => {
      if (this.table.isAbsent(chair)) this.tiles.forget(chair);
    });
  }

  /** Undefined while nobody is there. */
  residentOf(hole: number): number | undefined {
    return this.emptyHoles.has(hole) ? undefined : this.residents[hole];
  }

  receive(chair: number, packet: Packet) {
    if (packet.sub !== ids.SUB_C_GAME_HIT_MARK) return;
    const { int_index, int_mark_id, int_MalletType } = packet.read(ids.struct_game_hit_mark);
    this.hit(chair, int_index, int_mark_id, int_MalletType);
  }

  /** Costs nothing when the animal is no longer there. */
  hit(chair: number, hole: number, animal: number, mallet: number) {
    const { table } = this;
    const points = stakes[mallet - 1];
    if (!points || this.residentOf(hole) !== animal) return;
    const stake = points * table.rules.df;
    if (table.purse(chair) < stake) return;
    const mark = { int_chair_id: chair, int_mark_id: animal, int_index: hole, int_MalletType: mallet };
    table.tell(ids.SUB_C_GAME_HIT_MARK, fill(ids.struct_game_hit_mark, mark));
    this.pay(chair, -points);
    const { multiple } = animals[animal]!;
    if (table.random() < RETURN / multiple) {
      this.pay(chair, points * multiple);
      this.catch(chair, hole, animal, mallet, stake * multiple);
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
    this.emptyHoles.add(hole);
    this.moves[hole]?.();
    this.moves[hole] = this.table.after(EMPTY_SECONDS, () => this.moveIn(hole, ids.RefreshType.AtOnce));
  }

  private moveIn(hole: number, type: ids.RefreshType) {
    const animal = this.anyAnimal();
    this.residents[hole] = animal;
    this.emptyHoles.delete(hole);
    const news = { int_index: hole, int_reflash_data: animal, type };
    this.table.tell(ids.SUB_S_GAME_REFLSH_ONE_DATA, fill(ids.struct_game_reflsh_one_data, news));
    this.moveLater(hole);
  }

  /** Nobody stays for ever. */
  private moveLater(hole: number) {
    const seconds = 12 + 20 * this.table.random();
    this.moves[hole] = this.table.after(seconds, () => this.moveIn(hole, ids.RefreshType.After));
  }

  private anyAnimal() {
    return Math.floor(this.table.random() * animals.length);
  }

  private pay(chair: number, points: number) {
    if (points)
      this.table.book(Array.from({ length: this.table.chairs }, (_, i) => (i === chair ? points : 0)));
  }

  private get configuration() {
    return fill(ids.struct_game_config, {
      int_Mallet_value: stakes.map((stake) => stake * this.table.rules.df),
      int_ani_mul: animals.map(({ multiple }) => multiple),
      int_stand_time: animals.map(({ stands }) => stands),
      int_aim_time: 10,
    });
  }
}
