import { g_the_global_data } from '../../base/class_global_data';
import { COPIED, CopyAndOpenWX } from '../../base/screen';
import { toast } from '../../Public/speech';
import { isAndroid, isIOS } from '../../platform/profile';

/**
 * Shares where the game can be had, as a picture or as a copied address. `then` runs as soon as sharing has
 * begun, because phones do not report how it ends.
 */
export function shareDownload(then = () => {}) {
  const address = g_the_global_data.HTTP_H5_SHARE_URL;
  if (isAndroid()) {
    if (!g_the_global_data.share_pic_to_wx('1')) return toast('暂时没有可以分享的图片');
    return then();
  }
  const ShowMsg = (text: string) => {
    toast(text);
    if (text === COPIED) then();
  };
  CopyAndOpenWX(isIOS() ? `请在浏览器中打开下载地址：${address}` : address, { ShowMsg });
}
