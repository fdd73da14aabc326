/*
 * Builds the table of sounds for this game's AudioUtils component. Card calls are pairs of a
 * spoken text and an effect; each pair becomes one clip for a man and one for a woman, which play
 * the effect and the voice together. The names of these clips are put together from the speaker
 * and the call, such as "man77", so a changed key silently loses its sound.
 */
import { effect, music } from '../art/sounds';
import { type AudioClip, prefab, soundClip, spokenClip, together, use } from '../engine';
import { phrases } from '../table/widgets/sounds/recordings';
import { AudioUtils } from './AudioUtils108';
import { KIND_ID } from './common/GameMessage108';

const faces = ['三', '四', '五', '六', '七', '八', '九', '十', '勾', '圈', 'K', '尖', '二', '小王', '大王'];
/**
 * Weight of the first face. The others follow in order: "勾" at index 8 weighs 11, "大王" at index 14
 * weighs 17.
 */
const lowest = 3;

const card = soundClip(effect('card'));
const cards = soundClip(effect('cards'));
const plane = soundClip(effect('plane'));
const bomb = soundClip(effect('bomb'));
const knock = soundClip(effect('click'));

type Call = readonly [text: string, sound: AudioClip];

/** Words for single cards, pairs and triples, by their weight: "7", "77" and "777". */
const bySize = faces.flatMap((face, i): [string, Call][] => {
  const weight = String(lowest + i);
  const single: [string, Call] = [weight, [face, card]];
  // The two jokers get no pair or triple, so there is no "1616" or "1717".
  if (face.endsWith('王')) return [single];
  // Repeats the weight as text: for "圈", 12 gives "1212" and "121212". As no weight is below 3,
  // "11" can't be mistaken for a pair.
  return [single, [weight.repeat(2), [`对${face}`, card]], [weight.repeat(3), [`三个${face}`, cards]]];
});

const calls: Record<string, Call> = {
  ...Object.fromEntries(bySize),
  shunzi: ['顺子', cards],
  liandui: ['连对', cards],
  feiji: ['飞机', plane],
  wushik: ['五十K', bomb],
  zwushik: ['正五十K', bomb],
  boom: ['炸弹', bomb],
  superbomb: ['超级炸弹', bomb],
  siwangzha: ['四王炸', bomb],
  partnercard: ['我是你的队友', knock],
  wrap: ['包牌', knock],
  nowrap: ['不包', knock],
};
/**
 * Index 0 stands for one card left, index 4 for five.
 */
const left = ['一', '两', '三', '四', '五'].map((number) => `我只剩${number}张牌了`);
const passes = ['不要', '过', '要不起', '不出'];

/**
 * Most entries hold one clip, but "left" and "pass" hold a list, from which a caller picks by
 * index.
 */
const voices = (['man', 'woman'] as const).flatMap((who) => {
  const speak = (text: string, sound: AudioClip) => together(sound, spokenClip(text, who));
  return [
    ...Object.entries(calls).map(([call, [text, sound]]) => [who + call, speak(text, sound)] as const),
    [`${who}left`, left.map((text) => speak(text, knock))] as const,
    [`${who}pass`, passes.map((text) => speak(text, knock))] as const,
  ];
});

/**
 * In `clips`, later entries replace earlier ones of the same name, so the order of the spreads
 * matters: phrases come last and win.
 */
export const audioNode = prefab({
  name: 'AudioNode',
  components: [
    use(AudioUtils, {
      bg_music: Array(2).fill(soundClip(music('playing'))),
      clips: {
        btn: soundClip(effect('button')),
        timer: soundClip(effect('second')),
        click: knock,
        guopai: knock,
        hitcard: card,
        win: soundClip(effect('win')),
        lose: soundClip(effect('loss')),
        feiji: plane,
        bomb,
        bigbomb: bomb,
        enter: soundClip(effect('click')),
        alert: soundClip(effect('claim')),
        slide_open: soundClip(effect('slide_open')),
        slide_close: soundClip(effect('slide_close')),
        ...Object.fromEntries(voices),
        ...phrases(KIND_ID),
      },
    }),
  ],
});
