import { ASKED, ASKS, FRIEND } from '../../../src/base/facts/friendCodes';

/** Friendships and open requests. Both sides are always changed together. */
export class Ties {
  private readonly byUser = new Map<number, Map<number, number>>();

  /** The user's friends and requests, by user id. */
  of(user: number) {
    const ties = this.byUser.get(user) ?? new Map<number, number>();
    this.byUser.set(user, ties);
    return ties;
  }

  between(user: number, other: number) {
    return this.of(user).get(other);
  }

  count(user: number, status: number) {
    return [...this.of(user).values()].filter((one) => one === status).length;
  }

  ask(user: number, other: number) {
    this.of(user).set(other, ASKED);
    this.of(other).set(user, ASKS);
  }

  join(one: number, other: number) {
    this.of(one).set(other, FRIEND);
    this.of(other).set(one, FRIEND);
  }

  part(one: number, other: number) {
    this.of(one).delete(other);
    this.of(other).delete(one);
  }
}
