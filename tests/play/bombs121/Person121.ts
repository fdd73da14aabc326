/*
 * Plays game 121 through its real scene. BombPerson does the work; this class hands it the scene,
 * its layout and the nodes of the cards in the hand.
 */
import type { Node } from '../../../src/engine';
import { scene } from '../../../src/Game121/GameScene121.prefab';
import { GameSceneGuanPai121 } from '../../../src/Game121/GameSceneGuanPai121';
import { BombPerson } from '../bombs/BombPerson';
import type { Door } from '../support/TablePerson';

export class Person121 extends BombPerson<GameSceneGuanPai121> {
  constructor(
    protected readonly random: () => number,
    door: Door,
  ) {
    super(GameSceneGuanPai121, scene, door);
  }

  protected get cardNodes(): readonly Node[] {
    return this.scene.cardMgr.selfHandCardArr;
  }
}
