/*
 * Plays the clip of the falling ball on a test stage and looks at it shortly before and after its
 * end.
 */
import { expect, test } from 'vitest';
import { testStage } from '../engine/testing';
import { droppingBall } from './nodes/balls';
import { BallDownNode } from './widgets';

test('the ball comes out of the door, rests on its sill and says so once', () => {
  const stage = testStage();
  const node = stage.show(droppingBall([0, 0]));
  const ball = node.getComponent(BallDownNode)!;
  let ends = 0;
  ball.clip.on('finished', () => ends++);
  node.active = true;
  ball.clip.play('BallDownClip');
  // The clip lasts 0.35 + 0.28 + 0.14 + 0.13 = 0.9 seconds. At 0.85 the ball already rests in the
  // closing delay, and 0.2 more passes the end.
  stage.run(0.85);
  const { x, y, scaleX, activeInHierarchy } = ball.m_pAniBall.node;
  expect([x, Math.round(y), scaleX, activeInHierarchy, ends]).toEqual([0, -14, 1, true, 0]);
  stage.run(0.2);
  expect(ends).toBe(1);
});
