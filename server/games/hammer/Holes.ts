import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game315/common/GameMessage315';
import type { Cancel } from '../../clock';
import type { GameTable } from '../TableGame';
import { animals } from './odds';

/** After an animal was caught, for coins and dust to settle. */
const EMPTY_SECONDS = 1.6;
/** An animal's way up, and before that another one's way down. */
const UP_SECONDS = 0.25;
const CHANGE_SECONDS = 1.05;
/** How many of those who go down come up again themselves. */
const FAITHFUL = 0.6;

/** The animals of the ten holes. They come and go on the server's word, so that everybody sees the same ones. */
export class Holes {
  /** Who stands there, or comes next. */
  readonly residents: number[];
  private readonly isStanding: boolean[] = [];
  private readonly moves: (Cancel | undefined)[] = [];

  constructor(private readonly table: GameTable) {
    this.residents = Array.from({ length: ids.HOLES }, () => this.anyAnimal());
  }

  /** All are there, and go at different times. */
  start() {
    for (const hole of this.residents.keys()) this.stand(hole, this.table.random());
  }

  /** Undefined while nobody is to be seen. */
  residentOf(hole: number): number | undefined {
    return this.isStanding[hole] ? this.residents[hole] : undefined;
  }

  catch(hole: number) {
    const animal = this.anyAnimal();
    this.residents[hole] = animal;
    this.isStanding[hole] = false;
    this.next(hole, EMPTY_SECONDS, () => this.call(hole, animal, ids.RefreshType.AtOnce));
  }

  private stand(hole: number, part = 1) {
    const animal = this.residents[hole]!;
    this.isStanding[hole] = true;
    this.next(hole, part * animals[animal]!.stands, () => {
      const isFaithful = this.table.random() < FAITHFUL;
      this.call(hole, isFaithful ? animal : this.anyAnimal(), ids.RefreshType.After);
    });
  }

  private call(hole: number, animal: number, type: ids.RefreshType) {
    this.residents[hole] = animal;
    this.isStanding[hole] = false;
    const news = { int_index: hole, int_reflash_data: animal, type };
    this.table.tell(ids.SUB_S_GAME_REFLSH_ONE_DATA, fill(ids.struct_game_reflsh_one_data, news));
    const seconds = type === ids.RefreshType.AtOnce ? UP_SECONDS : CHANGE_SECONDS;
    this.next(hole, seconds, () => this.stand(hole));
  }

  private next(hole: number, seconds: number, act: () => void) {
    this.moves[hole]?.();
    this.moves[hole] = this.table.after(seconds, act);
  }

  private anyAnimal() {
    return Math.floor(this.table.random() * animals.length);
  }
}
