import { showModal } from './tools/dialogs';

/** How services speak to the player, wherever in the client they are: the scene on top puts its own ways in. */
export const words = {
  /** A message that waits to be read. */
  tell: (text: string) => showModal(text),
  ask: (text: string, _yes: () => void) => showModal(text),
};
