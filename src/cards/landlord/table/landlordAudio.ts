import { tableAudio } from '../../../table/widgets/sounds/tableAudio';
import type { CARD_TYPE } from '../combo';

type Effect = 'btnClick' | 'clockWaming' | 'win' | 'lose';
/** What is said, by group and number; the last digit is 1 for a man. */
type Voice = `ac_${string}`;

/** What a game calls the moments in which its players speak. */
interface Moments {
  Audio_Card: number;
  Audio_Pass: number;
  Opt_Card: number;
  /** Few cards are left. */
  Audio_Warn?: number;
}

const isMan = (gender: number) => Number(gender === 1);

/**
 * The sounds of a landlord table. `exceptions` are plays that are called otherwise than by their number: not at all,
 * or by another's recording.
 */
export const landlordAudio = (
  path: string,
  effects: Readonly<Record<string, Effect>>,
  { Audio_Card, Audio_Pass, Opt_Card, Audio_Warn }: Moments,
  exceptions: Partial<Record<CARD_TYPE, string>> = {},
) =>
  class LandlordAudio extends tableAudio<Effect | Voice>(path, effects) {
    /** From the beginning. */
    static override playMusic(): void {
      LandlordAudio.playBgMusic();
    }

    /** The result is heard whatever the volume of the effects. */
    static playWinOrLose(isWon: boolean): void {
      const jingle = LandlordAudio.audioUtils?.clips[isWon ? 'win' : 'lose'];
      for (const clip of [jingle ?? []].flat()) clip.play(1);
    }

    /** What a player does is said in their voice. `size` is that of the play's key card. */
    static playEffect(moment: number, option: number, gender: number, size: number, _count = 0): void {
      const stem = {
        [Audio_Card]: exceptions[option as CARD_TYPE] ?? playStem(option, size),
        [Audio_Pass]: '2_0',
        [Opt_Card]: `3_${option + 1}`,
        ...(Audio_Warn !== undefined && { [Audio_Warn]: `5_${option}` }),
      }[moment];
      if (stem) LandlordAudio.play(`ac_${stem}_${isMan(gender)}`);
    }
  };

/** Single cards and pairs are called by their size, all else by what it is. */
const playStem = (type: CARD_TYPE, size: number) => (type <= 2 ? `1_${type}_${size}` : `1_${type}`);
