import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game315/common/GameMessage315';
import type { Cancel } from '../../clock';
import type { GameTable } from '../TableGame';
import { animals } from './odds';

/** Seconds that a hole stays empty after a catch, while the client shows coins and dust. */
const EMPTY_SECONDS = 1.6;
/** Seconds in which an animal comes up, and in which one goes down and the next comes up. */
const UP_SECONDS = 0.25;
const CHANGE_SECONDS = 1.05;
/** Part of the animals that come up again after going down. */
const FAITHFUL = 0.6;

/**
 * The animals of the ten holes. The server decides when they come and go, so that all players see the same
 * ones.
 */
export class Holes {
  /** By hole: the animal that stands there, or comes next. */
  readonly residents: number[];
  private readonly isStanding: boolean[] = [];
  private readonly moves: (Cancel | undefined)[] = [];

  constructor(private readonly table: GameTable) {
    this.residents = Array.from({ length: ids.HOLES }, () => this.anyAnimal());
  }

  /** Starts with an animal in every hole. They go at different times. */
  start() {
    for (const hole of this.residents.keys()) this.stand(hole, this.table.random());
  }

  /** The animal that can be hit; undefined while the hole is empty or its animal moves. */
  residentOf(hole: number) {
    return this.isStanding[hole] ? this.residents[hole] : undefined;
  }

  catch(hole: number) {
    const animal = this.anyAnimal();
    this.residents[hole] = animal;
    this.isStanding[hole] = false;
    this.next(hole, EMPTY_SECONDS, () => this.call(hole, animal, ids.RefreshType.AtOnce));
  }

  private stand(hole: number, part = 1) {
    const animal = this.residents[hole];
    this.isStanding[hole] = true;
    this.next(hole, part * animals[animal].stands, () => {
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
