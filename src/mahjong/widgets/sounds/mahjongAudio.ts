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
  take_first: 'take_first',
  tile: 'tile',
  tile_up: 'tile_up',
  tiles: 'tiles',
} as const;
export type Effect = (typeof effects)[keyof typeof effects];

/** The sounds of a mahjong table; `ownCalls` belong to the actions that only this game has. */
export const mahjongAudio = (path: string, ownCalls: typeof usualCalls = {}) =>
  class MahjongAudio extends tableAudio<Effect | VoiceSlot>(path, effects) {
    /** Plays a tile that is put on the table, and its name if there is a recording. */
    static playMahEffect(gender: number, value: number, suit: number): void {
      const voice = tileVoice(gender, value, suit);
      if (!voice) return;
      MahjongAudio.playMusic('tile');
      MahjongAudio.play(voice[0], anyOf(voice[1]));
    }

    /** Plays the call of a single action. Other actions have none. */
    static PlayActionEffect(gender: number, action: number, tile: number) {
      const who = speaker(gender);
      const call = (ownCalls[action] ?? usualCalls[action])?.(who, tile);
      if (call) MahjongAudio.play(`${who}${call[0]}`, call[1]);
    }

    static PlayHuEffect(gender: number, end: number) {
      MahjongAudio.play(`${speaker(gender)}${end === EndTYPE.FANGPAO ? 'hu' : 'zimo'}`, 0);
    }
  };
