import { fill } from '../../base/record';
import { Node, type Point } from '../../engine';
import { Bullet, SPEED } from '../Bullet';
import { FishType, MAX_ADD_NODE, UIZOrder } from '../common/GameDefine311';
import * as ids from '../common/GameMessage311';
import type { Fish } from '../Fish';
import { GameData } from '../GameData311';
import type { GameScene311 } from '../GameScene311';
import { QuadTree } from '../QuadTree';

const STEP = 0.025;
const STEP_WAY = SPEED * STEP;
/** Steps between two checks for hits. */
const STEPS_TO_LOOK = 4;
/** Most seconds that count after the page was hidden. */
const MOST = 1;

const isNear = (a: Point, b: Point, reach: number) => Math.hypot(a.x - b.x, a.y - b.y) < reach;

/** Moves all bullets. They bounce off the edges until they hit a fish. */
export class Volley {
  private tree!: QuadTree<Node>;
  private readonly addNodeRrr = Array.from({ length: MAX_ADD_NODE }, () => new Node());
  private readonly names = Array.from({ length: 100 }, (_, i) => String(i));
  private readonly fishByNode = new Map<Node, Fish>();
  /**
   * Shared result of locate, which the next call overwrites, so it must be read at once.
   */
  private readonly point = { x: 0, y: 0 };
  private time = 0;
  private steps = 0;

  constructor(private readonly table: GameScene311) {}

  /** Fits the bullets to the edges, and puts those back that are beyond them. */
  fit() {
    const { keepBullets, visibleSize } = this.table;
    const { width, height } = visibleSize;
    this.tree = new QuadTree<Node>({ x: -width / 2, y: -height / 2, width, height }, true);
    // With a width of 800, a bullet at 450 comes back to 400.
    const within = (place: number, size: number) => Math.min(size / 2, Math.max(-size / 2, place));
    for (const node of keepBullets) node.setPosition(within(node.x, width), within(node.y, height));
  }

  /** Moves the bullets in steps of fixed length, whatever the length of a frame. */
  fly(dt: number) {
    const { cannons } = this.table;
    for (const cannon of cannons) cannon.advance(dt);
    // The rest below one step is kept for the next frame: 0.06 seconds give two steps and leave
    // 0.01. A long gap counts as one second, so at most about 40 steps are made up.
    this.time += Math.min(dt, MOST);
    while (this.time >= STEP) {
      this.time -= STEP;
      this.updateBulletsPosition();
      this.steps = (this.steps + 1) % STEPS_TO_LOOK;
      if (this.steps === 0) this.checkCollide();
    }
    // Shifts only the picture by the time left over, so that it glides between steps while the
    // node, which the hit test uses, stays at its last step.
    const ahead = this.time * SPEED;
    for (const { runningBullet } of cannons)
      for (const { fire, aimBullet, cosX, sinY } of runningBullet)
        fire.setPosition(aimBullet ? 0 : ahead * cosX, aimBullet ? 0 : ahead * sinY);
  }

  updateBulletsPosition() {
    for (const { runningBullet } of this.table.cannons)
      for (const bullet of runningBullet) if (!bullet.caughtFish && !bullet.aimBullet) this.move(bullet);
  }

  private move(bullet: Bullet) {
    const { width, height } = this.table.visibleSize;
    const [rightX, upY] = [width / 2, height / 2];
    const { node, fire } = bullet;
    const x = node.x + STEP_WAY * bullet.cosX;
    const y = node.y + STEP_WAY * bullet.sinY;
    // A side edge mirrors the angle: 30 becomes -390, the same as -30. The upper and lower edges
    // turn 30 into -210, the same as 150. The bullet is put on the edge itself, so the next step
    // starts inside the pond.
    if (x < -rightX || x > rightX) {
      bullet.turn(-(360 + fire.rotation));
      node.setPosition(x < -rightX ? -rightX : rightX, y);
    } else if (y < -upY || y > upY) {
      bullet.turn(-(180 + fire.rotation));
      node.setPosition(x, y < -upY ? -upY : upY);
    } else node.setPosition(x, y);
  }

  checkCollide() {
    const { keepBullets, keepFishes, allRunningNodes } = this.table;
    if (!keepBullets.length) return;
    this.tree.clear();
    this.tree.insert(allRunningNodes);
    this.fishByNode.clear();
    for (const fish of keepFishes) this.fishByNode.set(fish.runAnim.node, fish);
    this.placeProbes();
    for (let i = 0; i < keepBullets.length; i++) {
      const bullet = keepBullets[i].getComponent(Bullet)!;
      if (!bullet.caughtFish) this.look(bullet);
    }
  }

  /** Adds the further points of long fish, which reach into more than one leaf of the tree. */
  private placeProbes() {
    let used = 0;
    const { keepFishes } = this.table;
    for (let i = 0; i < keepFishes.length; i++)
      for (const probe of keepFishes[i].probes) {
        const stand = this.addNodeRrr[used++];
        if (!stand) return;
        this.locate(keepFishes[i], probe);
        stand.setPosition(this.point.x, this.point.y);
        // The name is the fish's index in keepFishes, which look turns back into a fish.
        stand.name = this.names[i] ?? String(i);
        this.tree.insert(stand);
      }
  }

  private look(bullet: Bullet) {
    for (const candidate of this.tree.retrieve(bullet.node)) {
      if (candidate.zIndex >= UIZOrder.BULLET_Z_ORDER) continue;
      const fish =
        this.fishByNode.get(candidate) ?? this.table.keepFishes[Number(candidate.name || Number.NaN)];
      if (!fish || fish.bCaught || !this.touches(bullet, fish)) continue;
      bullet.showNet();
      this.report(bullet, fish);
      return;
    }
  }

  private touches({ node }: Bullet, fish: Fish) {
    const kind = fish.fishType;
    const reach = GameData.allFishCollideRadius[kind - 1];
    if (isNear(node, fish.runAnim.node, reach)) return true;
    // For these two kinds only the middle of the body counts.
    if (kind === FishType.FT_BLOOD_ZHANGYU || kind === FishType.FT_BOSS_JINCHAN) return false;
    const { probes } = fish;
    for (let i = 0; i < Math.min(2, probes.length); i++) {
      this.locate(fish, probes[i]);
      if (isNear(node, this.point, reach)) return true;
    }
    return false;
  }

  /** The place of a point on a fish's body, in the pond. */
  private locate({ runAnim: { node } }: Fish, probe: Node) {
    // Scales, turns and then shifts the point: (10, 0) on a fish at (100, 50) with scale 2 and a
    // turn of 90 degrees lands at (100, 70).
    const turn = (node.rotation * Math.PI) / 180;
    const [x, y] = [probe.x * node.scaleX, probe.y * node.scaleY];
    this.point.x = node.x + x * Math.cos(turn) - y * Math.sin(turn);
    this.point.y = node.y + x * Math.sin(turn) + y * Math.cos(turn);
  }

  /** Tells the server about a hit of the user, once for each bullet. The server decides what it pays. */
  report(bullet: Bullet, fish: Fish) {
    // Bullets of other seats show their net too, but send nothing from here.
    if (bullet.getBelongCannonId() !== GameData.selfSeatId) return;
    fish.contactFish();
    const hit = fill(ids.CMD_C_CatchFish, {
      bulletLevel: bullet.fireLevel,
      nFishID: fish.getFishId(),
      fishType: fish.getFishType(),
    });
    this.table.sendPlay(ids.SUB_C_CATCH_FISH, hit);
  }

  takeBack(bullet: Bullet, seat: number) {
    const { allRunningNodes, keepBullets, cannons } = this.table;
    for (const list of [allRunningNodes, keepBullets]) {
      const place = list.indexOf(bullet.node);
      // Without this test a missing node, at place -1, would remove the last entry of the list.
      if (place >= 0) list.splice(place, 1);
    }
    cannons[seat]?.reclyeBullet(bullet);
    // Gives back the shot that Firing counted, which makes room below the limit of bullets in
    // flight.
    if (seat === GameData.selfSeatId) GameData.selfBulletCnt = Math.max(0, GameData.selfBulletCnt - 1);
  }
}
