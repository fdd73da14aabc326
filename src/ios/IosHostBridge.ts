import { guard, isAlive, reportError, stage } from '../engine';
import { hosts } from '../platform/hosts';
import { saveStage } from '../platform/saveStage';
import type { structCallback } from '../platform/structCallback';

interface PhotoOptions {
  needClip: number;
  clipX: number;
  clipY: number;
  name: string;
}

let photo: structCallback | null = null;

/** A host method as a function. */
const host =
  (className: 'AppController' | 'class_tools', selector: string) =>
  (...args: string[]) =>
    hosts.native.call(className, selector, '', args);

/** The same for the two that answer with a picture. */
const askForPhoto = (selector: string) => {
  const call = host('AppController', selector);
  return (holder: structCallback, options: PhotoOptions) => {
    photo = holder;
    call(JSON.stringify(options));
  };
};

/** An answer as a text. It is empty when the host has none, or fails. */
const text = (call: () => unknown) => () => {
  try {
    return String(call() ?? '');
  } catch (error) {
    reportError(error);
    return '';
  }
};
const saveTexture = host('class_tools', 'saveTextureToLocal:');

/** Methods of the iOS host. Pictures that it asks for come in by `OcNativeCallBack`. */
export const IosHostBridge = {
  callOcOpenGalleryJNI: askForPhoto('pickImage:'),
  callOcOpenCamera: askForPhoto('takePhoto:'),
  ocCopyStringToClipboard: host('class_tools', 'copyStringToClipboard:'),
  openURL: host('class_tools', 'openURL:'),
  get_udid: text(host('class_tools', 'get_udid')),
  startRecord: host('class_tools', 'startRecord'),
  /** Ends the recording and returns the path of its file, which may not exist. */
  stopRecord: text(host('class_tools', 'stopRecord')),
  cancelRecord: host('class_tools', 'cancelRecord'),

  /** Saves a picture of the stage and has the host keep it for the user. False when that fails. */
  OcCapture() {
    const path = `${hosts.native.writablePath}zhanji.jpg`;
    const [width, height] = [Math.round(stage.width), Math.round(stage.height)];
    if (!saveStage(path, { x: 0, y: 0, width, height })) {
      console.log('截屏失败！');
      return false;
    }
    console.log('截屏成功，fullPath,width,height = ', path, width, height);
    saveTexture(path);
    return true;
  },
};

export const OcNativeCallBack = {
  onPickImageResult(first: unknown, second: unknown) {
    const { ptr, fun } = photo ?? {};
    if (ptr && fun && isAlive(ptr)) guard(() => fun.call(ptr, ptr, first, second));
  },
};

Object.assign(globalThis, { OcNativeCallBack });
