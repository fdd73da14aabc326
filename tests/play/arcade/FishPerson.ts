import { stage as tree } from '../../../src/engine';
import { GameScene311 } from '../../../src/Game311/GameScene311';
import { scene } from '../../../src/Game311/GameScene311.prefab';
import type { Door } from '../support/TablePerson';
import { ArcadePerson } from './ArcadePerson';

/** Somebody at a cannon that fires by itself, and that now and then gets another level or follows a fish. */
export class FishPerson extends ArcadePerson<GameScene311> {
  constructor(door: Door) {
    super(GameScene311, scene, door);
  }

  /** As it stands beside the player's picture. */
  get gold() {
    return this.scene.data.playerGold[this.chair];
  }

  move() {
    const { data, autoFireBtn, cannon } = this.scene;
    if (!data.isAutoFire && !data.isOpenAim) this.tap(autoFireBtn.node);
    else if (!data.isOpenAim) this.tap(cannon!.upButtonNode);
    return true;
  }

  aim() {
    this.tap(this.scene.aim_btn);
    const near = this.scene.keepFishes.find((fish) => Math.abs(fish.getFishPosition().x) < 300)!;
    const { x, y } = near.runAnim.node.toWorld();
    tree.input.down(1, x, y);
    tree.input.up(1, x, y);
    return this.scene.aiming.target !== null;
  }
}
