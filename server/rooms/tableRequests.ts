/*
 * Handles what members do at a table outside the game itself. Talk is relayed to the table as the
 * client packed it, with only the sender overwritten; gifts, look requests and votes are checked
 * here or handed to the table. The handlers look up the member's table at each call, since it may
 * change or vanish between requests, and without one they mostly do nothing.
 */
import { props } from '../../src/base/facts/props';
import {
  CMD_GF_AllowLook,
  CMD_GF_ApplyLook,
  CMD_GF_RespDissTable,
  CMD_GF_SendGift,
  CMD_GF_UserChat,
  CMD_GF_Voice,
  MDM_GF_FRAME,
  SMT_INFO,
  SUB_GF_ALLOWLOOK,
  SUB_GF_APPLYLOOK,
  SUB_GF_INFO,
  SUB_GF_MESSAGE,
  SUB_GF_REQ_DISS_TABLE,
  SUB_GF_RESP_DISS_TABLE,
  SUB_GF_SENDGIFT,
  SUB_GF_USER_CHAT,
  SUB_GF_USER_READY,
  SUB_GF_VOICE,
} from '../../src/base/GlobalFrame';
import type { Message, Packet } from '../wire/packet';
import { noticeMessage } from '../wire/texts';
import { throwProp } from './Company';
import type { Member } from './Member';
import { closeMessage } from './tableMessages';

/** Requests at a table that are not part of the game: talk, throws, onlookers and the vote to end it. */
export function tableRequests(member: Member) {
  /** Sends the packet on to the whole table. The sender in it is replaced by the true one. */
  const relay = (packet: Packet, length: number, sender: [offset: number, value: number][]) => {
    // The length stated inside the packet must match its real size before anyone gets it: a chat
    // with `wChatLength` 10 has to be 26 bytes long.
    if (packet.body.length !== length) throw new RangeError('its length disagrees');
    member.table?.tell(stamped(packet, sender));
  };
  const { user } = member;
  return {
    // A friend table may end while a player's client opens it.
    [SUB_GF_INFO]: () =>
      member.table ? member.table.attach(member) : member.send(closeMessage('牌局已结束，可在战绩中查看')),
    [SUB_GF_USER_READY]: () => member.table?.ready(member),
    [SUB_GF_USER_CHAT]: (packet: Packet) => {
      relay(packet, 16 + packet.read(CMD_GF_UserChat).wChatLength, [[8, user.id]]);
      member.table?.company.hear(member);
    },
    // The sender is written in two places here: the chair at offset 0 and the user at offset 4.
    [SUB_GF_VOICE]: (packet: Packet) =>
      relay(packet, 17 + packet.read(CMD_GF_Voice).urllen, [
        [0, member.chair],
        [4, user.id],
      ]),
    [SUB_GF_SENDGIFT]: (packet: Packet) => throwAt(member, packet.read(CMD_GF_SendGift)),
    [SUB_GF_APPLYLOOK]: (packet: Packet) => {
      packet.read(CMD_GF_ApplyLook);
      // An onlooker's chair number is that of the watched player, so the request reaches just that
      // player.
      if (member.isOnlooker) member.table?.seats[member.chair]?.send(stamped(packet, []));
    },
    [SUB_GF_ALLOWLOOK]: (packet: Packet) => allowLook(member, packet.read(CMD_GF_AllowLook)),
    // Only friend tables can be dissolved by vote; elsewhere the request has no effect.
    [SUB_GF_REQ_DISS_TABLE]: () => member.table?.friend?.askToDissolve(member),
    [SUB_GF_RESP_DISS_TABLE]: (packet: Packet) =>
      member.table?.friend?.answerVote(member, packet.read(CMD_GF_RespDissTable).opcode === 1),
  };
}

function throwAt(member: Member, { to, touserid, gift }: CMD_GF_SendGift) {
  const target = member.table?.seats[to];
  // Chair and user must both match, so a gift does not hit someone who has taken the chair in the
  // meantime.
  if (member.isOnlooker || target?.user.id !== touserid || !props[gift]) return;
  if (!throwProp(member, target, gift)) {
    member.send(noticeMessage(MDM_GF_FRAME, SUB_GF_MESSAGE, SMT_INFO, '金币不足，不能赠送'));
  } else if (target.isBot) member.table?.company.throwBack(target, member);
}

function allowLook(player: Member, { userid, look }: CMD_GF_AllowLook) {
  const { table } = player;
  const onlooker = table?.onlookers.find(
    (person) => person.user.id === userid && person.chair === player.chair,
  );
  // Onlookers share the chair number, so without the second check one onlooker could grant the
  // view to another.
  if (!onlooker || player.isOnlooker) return;
  onlooker.isTrusted = look === 1;
  // The game is refreshed after the flag is set, so that the onlooker's view follows the new
  // permission.
  table?.play.refresh(onlooker);
}

function stamped({ sub, body }: Packet, values: [offset: number, value: number][]): Message {
  const copy = body.slice();
  const view = new DataView(copy.buffer);
  // The values are written as signed 32-bit integers, little-endian.
  for (const [offset, value] of values) view.setInt32(offset, value, true);
  return { main: MDM_GF_FRAME, sub, body: copy };
}
