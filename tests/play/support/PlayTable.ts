import type { WebSocket } from 'ws';
import type { GameKind, TableGame } from '../../../server/games/TableGame';
import { openWorld } from '../../../server/openWorld';
import type { Table } from '../../../server/rooms/Table';
import { PASSWORD } from '../../../server/testing/evening';
import { StepClock } from '../../../server/testing/StepClock';
import { TestClient } from '../../../server/testing/TestClient';
import { Line } from '../../../server/wire/Line';
import { fill, type Packet } from '../../../server/wire/packet';
import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_INFO, SUB_GF_USER_READY } from '../../../src/base/CMD_Frame';
import {
  CMD_GR_LogonByUserID2,
  CMD_GR_UserReqJoinTable,
  CMD_GR_UserReqNewTable,
  MDM_GR_LOGON,
  MDM_GR_USER,
  SUB_GR_LOGON_USERID2,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_NEW_TABLE,
  SUB_GR_USER_SIT_REQ,
} from '../../../src/base/CMD_Game';
import { MDM_KN_COMMAND } from '../../../src/base/GlobalDef';
import type { WireRecord } from '../../../src/base/record';
import { MemoryNetwork } from './MemoryNetwork';

const GOLD = 1;
const FRIENDS = 5;
/** No hand takes so many moves; one that does has got stuck. */
const MOST_STEPS = 3000;

export type Move = [sub: number, record: WireRecord];

/** A player without a screen: takes the game's messages, and moves when there is something to do. */
export interface HeadlessPlayer {
  receive(packet: Packet): void;
  move(): Move | undefined;
}

/** One seat: the player, and the line to the server. */
export class PlayerSeat<Player extends HeadlessPlayer> {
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

  /** Up to the own seat, which a player who comes back still has. */
  enter() {
    this.client = this.connect();
    const record = fill(CMD_GR_LogonByUserID2, { dwUserID: this.userId, szPassWord: PASSWORD });
    this.send(MDM_GR_LOGON, SUB_GR_LOGON_USERID2, record);
  }

  send(main: number, sub: number, record?: WireRecord) {
    this.client?.send(main, sub, record);
  }

  /** The player hears what has come, and keeps the line alive. */
  listen() {
    for (const packet of this.client?.heard.splice(0) ?? []) {
      if (packet.main === MDM_KN_COMMAND) this.client?.sendMessage(packet);
      if (packet.main === MDM_GF_GAME) this.player.receive(packet);
    }
  }

  leave() {
    this.client?.close();
    this.client = undefined;
  }
}

/**
 * A table of the practice server with players who speak its real protocol, all in one process, on a clock that is
 * stepped and with chance that repeats. Serves every game: it asks a game only for its players.
 */
export class PlayTable<Player extends HeadlessPlayer> {
  readonly clock = new StepClock();
  readonly seats: PlayerSeat<Player>[] = [];
  readonly random: () => number;
  private readonly faults: unknown[] = [];
  private readonly server;
  private readonly network: MemoryNetwork;
  private readonly timersBefore: number;

  constructor(
    readonly game: GameKind,
    seed: number,
    private readonly newPlayer: (chair: number, random: () => number) => Player,
  ) {
    let state = seed;
    this.random = () => (state = (state * 16807) % 2147483647) / 2147483647;
    this.server = openWorld({
      games: [game],
      testPassword: 'secret',
      clock: this.clock,
      random: this.random,
      onFault: (fault) => this.faults.push(fault),
    });
    const { world, doors } = this.server;
    this.network = new MemoryNetwork((path, socket) =>
      doors[path](new Line(socket as unknown as WebSocket, 'here', world.clock, world.options.onFault)),
    );
    this.timersBefore = this.clock.count;
  }

  /** Players in a gold room; bots take the other chairs. */
  sitDown(players: number) {
    for (let i = 0; i < players; i++) this.enter(GOLD, SUB_GR_USER_SIT_REQ);
  }

  /** A friend table; the rules are those that the client's dialog writes. */
  openFriendTable(players: number, rules: Record<string, number>) {
    const rule = JSON.stringify(rules);
    this.enter(FRIENDS, SUB_GR_USER_REQ_NEW_TABLE, fill(CMD_GR_UserReqNewTable, { rule }));
    const join = fill(CMD_GR_UserReqJoinTable, { pass: this.table.friend!.number });
    for (let i = 1; i < players; i++) this.enter(FRIENDS, SUB_GR_USER_REQ_JOIN_TABLE, join);
  }

  get table(): Table {
    return this.tables[0];
  }

  /** The server's own side of the game. */
  get serverGame(): TableGame {
    return this.table.play.game;
  }

  get isPlaying() {
    return this.tables.length > 0 && this.table.play.isRunning;
  }

  /** From "ready" to the end of the hand. `check` runs after everything that happens. */
  playHand(check: () => void) {
    this.startHand();
    this.playOn(check);
  }

  startHand() {
    for (const seat of this.seats) seat.send(MDM_GF_FRAME, SUB_GF_USER_READY);
    this.deliver();
    while (!this.isPlaying) this.pass(1);
  }

  playOn(check = () => {}) {
    for (let steps = 0; this.isPlaying; steps++) {
      if (this.faults.length > 0) throw this.faults[0];
      if (steps > MOST_STEPS) throw new Error('The hand does not end');
      check();
      this.step();
    }
  }

  /** Somebody moves, or time goes on. */
  step() {
    for (const seat of this.seats) {
      const move = seat.isOnline ? seat.player.move() : undefined;
      if (!move) continue;
      seat.send(MDM_GF_GAME, ...move);
      return this.deliver();
    }
    this.pass(0.5);
  }

  pass(seconds: number) {
    this.clock.step(seconds);
    this.deliver();
  }

  /** The line breaks; the seat waits. */
  drop(seat: PlayerSeat<Player>) {
    seat.leave();
    this.deliver();
  }

  /** Comes back, with the old picture of the table or with none. */
  comeBack(seat: PlayerSeat<Player>, isNew: boolean) {
    if (isNew) seat.player = this.newPlayer(seat.chair, this.random);
    seat.enter();
    this.deliver();
    seat.send(MDM_GF_FRAME, SUB_GF_INFO);
    this.deliver();
  }

  /** Everybody goes. Tells how many timers the table has left behind, and whether the server made a mistake. */
  close() {
    for (const seat of this.seats) this.drop(seat);
    this.pass(3600);
    if (this.faults.length > 0) throw this.faults[0];
    return { timers: this.clock.count - this.timersBefore, tables: this.tables.length };
  }

  deliver() {
    this.network.deliver();
    for (const seat of this.seats) seat.listen();
    this.network.deliver();
  }

  private get tables() {
    return this.server.world.rooms.flatMap((room) => [...room.tables.values()]);
  }

  private enter(room: number, request: number, record?: WireRecord) {
    const userId = 1001 + this.seats.length;
    const { port } = this.server.world.rooms.find(({ info }) => info.id === room)!.info;
    const connect = () => {
      const client = new TestClient(this.network.connect(`/${port}`) as unknown as WebSocket);
      this.network.deliver();
      return client;
    };
    const chair = this.tables[0]?.freeChair ?? 0;
    const seat = new PlayerSeat(userId, chair, connect, this.newPlayer(chair, this.random));
    this.seats.push(seat);
    seat.enter();
    this.deliver();
    seat.send(MDM_GR_USER, request, record);
    this.deliver();
    seat.send(MDM_GF_FRAME, SUB_GF_INFO);
    this.deliver();
  }
}
