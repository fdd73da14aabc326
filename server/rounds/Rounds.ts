import type { Message } from '../wire/packet';

const KEPT_PER_USER = 50;
/** Of all users: a hand takes about 100 KB, and guests never come back for theirs. */
const KEPT = 1000;

/** A recorded hand, with the packets of each player. */
export interface Round {
  /** The time of the hand in seconds, by which clients ask for it. Bots have no packets. */
  key: number;
  kind: number;
  /** Number of the friend table; 0 in gold rooms. */
  pass: number;
  players: { id: number; nickname: string; amount: number; packets: Message[] }[];
}

/** The recorded hands by user, the newest first. */
export class Rounds {
  private readonly byUser = new Map<number, Round[]>();
  /** The oldest first. */
  private readonly all: Round[] = [];

  add(round: Round) {
    const people = round.players.filter(({ packets }) => packets.length > 0).map(({ id }) => id);
    // A later round gets a later key, also within the same second.
    const last = Math.max(...people.map((id) => this.of(id)[0]?.key ?? 0));
    round.key = Math.max(round.key, last + 1);
    for (const id of people) this.byUser.set(id, [round, ...this.of(id)].slice(0, KEPT_PER_USER));
    if (this.all.push(round) > KEPT) this.forget(this.all.shift()!);
  }

  of(userId: number) {
    return this.byUser.get(userId) ?? [];
  }

  private forget(round: Round) {
    for (const { id } of round.players) {
      const others = this.of(id).filter((one) => one !== round);
      if (others.length > 0) this.byUser.set(id, others);
      else this.byUser.delete(id);
    }
  }
}
