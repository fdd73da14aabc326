import type { GameScene311 } from './GameScene311';

/** The running scene. Fish, bullets and cannons call it. */
export let g_pGameScene311: GameScene311 = null!;

export function runs(scene: GameScene311) {
  g_pGameScene311 = scene;
}

/** Forgets a scene that has closed, so that its memory is freed. */
export function ends(scene: GameScene311) {
  if (g_pGameScene311 === scene) g_pGameScene311 = null!;
}
