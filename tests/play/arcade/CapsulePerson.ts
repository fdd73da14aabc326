import { GameScene314 } from '../../../src/Game314/GameScene314';
import { scene } from '../../../src/Game314/GameScene314.prefab';
import { canBePressed, type Door, isSeen } from '../support/TablePerson';
import { ArcadePerson } from './ArcadePerson';

/** A player who twists whenever it is free, and puts each prize away. */
export class CapsulePerson extends ArcadePerson<GameScene314> {
  constructor(door: Door) {
    super(GameScene314, scene, door);
  }

  get gold() {
    return this.scene.get_self_user_data()!.lGold;
  }

  /** Number of prizes that are listed. */
  get prizes() {
    return this.scene.m_pRecodView.content.children.length;
  }

  move() {
    const { m_pGetAwardNode: prize, m_pBtnNYN: knob } = this.scene;
    if (isSeen(prize.node)) this.tap(prize.node.child('panel/Button_confirm'));
    else if (canBePressed(knob.node)) this.tap(knob.node);
    else return false;
    return true;
  }
}
