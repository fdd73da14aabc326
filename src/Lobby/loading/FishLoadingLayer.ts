import { SceneLoading } from './SceneLoading';

/** The loading overlay of the fish game, with scenery of its own. */
export class FishLoadingLayer extends SceneLoading {
  static override id = 'FishLoadingLayer';

  show() {
    this.appear(311, 6, 0.1);
  }

  loadScene() {
    this.fetch('GameScene311');
  }
}
