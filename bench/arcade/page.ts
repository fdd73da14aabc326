/*
 * Runs the game named in the page's query and leaves the promise of its figures on `window.rush`,
 * where the benchmark awaits it.
 */
import { capsules } from './capsules';
import { fish } from './fish';
import { framesOf } from './frames';
import { hammer } from './hammer';

/**
 * These are functions so that only the chosen game starts an engine.
 */
const games = {
  fish: () => framesOf(fish),
  hammer: () => framesOf(hammer),
  capsules: () => framesOf(capsules),
};
export type Game = keyof typeof games;

declare global {
  interface Window {
    rush: ReturnType<typeof framesOf>;
  }
}
window.rush = games[new URLSearchParams(location.search).get('game') as Game]();
