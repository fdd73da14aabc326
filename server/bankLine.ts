/*
 * Answers a client's questions about its gold and its wishes to move it. `bankLine` hangs two
 * handlers on the line; both check who is asking, then send either a record or a refusal.
 */
import {
  CMD_GP_AskGold,
  CMD_GP_TranGameGold,
  CMD_GP_TranGameGoldR,
  MDM_GP_AUXI,
  MDM_GP_LOGON,
  SUB_GP_ASK_GOLD,
  SUB_GP_MESSAGEBOX,
  SUB_GP_TRAN_GAMEGOLD,
} from '../src/base/CMD_Plaza';
import { fill } from '../src/base/record';
import { heldGold } from '../src/base/socket/bodies';
import type { World } from './World';
import type { Line } from './wire/Line';
import { message, type Packet } from './wire/packet';
import { refusalMessage } from './wire/texts';

/** The user's stores of gold, by the kind number in the messages. */
const STORES = ['bankGold', 'gold'] as const;

/**
 * The safe box: tells a user's gold and moves it between the stores. Its answers have the main id of the
 * log-on.
 */
export function bankLine({ users, members }: World, line: Line) {
  const refuse = (text: string) => line.send(refusalMessage(MDM_GP_LOGON, SUB_GP_MESSAGEBOX, 1, text));

  const askGold = (packet: Packet) => {
    const { dwUserID, wKindID } = packet.read(CMD_GP_AskGold);
    // The question carries no password, so an earlier identification from this address has to do.
    const user = users.wasIdentified(dwUserID, line.address) && users.find(dwUserID);
    // Undefined for any number but 0 and 1, which leads to the refusal.
    const store = STORES[wKindID];
    if (!user || !store) return refuse('请重新登录');
    const record = fill(CMD_GP_AskGold, { dwUserID, wKindID, lGold: user[store] });
    line.send(message(MDM_GP_LOGON, SUB_GP_ASK_GOLD, record));
  };

  const moveGold = (packet: Packet) => {
    const { dwUserID, wKindID, wToKindID, lGold, szPassWord1 } = packet.read(CMD_GP_TranGameGold);
    const amount = heldGold(lGold);
    const user = users.identify(dwUserID, szPassWord1, line.address);
    const from = STORES[wKindID];
    const to = STORES[wToKindID];
    // With equal stores, the two keys in `book` below would be one, and the later value would win:
    // gold from nothing.
    if (!user || !from || !to || from === to) return refuse('请重新登录');
    if (members.get(user.id)?.table) return refuse('游戏中不能使用保险箱');
    // A negative amount would move gold the other way, so it is stopped before the booking. Both
    // changes go into one call.
    if (amount <= 0 || !users.book(user, { [from]: -amount, [to]: amount })) return refuse('金币数量不足');
    // Read after the booking, so these are the new amounts.
    const record = fill(CMD_GP_TranGameGoldR, { wKindID, wToKindID, lGold1: user[from], lGold2: user[to] });
    line.send(message(MDM_GP_LOGON, SUB_GP_TRAN_GAMEGOLD, record));
  };

  line.handlers = { [MDM_GP_AUXI]: { [SUB_GP_ASK_GOLD]: askGold, [SUB_GP_TRAN_GAMEGOLD]: moveGold } };
}
