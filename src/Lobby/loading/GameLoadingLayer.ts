/*
 * The loading overlay for a game whose kind and scene the caller names.
 */
import { SceneLoading } from './SceneLoading';

export class GameLoadingLayer extends SceneLoading {
  static override id = 'GameLoadingLayer';
  /**
   * A finished download thus reads 99% until the scene changes.
   */
  protected override most = 0.99;

  show(kind = 0) {
    this.appear(kind, 1, 0.05);
  }

  loadScene(scene: string) {
    this.fetch(scene);
  }
}
