/** A shuffled copy of the list. Equal random numbers give an equal order. */
export function shuffled<T>(list: readonly T[], random: () => number) {
  const mixed = [...list];
  for (let left = mixed.length; left > 1; left--) {
    const drawn = Math.floor(random() * left);
    [mixed[drawn], mixed[left - 1]] = [mixed[left - 1], mixed[drawn]];
  }
  return mixed;
}
