/** Every choice of `count` entries, each in increasing position, in lexicographic order of positions. */
export function choose<T>(list: readonly T[], count: number) {
  const choices: T[][] = [];
  const extend = (chosen: T[], from: number) => {
    if (chosen.length === count) choices.push(chosen);
    else for (let i = from; i < list.length; i++) extend([...chosen, list[i]], i + 1);
  };
  extend([], 0);
  return choices;
}

/** Every order of `count` different values of the list. */
export function arrange<T>(list: readonly T[], count: number): T[][] {
  if (count === 0) return [[]];
  return [...new Set(list)].flatMap((first) =>
    arrange(
      list.filter((value) => value !== first),
      count - 1,
    ).map((rest) => [first, ...rest]),
  );
}

export const firstOf = (groups: readonly number[][]) => groups.map((group) => group.slice(0, 1));
export const firstTwoOf = (groups: readonly number[][]) => groups.map((group) => group.slice(0, 2));

/** Every body with every kicker of the first list, then of the next one. A body is never its own kicker. */
export function withKickers(bodies: readonly number[][], kickerLists: readonly number[][][]) {
  return kickerLists.flatMap((kickers) =>
    bodies.flatMap((body) =>
      kickers.filter(([card]) => !body.includes(card)).map((kicker) => [...body, ...kicker]),
    ),
  );
}
