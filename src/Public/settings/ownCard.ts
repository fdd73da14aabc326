import { MSG_UPDATE_SELF_CARD, ownId } from '../../base/class_global_data';
import { sendCommand } from '../../base/gate/sendCommand';
import { NotificationCenter } from '../../base/NotificationCenter';
import type { Row } from '../../base/storage/TableStore';

/** Asks once for the user's own card. It shows whether a change was made whose answer got lost. */
export function askOwnCard(screen: object, take: (card: Row) => void) {
  const forget = () => NotificationCenter.removeObserver(MSG_UPDATE_SELF_CARD, screen);
  forget();
  NotificationCenter.addObserver(MSG_UPDATE_SELF_CARD, screen, (card: Row) => {
    forget();
    take(card);
  });
  sendCommand('finfo', 'friend', { userid: ownId() });
}
