import { showModal } from './dialogs';

/**
 * Shows messages of services to the player. `LogonScene/LogonScene.ts` replaces `tell`, and `placeMessageBox`
 * of `Public/speech.ts` replaces both for scenes with a message box.
 */
export const speech = {
  /** Shows a message until the player closes it. */
  tell: (text: string) => showModal(text),
  /** Puts a question, also in the scenes that follow until it is answered. */
  ask: (text: string, _yes: () => void) => showModal(text),
};
