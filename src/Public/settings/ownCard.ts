import { MSG_UPDATE_SELF_CARD, ownId } from '../../base/class_global_data';
import { sendCommand } from '../../base/gate/sendCommand';
import { NotificationCenter } from '../../base/NotificationCenter';
import type { Row } from '../../base/storage/TableStore';

/** Asks for the user's own card. It shows whether a change was made whose answer got lost. */
export function askOwnCard(screen: object, take: (card: Row) => void) {
  NotificationCenter.removeObserver(MSG_UPDATE_SELF_CARD, screen);
  NotificationCenter.addObserver(MSG_UPDATE_SELF_CARD, screen, take);
  sendCommand('finfo', 'friend', { userid: ownId() });
}
