import { expect } from 'vitest';
import type { WebSocket } from 'ws';
import type { GameKind } from '../../../server/games/TableGame';
import { openWorld } from '../../../server/openWorld';
import { StepClock } from '../../../server/testing/StepClock';
import { TestClient } from '../../../server/testing/TestClient';
import { Line } from '../../../server/wire/Line';
import {
  CMD_GR_UserReqJoinTable,
  CMD_GR_UserReqNewTable,
  MDM_GR_USER,
  SUB_GR_USER_REQ_JOIN_TABLE,
  SUB_GR_USER_REQ_NEW_TABLE,
  SUB_GR_USER_SIT_REQ,
} from '../../../src/base/CMD_Game';
import { MDM_GF_FRAME, SUB_GF_INFO } from '../../../src/base/GlobalFrame';
import { fill, type WireRecord } from '../../../src/base/record';
import { seededRandom } from '../../../src/base/testing/random';
import { MemoryNetwork, type MemorySocket } from './MemoryNetwork';
import { type HeadlessPlayer, type Person, PlayerSeat } from './PlayerSeat';
import { type Habit, speakBy } from './speakBy';
import type { Door } from './TablePerson';

/** Ids of rooms. */
const GOLD = 1;
export const NO_CHEAT = 4;
export const FRIENDS = 5;
/**
 * More steps than a hand can take, and more seconds than one can need to begin. Beyond them something is
 * stuck.
 */
const MOST_STEPS = 3000;
const MOST_SECONDS = 60;

/**
 * A table of the practice server and its players, who speak the real protocol, all in one process. The clock
 * is stepped and random numbers repeat. It works for every game, which only has to bring its players.
 */
export class PlayTable<Player extends HeadlessPlayer> {
  readonly clock = new StepClock();
  /** The players without a screen, and all players. */
  readonly seats: PlayerSeat<Player>[] = [];
  readonly people: Person[] = [];
  readonly random: () => number;
  private readonly faults: unknown[] = [];
  private readonly server;
  /** The server's ends of their lines. */
  private readonly screens = new WeakSet<MemorySocket>();
  readonly network: MemoryNetwork;
  /** Seconds that a table takes to load on the screens of players who have one. */
  loading = 0;
  /** How the server speaks to players with a screen, if not as ever. */
  habit?: Habit;
  private readonly timersBefore: number;
  /** The gold of each player before the hand. */
  private purses = new Map<number, number>();

  constructor(
    readonly game: GameKind,
    seed: number,
    private readonly newPlayer: (chair: number, random: () => number) => Player,
  ) {
    this.random = seededRandom(seed);
    this.server = openWorld({
      games: [game],
      testPassword: 'secret',
      clock: this.clock,
      random: this.random,
      onFault: (fault) => this.faults.push(fault),
    });
    const { world, doors } = this.server;
    this.network = new MemoryNetwork((path, socket) => {
      const line = new Line(socket as unknown as WebSocket, 'here', world.clock, world.options.onFault);
      if (this.habit && this.screens.has(socket)) speakBy(this.habit, line, socket, this);
      doors[path](line);
    });
    this.timersBefore = this.clock.count;
  }

  /** Adds a player with a client of its own, who comes by a door into one of the rooms. */
  join<P extends Person>(come: (door: Door) => P, room = GOLD) {
    const person = come({
      room: this.roomInfo(room),
      userId: this.nextUser,
      connect: (url) => {
        const socket = this.network.connect(url);
        this.screens.add(socket.peer);
        return socket;
      },
      loading: () => this.loading,
    });
    this.people.push(person);
    this.deliver();
    this.pass(0.1);
    return person;
  }

  /** Seats players in a gold room; bots take the other chairs. */
  sitDown(players: number, room = GOLD) {
    for (let i = 0; i < players; i++) this.enter(room, SUB_GR_USER_SIT_REQ);
  }

  /** Opens a friend table. `rules` are those that the client's dialog sends. */
  openFriendTable(players: number, rules: Record<string, number>) {
    const rule = JSON.stringify(rules);
    this.enter(FRIENDS, SUB_GR_USER_REQ_NEW_TABLE, fill(CMD_GR_UserReqNewTable, { rule }));
    const join = fill(CMD_GR_UserReqJoinTable, { pass: this.table.friend!.number });
    for (let i = 1; i < players; i++) this.enter(FRIENDS, SUB_GR_USER_REQ_JOIN_TABLE, join);
  }

  get table() {
    return this.tables[0];
  }

  /** The server's game at this table. */
  get serverGame() {
    return this.table.play.game;
  }

  get isPlaying() {
    return this.tables.length > 0 && this.table.play.isRunning;
  }

  /** The recording of the player's last hand. */
  lastRound(userId: number) {
    return this.server.world.rounds.of(userId)[0];
  }

  /** Plays a hand from getting ready to its end. `check` runs after each step. */
  playHand(check: () => void) {
    this.startHand();
    this.playOn(check);
  }

  startHand() {
    for (const person of this.people) person.getReady();
    this.deliver();
    for (let waited = 0; !this.isPlaying; waited++) {
      if (waited > MOST_SECONDS) throw new Error('The hand does not begin');
      this.pass(1);
    }
    this.purses = new Map(this.table.players.map(({ user }) => [user.id, user.gold]));
  }

  playOn(check = () => {}) {
    for (let steps = 0; this.isPlaying; steps++) {
      if (this.faults.length > 0) throw this.faults[0];
      if (steps > MOST_STEPS) throw new Error('The hand does not end');
      check();
      this.step();
    }
    this.expectTrueRecord();
  }

  /** In a gold room, a played round lists what each purse has gained or lost since its start. */
  private expectTrueRecord() {
    const { players, pass } = this.lastRound(1001);
    if (pass !== 0) return;
    const { users } = this.server.world;
    const gains = players.map(({ id }) => users.find(id)!.gold - this.purses.get(id)!);
    expect(players.map(({ amount }) => amount)).toEqual(gains);
  }

  /** Lets the players move, or time pass if none of them does. */
  step() {
    if (this.people.some((person) => person.move())) this.deliver();
    else this.pass(0.5);
  }

  pass(seconds: number) {
    this.clock.step(seconds);
    this.network.time += seconds;
    this.deliver();
    for (const person of this.people) person.passTime?.(seconds);
    this.deliver();
  }

  /** Cuts a player's line; the seat is kept. */
  drop(seat: PlayerSeat<Player>) {
    seat.leave();
    this.deliver();
  }

  /** Lets the player come back; `isNew` stands for a client that has forgotten the table. */
  comeBack(seat: PlayerSeat<Player>, isNew: boolean) {
    if (isNew) seat.player = this.newPlayer(seat.chair, this.random);
    seat.enter();
    this.deliver();
    seat.send(MDM_GF_FRAME, SUB_GF_INFO);
    this.deliver();
  }

  /** All players leave. Returns what is left on the server, and throws its faults if there were any. */
  close() {
    for (const person of this.people.splice(0)) person.leave();
    this.deliver();
    this.pass(3600);
    if (this.faults.length > 0) throw this.faults[0];
    return { timers: this.clock.count - this.timersBefore, tables: this.tables.length };
  }

  deliver() {
    this.network.deliver();
    for (const person of this.people) person.listen?.();
    this.network.deliver();
  }

  private get tables() {
    return this.server.world.rooms.flatMap((room) => [...room.tables.values()]);
  }

  private get nextUser() {
    return 1001 + this.people.length;
  }

  private roomInfo(id: number) {
    return this.server.world.rooms.find(({ info }) => info.id === id)!.info;
  }

  private enter(room: number, request: number, record?: WireRecord) {
    const { port } = this.roomInfo(room);
    const connect = () => {
      const client = new TestClient(this.network.connect(`/${port}`) as unknown as WebSocket);
      this.network.deliver();
      return client;
    };
    const chair = this.tables[0]?.freeChair ?? 0;
    const seat = new PlayerSeat(this.nextUser, chair, connect, this.newPlayer(chair, this.random));
    this.seats.push(seat);
    this.people.push(seat);
    seat.enter();
    this.deliver();
    seat.send(MDM_GR_USER, request, record);
    this.deliver();
    seat.send(MDM_GF_FRAME, SUB_GF_INFO);
    this.deliver();
  }
}
