/*
 * Plays calls and effects through the component built from the prefab, and compares what is heard:
 * the effect first, then the speaker with the text.
 */
import { expect, test } from 'vitest';
import { g_the_global_data } from '../base/class_global_data';
import { listenTo } from '../table/widgets/sounds/testing';
import { AudioUtils } from './AudioUtils108';
import { audioNode } from './AudioUtils108.prefab';

const listen = listenTo(audioNode, AudioUtils);

// Silence is expected where no clip exists: "1717" would be a pair of jokers, "left" has the
// indexes 0 to 4, and "pass" 0 to 3.
test.each<[call: string, index: number | undefined, expected: string[]]>([
  ['17', undefined, ['card', 'man 大王']],
  ['1212', undefined, ['card', 'man 对圈']],
  ['333', undefined, ['cards', 'man 三个三']],
  ['1717', undefined, []],
  ['no_wrap', undefined, ['click', 'man 不包']],
  ['super_bomb', undefined, ['bomb', 'man 超级炸弹']],
  ['left', 0, ['click', 'man 我只剩一张牌了']],
  ['left', 5, []],
  ['left', undefined, []],
  ['pass', 4, []],
])('a man calls %s, %s', (call, index, expected) => {
  AudioUtils.PlayManCardType(call, index);
  expect(listen()).toEqual(expected);
  // With the volume of effects at 0, the spoken words are silent too.
  g_the_global_data._float_effects_volume = 0;
  AudioUtils.PlayManCardType(call, index);
  expect(listen()).toEqual([]);
});

test('effects go by the names of the table', () => {
  for (const name of ['pass', 'guopai', 'feiji']) AudioUtils.playMusic(name);
  expect(listen()).toEqual(['click', 'plane']);
});
