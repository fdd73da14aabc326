/**
 * The lobby's order of games after an update: new games first, then the player's own order without removed
 * games. Both are lists of kind ids, as texts.
 */
export function mergeRoomOrder(usual: string, chosen: string) {
  const offered = kinds(usual);
  const own = kinds(chosen);
  const added = offered.filter((kind) => !own.includes(kind));
  const kept = own.filter((kind) => offered.includes(kind));
  const isSame = added.length === 0 && kept.length === own.length;
  return isSame ? chosen : [...added, ...kept].join();
}

const kinds = (list: string) => list.split(',').map((kind) => Number.parseInt(kind, 10));
