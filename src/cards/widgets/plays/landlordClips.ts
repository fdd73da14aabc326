import { effect, music } from '../../../art/sounds';
import { type AudioClip, soundClip, spokenClip, together } from '../../../engine';
import { phrases } from '../../../table/widgets/sounds/recordings';

/** Spoken names of the cards, from the three on. */
export const FACES = [
  '三',
  '四',
  '五',
  '六',
  '七',
  '八',
  '九',
  '十',
  '勾',
  '圈',
  'K',
  '尖',
  '二',
  '小王',
  '大王',
];

const card = soundClip(effect('card'));
const cards = soundClip(effect('cards'));
const plane = soundClip(effect('plane'));
const bomb = soundClip(effect('bomb'));
const knock = soundClip(effect('click'));

/** Spoken names and sounds of plays that are not named by their size. */
const plays: Record<number, [text: string, sound: AudioClip]> = {
  3: ['三张', card],
  4: ['顺子', cards],
  5: ['连对', cards],
  6: ['三带一', card],
  7: ['三带二', card],
  8: ['飞机', plane],
  9: ['飞机带翅膀', plane],
  10: ['飞机带翅膀', plane],
  11: ['四带二', cards],
  12: ['炸弹', bomb],
  13: ['王炸', bomb],
};

const tune = soundClip(music('playing'));
/** The same music before and during a game. */
export const landlordMusic = [tune, tune];

/** All sounds of a landlord table except its music; `bids` are numbered from 1. */
export function landlordClips(kind: number, bids: readonly string[]): Record<string, AudioClip> {
  const said: Record<string, readonly [string, AudioClip]> = {
    ...named('1_1', FACES, card, 3),
    // Pairs have no jokers.
    ...named(
      '1_2',
      FACES.slice(0, -2).map((face) => `对${face}`),
      card,
      3,
    ),
    ...Object.fromEntries(Object.entries(plays).map(([type, play]) => [`1_${type}`, play])),
    '2_0': ['不要', knock],
    ...named('3', bids, knock, 1),
    ...named('5', ['我只剩一张牌了', '我只剩两张牌了'], knock, 1),
  };
  const voices = Object.entries(said).flatMap(([stem, [text, sound]]) =>
    (['woman', 'man'] as const).map((who, i) => [`ac_${stem}_${i}`, together(sound, spokenClip(text, who))]),
  );
  return {
    btnClick: soundClip(effect('button')),
    clockWaming: soundClip(effect('second')),
    win: soundClip(effect('win')),
    lose: soundClip(effect('loss')),
    ...Object.fromEntries(voices),
    ...phrases(kind),
  };
}

const named = (group: string, texts: readonly string[], sound: AudioClip, first: number) =>
  Object.fromEntries(texts.map((text, i) => [`${group}_${first + i}`, [text, sound] as const]));
