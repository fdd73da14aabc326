/*
 * Plays every kind of sound through the static calls and compares the recordings heard, in order,
 * with a list. Each call of the table is made twice: once audibly, with the random choice held at
 * its upper end, and once at zero effects volume, where nothing may sound. Music is checked apart,
 * through the list of what is playing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { g_config } from '../base/class_config';
import { g_the_global_data } from '../base/class_global_data';
import { sounds } from '../engine';
import { listenTo } from '../table/widgets/sounds/testing';
import { AudioUtils } from './AudioUtils';
import { audioNode } from './AudioUtils.prefab';
import { EndTYPE } from './common/GameMessage';

const listen = listenTo(audioNode, AudioUtils);

// Index 1 in the list for game 205 is the second phrase, which the talk case expects; index 700
// lies far outside and must stay silent.
beforeEach(() => {
  g_config.m_MapGameTalk.add(205, ['快点出牌咯', '和你合作真是太愉快了']);
});
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Suits come last in playMahEffect, after the value: honour 4 is the north wind and honour 5 the
 * red dragon.
 */
const [dots, honour, flower] = [1, 4, 5];
/**
 * As a set, 4 selects entry 2 of the `Tan` recordings, 四风.
 */
const winds = 4;

/** The last of the recordings that there are to choose from. */
test.each<[string, () => void, string[]]>([
  ['a numbered tile', () => AudioUtils.playMahEffect(1, 5, dots), []],
  ['the east wind, by a man', () => AudioUtils.playMahEffect(1, 1, honour), ['man 东']],
  ['the north wind, by a woman', () => AudioUtils.playMahEffect(0, 4, honour), ['woman 北风']],
  ['the red dragon, by a woman', () => AudioUtils.playMahEffect(2, 5, honour), ['woman 红中啦']],
  ['a flower', () => AudioUtils.playMahEffect(0, 1, flower), []],
  ['an empty place', () => AudioUtils.playMahEffect(0, 15, 15), []],
  ['an added kong', () => AudioUtils.PlayActionEffect(1, 64, 0x13), ['claim', 'man 补杠']],
  ['an exposed kong', () => AudioUtils.PlayActionEffect(0, 16, 0x13), ['claim', 'woman 杠']],
  ['a chow, by a man', () => AudioUtils.PlayActionEffect(1, 2, 0x13), ['claim', 'man 吃']],
  ['four winds laid out', () => AudioUtils.PlayActionEffect(0, 1024, winds), ['claim', 'woman 四风']],
  ['the one of bamboo laid out', () => AudioUtils.PlayActionEffect(0, 2048, 0x31), ['claim', 'woman 摊幺鸡']],
  ['a ready hand', () => AudioUtils.PlayActionEffect(0, 512, 0), []],
  ['a self-drawn win', () => AudioUtils.PlayHuEffect(1, EndTYPE.ZIMO), ['claim', 'man 自摸']],
  ['a phrase', () => AudioUtils.PlayTalkEffect(2, 1, true), ['man 和你合作真是太愉快了']],
  ['a phrase that does not exist', () => AudioUtils.PlayTalkEffect(0, 700, true), []],
  ['an effect', () => AudioUtils.playMusic('Lost'), ['loss']],
  ...['constructor', 'tile', 'tile_up', 'tiles', 'take_first'].map((name): [string, () => void, string[]] => [
    `no effect ${name}`,
    () => AudioUtils.playMusic(name),
    [],
  ]),
])('%s', (_, play, expected) => {
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  play();
  expect(listen()).toEqual(expected);
  // This second check also needs `listen` to hand out each sound once, or the first call would
  // show up again.
  g_the_global_data._float_effects_volume = 0;
  play();
  expect(listen()).toEqual([]);
});

// The second request adds no second piece, and after freeAudios a late request must start nothing.
test('one piece of music plays, and ends with the table', () => {
  AudioUtils.playBgMusic(0);
  AudioUtils.playBgMusic(1);
  expect(sounds.playing).toEqual(['sound/Music/playing']);
  AudioUtils.freeAudios();
  AudioUtils.playBgMusic(0);
  expect(sounds.playing).toEqual([]);
});
