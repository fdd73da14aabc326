import { gameAtlas } from '../../art/lobby/games';
import { g_the_global_data } from '../../base/class_global_data';
import { Component, type Label, type ProgressBar, reportError, type Sprite, stage } from '../../engine';
import { app } from '../../platform/app';
import { comeIn } from '../plazas/fading';

/** Covers the lobby while the scene of a game is fetched, and then shows it. */
export abstract class SceneLoading extends Component {
  progressBar!: ProgressBar;
  precentLabel!: Label;
  loadingmsgLabel!: Label;
  picture!: Sprite;
  gameName!: Label;
  /** As far as the bar may come before the scene is there. */
  protected most = 1;
  private hasFailed = false;

  override onLoad(): void {
    this.node.on('touchend', this.startAgain, this);
  }

  protected appear(kind: number, percent: number, part: number): void {
    this.precentLabel.text = `${percent}%`;
    this.progressBar.progress = part;
    this.picture.picture = gameAtlas(String(kind));
    this.gameName.text = g_the_global_data.m_MapGameName.find(kind) ?? '';
    const tip = kind && g_the_global_data.get_gameloadingmsg_value(String(kind), '');
    if (tip) this.loadingmsgLabel.text = tip;
    // A scene that is there at once then follows the lobby without a flash between them.
    comeIn(this.node, 0.2);
  }

  protected async fetch(scene: string): Promise<void> {
    this.schedule(this.creep, 0.1);
    try {
      await stage.preloadScene(scene, (done, total) => this.report(done, total));
      if (this.isValid) stage.loadScene(scene);
    } catch (error) {
      reportError(error);
      this.hasFailed = true;
      this.loadingmsgLabel.text = '加载失败，请检查网络后点击屏幕重试';
    }
    this.unschedule(this.creep);
  }

  private report(done: number, total: number): void {
    const part = done / total;
    this.showPart(Math.min(this.most, Number.isNaN(part) ? 1 : part));
  }

  /** Large pieces come without news for a while: the bar shows that it still goes on. */
  private creep(): void {
    const { progress } = this.progressBar;
    this.showPart(progress + (0.9 - progress) * 0.06);
  }

  private showPart(part: number): void {
    if (!this.isValid || part <= this.progressBar.progress) return;
    this.precentLabel.text = `${Math.floor(100 * part)}%`;
    this.progressBar.progress = part;
  }

  /** Mostly there is a newer client, and its pieces have other names: a new start finds them. */
  private startAgain(): void {
    if (this.hasFailed) app.reload();
  }
}
