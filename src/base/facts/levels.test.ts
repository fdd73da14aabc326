/*
 * Checks the level lookups at their borders; both write their result into an object that the
 * caller passes in.
 */
import { expect, test } from 'vitest';
import { get_exp_level, get_gold_level, struct_level_data } from './levels';

// A border belongs to the level above it: 4 is still level 1, 5 is level 2. On the top level `max`
// follows the value, as with 51234.
test.each([
  [-3, { level: 1, min: 0, max: 5 }],
  [4, { level: 1, min: 0, max: 5 }],
  [5, { level: 2, min: 5, max: 40 }],
  [39999, { level: 20, min: 34300, max: 40000 }],
  [40000, { level: 21, min: 40000, max: 40000 }],
  [51234, { level: 21, min: 40000, max: 51234 }],
])('experience %i', (value, expected) => {
  const out = new struct_level_data();
  get_exp_level(value, out);
  expect(out).toEqual(expected);
});

test.each([
  [999, { level: 1, min: 0, max: 1000, base: 10, name: '庶民' }],
  [1000, { level: 2, min: 1000, max: 5000, base: 100, name: '秀才' }],
  [159999999, { level: 22, min: 130321000, max: 160000000, base: 4344000, name: '天兵' }],
  [200000000, { level: 23, min: 160000000, max: 200000000, base: 5333000, name: '天将' }],
])('gold %i', (value, expected) => {
  const out = new struct_level_data();
  get_gold_level(value, out);
  expect(out).toEqual(expected);
});
