import { tableAudio } from '../../table/widgets/tableAudio';
import type { CARD_TYPE } from '../landlord/combo';

type Effect = 'btnClick' | 'clockWaming' | 'win' | 'lose';
/** What is said, by group and number; the last digit is 1 for a man. */
type Voice = `ac_${string}`;

const isMan = (gender: number) => Number(gender === 1);

/** The sounds of a landlord table. A game says which of its moments are spoken, and by which recording. */
export const landlordAudio = (path: string, effects: Readonly<Record<string, Effect>>) =>
  class LandlordAudio extends tableAudio<Effect | Voice>(path, effects) {
    /** The result is heard whatever the volume of the effects. */
    static playWinOrLose(isWon: boolean): void {
      const jingle = LandlordAudio.audioUtils?.clips[isWon ? 'win' : 'lose'];
      for (const clip of [jingle ?? []].flat()) clip.play(1);
    }

    /** Nothing is said where there is no recording. */
    protected static say(stem: string | undefined, gender: number): void {
      if (stem) LandlordAudio.play(`ac_${stem}_${isMan(gender)}`);
    }
  };

/** Single cards and pairs are called by their size, all else by what it is. */
export const playStem = (type: CARD_TYPE, size: number) => (type <= 2 ? `1_${type}_${size}` : `1_${type}`);
