import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { IosHostBridge } from '../../ios/IosHostBridge';
import { app } from '../../platform/app';
import { isAndroid, isH5, isIOS } from '../../platform/profile';
import { type structCallback, waitingFor } from '../../platform/structCallback';
import type { Map as OrderedMap } from '../containers';
import { set } from '../record';
import { wholeAddress } from '../settings';

type Target = structCallback['ptr'];
type Method = structCallback['fun'];

// Services of the phone. Most of them do nothing on other platforms than Android.

const upload =
  (cmd: string) =>
  (
    path: string,
    address: string,
    pairs: OrderedMap<unknown>,
    _1: unknown,
    _2: unknown,
    target: Target,
    method: Method,
  ) => {
    if (!isAndroid()) return;
    const fields = Object.fromEntries(pairs.keys().map((name) => [name, pairs.find(name)]));
    const what = JSON.stringify({ cmd, ...fields });
    AndroidHostBridge.uploadFileJNI(path, wholeAddress(address), what, waitingFor(target, method));
  };

export const upload_file = upload('face');
export const upload_file2 = upload('voice');

/** Downloads a file. `onProgress` gets the progress, and `method` 0 and the path at the end. */
export function download_file(
  address: string,
  path: string,
  progressTarget: Target = null,
  onProgress: Method = null,
  target: Target = null,
  method: Method = null,
) {
  if (!isAndroid()) return;
  const holder = set(waitingFor(target, method), {
    process_ptr: progressTarget,
    process_fun: onProgress,
  });
  AndroidHostBridge.downloadFileJNI(wholeAddress(address), path, holder);
}

/** Logs on at the messenger. `method` gets "ok", "cancel", or the code that identifies the user. */
export function login_3rd(kind: string, second: string, third: string, target: Target, method: Method) {
  console.log('login_3rd', kind);
  AndroidHostBridge.login3rdJNI(kind, second, third, waitingFor(target, method));
}

const shareCard =
  (question: 'wxShareUrlJNI' | 'wxInviteJNI') =>
  (title: string, description: string, address: string, image: string, target: Target, method: Method) => {
    if (isAndroid())
      AndroidHostBridge[question](title, description, address, image, waitingFor(target, method));
  };

export const wx_share_url = shareCard('wxShareUrlJNI');
export const wx_invite = shareCard('wxInviteJNI');

export function wx_share_pic(path: string, scene: string, target: Target, method: Method) {
  if (isAndroid()) AndroidHostBridge.wxShareImgJNI(path, scene, waitingFor(target, method));
}

export function save_pic_to_gallery(path: string) {
  if (isAndroid()) AndroidHostBridge.savePicToGalleryJNI(path);
}

export function copy_string_to_clipboard(text: string) {
  if (isAndroid()) AndroidHostBridge.copyStringToClipboardJNI(text);
}

export const is_app_installed = (app: string) => !isAndroid() || AndroidHostBridge.isAppInstalledJNI(app);
export const is_wifi_env = () => !isAndroid() || AndroidHostBridge.isWifiEnvJNI();

/** Shows a web page. `leave` is told how to go on before it could take the place of the game in a browser. */
export function open_url(address: string, leave?: (goOn: () => void) => void) {
  if (isAndroid()) AndroidHostBridge.openURLJNI(address);
  else if (isIOS()) IosHostBridge.openURL(address);
  else if (isH5()) app.openPage(address, leave);
  return true;
}

export function open_apk(path: string) {
  if (isAndroid()) AndroidHostBridge.openAPKJNI(path);
  return true;
}

const textOfHost = (ask: () => string) => () => (isAndroid() ? ask() : '');

export const get_udid = textOfHost(AndroidHostBridge.getDeviceIDJNI);
export const get_device_name = textOfHost(AndroidHostBridge.getDeviceNameJNI);
/** Parts of the link that opened the app. */
export const get_schema_host = textOfHost(AndroidHostBridge.getIntentHost);
export const get_schema_param = textOfHost(AndroidHostBridge.getIntentParam);
