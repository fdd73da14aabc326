import { tableAudio } from '../table/widgets/sounds/tableAudio';
import { CardType_DOUBLE, CardType_SINGLE } from './common/GameDef119';

type Effect = 'click' | 'timer' | 'soundwin' | 'soundlose';
const effects = {
  click: 'click',
  timer: 'timer',
  soundwin: 'soundwin',
  soundlose: 'soundlose',
} as const;

/** The texts by the names that the table uses. */
const words: Record<string, string> = {
  10: '10',
  wrap: 'warp',
  nowrap: 'nowarp',
  partner: 'partner',
  shuailose: 'shuailose',
  shuaipai: 'shuaipai',
  tuolaji: 'tuolaji',
  diaozhu: 'diaozhu',
  bile: 'bile',
  gaibi: 'gaibi',
  tiepai: 'tiepai',
  guanshang: 'morebig',
};
/** The lowest rank that has a voice. */
const LOWEST = 3;

const voiceOf = (gender: number) => (gender === 0 ? 'woman' : 'man');

type Voice = `${'man' | 'woman'}_${string}`;

export class AudioUtils extends tableAudio<Effect | Voice>('Canvas/AudioNode', effects) {
  static override id = 'AudioUtils119';

  /** Plays the sound of a button, which other games call "btn". */
  static override playBtnClick() {
    AudioUtils.playMusic('click');
  }

  /** Plays a word, or a suit by its number. Some words have only a woman's voice. */
  static PlayGameEffect(gender: number, name: string) {
    const who = voiceOf(gender);
    if (/^[0-3]$/.test(name)) AudioUtils.play(`${who}_zhu`, Number(name));
    else if (name === 'guanshang') AudioUtils.play(`${who}_morebig`, Math.floor(2 * Math.random()));
    else if (Object.hasOwn(words, name)) AudioUtils.play(`${who}_${words[name]}`);
  }

  /** Plays the name of a single card or a pair. */
  static PlayCardEffect(gender: number, type: number, rank: number) {
    const slot = { [CardType_SINGLE]: 'single', [CardType_DOUBLE]: 'double' }[type];
    if (slot) AudioUtils.play(`${voiceOf(gender)}_${slot}`, rank - LOWEST);
  }
}
