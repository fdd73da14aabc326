/*
 * Checks the numbers behind the machine without any nodes: the speeds at which balls start, the
 * box in which they bounce, and the sum of money shown while a prize is on its way.
 */
import { expect, test } from 'vitest';
import { launchSpeed } from './BallAniNode';
import { type Ball, BallBox } from './BallBox';
import { Won } from './GameClientData314';

test.each([
  [0, 400, [-405, 0]],
  [0, 401, [-406, 401]],
  [4, 400, [-565, 520]],
  [14, 400, [970, 820]],
  [14, 599, [1169, 1019]],
  [1, 400, [-400, 435]],
  [3, 400, [-495, 0]],
])('ball %i starts from %i with %j', (t, base, speed) => expect(launchSpeed(t, base)).toEqual(speed));

test('no ball gets through a wall, and all come to rest on the floor', () => {
  const balls = Array.from({ length: 15 }, (_, t): Ball => {
    const [vx, vy] = launchSpeed(t, 599);
    // Ball 14 still has a density of 0.16 and a restitution of 0.1. From ball 17 on the density
    // would be negative.
    const body = { density: 1 - 0.06 * t, restitution: 0.8 - 0.05 * t, friction: 0.1 + 0.05 * t };
    return { x: -170 + 68 * (t % 6), y: -96 + 59 * Math.floor(t / 6), vx, vy, turn: 0, spin: 0, ...body };
  });
  const box = new BallBox([424, 260], 34, -30, balls);
  // Half the box less the radius of 34 leaves 178 and 96 for the centres, so this allows a slack
  // of 2.
  const isInside = () => balls.every(({ x, y }) => Math.abs(x) < 180 && Math.abs(y) < 98);
  box.stir = 450;
  box.wake();
  // Covers 5.5 seconds of stirring.
  for (let frame = 0; frame < 165; frame++) {
    box.pass(1 / 30);
    expect(isInside()).toBe(true);
  }
  for (const ball of balls) ball.vx = ball.vy = 0;
  box.stir = 0;
  let seconds = 0;
  // A pass returns false once the balls are at rest; the limit keeps a failure from looping for
  // ever.
  while (box.pass(1 / 30) && seconds < 60) seconds += 1 / 30;
  expect(seconds).toBeLessThan(60);
  // A ball on the floor has its centre near -96.
  expect(balls.filter(({ y }) => y < -90).length).toBeGreaterThan(3);
});

test('a prize counts once, whether the new balance is told before it is shown or after', () => {
  // First the balance is still 10 when the prizes come, so they are added, until a balance of 14
  // already holds them. In the second case 16 is told before the prize is shown, and the 2 must
  // not be added again.
  const won = new Won();
  won.settle(10);
  won.add(10, 2);
  expect(won.with(10)).toBe(12);
  won.add(10, 2);
  expect([won.with(10), won.with(14)]).toEqual([14, 14]);
  won.settle(14);
  won.add(16, 2);
  expect(won.with(16)).toBe(16);
});
