import type { GameScene315 } from './GameScene315';

/** The field that runs now. */
export let g_pGameScene: GameScene315 = null!;

export function runs(scene: GameScene315) {
  g_pGameScene = scene;
}

/** A field that has gone leaves the memory, too. */
export function ends(scene: GameScene315) {
  if (g_pGameScene === scene) g_pGameScene = null!;
}
