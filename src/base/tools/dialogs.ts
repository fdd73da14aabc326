import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAlive } from '../../engine';
import { hosts } from '../../platform/hosts';
import { isAndroid, isH5, isWeChatGame } from '../../platform/profile';
import { structCallback, waitingFor } from '../../platform/structCallback';
import { set } from '../record';
import { isRecent } from './time';

export const MB_OK = 0;
export const MB_OKCANCEL = 1;
export const IDOK = 1;
export const IDCANCEL = 2;

type Target = structCallback['ptr'];
type Method = structCallback['fun'];

/** Milliseconds in which nobody can have answered a new dialog. */
const MOMENT = 100;

/** The methods that the open dialog calls. */
export const dialogCallBack = new structCallback();
/** When an answer opened the next dialog; 0 if the last one did not. */
let followedAt = 0;

/** Shows a dialog of the Android host. Its buttons call the methods with `int_param` and `ptr_param`. */
export function show_messagebox(
  text: string,
  title: string,
  kind = MB_OK,
  ptr: Target = null,
  fun: Method = null,
  ptr2: Target = null,
  fun2: Method = null,
  int_param = -1,
  ptr_param: unknown = null,
) {
  if (!isAndroid() || !text) return;
  set(dialogCallBack, { ptr, fun, ptr2, fun2, int_param, ptr_param });
  AndroidHostBridge.showDialogExJNI(text, title, kind, waitingFor(dialogCallBack, JavaDialogCallBack));
}

/**
 * Handles the answer to the newest dialog. An older one may still be open below it; its answer is ignored, so
 * that nothing happens twice. Some hosts tell the pressed button and then the dialog's end: by then the first answer may
 * have opened the next dialog.
 */
export function JavaDialogCallBack(answer: string) {
  const { ptr, fun, ptr2, fun2, int_param, ptr_param } = dialogCallBack;
  if ((answer !== 'ok' && answer !== 'cancel') || isRecent(followedAt, MOMENT)) return;
  set(dialogCallBack, new structCallback());
  const [target, method] = answer === 'ok' ? [ptr, fun] : [ptr2, fun2];
  if (target && isAlive(target)) method?.call(target, int_param, ptr_param);
  followedAt = dialogCallBack.ptr ? Date.now() : 0;
}

/** Shows a notice that stays until the user closes it. */
export function showModal(content: string, showCancel = false) {
  if (isWeChatGame()) hosts.miniGame.showModal({ title: '提示', content, showCancel });
  else if (isH5()) globalThis.alert?.(content);
  else show_messagebox(content, '提示');
}
