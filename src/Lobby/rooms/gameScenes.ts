import { g_config } from '../../base/class_config';
import { stage } from '../../engine';

/** The scene of a game; undefined for one that this client does not bring. */
export function sceneOf(kind: number): string | undefined {
  const scene = g_config.m_MapGameScene.find(kind);
  return scene && stage.hasScene(scene) ? scene : undefined;
}
