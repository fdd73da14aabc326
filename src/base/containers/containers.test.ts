/*
 * Pins down what the containers promise at their edges: the order of keys, what counts as the same
 * value, and what happens when they are empty or full. Each test builds its own containers, so
 * none depends on another. The imports hide the built-in `Map` and `Set` here.
 */
import { expect, test } from 'vitest';
import { Deque, Map, mapcopy, Queue, Set } from '.';

const filled = (entries: [string | number, number][]) => {
  const map = new Map<number>();
  for (const [key, value] of entries) map.add(key, value);
  return map;
};

test('a map walks whole numbers first, then the rest as added', () => {
  const map = filled([
    ['b', 1],
    [10, 4],
    ['a', 3],
    [2, 9],
    ['07', 2],
    ['-1', 0],
  ]);
  // "07" and "-1" aren't the plain form of an index, so an object treats them as texts and they
  // keep their place among the others.
  expect(map.keys()).toEqual(['2', '10', 'b', 'a', '07', '-1']);
  map.add('b', 5);
  map.kSort();
  expect(map.keys()).toEqual(['2', '10', '-1', '07', 'a', 'b']);
  // Sorting inserts the entries again but can't move 2 and 10 behind the texts: their values 9 and
  // 4 still come first, and only the rest shows 0, 2, 3, 5.
  map.vSort();
  expect(map.values()).toEqual([9, 4, 0, 2, 3, 5]);
  map.remove('07');
  map.add('07', 0);
  expect(map.keys().at(-1)).toBe('07');
});

test('a map takes numbers and texts for the same key, and any name', () => {
  const map = filled([[7, 1]]);
  expect([map.find('7'), map.find('8'), map.remove('8'), map.size()]).toEqual([1, null, true, 1]);
  // Holds because the entries have no prototype; a plain `{}` would find `constructor`.
  expect([map.has('constructor'), map.find('__proto__')]).toEqual([false, null]);
  map.add('__proto__', 2);
  expect(map.keys()).toEqual(['7', '__proto__']);
});

test('copying a map replaces values and keeps the order of the target', () => {
  const target = filled([
    ['x', 1],
    ['y', 2],
  ]);
  mapcopy(
    target,
    filled([
      ['z', 3],
      ['x', 4],
    ]),
  );
  mapcopy(target, null);
  expect(target.keys().map((key) => [key, target.find(key)])).toEqual([
    ['x', 4],
    ['y', 2],
    ['z', 3],
  ]);
});

test('a set keeps the first of equal values', () => {
  const set = new Set<string | number>();
  for (const value of [3, '3', 'a', 1]) set.add(value);
  // The number 3 stays, not the text that came later, and 1 goes ahead of it as the smaller whole
  // number.
  expect(set.values()).toEqual([1, 3, 'a']);
  set.remove('1');
  expect([set.has(3), set.has(1), set.size()]).toEqual([true, false, 2]);
});

test('a queue drops its oldest value when full', () => {
  const queue = new Queue<string>(3);
  expect(['a', 'b', 'c', 'd', null].map((value) => queue.Push(value))).toEqual([
    true,
    true,
    true,
    true,
    false,
  ]);
  expect([queue.Pop(), queue.Pop(), queue.Pop(), queue.Pop(), queue.Empty()]).toEqual([
    'b',
    'c',
    'd',
    undefined,
    true,
  ]);
});

test('a deque works at both ends', () => {
  const deque = new Deque<string>();
  expect([deque.pop_front(), deque.pop_back(), deque.front(), deque.back(), `${deque}`]).toEqual([
    null,
    null,
    null,
    null,
    '',
  ]);
  deque.push_front('a');
  deque.push_front('b');
  deque.push_back('c');
  expect(`${deque}`).toBe('b,a,c');
  expect(deque.pop_front()).toBe('b');
  expect([deque.Size(), deque.count, deque.front(), deque.back()]).toEqual([2, 3, 'a', 'c']);
  // The earlier `pop_front` left position 0 free, so `x` takes it without shifting the others.
  deque.push_front('x');
  expect([deque.lowestCount, deque.pop_back(), `${deque}`]).toEqual([0, 'c', 'x,a']);
});
