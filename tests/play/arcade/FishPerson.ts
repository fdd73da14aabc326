import { stage as tree } from '../../../src/engine';
import { GameScene311 } from '../../../src/Game311/GameScene311';
import { scene } from '../../../src/Game311/GameScene311.prefab';
import { type Door, isSeen } from '../support/TablePerson';
import { ArcadePerson } from './ArcadePerson';

/** A player whose cannon fires by itself, and who can change its level and aim at a fish. */
export class FishPerson extends ArcadePerson<GameScene311> {
  private isRising = true;

  constructor(door: Door) {
    super(GameScene311, scene, door);
  }

  /** The gold shown beside the player's picture. */
  get gold() {
    return this.golds[this.chair];
  }

  /** The gold shown beside all pictures, by chair. */
  get golds() {
    const { data, cannons } = this.scene;
    return cannons.map(({ node }, chair) => (isSeen(node) ? data.playerGold[chair] : 0));
  }

  /** Chairs whose cannon looks like the player's own. */
  get ownCannons() {
    const { anim_position, cannons, chairs } = this.scene;
    return chairs.filter((chair) => isSeen(cannons[chair].upButtonNode) || isSeen(anim_position[chair]));
  }

  /** Number of the player's shots that can still hit. */
  get shots() {
    return this.scene.cannon!.runningBullet.filter(({ caughtFish }) => !caughtFish).length;
  }

  move() {
    const { data, autoFireBtn } = this.scene;
    if (!data.isAutoFire && !data.isOpenAim) this.tap(autoFireBtn.node);
    else if (!data.isOpenAim) this.changeLevel();
    return true;
  }

  /** Raises the cannon to the fourth level step by step, then lowers it to the first. */
  changeLevel() {
    const { data, cannon } = this.scene;
    const level = data.playerBulletLevel[this.chair];
    if (level === 1) this.isRising = true;
    else if (level > 3) this.isRising = false;
    this.tap(this.isRising ? cannon!.upButtonNode : cannon!.downButtonNode);
  }

  /** A fish in the middle of the pond, of that kind if one is given. */
  near(kind?: number) {
    return this.scene.keepFishes.find((fish) => {
      const isMeant = kind === undefined || fish.getFishType() === kind;
      return isMeant && !fish.bCaught && Math.abs(fish.getFishPosition().x) < 300;
    });
  }

  /** Puts a finger on the water, and leaves it there. */
  hold() {
    tree.input.down(2, tree.width / 2, tree.height / 2);
  }

  /** Goes to another pond, by the tools behind the left edge. */
  changePond() {
    const { toolbarBtn, toolbarNode } = this.scene;
    this.tap(toolbarBtn);
    this.stage.run(0.5);
    this.tap(toolbarNode.child('changeTableBtn'));
  }

  get cannon() {
    const { playerBulletLevel, isAutoFire } = this.scene.data;
    return { level: playerBulletLevel[this.chair], isAutoFire };
  }

  /** The levels of all cannons, and the prices that they show. */
  get levels() {
    return this.scene.data.playerBulletLevel;
  }

  get prices() {
    return this.scene.cannons.map(({ bulletScore }) => bulletScore.text);
  }

  /** Number of fish that are caught in this stage. */
  get caught() {
    return Number.parseInt(this.scene.stage.stage_text.text, 10);
  }

  /** Number of rewards that fly to the cannons now. */
  get rewards() {
    return this.scene.catches.keepCoins.length;
  }

  get isAiming() {
    return this.scene.data.isOpenAim;
  }

  /** The fish that the cannon follows. */
  get target() {
    return this.scene.aiming.target?.getFishId();
  }

  get fishIds() {
    return this.scene.keepFishes.map((fish) => fish.getFishId());
  }

  /** The text with the gift of the last gift carp, while it is shown. */
  get gift() {
    const { node, gift_text } = this.scene.giftNode;
    return node.visible ? gift_text.text : '';
  }

  openAim() {
    this.tap(this.scene.aim_btn);
  }

  aim(fish = this.near()!) {
    this.openAim();
    const { x, y } = fish.runAnim.node.toWorld();
    tree.input.down(1, x, y);
    tree.input.up(1, x, y);
    return this.scene.aiming.target !== null;
  }
}
