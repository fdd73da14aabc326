import { tableAudio } from '../../../table/widgets/sounds/tableAudio';
import { EndTYPE } from '../../messages';
import { usualCalls } from './calls';
import { anyOf, speaker, tileVoice, type VoiceSlot } from './voices';

/** Effects by the names under which the table asks for them. */
const effects = {
  btn: 'btnClick',
  timer: 'timer',
  shaizi: 'shaizi',
  Winner: 'Winner',
  Lost: 'Lost',
  special_win: 'special_win',
  win_normal: 'win_normal',
  win_self: 'win_self',
  triplet: 'triplet',
} as const;
/** The sounds of a new hand, of a tile that is raised, and of one that is put on the table. */
export type TileSound = 'tiles' | 'tile_up' | 'tile';
export type Effect = (typeof effects)[keyof typeof effects] | 'take_first' | TileSound;

interface Own {
  /** The calls of actions that only this game has. */
  calls?: typeof usualCalls;
  effects?: Readonly<Record<string, Effect>>;
}

/** The sounds of a mahjong table, with those of this game alone. */
export const mahjongAudio = (path: string, own: Own = {}) =>
  class MahjongAudio extends tableAudio<Effect | VoiceSlot>(path, { ...effects, ...own.effects }) {
    static playTile(sound: TileSound) {
      MahjongAudio.play(sound);
    }

    /** Names a tile, if there is a recording. */
    static playMahEffect(gender: number, value: number, suit: number): void {
      const voice = tileVoice(gender, value, suit);
      if (voice) MahjongAudio.play(voice[0], anyOf(voice[1]));
    }

    /** Plays the call of a single action. Other actions have none. */
    static PlayActionEffect(gender: number, action: number, tile: number) {
      const who = speaker(gender);
      const call = (own.calls?.[action] ?? usualCalls[action])?.(who, tile);
      if (call) MahjongAudio.play(`${who}${call[0]}`, call[1]);
    }

    static PlayHuEffect(gender: number, end: number) {
      MahjongAudio.play(`${speaker(gender)}${end === EndTYPE.FANGPAO ? 'hu' : 'zimo'}`, 0);
    }
  };
