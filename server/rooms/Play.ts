/*
 * Runs the hands of one table on behalf of its game. A hand goes from `start` through timers and
 * players' packets, which reach the game by way of `go`, to `endHand`, which books the points,
 * lets the game tell the result and closes the hand. `book` can also pay in the middle of a hand.
 * Winnings add up in the table's `totals`, and a copy taken at the start turns them back into the
 * result of one hand. What the players are told is also written into the replay while there is a
 * recorder.
 */
import {
  CMD_GF_Option,
  MDM_GF_FRAME,
  MDM_GF_GAME,
  SUB_GF_OPTION,
  SUB_GF_SCENE,
} from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { StoppableClock, Timers } from '../clock';
import { type Gestures, usualGestures } from '../games/gestures';
import type { GameMessage, GameTable, TableGame, Viewer } from '../games/TableGame';
import { Recorder } from '../rounds/Recorder';
import type { Holdings } from '../users/User';
import { type Message, message, type Packet } from '../wire/packet';
import { isAboutGold } from './friendRules';
import type { Member } from './Member';
import { scoreMessage } from './people';
import { settle } from './settle';
import type { Table } from './Table';
import { tableStatus } from './tableMessages';

const gameMessage = (content: GameMessage) => message(MDM_GF_GAME, ...content);

/**
 * The game at a table. Offers the game what it needs of the server: messages, time, random numbers and
 * payment.
 */
export class Play implements GameTable {
  isRunning = false;
  readonly game: TableGame;
  private readonly clock: StoppableClock;
  private readonly timers: Timers;
  /**
   * Undefined before the first hand, after `closeHand`, and for games that never end, so every use
   * has to allow for its absence.
   */
  private recorder?: Recorder;
  /** What each chair had won at this table before the hand. */
  private before: number[] = [];

  constructor(private readonly table: Table) {
    // The game's timers run on a clock of their own on top of the table's timers. `pause` can
    // therefore stop the game while the table's timers, such as that of a vote, go on. Both must
    // exist before the game is opened, because it receives this object and may ask for time at
    // once.
    this.clock = new StoppableClock(table.timers);
    this.timers = new Timers(this.clock);
    this.game = table.room.info.game.open(this);
  }

  get chairs() {
    return this.table.room.info.game.chairs;
  }

  get rules() {
    return this.table.rules;
  }

  get isFriendTable() {
    return this.table.room.isForFriends;
  }

  get description() {
    return this.table.description;
  }

  get round() {
    return this.table.round;
  }

  isPlaying(chair: number) {
    return this.isRunning && chair < this.table.places;
  }

  /**
   * An empty chair counts as absent, so the game need not wait for it.
   */
  isAbsent(chair: number) {
    const player = this.table.seats[chair];
    return !player || this.table.isAbsent(player);
  }

  now() {
    return this.timers.now();
  }

  /**
   * The delayed step runs inside `go` as well, so a hand that stalls after a timer is noticed just
   * like one that stalls after a packet.
   */
  after(seconds: number, act: () => void) {
    return this.timers.after(seconds, () => this.go(act));
  }

  random() {
    return this.table.room.world.random();
  }

  start() {
    this.table.round++;
    if (!this.table.room.info.game.neverEnds) this.recorder = new Recorder(this.table, this.opening);
    // A copy is needed, because `book` changes `totals` in place. The recorder already exists
    // here, so the status message below gets into the replay.
    this.before = [...this.table.totals];
    this.isRunning = true;
    this.table.tell(tableStatus(this.table, true));
    this.go(() => this.game.startHand());
  }

  /** Ends the hand's timers, after its end or when the table is given up. */
  stop() {
    this.timers.stopAll();
    this.isRunning = false;
  }

  /** Stops the game's time during a vote, which covers the table on the clients. */
  pause() {
    this.clock.stop();
  }

  /**
   * Time runs again before the game is told, and a game between two hands is not told at all.
   */
  goOn() {
    this.clock.goOn();
    if (this.isRunning) this.game.goesOn?.();
  }

  /** Writes a message into the replay only. */
  record(message: Message) {
    this.recorder?.addForAll(message);
  }

  /** Sends the game scene the whole table, when it opens and after a lost line. */
  show(member: Member) {
    for (const content of this.opening(member)) member.send(content);
    this.refresh(member);
  }

  /** Sends the game's messages again, without opening the scene anew. */
  refresh(member: Member) {
    for (const content of this.game.show(member).messages) member.send(gameMessage(content));
  }

  showReadyClock(member: Member, seconds: number) {
    const clock = this.game.readyClock?.(member.chair, seconds);
    if (clock) member.send(gameMessage(clock));
  }

  tell(...content: GameMessage) {
    this.tellEach(() => content);
  }

  tellEach(write: (viewer: Viewer) => GameMessage | undefined) {
    // The content is written even for a player whose scene isn't open, because the replay keeps
    // the view of each chair. Onlookers have no part in the replay, so nothing is written for them
    // until they are attached. A viewer for whom `write` returns undefined is skipped.
    for (const player of this.table.players) {
      const content = write(player);
      if (!content) continue;
      const telling = gameMessage(content);
      this.recorder?.add(player.chair, telling);
      if (player.isAttached) player.send(telling);
    }
    for (const onlooker of this.table.onlookers) {
      const content = onlooker.isAttached && write(onlooker);
      if (content) onlooker.send(gameMessage(content));
    }
  }

  tellReplay(...content: GameMessage) {
    this.recorder?.addForAll(gameMessage(content));
  }

  person(chair: number) {
    return this.table.seats[chair]?.user;
  }

  giveVouchers(chair: number, amount: number) {
    this.give(chair, { gifts: amount });
  }

  giveDiamonds(chair: number, amount: number) {
    this.give(chair, { diamonds: amount });
  }

  endHand(points: number[], tellEnd: (amounts: number[]) => void) {
    // A second call for the same hand must not pay twice; `closeHand` has cleared `isRunning` by
    // then.
    if (!this.isRunning) return;
    const amounts = this.book(points);
    this.table.beforeResult();
    tellEnd(amounts);
    this.closeHand();
  }

  purse(chair: number) {
    return this.table.seats[chair]?.user.gold ?? 0;
  }

  book(points: number[]) {
    const { seats, room } = this.table;
    // The purses are read before anything is booked, so they show what the players had when the
    // points were settled. An empty chair counts as 0. Without gold at stake, no purses are passed
    // on.
    const purses = points.map((_, chair) => seats[chair]?.user.gold ?? 0);
    const amounts = settle(points, this.rules.df, isAboutGold(this.rules) ? purses : undefined);
    for (const { user, chair } of this.table.players) {
      const amount = amounts[chair] ?? 0;
      // The totals count at every table, but the user's own gold changes only if the rules are
      // about gold.
      this.table.totals[chair] += amount;
      if (isAboutGold(this.rules)) room.world.users.bookWinnings(user, amount);
    }
    return amounts;
  }

  tellPurse(chair: number) {
    const player = this.table.seats[chair];
    if (player) this.table.tell(scoreMessage(player));
  }

  closeHand() {
    if (!this.isRunning) return;
    // Stops first, so that the table no longer counts as running when it finishes the hand and
    // hands over.
    this.stop();
    // Covers all bookings of the hand: with totals of 30 and -30 before it and 50 and -50 now, the
    // hand brought 20 and -20.
    const amounts = this.table.totals.map((total, chair) => total - this.before[chair]);
    for (const { user, chair } of this.table.players) {
      user[amounts[chair] > 0 ? 'wins' : amounts[chair] < 0 ? 'losses' : 'draws']++;
    }
    // The final balances must be told before the replay is saved, or they would be missing from
    // it. The recorder is dropped before `handOver`, which may start the next hand and with it a
    // new recorder.
    this.table.finishHand();
    this.recorder?.save(amounts);
    this.recorder = undefined;
    this.table.handOver();
  }

  receive(chair: number, packet: Packet) {
    // Phrases and emotions are handled here and don't reach the game, so people can also talk
    // between hands.
    for (const kind of ['phrase', 'emotion'] as const) {
      const { sub, read } = this.gestures[kind];
      if (packet.sub === sub) return this.gesture(chair, kind, read(packet));
    }
    this.go(() => this.game.receive(chair, packet));
  }

  gesture(chair: number, kind: keyof Gestures, number: number) {
    this.tell(...this.gestures[kind].tell(chair, number));
    const speaker = this.table.seats[chair];
    if (speaker) this.table.company.hear(speaker);
  }

  /** Lets the game take a step. A hand always waits for something; after a fault of the game it may not. */
  private go(step: () => void) {
    try {
      step();
    } finally {
      // Idle timers in a running hand mean that nothing would move it on if the players stayed
      // silent. This is checked even if the step throws, and the error still goes on to the
      // caller.
      const isStuck = this.isRunning && this.timers.isIdle && !this.table.room.info.game.neverEnds;
      if (isStuck) this.giveUp();
    }
  }

  /** Ends the table, because a hand that never ends would keep its players out of all other rooms. */
  private giveUp() {
    const { room, description } = this.table;
    const fault = `A hand of game ${room.info.game.kind} waits for nothing: ${description}`;
    room.world.options.onFault(new Error(fault));
    this.table.dissolve();
  }

  private give(chair: number, gift: Partial<Holdings>) {
    const player = this.table.seats[chair];
    if (player) this.table.room.world.users.book(player.user, gift);
  }

  private get gestures() {
    return this.table.room.info.game.gestures ?? usualGestures;
  }

  /**
   * An arrow function, because the recorder gets it as a bare function and `this` must stay bound.
   * The snapshot depends on the viewer.
   */
  private readonly opening = (viewer: Viewer): Message[] => {
    const option = fill(CMD_GF_Option, { bGameStatus: this.game.status, bAllowLookon: 1 });
    return [
      message(MDM_GF_FRAME, SUB_GF_OPTION, option),
      message(MDM_GF_FRAME, SUB_GF_SCENE, this.game.show(viewer).snapshot),
    ];
  };
}
