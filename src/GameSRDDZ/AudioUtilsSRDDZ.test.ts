/*
 * Checks which clips the game's sounds play for an event. Each row gives the arguments of
 * playEffect and the clips expected, where an empty list means silence. Every event is played
 * twice, with sound and then with the effects volume at zero.
 */
import { expect, test } from 'vitest';
import { g_the_global_data } from '../base/class_global_data';
import { listenTo } from '../table/widgets/sounds/testing';
import { AudioUtils } from './AudioUtilsSRDDZ';
import { audioNode } from './AudioUtilsSRDDZ.prefab';
import { Audio_Type, CARD_TYPE, Opt_Type } from './common/GameDefineSRDDZ';

const { Audio_Card, Audio_Pass, Opt_Card, Audio_Chat } = Audio_Type;
const listen = listenTo(audioNode, AudioUtils);

// In these rows the third argument chooses the voice: 1 is the man, 0 and 2 are the woman. For
// cards the fourth is the value, so 15 is read as a two.
test.each<[string, Parameters<typeof AudioUtils.playEffect>, string[]]>([
  ["a man's seven", [Audio_Card, CARD_TYPE.CT_SINGLE, 1, 7], ['card', 'man 七']],
  ["a woman's pair of twos", [Audio_Card, CARD_TYPE.CT_DOUBLE, 0, 15], ['card', 'woman 对二']],
  ['a pair of jokers, which is none', [Audio_Card, CARD_TYPE.CT_DOUBLE, 0, 16], []],
  ['the rocket', [Audio_Card, CARD_TYPE.CT_MISSILE_CARD, 1, 16], ['bomb', 'man 王炸']],
  [
    'a plane with single wings',
    [Audio_Card, CARD_TYPE.CT_THREE_LINE_TAKE_ONE, 2, 5],
    ['plane', 'woman 飞机带翅膀'],
  ],
  ['three with a pair', [Audio_Card, CARD_TYPE.CT_THREE_TAKE_TWO, 1, 5], []],
  ['a pass', [Audio_Pass, 0, 1, 0], ['click', 'man 不要']],
  ['two points', [Opt_Card, Opt_Type.Opt_Jiao2Fen, 0, 0], ['click', 'woman 两分']],
  ['no double', [Opt_Card, Opt_Type.Opt_BuJiaBei, 1, 0], ['click', 'man 不加倍']],
  ['talk', [Audio_Chat, 1, 1, 1], []],
])('%s', (_, event, expected) => {
  AudioUtils.playEffect(...event);
  expect(listen()).toEqual(expected);
  g_the_global_data._float_effects_volume = 0;
  AudioUtils.playEffect(...event);
  expect(listen()).toEqual([]);
  // The win sound is expected even though the effects volume is still zero.
  AudioUtils.playWinOrLose(true);
  expect(listen()).toEqual(['win']);
});
