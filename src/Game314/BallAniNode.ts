import { Component, type Node } from '../engine';
import { AudioUtils314 } from './AudioUtils314';
import { type Ball, BallBox } from './BallBox';

/** Speed with which the walls throw balls back while the machine turns. */
const STIR = 600;

/** The speed of a ball at the start. `base` is a random number from 400 to 599. */
export function launchSpeed(t: number, base: number): readonly [vx: number, vy: number] {
  const isEven = t % 2 === 0;
  const x = (isEven ? 40 : 30) * t + base;
  const y = (isEven ? 30 : 35) * t + base;
  if (base % 2 === 0 && t % 3 === 0) return [-x - 5, 0];
  if (t % 4 === 0) return [-x - 5, y];
  return isEven ? [x + 10, y] : [30 - x, y];
}

/** The first balls are the heaviest and the liveliest. */
const bodyOf = (t: number) => ({
  density: 1 - 0.06 * t,
  restitution: 0.8 - 0.05 * t,
  friction: 0.1 + 0.05 * t,
});

/** The box with fifteen balls, which tumble during a twist. The node's edges are the walls. */
export class BallAniNode extends Component {
  static override id = 'BallAniNode';
  m_pBall: Node[] = [];
  /** Units a second, each second. */
  readonly gravity = { x: 0, y: -30 };
  private box!: BallBox;

  override onLoad() {
    const balls = this.m_pBall.map(({ x, y, rotation }, t): Ball => {
      return { x, y, vx: 0, vy: 0, turn: (rotation * Math.PI) / 180, spin: 0, ...bodyOf(t) };
    });
    const { width, height } = this.node;
    this.box = new BallBox([width, height], this.m_pBall[0].width / 2, this.gravity.y, balls);
  }

  playTestAni(count: number) {
    this.m_pBall.forEach((ball, t) => {
      ball.active = t < count;
    });
    this.box.balls.forEach((ball, t) => {
      [ball.vx, ball.vy] = launchSpeed(t, 400 + Math.floor(200 * Math.random()));
    });
    this.box.stir = STIR;
    this.box.wake();
    AudioUtils314.playMusic('rotate');
  }

  /** Stops the balls, which then sink to the floor. */
  playBallAniStop() {
    for (const ball of this.box.balls) ball.vx = ball.vy = 0;
    this.box.stir = 0;
  }

  override update(dt: number) {
    if (!this.box.pass(dt)) return;
    this.box.balls.forEach(({ x, y, turn }, t) => {
      const ball = this.m_pBall[t];
      ball.setPosition(x, y);
      ball.rotation = (turn * 180) / Math.PI;
    });
  }
}
