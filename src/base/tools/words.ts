import { showModal } from './dialogs';

/**
 * How services speak to the player, wherever in the client they are. `LogonScene/LogonScene.ts` puts in its own way
 * to tell, and `placeMessageBox` of `Public/words.ts` both ways for each scene that has a message box.
 */
export const words = {
  /** A message that waits to be read. */
  tell: (text: string) => showModal(text),
  ask: (text: string, _yes: () => void) => showModal(text),
};
