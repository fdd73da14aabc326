/*
 * Tries each different tile of a hand as the discard and keeps those after which a single tile
 * completes it, in the order of the hand.
 */
import type { Deal } from './Deal';
import { without } from './tileLists';

/** A discard that leaves the hand ready, and the tiles that then complete it. */
interface ReadyDiscard {
  tile: number;
  waits: { tile: number; unseen: number }[];
}

export function readyDiscards(deal: Deal, chair: number): ReadyDiscard[] {
  const { hand } = deal.seats[chair];
  // Giving a tile away can't bring a hand nearer to its end, so above 0 no discard can leave it
  // ready.
  if (deal.distance(hand) > 0) return [];
  const possible = deal.kind.waits.filter((tile) => !deal.holdsAll(chair, tile));
  return [...new Set(hand)]
    .map((tile) => ({ tile, rest: without(hand, tile) }))
    .filter(({ rest }) => deal.distance(rest) === 0)
    .map(({ tile, rest }) => {
      const waits = possible.filter((wanted) => deal.distance([...rest, wanted]) < 0);
      return { tile, waits: waits.map((tile) => ({ tile, unseen: deal.unseen(chair, tile) })) };
    })
    .filter(({ waits }) => waits.length > 0);
}
