/**
 * Functions that screens share. They are apart from the other shared modules, because they load the painters.
 */
export { filpYImage } from '../../platform/saveStage';
export { COPIED, CopyAndOpenWX } from './CopyAndOpenWX';
export { capture } from './capture';
export { getLableRealSize } from './getLableRealSize';
export {
  AddTexture,
  loadTexture,
  loadTexture2,
  ProcessTexture,
  structTexture,
  UpdateTexture,
  UrlInfo,
} from './loadTexture';
export { PlayEffect } from './PlayEffect';
export { rankWinLose } from './rankWinLose';
export { ShowToast } from './ShowToast';
