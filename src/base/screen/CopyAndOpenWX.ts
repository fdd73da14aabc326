import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { IosHostBridge } from '../../ios/IosHostBridge';
import { copyText, openApp } from '../../platform/browserPage';
import { hosts } from '../../platform/hosts';
import { type PlatformName, platformName } from '../../platform/profile';
import { settings, webAddress } from '../settings';

/** Shows short notices: the toast of a scene. */
interface Notices {
  ShowMsg(text: string): void;
}
/** The notices of a scene; in the mini game, the query of the invitation. */
type Extra = Notices | string | null | undefined;

/** The notice that the text was copied. */
export const COPIED = '复制成功';

/** Reports whether the text was copied. An empty text counts as a failure. */
const tellCopied = (text: string, extra: Extra, isDone = true) => {
  if (typeof extra === 'object') extra?.ShowMsg(text && isDone ? COPIED : '复制失败');
};

type Send = (text: string, extra: Extra, title: string, description: string, image: string) => void;

const ways: Record<PlatformName, Send> = {
  android(text, notices, title, description, image) {
    const link = `${webAddress(settings.hosts.invite)}/kindid`;
    if (title || description || image) {
      AndroidHostBridge.wxInviteJNI(title, description, link, image, null);
      return;
    }
    AndroidHostBridge.copyStringToClipboardJNI(text);
    tellCopied(text, notices);
  },
  ios(text, notices) {
    IosHostBridge.ocCopyStringToClipboard(text);
    tellCopied(text, notices);
  },
  minigame(title, query, imageUrl) {
    hosts.miniGame.shareMessage({ title, query: typeof query === 'string' ? query : '', imageUrl });
  },
  browser(text, notices) {
    tellCopied(text, notices, copyText(text));
    openApp('weixin://');
  },
};

/** Copies a text and opens the messenger, or sends it as an invitation where the platform can. */
export function CopyAndOpenWX(text: string, extra?: Extra, title = '', description = '', image = '') {
  ways[platformName()](text, extra, title, description, image);
}
