import { randomUUID } from 'node:crypto';

const MOST_CLIPS = 50;

/** How sound files begin, and their types. */
const types: readonly [start: string, type: string][] = [
  ['RIFF', 'audio/wav'],
  ['#!AMR', 'audio/amr'],
  ['caff', 'audio/x-caf'],
  ['ftyp', 'audio/mp4'],
];

/** The last voice messages. All files are named ".mp3", whatever their format is. */
export class Clips {
  private readonly files = new Map<string, Buffer>();
  /** Paths that wait for an upload, and their permits; each allows one upload. */
  private readonly expected = new Map<string, string>();

  /** Returns the address for the upload of a clip. */
  expect(path: string) {
    const permit = randomUUID();
    this.expected.set(path, permit);
    return `${path}?permit=${permit}`;
  }

  isExpected(path: string, permit: string | null) {
    return permit !== null && this.expected.get(path) === permit;
  }

  add(path: string, file: Buffer) {
    this.expected.delete(path);
    this.files.set(path, file);
    const [oldest] = this.files.keys();
    if (this.files.size > MOST_CLIPS) this.files.delete(oldest);
  }

  read(path: string): [type: string, file: Buffer] | undefined {
    const file = this.files.get(path);
    if (!file) return undefined;
    const start = file.toString('latin1', 0, 12);
    return [types.find(([word]) => start.includes(word))?.[1] ?? 'audio/mpeg', file];
  }
}
