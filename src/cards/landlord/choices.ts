/** Every choice of `count` entries in increasing position, in lexicographic order of positions. */
export function choose<T>(list: readonly T[], count: number): T[][] {
  if (count === 0) return [[]];
  return list.flatMap((first, i) => choose(list.slice(i + 1), count - 1).map((rest) => [first, ...rest]));
}

/** Every way to lay down `count` different values of the list one after the other. */
export function arrange<T>(list: readonly T[], count: number): T[][] {
  if (count === 0) return [[]];
  return [...new Set(list)].flatMap((first) =>
    arrange(
      list.filter((value) => value !== first),
      count - 1,
    ).map((rest) => [first, ...rest]),
  );
}
