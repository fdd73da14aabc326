import {
  CMD_GR_LogonSuccess,
  MDM_GR_LOGON,
  MDM_GR_STATUS,
  SUB_GR_LOGON_SUCCESS,
  SUB_GR_START_GAMECLIENT,
} from '../../src/base/CMD_Game';
import { fill } from '../../src/base/record';
import type { Viewer } from '../games/TableGame';
import type { Member } from '../rooms/Member';
import { cameMessage } from '../rooms/people';
import type { Table } from '../rooms/Table';
import { friendTableInfo } from '../rooms/tableMessages';
import { type Message, message } from '../wire/packet';

/** Most bytes that a stored packet can hold. */
const LONGEST_BODY = 1024;

/**
 * Records the packets of each player during a hand. A client that plays them back enters the table with the
 * first ones.
 */
export class Recorder {
  private readonly packets: Message[][] = [];
  private readonly startedAt: number;

  constructor(
    private readonly table: Table,
    opening: (viewer: Viewer) => Message[],
  ) {
    this.startedAt = Math.floor(table.timers.now());
    for (const player of table.players) {
      if (player.isBot) continue;
      this.packets[player.chair] = [...this.entry(player), ...opening(player)];
    }
  }

  add(chair: number, packet: Message) {
    if (packet.body.length <= LONGEST_BODY) this.packets[chair]?.push(packet);
  }

  addForAll(packet: Message) {
    for (const chair of this.packets.keys()) this.add(chair, packet);
  }

  /** Keeps the hand, with what each chair has won or lost in it. */
  save(amounts: number[]) {
    const { room, friend, players } = this.table;
    room.world.rounds.add({
      key: this.startedAt,
      kind: room.info.game.kind,
      pass: Number(friend?.number ?? 0),
      players: players.map(({ user, chair }) => ({
        id: user.id,
        nickname: user.nickname,
        amount: amounts[chair],
        packets: this.packets[chair] ?? [],
      })),
    });
  }

  /** The packets of a log-on to the room, with the player's own user first. */
  private entry(player: Member): Message[] {
    const { room, friend, players } = this.table;
    const others = players.filter((other) => other !== player);
    return [
      message(MDM_GR_LOGON, SUB_GR_LOGON_SUCCESS, fill(CMD_GR_LogonSuccess, { dwUserID: player.user.id })),
      room.serverInfo,
      ...[player, ...others].map(cameMessage),
      ...(friend ? [friendTableInfo(friend)] : []),
      message(MDM_GR_STATUS, SUB_GR_START_GAMECLIENT),
    ];
  }
}
