import type { Player } from './driver';

export const result = 'Canvas/EndLayer';

/**
 * Runs on the page: the touches of a player who takes every offer, else discards the rightmost tile, and
 * after a hand gets ready for the next.
 */
export function nextTouches() {
  const { stage } = window.engineHook;
  const isShown = (path: string) => stage.find(`Canvas/${path}`)?.activeInHierarchy === true;
  const offers = ['EndLayer/ImageBack/foot/buttons/ButtonReady', 'ButtonDoDice'];
  offers.push('ImageTanBack/ButtonTanOK', 'ImageTanBack/ButtonTanCancel');
  for (const claim of ['Hu', 'Tan', 'Gang0', 'Peng', 'Cancel']) offers.push(`ActionNode/Button${claim}`);
  const offer = offers.find(isShown);
  if (offer) return [`Canvas/${offer}`];
  const hand = Array.from({ length: 17 }, (_, slot) => `PlayerUI2/PlayMahUI/hand/HandMah2_${slot}`).filter(
    isShown,
  );
  const last = hand.at(-1);
  return last && hand.length % 3 === 2 ? [`Canvas/${last}`, `Canvas/${last}`] : [];
}

const firstTile = 'Canvas/PlayerUI2/PlayMahUI/hand/HandMah2_0';

/** Waits until the hand is dealt. */
export const holdsTiles = (player: Player) => player.shows(firstTile);

/** Throws the dice, at tables where the banker does so before the deal. */
export const throwsDice = (player: Player) => player.play(nextTouches, firstTile);
