import { PASSWORD } from '../../../server/testing/evening';
import type { TestClient } from '../../../server/testing/TestClient';
import type { Packet } from '../../../server/wire/packet';
import { CMD_GR_LogonByUserID2, MDM_GR_LOGON, SUB_GR_LOGON_USERID2 } from '../../../src/base/CMD_Game';
import { MDM_KN_COMMAND } from '../../../src/base/GlobalDef';
import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_SCENE, SUB_GF_USER_READY } from '../../../src/base/GlobalFrame';
import { fill, type WireRecord } from '../../../src/base/record';

export type Move = [sub: number, record?: WireRecord];

/** A player without a screen, who reads the game's messages and returns moves. */
export interface HeadlessPlayer {
  receive(packet: Packet): void;
  /** Reads the snapshot that a player gets on entering the table. */
  enter?(snapshot: Packet): void;
  move(): Move | undefined;
}

/** Any player at the table, with or without a screen. */
export interface Person {
  getReady(): void;
  /** Makes a move; false if there is none to make. */
  move(): boolean;
  listen?(): void;
  passTime?(seconds: number): void;
  leave(): void;
}

/** A player without a screen, and the connection to the server. */
export class PlayerSeat<Player extends HeadlessPlayer> implements Person {
  private client?: TestClient;

  constructor(
    readonly userId: number,
    readonly chair: number,
    private readonly connect: () => TestClient,
    public player: Player,
  ) {}

  get isOnline() {
    return this.client !== undefined;
  }

  /** Logs on to the room. A player who comes back still has the seat there. */
  enter() {
    this.client = this.connect();
    const record = fill(CMD_GR_LogonByUserID2, { dwUserID: this.userId, szPassWord: PASSWORD });
    this.send(MDM_GR_LOGON, SUB_GR_LOGON_USERID2, record);
  }

  send(main: number, sub: number, record?: WireRecord) {
    this.client?.send(main, sub, record);
  }

  getReady() {
    this.send(MDM_GF_FRAME, SUB_GF_USER_READY);
  }

  move() {
    const move = this.isOnline ? this.player.move() : undefined;
    if (move) this.send(MDM_GF_GAME, ...move);
    return move !== undefined;
  }

  /** Passes on the messages that have arrived, and answers heartbeats. */
  listen() {
    for (const packet of this.client?.heard.splice(0) ?? []) {
      if (packet.main === MDM_KN_COMMAND) this.client?.sendMessage(packet);
      if (packet.main === MDM_GF_FRAME && packet.sub === SUB_GF_SCENE) this.player.enter?.(packet);
      if (packet.main === MDM_GF_GAME) this.player.receive(packet);
    }
  }

  leave() {
    this.client?.close();
    this.client = undefined;
  }
}
