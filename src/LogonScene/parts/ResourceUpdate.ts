import { Button, Label, type Node, ProgressBar } from '../../engine';
import { app } from '../../platform/app';
import { hosts } from '../../platform/hosts';
import type { UpdateEvent, UpdateManager, UpdateNews } from '../../platform/updates';
import { LogonAudio } from '../LogonAudio';
import type { LogonLayer } from '../LogonLayer';

/** Above 0 when the first version is the newer one. Missing pieces count as 0, but more pieces are newer. */
export function compareVersions(one: string, other: string) {
  const pieces = numbersIn(one);
  const others = numbersIn(other);
  const differences = pieces.map((piece, i) => piece - (others[i] ?? 0));
  return differences.find((difference) => difference !== 0) ?? (others.length > pieces.length ? -1 : 0);
}

const numbersIn = (version: string) => version.split('.').map((piece) => Number.parseInt(piece, 10) || 0);

const ends: readonly UpdateNews[] = [
  'no manifest',
  'manifest not loaded',
  'manifest unreadable',
  'up to date',
];

/** The Android app looks for newer files of its own while the log-on scene waits, and can fetch them. */
export class ResourceUpdate {
  _am: UpdateManager | null = null;
  _storagePath = '';
  versionCompareHandle = compareVersions;
  /** A check or an update is running. */
  _updating = false;
  _canRetry = false;
  getUpdateInfoFinished = false;
  hasNewVersion = false;

  updateNode!: Node;
  fileLabel!: Label;
  byteLabel!: Label;
  fileProgress!: ProgressBar;
  byteProgress!: ProgressBar;
  closebg!: Button;
  updateBtn!: Button;

  constructor(private readonly layer: LogonLayer) {}

  prepare() {
    this.findPanel();
    this._storagePath = `${hosts.native.writablePath || '/'}remote-asset`;
    this._am =
      hosts.updates?.createManager({
        storage: this._storagePath,
        compare: this.versionCompareHandle,
        isSound: ({ digest, listed }) => digest === listed,
        tasks: 2,
      }) ?? null;
    // An app that can't renew its files has nothing to wait for.
    this.getUpdateInfoFinished = !this._am;
    this.checkUpdate();
  }

  private findPanel() {
    this.updateNode = this.layer.node.parent!.child('update');
    const panel = this.updateNode.child('updatePanel');
    this.fileLabel = panel.child('fileLabel').getComponent(Label)!;
    this.byteLabel = panel.child('byteLabel').getComponent(Label)!;
    this.fileProgress = panel.child('fileProgress').getComponent(ProgressBar)!;
    this.byteProgress = panel.child('byteProgress').getComponent(ProgressBar)!;
    this.closebg = panel.child('close').getComponent(Button)!;
    this.updateBtn = panel.child('btnUpdate').getComponent(Button)!;
    this.closebg.node.on('click', this.OnClickClose, this);
    this.updateBtn.node.on('click', this.OnClickUpdate, this);
  }

  checkUpdate() {
    if (this._updating || !this.begin(this.checkCb)) return;
    this._am!.check();
  }

  checkCb({ code }: UpdateEvent) {
    this.hasNewVersion = code === 'new version';
    if (!this.hasNewVersion && !ends.includes(code)) return;
    this.getUpdateInfoFinished = true;
    this.end();
  }

  hotUpdate() {
    if (this._updating || !this.begin(this.updateCb)) return;
    this._am!.update();
  }

  /** Fetches the files that failed the last time. */
  retry() {
    if (this._updating || !this._canRetry || !this.begin(this.updateCb)) return;
    this._am!.updateFailedFiles();
  }

  updateCb(event: UpdateEvent) {
    if (event.code === 'progress') this.showProgress(event);
    else if (event.code === 'finished') this.restart();
    else if (event.code === 'failed') {
      this.setUpdating(false);
      this._canRetry = true;
    } else if (ends.includes(event.code)) this.end();
  }

  OnClickClose() {
    LogonAudio.playMusic('button');
    this.updateNode.active = false;
    this.layer.OnClickButtonStart();
  }

  OnClickUpdate() {
    LogonAudio.playMusic('button');
    this.hotUpdate();
  }

  /** Whether new files are being fetched and the panel for it is open. */
  get isInstalling() {
    return this._updating && this.updateNode.active;
  }

  leave() {
    if (this._am) this._am.listener = null;
  }

  /** Starts a check or an update. False without a list of files to compare with. */
  private begin(listener: (event: UpdateEvent) => void) {
    const { _am: manager } = this;
    if (!manager) return false;
    if (!manager.hasManifest()) manager.loadManifest(this.layer.manifestUrl);
    if (!manager.hasManifest()) return false;
    manager.listener = (event) => listener.call(this, event);
    this._canRetry = false;
    this.setUpdating(true);
    return true;
  }

  private end() {
    if (this._am) this._am.listener = null;
    this.setUpdating(false);
  }

  /** Locks the panel's buttons during an update, which restarts the app when it is done. */
  private setUpdating(isUpdating: boolean) {
    this._updating = isUpdating;
    this.closebg.node.active = !isUpdating;
    this.updateBtn.interactable = !isUpdating;
  }

  private showProgress({ bytes = 0, files = 0, filesDone = 0, filesInAll = 0 }: UpdateEvent) {
    this.byteProgress.progress = bytes;
    this.fileProgress.progress = files;
    this.fileLabel.text = `${filesDone} / ${filesInAll}`;
    this.byteLabel.text = `${Math.floor(100 * bytes) || 0} % `;
  }

  /** Restarts the app with the new files, which the search paths name first from now on. */
  private restart() {
    const { updates } = hosts;
    if (!updates) return;
    this.end();
    updates.searchPaths = [...new Set([...this._am!.searchPaths(), ...updates.searchPaths])];
    try {
      hosts.store.write('HotUpdateSearchPaths', JSON.stringify(updates.searchPaths));
    } catch (error) {
      console.warn('The store is full: after the next start the new files are looked for again', error);
    }
    app.pauseSounds();
    updates.restart();
  }
}
