/*
 * Builds the audio node with music, effects and the spoken words of two voices. Each word becomes
 * a list of clips under a key such as "man_single", and AudioUtils picks from that list by index.
 * The order of the texts therefore matters: suits are chosen by their number, and faces by rank
 * minus three.
 */
import { effect, music } from '../art/sounds';
import { FACES } from '../cards/widgets/plays/landlordClips';
import { type AudioClip, prefab, soundClip, spokenClip, together, use } from '../engine';
import { phrases } from '../table/widgets/sounds/recordings';
import { AudioUtils } from './AudioUtils119';
import { KIND_ID } from './common/GameMessage119';

const card = soundClip(effect('card'));
const cards = soundClip(effect('cards'));
const knock = soundClip(effect('click'));
const bomb = soundClip(effect('bomb'));

/** The words of both voices, and the sounds with them. */
const words: Record<string, readonly [text: string | readonly string[], sound: AudioClip]> = {
  zhu: [['方块', '梅花', '红桃', '黑桃'], knock],
  10: ['亮十', knock],
  warp: ['瓦牌', knock],
  nowarp: ['不瓦', knock],
  partner: ['我们是朋友', knock],
  shuailose: ['甩牌失败', cards],
  shuaipai: ['甩牌', cards],
  tuolaji: ['拖拉机', cards],
  diaozhu: ['吊主', card],
  single: [FACES, card],
  double: [FACES.map((face) => `对${face}`), card],
};
/** Words that only the woman's voice has. */
const comments: typeof words = {
  bile: ['毙了', bomb],
  gaibi: ['盖毙', bomb],
  morebig: [['管上', '大你'], card],
  tiepai: ['贴牌', card],
};

/**
 * A single text is wrapped into a list of one, so every key holds a list. For example, "zhu" gives
 * four clips and "tuolaji" one, each joined with the sound of its word.
 */
const spoken = (who: 'man' | 'woman', said: typeof words) =>
  Object.entries(said).map(([name, [texts, sound]]) => [
    `${who}_${name}`,
    [texts].flat().map((text) => together(sound, spokenClip(text, who))),
  ]);

const tune = soundClip(music('playing'));

/**
 * The extra comments are merged for the woman alone, so a key such as "man_bile" does not exist.
 */
export const audioNode = prefab({
  name: 'AudioNode',
  components: [
    use(AudioUtils, {
      // The same music before and during a game.
      bg_music: [tune, tune],
      clips: {
        click: soundClip(effect('button')),
        timer: soundClip(effect('second')),
        soundwin: soundClip(effect('win')),
        soundlose: soundClip(effect('loss')),
        ...Object.fromEntries([...spoken('man', words), ...spoken('woman', { ...words, ...comments })]),
        ...phrases(KIND_ID),
      },
    }),
  ],
});
