/*
 * Turns a spoken call and a voice into the name of a sound slot and plays it. The two public
 * methods differ only in the voice; both end in the private one, which builds the name.
 */
import { tableAudio } from '../table/widgets/sounds/tableAudio';

/** Slots of the effects, by the names that the table uses. */
const effects = {
  btn: 'btn',
  timer: 'timer',
  click: 'click',
  alert: 'alert',
  pass: 'guopai',
  enter: 'enter',
  lose: 'lose',
  win: 'win',
  hitcard: 'hitcard',
  big_bomb: 'bigbomb',
  bomb: 'bomb',
  feiji: 'feiji',
  slide_open: 'slide_open',
  slide_close: 'slide_close',
} as const;

type Speaker = 'man' | 'woman';
type Slot = (typeof effects)[keyof typeof effects] | `${Speaker}${string}`;

/** Words with several recordings, which need an index. */
const several = ['left', 'pass'];

export class AudioUtils extends tableAudio<Slot>('Canvas/AudioNode', effects) {
  static override id = 'AudioUtils108';

  static PlayManCardType(call: string, index = -1) {
    AudioUtils.say('man', call, index);
  }

  static PlayWomanCardType(call: string, index = -1) {
    AudioUtils.say('woman', call, index);
  }

  /**
   * Underscores are dropped for the name, so 'man' with 'a_b' plays 'manab'. The index counts only
   * for 'left' and 'pass'; for other calls it becomes 0, also when the default of -1 comes in.
   */
  private static say(who: Speaker, call: string, index: number) {
    AudioUtils.play(`${who}${call.replaceAll('_', '')}`, several.includes(call) ? index : 0);
  }
}
