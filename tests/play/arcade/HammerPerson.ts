import { GameScene315 } from '../../../src/Game315/GameScene315';
import { scene } from '../../../src/Game315/GameScene315.prefab';
import { type Door, isSeen } from '../support/TablePerson';
import { ArcadePerson } from './ArcadePerson';

/** A player who goes from hole to hole and hits the animals there. */
export class HammerPerson extends ArcadePerson<GameScene315> {
  private hole = 0;

  constructor(door: Door) {
    super(GameScene315, scene, door);
  }

  get gold() {
    return this.scene.get_self_user_data()!.lGold;
  }

  /** The animal that is shown in each hole, or -1. */
  get standing() {
    return this.animals.map((animals) => animals.findIndex(isSeen));
  }

  /** Number of tiles in the row. */
  get tiles() {
    return this.scene.m_pMjSprite.filter(({ node }) => isSeen(node)).length;
  }

  move() {
    this.hole = (this.hole + 1) % this.animals.length;
    const animal = this.animals[this.hole].find(isSeen);
    if (animal) this.tap(animal);
    return animal !== undefined;
  }

  private get animals() {
    return this.scene.m_pHolpNode.map(({ children }) =>
      children.filter(({ name }) => /^AniNode_/.test(name)),
    );
  }
}
