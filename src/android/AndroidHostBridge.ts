/*
 * Gives the client plain functions for what the Android app can do. A method whose answer is
 * immediate, or not wanted, is a `hostMethod`; one that is answered later is a `hostQuestion`,
 * which also notes a holder under a kind. There is one place for each kind, so a newer question
 * takes the answer from an older one of the same kind. Downloads and sockets are noted besides in
 * maps of their own, by path and by number, so that several can wait at once.
 */
import type { structCallback } from '../platform/structCallback';
import { hostMethod, hostQuestion } from './hostCall';
import './JavaNativeCallBack';
import { appPackage, downloads, type Holder, socketHolders, waiting } from './waiting';

const showDialogEx = hostQuestion('dialog', 'AppHelper', 'showDialogEx', '(SSI)V', 1);
const showDialog = hostMethod('AppHelper', 'showDialog', '(SS)V', 1);
const execSQL = hostMethod('AppActivity', 'execSQL', '(ISS)S');
/**
 * Waits under the same kind as `stopRecordVoiceJNI`, so playing a sound takes the place of a
 * holder that still waits for a recording.
 */
const playSound = hostQuestion('recording', 'AppHelper', 'playSound', '(SS)V');
const downloadFile = hostQuestion('download', 'AppHelper', 'downloadFile', '(SS)V');
const openAPK = hostMethod('AppHelper', 'openAPK', '(S)V');
const shareMiniProgram = hostMethod('AppHelper', 'wxShareMiniProgram', '(SSSSSS)V');
const launchMiniProgram = hostMethod('AppHelper', 'wxLaunchMiniProgram', '(SSS)V');

/** Methods of the Android host. Its later answers come in by `JavaNativeCallBack`. */
export const AndroidHostBridge = {
  // Dialogs and toasts
  showDialogExJNI: (text: string, title: string, kind: number, holder: Holder) =>
    showDialogEx(title || '', text, kind, holder),
  // Texts swap places here, since the host wants the title first.
  showDialogJNI: (text: string, title: string) => showDialog(title || '', text),
  showToast: hostMethod('AppActivity', 'showToast', '(S)V'),

  // Pictures and files
  openGalleryJNI: hostQuestion('photo', 'AppHelper', 'openGallery', '()V'),
  openCameraJNI: hostQuestion('photo', 'AppHelper', 'openCamera', '()V'),
  savePicToGalleryJNI: hostMethod('AppHelper', 'savePicToGallery', '(S)V', 0),
  captureJNI: hostMethod('AppActivity', 'capture', '(SI)V'),
  uploadFileJNI: hostQuestion('upload', 'AppHelper', 'uploadFile', '(SSS)V'),
  downloadFileJNI: (address: string, path: string, holder: Holder) => {
    // Noted before the host is called, so that even an immediate answer finds its holder. A second
    // download to the same path replaces the first holder. The kind `download` in the next call
    // serves answers that name no file.
    downloads.set(path, holder);
    downloadFile(address, path, holder);
  },
  copyFile: hostMethod('AppHelper', 'copyFile', '(SS)V'),

  // The messenger
  login3rdJNI: hostQuestion('logon', 'AppHelper', 'login3rd', '(SSS)V'),
  wxShareUrlJNI: hostQuestion('messenger', 'AppHelper', 'wxShareUrl', '(SSSS)V'),
  wxInviteJNI: hostQuestion('messenger', 'AppHelper', 'wxInvite', '(SSSS)V'),
  wxShareImgJNI: hostQuestion('messenger', 'AppHelper', 'wxShareImg', '(SS)V'),
  /** Sends without a callback; an earlier call keeps its own. */
  wxShareImg: hostMethod('AppHelper', 'wxShareImg', '(SS)V'),
  getWxSharePath: hostMethod('AppHelper', 'getWxSharePath', '(S)S'),
  // The host takes six texts: the id of the mini program goes first, and the caller gives the
  // other five.
  wxShareToMiniProgramJNI: (...texts: [string, string, string, string, string]) =>
    shareMiniProgram(appPackage.miniProgramId, ...texts),
  wxLaunchMiniProgramJNI: (...texts: [string, string]) =>
    launchMiniProgram(appPackage.miniProgramId, ...texts),
  wxOpenCustomerServiceChatJNI: hostMethod('AppHelper', 'wxOpenCustomerServiceChat', '(SS)V', 0),

  // Voice
  startRecordVoiceJNI: hostMethod('AppHelper', 'startRecordVoice', '(S)V'),
  stopRecordVoiceJNI: hostQuestion('recording', 'AppHelper', 'stopRecordVoice', '(S)V'),
  // The defaults let a caller give just the file. A null holder also clears the one that waited
  // before.
  PlaySoundJNI: (file: string, second = '0', holder: Holder = null) => playSound(file, second, holder),

  // The device and the app
  isWifiEnvJNI: hostMethod('AppHelper', 'isWifiEnv', '()Z'),
  isAppInstalledJNI: hostMethod('AppHelper', 'isAppInstalled', '(S)Z'),
  getDeviceIDJNI: hostMethod('AppHelper', 'getHostDeviceID', '()S'),
  getDeviceNameJNI: hostMethod('AppHelper', 'getHostDeviceName', '()S'),
  genDeviceID: hostMethod('AppHelper', 'genDeviceID', '()S'),
  getAppVersion: hostMethod('AppHelper', 'getAppVersion', '()S'),
  getAppChannel: hostMethod('AppHelper', 'getAppChannel', '()S'),
  getIntentHost: hostMethod('AppHelper', 'getIntentHost', '()S'),
  getIntentParam: hostMethod('AppHelper', 'getIntentParam', '()S'),
  copyStringToClipboardJNI: hostMethod('AppHelper', 'copyStringToClipboard', '(S)V', 0),
  setUserInfoJNI: hostMethod('AppHelper', 'setUserInfo', '(SS)V', 0, 1),
  sendSMSJNI: hostMethod('AppHelper', 'sendSMS', '(SS)V', 1),
  // The host's method has no result, so the answer is false whether or not the package opens.
  openAPKJNI: (path: string) => {
    openAPK(path);
    return false;
  },
  getApkPath: () => appPackage.path,
  // Calls nothing in the host. The holder just waits under `battery` until another one replaces
  // it.
  registerCallback: (holder: Holder) => {
    waiting.battery = holder;
  },

  // Purchases
  checkProductJNI: hostQuestion('payment', 'AppActivity', 'queryPurchases', '()V'),
  consumeProductJNI: hostQuestion('payment', 'AppActivity', 'consumeOwnedPurchase', '(S)V', 0),
  payMoneyJNI: hostQuestion('payment', 'AppHelper', 'payMoney', '(SSSS)V', 0),

  // The database of the device
  execSQL: (mode: number, statement = '', second = '') => execSQL(mode, statement, second),

  // Sockets, each known by a number
  connect: hostMethod('AppHelper', 'connect', '(SII)V'),
  send: hostMethod('AppHelper', 'send', '(SI)V'),
  close: hostMethod('AppHelper', 'close', '(I)V'),
  isConnected: hostMethod('AppActivity', 'isConnected', '(I)Z'),
  /** Notes the callbacks of a socket by its number. The first holder of a number stays. */
  setSocketCallback: (holder: structCallback) => {
    // -1 marks a holder without a number. If 5 is already noted, a second holder with 5 is ignored
    // and the first goes on hearing the socket.
    if (holder.id !== -1 && !socketHolders.has(holder.id)) socketHolders.set(holder.id, holder);
  },
  // Needed before a number can get another holder, because noting one never replaces the old.
  removeSocketCallback: (id: number) => {
    socketHolders.delete(id);
  },

  // The engine's own helper
  openURLJNI: hostMethod('engine', 'openURL', '(S)Z'),
  terminateProcessJNI: hostMethod('engine', 'terminateProcess', '()V'),
  getPackageNameJNI: hostMethod('engine', 'getPackageName', '()S'),
  getFileDirectoryJNI: hostMethod('engine', 'getWritablePath', '()S'),
  getCurrentLanguageJNI: hostMethod('engine', 'getCurrentLanguage', '()S'),
  enableAccelerometerJni: hostMethod('engine', 'enableAccelerometer', '()V'),
  setAccelerometerIntervalJni: hostMethod('engine', 'setAccelerometerInterval', '(F)V'),
  disableAccelerometerJni: hostMethod('engine', 'disableAccelerometer', '()V'),
  setKeepScreenOnJni: hostMethod('engine', 'setKeepScreenOn', '(Z)V'),
};
