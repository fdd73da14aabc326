import { tableAudio } from '../../table/widgets/tableAudio';
import { anyOf, tileVoice, type VoiceSlot } from './voices';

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

/** The sounds of a mahjong table. */
export const mahjongAudio = (path: string) =>
  class MahjongAudio extends tableAudio<Effect | VoiceSlot>(path, effects) {
    /** A tile is put on the table and, if there is a recording, named. */
    static playMahEffect(gender: number, value: number, suit: number): void {
      const voice = tileVoice(gender, value, suit);
      if (!voice) return;
      MahjongAudio.playMusic('tile');
      MahjongAudio.play(voice[0], anyOf(voice[1]));
    }
  };
