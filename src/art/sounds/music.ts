import type { Sound } from '../../engine';
import { string } from './bodies';
import { line } from './notes';

/** Half a beat at 72 beats a minute. */
const step = 60 / 72 / 2;
const strings = string(1.6);

const tune = (melody: string[], bass: string[]): Sound => ({
  // Far softer than the effects: music stays in the background.
  loudness: 0.2,
  strikes: [...line(melody.join(' '), strings, step), ...line(bass.join(' '), strings, step, 0.6)],
  loop: melody.join(' ').split(' ').length * step,
});

/** The melodies, with one text for each bar. */
export const music = {
  /** For the lobby and waiting at a table: a song. */
  waiting: tune(
    [
      'D5 - - B4 A4 - G4 -',
      'A4 - - - - - - -',
      'E4 - G4 - A4 - - B4',
      'G4 - - - - - - -',
      'B4 - - D5 E5 - D5 -',
      'B4 - A4 - - - - -',
      'B4 - - A4 G4 - E4 -',
      'D4 - - - - - - -',
      'D5 - E5 - - - D5 B4',
      'A4 - - - B4 - - -',
      'G4 - A4 - E4 - - D4',
      'G4 - - - - - - -',
    ],
    [
      'G3 - - - D4 - - -',
      'D3 - - - A3 - - -',
      'E3 - - - B3 - - -',
      'G3 - - - D4 - - -',
      'G3 - - - B3 - - -',
      'D3 - - - A3 - - -',
      'E3 - - - B3 - - -',
      'D3 - - - A3 - - -',
      'G3 - - - B3 - - -',
      'D3 - - - A3 - - -',
      'E3 - - - A3 - - -',
      'G3 - - - D4 - - -',
    ],
  ),
  /** For the game itself: single notes that do not distract. */
  playing: tune(
    [
      'G4 - - - - - A4 -',
      'D4 - - - - - - -',
      'E4 - - - G4 - - -',
      'A4 - - - - - - -',
      'B4 - - - - - A4 -',
      'G4 - - - - - - -',
      'E4 - - - D4 - - -',
      'G4 - - - - - - -',
    ],
    [
      'G3 - - - - - - -',
      '- - D3 - A3 - - -',
      'E3 - - - - - - -',
      '- - D3 - A3 - - -',
      'G3 - - - - - - -',
      '- - E3 - B3 - - -',
      'D3 - - - - - - -',
      '- - G3 - D4 - - -',
    ],
  ),
} satisfies Record<string, Sound>;

export type MusicName = keyof typeof music;
