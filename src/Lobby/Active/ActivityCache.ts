import { g_the_global_data } from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import { struct_active_info } from '../../base/lobby_define';
import { fill, set } from '../../base/record';
import { hosts } from '../../platform/hosts';
import { isAndroid } from '../../platform/profile';

const lastPart = (address: string) => address.split(/[?#]/, 1)[0].split('/').at(-1)!;

/** The file name under which a picture is kept, without any folder; empty for an address without a file. */
export function fileNameOf(address: string) {
  const name = lastPart(address);
  return address.includes('/') && /^[\w.-]+$/.test(name) && !name.includes('..') ? name : '';
}

const folder = () => g_the_global_data._str_active_local_path;

/** The address from which a picture is loaded. Android keeps it as a file. */
export function GetLocalFilePath(address: string) {
  const name = isAndroid() && fileNameOf(address);
  return name ? hosts.native.writablePath + folder() + name : address.replace(/^http:\/\//, 'https://');
}

/** The activities that the device remembers, with their pictures. */
export class ActivityCache {
  /** `listed` finds an activity in the server's present list; `onPicture` is called after each picture. */
  constructor(
    private readonly listed: (index: number) => struct_active_info | null,
    private readonly onPicture: () => void,
  ) {}

  get activities() {
    return g_the_global_data.m_MapActiveInfo;
  }

  /** Removes activities that the server does not offer any more. */
  keepOnly(indexes: readonly number[]) {
    if (indexes.length === 0) return;
    for (const { index } of this.activities.values()) {
      if (!indexes.includes(index)) this.activities.remove(index);
    }
  }

  /** Fetches the picture of a new or changed activity. Its version is noted once the picture is there. */
  take(activity: struct_active_info) {
    const known = g_the_global_data.get_active_version() !== 0 && this.activities.find(activity.index);
    if (!known) {
      g_the_global_data.add_active_info(activity.index, fill(struct_active_info, { ...activity, isdown: 0 }));
    } else {
      const { id, title, url, img, flag } = activity;
      set(known, { id, title, url, img, flag });
      if (known.imgver === activity.imgver) return;
      known.isdown = 0;
    }
    this.DownloadImgByURL(activity.img);
  }

  fetchMissing() {
    for (const { isdown, img } of this.activities.values()) if (isdown !== 1) this.DownloadImgByURL(img);
  }

  /** Downloads a picture on Android. Elsewhere, or without a valid file name, its address is used directly. */
  DownloadImgByURL(address: string) {
    const name = fileNameOf(address);
    if (!isAndroid() || (!name && address.includes('/'))) return this.on_download_finish(0, address);
    const finish = (code: number) => this.on_download_finish(code, address);
    if (name) class_tools.download_file(address, folder() + name, null, null, this, finish);
  }

  /** Notes that a picture is there, for all activities that have it. Its last part is enough to know it. */
  on_download_finish(code: number, address: string) {
    if (code !== 0) return console.warn('The picture of an activity did not come:', code);
    const name = lastPart(address);
    for (const activity of this.activities.values()) {
      if (activity.img !== address && (name === '' || lastPart(activity.img) !== name)) continue;
      activity.imgver = this.listed(activity.index)?.imgver ?? activity.imgver;
      activity.isdown = 1;
    }
    this.onPicture();
  }

  isFinishDownload() {
    return this.activities.values().every(({ isdown }) => isdown === 1);
  }
}
