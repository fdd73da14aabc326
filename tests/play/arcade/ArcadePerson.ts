import type { TableScene } from '../../../src/table/TableScene';
import { TablePerson } from '../support/TablePerson';

/** Somebody at a table that plays all the time, with whoever is there. */
export abstract class ArcadePerson<Scene extends TableScene> extends TablePerson<Scene> {
  /** Nobody waits for that here. */
  getReady() {}

  get chair() {
    return this.scene.get_self_chair_id();
  }

  /** What lives on the stage. */
  get counts() {
    return this.stage.counts();
  }
}
