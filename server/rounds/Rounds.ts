import type { Message } from '../wire/packet';

const KEPT_PER_USER = 50;

/** A hand as it was played. Each player's packets show it from their own chair. */
export interface Round {
  /** Its time in seconds, by which players ask for it. Bots leave no packets. */
  key: number;
  kind: number;
  /** The friend table's number; 0 in gold rooms. */
  pass: number;
  players: { id: number; nickname: string; amount: number; packets: Message[] }[];
}

/** The played rounds of everybody, the newest first. */
export class Rounds {
  private readonly byUser = new Map<number, Round[]>();

  add(round: Round) {
    const people = round.players.filter(({ packets }) => packets.length > 0).map(({ id }) => id);
    // Two rounds of one second would answer to the same key.
    const last = Math.max(...people.map((id) => this.of(id)[0]?.key ?? 0));
    round.key = Math.max(round.key, last + 1);
    for (const id of people) this.byUser.set(id, [round, ...this.of(id)].slice(0, KEPT_PER_USER));
  }

  of(userId: number): Round[] {
    return this.byUser.get(userId) ?? [];
  }
}
