import { set } from '../base/record';
import { Component, type Node, type Point, Sprite } from '../engine';
import { bullet, net } from './art/shots';
import type { Fish } from './Fish';
import { FishAudioUtils } from './FishAudioUtils';
import { GameData } from './GameData311';
import { g_pGameScene311 } from './running';

/** Units a second. */
export const SPEED = 1000;
const NET = { opening: 0.12, turn: 20, seconds: 0.35 };

/** A shot, and the net that it becomes when it hits. */
export class Bullet extends Component {
  static override id = 'Bullet311';
  fire!: Node;
  net!: Node;
  caughtFish = false;
  /** Set for a shot that flies to its target by itself. */
  aimBullet = false;
  cosX = 0;
  sinY = 1;
  fireLevel = 1;
  private seat = 0;
  private target: Fish | null = null;
  private readonly goal = { x: 0, y: 0 };
  private netTime = 0;

  getBelongCannonId() {
    return this.seat;
  }

  /** Starts the shot from the cannon of a seat. */
  launch(seat: number, level: number, from: Point, angle: number) {
    this.seat = seat;
    this.fireLevel = level;
    this.caughtFish = this.aimBullet = false;
    this.target = null;
    this.node.setPosition(from.x, from.y);
    this.fire.getComponent(Sprite)!.picture = bullet(level);
    this.fire.setPosition(0, 0);
    this.turn(angle);
    this.fire.active = true;
    this.net.active = false;
    this.node.active = true;
  }

  /** Sends the shot to a fish, and follows that, or to a place. */
  aimAt(target: Fish | null, place: Point) {
    this.aimBullet = true;
    this.target = target;
    set(this.goal, place);
  }

  /** Turns the shot. 0 points up; angles count counter-clockwise. */
  turn(angle: number) {
    this.fire.rotation = angle;
    const radians = ((90 + angle) * Math.PI) / 180;
    this.cosX = Math.cos(radians);
    this.sinY = Math.sin(radians);
  }

  showNet() {
    this.caughtFish = true;
    this.netTime = 0;
    this.fire.active = false;
    this.net.getComponent(Sprite)!.picture = net(this.fireLevel);
    this.net.active = true;
    this.spread(0);
    if (this.seat === GameData.selfSeatId) FishAudioUtils.playMusic('net');
  }

  /** Moves an aimed shot, or opens the net, for one frame. */
  advance(dt: number) {
    if (this.caughtFish) this.spread(dt);
    else if (this.aimBullet) this.pursue(dt);
  }

  private spread(dt: number) {
    this.netTime += dt;
    const open = Math.min(1, this.netTime / NET.opening);
    this.net.scale = 0.4 + 0.6 * open;
    this.net.rotation = NET.turn * open;
    this.net.opacity = 255 * Math.min(1, (2 * (NET.seconds - this.netTime)) / NET.seconds);
    if (this.netTime >= NET.seconds) g_pGameScene311.reclyeBullet(this, this.seat);
  }

  private pursue(dt: number) {
    const { node, target } = this;
    // The fish was already caught: the shot flies on and may hit another one.
    if (target && (target.bCaught || !target.node.active)) {
      this.aimBullet = false;
      return;
    }
    const { x, y } = target?.getFishPosition() ?? this.goal;
    const [dx, dy] = [x - node.x, y - node.y];
    const [left, step] = [Math.hypot(dx, dy), SPEED * dt];
    if (left > step + 10) {
      this.turn((Math.atan2(dy, dx) * 180) / Math.PI - 90);
      node.setPosition(node.x + (dx / left) * step, node.y + (dy / left) * step);
      return;
    }
    node.setPosition(x, y);
    this.showNet();
    if (target) g_pGameScene311.aimContactFish(this, target);
  }
}
