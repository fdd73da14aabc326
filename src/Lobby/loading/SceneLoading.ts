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
  /** How far the bar goes before the scene is loaded. */
  protected most = 1;
  private hasFailed = false;
  /** Counts the scenes that were wanted: only the last one is shown. */
  private wishes = 0;

  override onLoad() {
    this.node.on('touchend', this.startAgain, this);
  }

  protected appear(kind: number, percent: number, share: number) {
    this.precentLabel.text = `${percent}%`;
    this.progressBar.progress = share;
    this.picture.picture = gameAtlas(String(kind));
    this.gameName.text = g_the_global_data.m_MapGameName.find(kind) ?? '';
    const tip = kind && g_the_global_data.get_gameloadingmsg_value(String(kind), '');
    if (tip) this.loadingmsgLabel.text = tip;
    // Fades in, so that a scene that is loaded at once follows the lobby without a flash.
    comeIn(this.node, 0.2);
  }

  /** Notes that a scene is wanted in place of the one before. The result tells whether that still holds. */
  want() {
    const wish = ++this.wishes;
    return () => this.isValid && wish === this.wishes;
  }

  /** Hides itself, and does not show the scene that is on its way. */
  giveUp() {
    this.want();
    this.unschedule(this.creep);
    this.node.active = false;
  }

  protected async fetch(scene: string) {
    const isWanted = this.want();
    this.schedule(this.creep, 0.1);
    try {
      await stage.preloadScene(scene, (done, total) => isWanted() && this.report(done, total));
      if (isWanted()) stage.loadScene(scene);
    } catch (error) {
      reportError(error);
      if (isWanted()) this.fail();
    }
    if (isWanted()) this.unschedule(this.creep);
  }

  private fail() {
    this.hasFailed = true;
    this.loadingmsgLabel.text = '加载失败，请检查网络后点击屏幕重试';
  }

  private report(done: number, total: number) {
    const share = done / total;
    this.showShare(Math.min(this.most, Number.isNaN(share) ? 1 : share));
  }

  /** Moves the bar on while a large piece loads, which reports no progress. */
  private creep() {
    const { progress } = this.progressBar;
    this.showShare(progress + (0.9 - progress) * 0.06);
  }

  private showShare(share: number) {
    if (share <= this.progressBar.progress) return;
    this.precentLabel.text = `${Math.floor(100 * share)}%`;
    this.progressBar.progress = share;
  }

  /** Reloads the client after a failure: most likely there is a newer one, whose files have other names. */
  private startAgain() {
    if (!this.hasFailed) return;
    this.hasFailed = false;
    this.loadingmsgLabel.text = '';
    app.renew();
  }
}
