import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { type Node, stage } from '../../engine';
import { hosts } from '../../platform/hosts';
import { isAndroid, isIOS } from '../../platform/profile';
import { saveStage } from '../../platform/saveStage';

/**
 * Saves a picture of the screen on a phone: all of it on Android, or a box of the node's size in the middle,
 * moved by the position of `offset`.
 */
export function capture(
  folder: string,
  file: string,
  node: Node | null = null,
  mode = 1,
  offset: Node | null = null,
) {
  if (!isAndroid() && !isIOS()) return;
  const { native } = hosts;
  const path = folder + file;
  if (!native.fileExists(folder)) native.makeFolder(folder);
  if (native.fileExists(path)) native.removeFile(path);
  if (node) saveStage(path, middleBox(node, offset));
  else if (isAndroid()) AndroidHostBridge.captureJNI(path, mode);
}

function middleBox({ width, height }: Node, offset: Node | null) {
  return {
    x: Math.round((stage.width - width) / 2 + (offset?.x ?? 0)),
    y: Math.round((stage.height - height) / 2 + (offset?.y ?? 0)),
    width: Math.round(width),
    height: Math.round(height),
  };
}
