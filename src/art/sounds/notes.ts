import type { Body, Strike } from '../../engine';

/** Semitones above C of the five notes that all our music is made of. */
const semitones: Record<string, number> = { D: 2, E: 4, G: 7, A: 9, B: 11 };

/** "A4" is 440. */
function pitch(note: string) {
  const above = semitones[note[0]] + 12 * Number(note[1]);
  return 440 * 2 ** ((above - 57) / 12);
}

/** Notes of equal length; a "-" lets the one before it ring on. */
export function line(notes: string, body: Body, seconds: number, loudness = 1): Strike[] {
  const steps = notes.trim().split(/\s+/);
  return steps.flatMap((note, step) =>
    note === '-' ? [] : [{ body, hertz: pitch(note), at: step * seconds, loudness }],
  );
}
