/*
 * Turns the barrel of one seat, fires its bullets and uses them again. A shot takes a bullet from
 * the pool, launches it at the muzzle, and enters it both in the cannon's own list and in the
 * scene's lists. The frame loop drives the bullets and the recoil through advance, and
 * reclyeBullet brings a bullet back to the pool. The running scene must exist before bullets are
 * made, because their nodes are added to its game layer.
 */
import { numeric, textOn } from '../art';
import { stakePlate } from '../art/arcade/gauges';
import { Button, Component, instantiate, type Label, type Node, type Point, Sprite } from '../engine';
import { barrel } from './art/barrel';
import type { Bullet } from './Bullet';
import { FireLevel, LevelStep, PRESTRAIN_EACH_BULLET_CNT } from './common/GameDefine311';
import type { Fish } from './Fish';
import { GameData } from './GameData311';
import { bulletNode } from './nodes/bullet';
import { g_pGameScene311 } from './running';

/** Length from the pivot to the muzzle. */
const LENGTH = 90;
/**
 * The barrel goes 8 units back in 0.05 seconds and comes home in 0.12.
 */
const RECOIL = { way: 8, back: 0.05, home: 0.12 };

/** One of the four cannons, with its bullets. */
export class Cannon extends Component {
  static override id = 'Cannon311';
  /** The node that turns with the barrel. */
  fireNode!: Node;
  /** The barrel itself, which recoils at each shot. */
  fireAnimNode!: Node;
  bulletScore!: Label;
  downButtonNode!: Node;
  upButtonNode!: Node;
  buttonBg!: Sprite;
  /**
   * Bullets in flight. One that returns moves from here to the pool, so it is never in both.
   */
  readonly runningBullet: Bullet[] = [];
  private readonly pool: Bullet[] = [];
  private seat = 0;
  private level = 1;
  private recoil = 0;
  private readonly muzzle = { x: 0, y: 0 };

  setCannonId(seat: number) {
    this.seat = seat;
  }

  initBullet() {
    for (let i = 0; i < PRESTRAIN_EACH_BULLET_CNT; i++) this.pool.push(this.makeBullet());
  }

  private makeBullet() {
    const node = instantiate(bulletNode);
    g_pGameScene311.gameLayerNode.addChild(node);
    return node.getComponent('Bullet311') as Bullet;
  }

  doFire(isOwn: boolean, isAimed: boolean, point?: Point, target: Fish | null = null) {
    const { node, seat } = this;
    const angle = this.fireNode.rotation;
    const bullet = this.pool.pop() ?? this.makeBullet();
    // Rotation 0 points up, while cosine and sine count from the right, hence the 90. At rotation
    // 0 the muzzle lies 90 units above the pivot, at rotation 90 as far to its left.
    const radians = ((90 + angle) * Math.PI) / 180;
    this.muzzle.x = node.x + LENGTH * Math.cos(radians);
    this.muzzle.y = node.y + LENGTH * Math.sin(radians);
    bullet.launch(seat, GameData.playerBulletLevel[seat], this.muzzle, angle);
    // An own shot needs a target to be aimed. That of another player follows the point even
    // without one.
    if (isAimed && point && (target || !isOwn)) bullet.aimAt(target, g_pGameScene311.fromScreen(point));
    this.runningBullet.push(bullet);
    g_pGameScene311.keepBullets.push(bullet.node);
    g_pGameScene311.allRunningNodes.push(bullet.node);
    g_pGameScene311.anim_position[seat].active = false;
    this.recoil = RECOIL.back + RECOIL.home;
    if (isOwn) g_pGameScene311.sendUserFire(bullet.fireLevel, angle);
  }

  /** Runs one frame: the barrel returns after a shot, and the bullets advance. */
  advance(dt: number) {
    // Backwards, so that a bullet that is taken out during its own step makes no other one miss
    // its turn.
    for (let i = this.runningBullet.length - 1; i >= 0; i--) this.runningBullet[i].advance(dt);
    if (this.recoil <= 0) return;
    this.recoil = Math.max(0, this.recoil - dt);
    const { way, back, home } = RECOIL;
    // The timer runs down from 0.17. At 0.145 the barrel is halfway back, at 0.06 halfway home,
    // and both give a y of -4.
    const isGoing = this.recoil > home;
    this.fireAnimNode.y = -way * (isGoing ? (back + home - this.recoil) / back : this.recoil / home);
  }

  setCannonRotation(angle: number) {
    this.fireNode.rotation = Number.isFinite(angle) ? angle : 0;
  }

  setCannonByPoint(point: Point) {
    const { x, y } = g_pGameScene311.fromScreen(point);
    const { node } = this;
    this.setCannonRotation((Math.atan2(y - node.y, x - node.x) * 180) / Math.PI - 90);
  }

  setSelfCannonRotation(point: Point) {
    this.setCannonByPoint(point);
  }

  reclyeBullet(bullet: Bullet) {
    const place = this.runningBullet.indexOf(bullet);
    // A second return of the same bullet ends here. Otherwise the pool would hold it twice, and
    // two shots would share one node.
    if (place < 0) return;
    this.runningBullet.splice(place, 1);
    bullet.node.active = false;
    this.pool.push(bullet);
  }

  clearBullets() {
    // The scene's method has to take the bullet out of runningBullet, or this loop would not end.
    while (this.runningBullet.length) g_pGameScene311.reclyeBullet(this.runningBullet[0], this.seat);
  }

  setBulletScore(level: number) {
    this.bulletScore.text = GameData.bulletScore[level - 1] ?? '';
  }

  /** Shows the level of the cannon. At the lowest and the highest stake one of the buttons is locked. */
  setLvCannon(level: number) {
    this.level = level;
    this.downButtonNode.getComponent(Button)!.interactable = level > FireLevel.FL_ONE;
    this.upButtonNode.getComponent(Button)!.interactable = level < FireLevel.FL_COUNT - 1;
  }

  setCannonFrame() {
    // Draws the level that setLvCannon stored, so that call comes first.
    this.fireAnimNode.getComponent(Sprite)!.picture = barrel(this.level);
  }

  /** Raises the new cannon. */
  playChangeCannonAni() {
    this.recoil = RECOIL.back + RECOIL.home;
  }

  showDownUpButton(isShown: boolean) {
    this.downButtonNode.active = this.upButtonNode.active = isShown;
    this.buttonBg.picture = stakePlate(isShown);
    this.bulletScore.color = numeric(isShown ? textOn.gold : textOn.darkNumber);
  }

  lvDown() {
    g_pGameScene311.send_bullet_info(this.level, LevelStep.DOWN);
  }

  lvUp() {
    g_pGameScene311.send_bullet_info(this.level, LevelStep.UP);
  }
}
