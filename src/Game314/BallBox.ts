export interface Ball {
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** Radians, and radians a second. */
  turn: number;
  spin: number;
  density: number;
  restitution: number;
  friction: number;
}

/**
 * Seconds of a step. The fastest ball moves a seventh of its width in it, so that none gets through a wall.
 */
const STEP = 1 / 120;
const FASTEST = 1200;
/** Speed below which two balls that meet do not bounce. */
const SOFT = 20;
/** Speed below which the box is at rest after a second. */
const CALM = 4;

/** Balls of one size between four walls. The middle of the box is at (0, 0), and y grows upwards. */
export class BallBox {
  /** Least speed with which walls throw balls back. Above 0 it keeps the box moving. */
  stir = 0;
  private calmFor = 1;

  constructor(
    private readonly size: readonly [width: number, height: number],
    private readonly radius: number,
    private readonly gravity: number,
    readonly balls: readonly Ball[],
  ) {}

  wake() {
    this.calmFor = 0;
  }

  /** Moves the balls. False when nothing moves any more. */
  pass(seconds: number) {
    if (this.calmFor >= 1) return false;
    const steps = Math.ceil(Math.min(seconds, 0.1) / STEP);
    for (let i = 0; i < steps; i++) this.step();
    const isCalm = this.balls.every(({ vx, vy }) => Math.hypot(vx, vy) < CALM);
    this.calmFor = isCalm ? this.calmFor + seconds : 0;
    return true;
  }

  private step() {
    const { balls } = this;
    for (const ball of balls) {
      ball.vy += this.gravity * STEP;
      const slower = Math.min(1, FASTEST / Math.hypot(ball.vx, ball.vy, 1));
      ball.vx *= slower;
      ball.vy *= slower;
      ball.x += ball.vx * STEP;
      ball.y += ball.vy * STEP;
      ball.turn += ball.spin * STEP;
    }
    balls.forEach((ball, i) => {
      for (let k = i + 1; k < balls.length; k++) this.meet(ball, balls[k]);
    });
    for (const ball of balls) this.keepInside(ball);
  }

  private meet(a: Ball, b: Ball) {
    const [dx, dy] = [a.x - b.x, a.y - b.y];
    const distance = Math.hypot(dx, dy);
    const depth = 2 * this.radius - distance;
    if (depth > 0 && distance > 0) this.push(a, b, dx / distance, dy / distance, depth);
  }

  private keepInside(ball: Ball) {
    const [width, height] = this.size;
    const across = width / 2 - this.radius;
    const up = height / 2 - this.radius;
    if (Math.abs(ball.x) > across) this.push(ball, null, -Math.sign(ball.x), 0, Math.abs(ball.x) - across);
    if (Math.abs(ball.y) > up) this.push(ball, null, 0, -Math.sign(ball.y), Math.abs(ball.y) - up);
  }

  /** Parts a ball from another one, or from a wall, along the line (nx, ny) that points at the first. */
  private push(a: Ball, b: Ball | null, nx: number, ny: number, depth: number) {
    const lightA = 1 / a.density;
    const lightB = b ? 1 / b.density : 0;
    const light = lightA + lightB;
    a.x += (nx * depth * lightA) / light;
    a.y += (ny * depth * lightA) / light;
    if (b) {
      b.x -= (nx * depth * lightB) / light;
      b.y -= (ny * depth * lightB) / light;
    }
    const vx = a.vx - (b?.vx ?? 0);
    const vy = a.vy - (b?.vy ?? 0);
    const closing = -(vx * nx + vy * ny);
    if (closing <= 0) return;
    const bounce = closing < SOFT ? 0 : Math.max(a.restitution, b?.restitution ?? 0);
    const hit = (closing + Math.max(bounce * closing, b ? 0 : this.stir)) / light;
    // Friction where they touch turns both.
    const sliding = vy * nx - vx * ny - this.radius * (a.spin + (b?.spin ?? 0));
    const grip = Math.sqrt(a.friction * (b?.friction ?? a.friction)) * hit;
    const rub = Math.max(-grip, Math.min(grip, -sliding / (3 * light)));
    const [px, py] = [nx * hit - ny * rub, ny * hit + nx * rub];
    for (const [ball, way] of [
      [a, lightA],
      [b, -lightB],
    ] as const) {
      if (!ball) continue;
      ball.vx += px * way;
      ball.vy += py * way;
      ball.spin -= (2 * rub * Math.abs(way)) / this.radius;
    }
  }
}
