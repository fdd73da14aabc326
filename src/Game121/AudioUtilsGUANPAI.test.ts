/*
 * Plays sounds through the real prefab and compares what was heard, so the slot names built there
 * and those asked for by `AudioUtils` are checked against each other. Effects and music follow
 * separate volumes in the global data, which the tests set themselves.
 */
import { expect, test } from 'vitest';
import { g_the_global_data } from '../base/class_global_data';
import { sounds } from '../engine';
import { listenTo } from '../table/widgets/sounds/testing';
import { AudioUtils } from './AudioUtilsGUANPAI';
import { audioNode } from './AudioUtilsGUANPAI.prefab';
import { Audio_Type, CardTypeEnum } from './logic/GameDefineGUANPAI';

const listen = listenTo(audioNode, AudioUtils);
const { Audio_Card, Audio_Pass, Audio_LeftWarn, Audio_WinLose, Audio_enter, Opt_Card } = Audio_Type;

// Gender 2 gets the woman's voice, since only 1 counts as a man. Empty lists stand for slots
// without a clip, such as `pass4`, or for kinds and types that `playEffect` doesn't map.
test.each<[Audio_Type, value: number, gender: number, weight: number, expected: string[]]>([
  [Audio_Card, CardTypeEnum.CT_121_SINGLE, 1, 15, ['card', 'man 二']],
  [Audio_Card, CardTypeEnum.CT_121_DOUBLE, 0, 14, ['card', 'woman 对尖']],
  [Audio_Card, CardTypeEnum.CT_121_DOUBLE, 1, 16, []],
  [Audio_Card, CardTypeEnum.CT_121_SAN_DAI_ER, 1, 5, ['cards', 'man 三个五']],
  [Audio_Card, CardTypeEnum.CT_121_SHUN_ZI, 2, 0, ['cards', 'woman 顺子']],
  [Audio_Card, CardTypeEnum.CT_121__0_BOMB, 1, 0, ['click', 'man 炸弹']],
  [Audio_Card, CardTypeEnum.CT_121_THREE_2_BOMB, 1, 0, ['bomb']],
  [Audio_Card, CardTypeEnum.CT_121_SIDAIER, 1, 7, []],
  [Audio_Pass, 3, 0, 0, ['click', 'woman 不出']],
  [Audio_Pass, 4, 0, 0, []],
  [Audio_LeftWarn, 2, 1, 2, ['click', 'man 我只剩两张牌了']],
  [Audio_LeftWarn, 3, 1, 3, []],
  [Audio_WinLose, 0, 1, 0, ['loss']],
  [Audio_enter, 0, 0, 0, ['click']],
  [Opt_Card, 1, 1, 1, []],
])('%i: %i by %i, weight %i', (kind, value, gender, weight, expected) => {
  AudioUtils.playEffect(kind, value, gender, weight);
  expect(listen()).toEqual(expected);
  // The same call again, now at volume 0, has to be silent.
  g_the_global_data._float_effects_volume = 0;
  AudioUtils.playEffect(kind, value, gender, weight);
  expect(listen()).toEqual([]);
});

test.each([0.5, 0])('the music begins at a volume of %f', (volume) => {
  g_the_global_data._float_music_volume = volume;
  AudioUtils.playMusic();
  expect([listen(), sounds.playing]).toEqual([['playing'], ['sound/Music/playing']]);
  // At volume 0 `playMusic` has still started the music; this second call then stops it, while at
  // 0.5 it plays on.
  AudioUtils.playBgMusic();
  expect([listen(), sounds.playing.length]).toEqual([[], volume ? 1 : 0]);
});

test('the last seconds of a clock are silent', () => {
  AudioUtils.playSecond();
  expect(listen()).toEqual([]);
});
