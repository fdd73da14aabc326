import { isAndroid } from '../platform/profile';
import { MB_OK, MB_OKCANCEL, show_messagebox, showModal } from './tools/dialogs';

/** The message box of the scene on top: the scenes put theirs in. */
export const sceneMessageBox = {
  show(text: string, _onOk?: () => void) {
    showModal(text);
  },
};

/** Tells the user something, wherever in the client they are; with `onOk` they may also say no. */
export function showMessage(text: string, onOk?: () => void) {
  if (!isAndroid()) return sceneMessageBox.show(text, onOk);
  show_messagebox(text, '提示', onOk ? MB_OKCANCEL : MB_OK, onOk ? {} : null, onOk ?? null);
}
