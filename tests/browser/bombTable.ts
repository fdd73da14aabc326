import type { Player } from './driver';

export const ready = 'Canvas/ButtonReady';

/** Runs on the page: what somebody touches who never plays alone, and takes every hint. */
export function nextTouches(): string[] {
  const { stage, nodeAt } = window.engineHook;
  const canBePressed = (path: string) =>
    stage.find(path)?.activeInHierarchy === true &&
    nodeAt(path).components.some((one) => 'interactable' in one && one.interactable);
  const offer = ['nowrap', 'out', 'hint'].map((name) => `Canvas/btnNode/${name}`).find(canBePressed);
  return offer ? [offer] : [];
}

/** The hand has been dealt, and lies in one row. */
export const holdsCards = (player: Player) => player.shows('Canvas/cards/hand/card0');

/** It is the player's turn to play, or to say whether they play alone. */
export const isAsked = (player: Player, button: 'out' | 'nowrap') => player.shows(`Canvas/btnNode/${button}`);
