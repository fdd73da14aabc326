import { GameScene315 } from '../../../src/Game315/GameScene315';
import { scene } from '../../../src/Game315/GameScene315.prefab';
import { type Door, isSeen, TablePerson } from '../support/TablePerson';

/** Somebody at the field, who hits whoever stands in the next hole. */
export class HammerPerson extends TablePerson<GameScene315> {
  private hole = 0;

  constructor(door: Door) {
    super(GameScene315, scene, door);
  }

  /** Nobody waits for that here. */
  getReady() {}

  get chair() {
    return this.scene.get_self_chair_id();
  }

  get gold() {
    return this.scene.get_self_user_data()!.lGold;
  }

  get counts() {
    return this.stage.counts();
  }

  /** The animal that is to be seen in each hole, or -1. */
  get standing() {
    return this.animals.map((animals) => animals.findIndex(isSeen));
  }

  move() {
    this.hole = (this.hole + 1) % this.animals.length;
    const animal = this.animals[this.hole]!.find(isSeen);
    if (animal) this.tap(animal);
    return animal !== undefined;
  }

  private get animals() {
    return this.scene.m_pHolpNode.map(({ children }) =>
      children.filter(({ name }) => /^AniNode_/.test(name)),
    );
  }
}
