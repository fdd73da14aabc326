import { guard, isAlive, stage } from '../engine';
import type { structCallback } from '../platform/structCallback';
import { appPackage, downloads, type Holder, socketHolders, waiting } from './waiting';

/**
 * The functions that the Android host calls, by these names. Answers without a waiting callback are dropped.
 */
export const JavaNativeCallBack = {
  nativeDialogCallBack: (answer: string) => tell(waiting.dialog, answer),
  nativeDLCallBack: (level: string) => tell(waiting.battery, level),
  nativeKeyBackPressCallBack: (value: unknown) => stage.events.emit('back', value),
  nativePayCallBack: (result: string, base64: string) =>
    guard(() => tell(waiting.payment, result, atob(base64))),
  nativePhotoCallBack: (answer: string) => tell(waiting.photo, waiting.photo?.ptr, answer),
  nativeCameraCallBack: (answer: string) => tell(waiting.photo, waiting.photo?.ptr, answer),
  nativeWXCallBack: (answer: string) => tell(waiting.messenger, answer),
  nativeLoginCallBack: (answer: string) => tell(waiting.logon, answer),
  nativeRecordCallBack: (file: string, answer: string) => tell(waiting.recording, file, answer),
  nativePlaySoundCallBack() {},
  nativeUploadCallBack: (data: string, code: string) => tell(waiting.upload, Number.parseInt(code, 10), data),
  nativeDownloadCallBack(data: string, code: string) {
    const holder = whoWaitsFor(data);
    downloads.delete(data);
    tell(holder, Number.parseInt(code, 10), data);
  },
  nativeDownloadProcessCallBack(data: string, value: string) {
    const { process_ptr: ptr, process_fun: fun } = whoWaitsFor(data) ?? {};
    call(ptr, fun, Number.parseInt(value, 10), data);
  },
  nativeSetApkPath(path: string) {
    appPackage.path = path;
  },

  native_socket_on_connect(code: unknown, id: string) {
    const socket = socketHolders.get(Number.parseInt(id, 10));
    console.log(`Socket ${id} connects: ${code}`);
    call(socket?.ptr, socket?.fun, code, id);
  },
  native_socket_on_receive(data: string, id: string) {
    const socket = socketHolders.get(Number.parseInt(id, 10));
    call(socket?.ptr, socket?.fun2, data, id);
  },
  native_socket_on_close(code: unknown, id: string) {
    const socket = socketHolders.get(Number.parseInt(id, 10));
    console.log(`Socket ${id} closes: ${code}`);
    call(socket?.ptr, socket?.fun3, code, id);
  },
};

/**
 * The holder that asked for a file. A failure may come without the file's name: then it is the latest one.
 */
function whoWaitsFor(file: string) {
  const holder = downloads.get(file);
  return holder === undefined ? waiting.download : holder;
}

const tell = (holder: Holder, ...answer: unknown[]) => call(holder?.ptr, holder?.fun, ...answer);

function call(
  target: structCallback['ptr'] | undefined,
  method: structCallback['fun'] | undefined,
  ...answer: unknown[]
) {
  if (target && method && isAlive(target)) guard(() => method.apply(target, answer));
}

Object.assign(globalThis, { JavaNativeCallBack });
