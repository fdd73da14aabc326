/*
 * Builds the node that holds the table's music and clips. Each spoken call is joined with a sound
 * of cards or a knock, once per voice, under the slot names that `playEffect` puts together again
 * from kind, type, weight and gender. A slot name without a clip stays silent.
 */
import { effect } from '../art/sounds';
import { FACES, landlordMusic } from '../cards/widgets/plays/landlordClips';
import { type AudioClip, prefab, soundClip, spokenClip, together, use } from '../engine';
import { phrases } from '../table/widgets/sounds/recordings';
import { AudioUtils } from './AudioUtilsGUANPAI';
import { KIND_ID } from './logic/GameMessageGUANPAI';

const card = soundClip(effect('card'));
const cards = soundClip(effect('cards'));
const knock = soundClip(effect('click'));
const bomb = soundClip(effect('bomb'));

const lowest = 3;
type Call = readonly [slot: string, text: string, sound: AudioClip];

/** Words by weight. The slots end in 1 for the man's voice, and in 0 for the woman's. */
const bySize = FACES.flatMap((face, i): Call[] => {
  const weight = lowest + i;
  const single: Call = [`ac_1_1_${weight}`, face, card];
  // Jokers get a single only, so a pair at weight 16 has no slot.
  if (face.endsWith('王')) return [single];
  return [
    single,
    [`ac_1_2_${weight}`, `对${face}`, card],
    [`ac_${String(weight).repeat(3)}`, `三个${face}`, cards],
  ];
});

/**
 * The index makes the slots `pass0` to `pass3`, which `playEffect` reaches by its value.
 */
const others: readonly Call[] = [
  ['Shunzi', '顺子', cards],
  ['feiji', '飞机', soundClip(effect('plane'))],
  ['liandui', '连对', cards],
  ['boom', '炸弹', knock],
  ...['不要', '过', '要不起', '不出'].map((text, i): Call => [`pass${i}`, text, knock]),
  ['left_1', '我只剩一张牌了', knock],
  ['left_2', '我只剩两张牌了', knock],
];

/**
 * The order counts: the woman's index 0 and the man's 1 become the last digit. `ac_1_2_14_0` is
 * her pair of aces, while other words of hers start with `woman_`.
 */
const voices = (['woman', 'man'] as const).flatMap((who, digit) => {
  const speak = ([, text, sound]: Call) => together(sound, spokenClip(text, who));
  return [
    ...bySize.map((call) => [`${call[0]}_${digit}`, speak(call)] as const),
    ...others.map((call) => [who === 'man' ? call[0] : `woman_${call[0]}`, speak(call)] as const),
  ];
});

export const audioNode = prefab({
  name: 'AudioUtilsNode',
  components: [
    use(AudioUtils, {
      bg_music: landlordMusic,
      clips: {
        btnClick: soundClip(effect('button')),
        sound_win: soundClip(effect('win')),
        sound_lose: soundClip(effect('loss')),
        sound_enter: knock,
        sound_bomb: bomb,
        sound_bigbomb: bomb,
        ...Object.fromEntries(voices),
        ...phrases(KIND_ID),
      },
    }),
  ],
});
