import { tableAudio } from '../../../table/widgets/sounds/tableAudio';
import type { CARD_TYPE } from '../combo';

type Effect = 'btnClick' | 'clockWaming' | 'win' | 'lose';
/** Spoken words, by group and number. The last digit is 1 for a man's voice. */
type Voice = `ac_${string}`;

/** Numbers of the moments in which players speak. */
interface Moments {
  Audio_Card: number;
  Audio_Pass: number;
  Opt_Card: number;
  /** A player has few cards left. */
  Audio_Warn?: number;
}

const isMan = (gender: number) => Number(gender === 1);

/**
 * Makes the audio component of a landlord table. `exceptions` are plays that use another recording than that
 * of their number, or none.
 */
export const landlordAudio = (
  path: string,
  effects: Readonly<Record<string, Effect>>,
  { Audio_Card, Audio_Pass, Opt_Card, Audio_Warn }: Moments,
  exceptions: Partial<Record<CARD_TYPE, string>> = {},
) =>
  class LandlordAudio extends tableAudio<Effect | Voice>(path, effects) {
    /** Plays the table's music. */
    static override playMusic() {
      LandlordAudio.playBgMusic();
    }

    /** Plays the sound of the result, always at full volume. */
    static playWinOrLose(isWon: boolean) {
      const jingle = LandlordAudio.audioUtils?.clips[isWon ? 'win' : 'lose'];
      for (const clip of [jingle ?? []].flat()) clip.play(1);
    }

    /** Plays a player's words. `size` is that of the play's key card. */
    static playEffect(moment: number, option: number, gender: number, size: number, _count = 0) {
      const stem = {
        [Audio_Card]: exceptions[option as CARD_TYPE] ?? playStem(option, size),
        [Audio_Pass]: '2_0',
        [Opt_Card]: `3_${option + 1}`,
        ...(Audio_Warn !== undefined && { [Audio_Warn]: `5_${option}` }),
      }[moment];
      if (stem) LandlordAudio.play(`ac_${stem}_${isMan(gender)}`);
    }
  };

/** The recording of a play: single cards and pairs are named by their size, all others by their type. */
const playStem = (type: CARD_TYPE, size: number) => (type <= 2 ? `1_${type}_${size}` : `1_${type}`);
