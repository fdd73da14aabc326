import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAlive } from '../../engine';
import { hosts } from '../../platform/hosts';
import { isAndroid, isH5, isWeChatGame } from '../../platform/profile';
import { structCallback, waitingFor } from '../../platform/structCallback';
import { set } from '../record';

export const MB_OK = 0;
export const MB_OKCANCEL = 1;
export const IDOK = 1;
export const IDCANCEL = 2;

type Target = structCallback['ptr'];
type Method = structCallback['fun'];

/** The methods that the open dialog calls. */
export const dialogCallBack = new structCallback();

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
 * that nothing happens twice.
 */
export function JavaDialogCallBack(answer: string) {
  const { ptr, fun, ptr2, fun2, int_param, ptr_param } = dialogCallBack;
  if (answer !== 'ok' && answer !== 'cancel') return;
  set(dialogCallBack, new structCallback());
  const [target, method] = answer === 'ok' ? [ptr, fun] : [ptr2, fun2];
  if (target && isAlive(target)) method?.call(target, int_param, ptr_param);
}

/** Shows a notice that stays until the user closes it. */
export function showModal(content: string, showCancel = false) {
  if (isWeChatGame()) hosts.miniGame.showModal({ title: '提示', content, showCancel });
  else if (isH5()) globalThis.alert?.(content);
  else show_messagebox(content, '提示');
}
