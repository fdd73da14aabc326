import {
  g_the_global_data,
  MSG_UPDATE_NEW_BROADCAST,
  MSG_UPDATE_SELF_CARD,
  NotifyData,
  NotifyType,
} from '../class_global_data';
import { struct_broadcast_data } from '../lobby_define';
import { NotificationCenter } from '../NotificationCenter';
import { fill } from '../record';
import { g_the_game_room } from '../room/class_game_room';
import type { Row } from '../storage/TableStore';
import { oneLine } from '../tools/characters';
import { speech } from '../tools/speech';
import type { class_web_socket } from './class_web_socket';

/** The channel's own handling of a message. False keeps the message from the handler of its command. */
type Reaction = (message: Row, channel: class_web_socket, text: string) => unknown;

const { _the_user_data: user } = g_the_global_data;

export const reactions: { readonly [command: string]: Reaction } = {
  /** The account has logged on elsewhere. */
  relogin(_, channel) {
    channel.giveWay();
  },

  /** The answer to the log-on, with the user's possessions. */
  userdata({ userdata }, channel) {
    const told = wholeNumbers(userdata);
    told('gift', (gift) => g_the_global_data.set_self_gift(gift));
    told('ticket', (ticket) => g_the_global_data.set_self_ticket(ticket));
    // At a table here the user knows better: the answer may have been sent before there was a seat, or the gate may have
    // missed the report of it.
    told('IsInGame', (position) => {
      if (!g_the_game_room.hasSeat) g_the_global_data.set_self_position(position);
      else if (position !== g_the_global_data.m_nIsInGame) channel.ReportPosition();
    });
    told('diamond', (diamonds) => g_the_global_data.set_self_diamond(diamonds));
    told('bankgold', (gold) => (g_the_global_data.m_nSelfBankGold = gold));
    told('BodyGold', (gold) => g_the_global_data.set_self_gold(gold));
    told('pay', (pay) => (user._int_pay = pay));
    channel.logOn();
  },

  /** The user's possessions have changed. */
  notice({ notice }) {
    const told = wholeNumbers(notice);
    told('pay', (pay) => (user._int_pay = pay));
    told('gift', (gift) => gift !== user._int_gift && g_the_global_data.set_self_gift(gift));
    told('gold', (gold) => gold !== user._long_gold && g_the_global_data.set_self_gold(gold));
    told('ticket', (ticket) => ticket !== user._int_ticket && g_the_global_data.set_self_ticket(ticket));
    told(
      'diamond',
      (diamonds) => diamonds !== user._int_diamond && g_the_global_data.set_self_diamond(diamonds),
    );
  },

  /** The data of a player's card, which the friend centre shows. */
  finfo({ friendinfo }) {
    if (Number(friendinfo?.userid) !== user._int_user_id) return;
    NotificationCenter.postNotification(MSG_UPDATE_SELF_CARD, friendinfo);
  },

  heart(message, channel, text) {
    wholeNumbers(message)('delay', (delay) => (g_the_global_data.m_nDelay = delay / 2));
    // Servers that write a byte order mark may not read one.
    if (channel.m_bIsAuthSuccess) channel.send(text.replace(/^\ufeff+/, ''));
  },

  /**
   * Lobby chat and broadcasts. Messages of the operator are hidden until the app's shop has approved this
   * version.
   */
  flobbychat({ rescode, resmsg, chat }) {
    if (Number(rescode) !== 0) return speech.tell(String(resmsg ?? ''));
    if (!chat) return;
    const isApproved = g_the_global_data.get_version() <= g_the_global_data.get_business_version();
    if (!isApproved && Number(chat.userid) === 0) return false;
    const broadcast = fill(struct_broadcast_data, {
      _int_numid: Number(chat.userid) || 0,
      _int_faceid: Number(chat.faceid) || 0,
      _int_right: Number(chat.uright) || 0,
      _int_pay: Number(chat.pay) || 0,
      _str_nickname: String(chat.nick ?? ''),
      _str_msg: oneLine(String(chat.msg ?? '')),
    });
    g_the_global_data.add_broadcast_data(broadcast);
    NotificationCenter.postNotification(MSG_UPDATE_NEW_BROADCAST, new NotifyData(NotifyType.NONE, broadcast));
  },
};

/** Returns a reader for the message's numbers: it hands on a whole number, also one written as a text. */
function wholeNumbers(source: Row | null | undefined) {
  return (name: string, take: (value: number) => unknown) => {
    const value = Math.trunc(Number(source?.[name] ?? Number.NaN));
    if (Number.isFinite(value)) take(value);
  };
}
