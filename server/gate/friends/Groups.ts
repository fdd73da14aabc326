/** Groups of people who have typed the same four digits to become friends. A user is in one group at most. */
export class Groups {
  private readonly byDigits = new Map<string, Set<number>>();

  of(digits: string) {
    return [...(this.byDigits.get(digits) ?? [])];
  }

  join(digits: string, user: number) {
    this.byDigits.set(digits, new Set([...this.of(digits), user]));
  }

  /** Takes the user out of the group. Returns the others in it. */
  leave(user: number) {
    for (const [digits, group] of this.byDigits) {
      if (!group.delete(user)) continue;
      if (group.size === 0) this.byDigits.delete(digits);
      return [...group];
    }
    return [];
  }

  end(digits: string) {
    this.byDigits.delete(digits);
  }
}
