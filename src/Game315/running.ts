import type { GameScene315 } from './GameScene315';

/** The running scene. */
export let g_pGameScene: GameScene315 = null!;

export function runs(scene: GameScene315) {
  g_pGameScene = scene;
}

/** Forgets a scene that has closed, so that its memory is freed. */
export function ends(scene: GameScene315) {
  if (g_pGameScene === scene) g_pGameScene = null!;
}
