/** People who sit together and have typed the same four digits. Nobody is in two groups. */
export class Groups {
  private readonly byDigits = new Map<string, Set<number>>();

  of(digits: string): number[] {
    return [...(this.byDigits.get(digits) ?? [])];
  }

  join(digits: string, user: number) {
    this.byDigits.set(digits, new Set([...this.of(digits), user]));
  }

  /** Gives those who stay. */
  leave(user: number): number[] {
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
