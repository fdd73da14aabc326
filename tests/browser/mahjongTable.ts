import type { Player } from './driver';

export const result = 'Canvas/EndLayer';

/**
 * Runs on the page: what somebody touches who takes every offer, else throws the rightmost tile, and after a hand
 * wants another one.
 */
export function nextTouches(): string[] {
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

/** The hand has been dealt. */
export const holdsTiles = (player: Player) => player.shows(firstTile);

/** At some tables the banker throws the dice before. */
export const throwsDice = (player: Player) => player.play(nextTouches, firstTile);
