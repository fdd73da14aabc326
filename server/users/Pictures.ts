import { portrait } from './portrait';

/**
 * Pictures that users have uploaded. Each upload gets a new address, also after a restart, because clients keep
 * what they have fetched.
 */
export class Pictures {
  /** Name of each user's newest file. */
  private readonly newest = new Map<number, string>();
  private readonly files = new Map<string, Buffer>();

  /** `number` is that of the first file, from the clock. */
  constructor(private number: number) {}

  add(user: number, picture: Buffer) {
    this.files.delete(this.newest.get(user) ?? '');
    const file = `${user}_${this.number++}.jpg`;
    this.newest.set(user, file);
    this.files.set(file, picture);
  }

  /** The address of the user's picture; a drawn one if the user has uploaded none. */
  addressOf(user: number) {
    return `/face/${this.newest.get(user) ?? `${user}.svg`}`;
  }

  /** The file and its type. */
  read(file: string): [type: string, picture: Buffer] | undefined {
    const picture = this.files.get(file);
    if (picture) return ['image/jpeg', picture];
    const drawn = /^(\d{1,9})\.svg$/.exec(file);
    return drawn ? ['image/svg+xml', portrait(Number(drawn[1]))] : undefined;
  }
}
