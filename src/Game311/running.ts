import type { GameScene311 } from './GameScene311';

/** The table that runs now: fish, bullets and cannons tell it what happens to them. */
export let g_pGameScene311: GameScene311 = null!;

export function runs(scene: GameScene311) {
  g_pGameScene311 = scene;
}

/** A pond that has gone leaves the memory, too. */
export function ends(scene: GameScene311) {
  if (g_pGameScene311 === scene) g_pGameScene311 = null!;
}
