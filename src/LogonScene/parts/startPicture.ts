import { g_the_global_data } from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import { loadTexture } from '../../base/screen';
import type { Sprite } from '../../engine';
import { hosts } from '../../platform/hosts';
import { isAndroid, isWeChatGame } from '../../platform/profile';

const keptFile = () => hosts.native.writablePath + g_the_global_data._str_loading_local_path;

/** Shows the edition's picture that the app keeps on the device, before anything has loaded. */
export function showKeptPicture(sprite: Sprite) {
  if (hosts.native.fileExists(keptFile())) loadTexture(sprite, false, keptFile());
}

/** Elsewhere it comes from the server each time; the app only fetches a new one, for its next start. */
export function showServerPicture(sprite: Sprite) {
  if (isWeChatGame()) return;
  if (isAndroid()) renewKeptPicture();
  else if (g_the_global_data._str_loading_server_version) loadTexture(sprite, false, address());
}

function address() {
  const { _str_space_url, _str_loading_server_path, _str_loading_server_version } = g_the_global_data;
  return `${_str_space_url}${_str_loading_server_path}_V${_str_loading_server_version}.jpg`;
}

function renewKeptPicture() {
  const data = g_the_global_data;
  const wanted = data._str_loading_server_version;
  data._str_loading_local_version = data.get_version_value('loading_version', '0');
  if (!wanted) hosts.native.removeFile(keptFile());
  else if (wanted !== data._str_loading_local_version) {
    const remember = (code: number) => {
      if (code !== 0) return;
      data._str_loading_local_version = wanted;
      data.set_version_value('loading_version', wanted);
    };
    class_tools.download_file(address(), data._str_loading_local_path, null, null, data, remember);
  }
}
