import { Timers } from '../clock';
import type { TableRules } from '../games/TableGame';
import type { Message } from '../wire/packet';
import { Bots } from './Bots';
import { Company } from './Company';
import type { FriendTable } from './FriendTable';
import type { Member } from './Member';
import { Play } from './Play';
import { cameMessage, scoreMessage, statusMessage } from './people';
import type { Room } from './Room';
import { closeMessage, tableStatus } from './tableMessages';

const WATCHED_HAS_LEFT = '您旁观的玩家已离开';

/** A table and the people at it, who join, get ready and leave. It ends with its last player. */
export abstract class Table {
  abstract readonly rules: TableRules;
  abstract readonly description: string;
  readonly seats: (Member | undefined)[] = [];
  readonly onlookers: Member[] = [];
  /** What each chair has won at this table. */
  totals: number[] = [];
  round = 0;
  readonly timers: Timers;
  readonly bots = new Bots(this);
  readonly company = new Company(this);
  private currentPlay?: Play;

  constructor(
    readonly id: number,
    readonly room: Room,
  ) {
    this.timers = new Timers(room.world.clock);
  }

  /** Created on first use, because the game asks for the rules, which subclasses set later. */
  get play() {
    this.currentPlay ??= new Play(this);
    return this.currentPlay;
  }

  get isOpen() {
    return this.room.tables.get(this.id) === this;
  }

  get friend(): FriendTable | undefined {
    return undefined;
  }

  get players() {
    return this.seats.filter((seat) => seat !== undefined);
  }

  get people() {
    return [...this.players, ...this.onlookers];
  }

  /** Number of chairs that take part in a hand. */
  get places() {
    const { game } = this.room.info;
    return Math.min(game.players?.(this.rules) ?? game.chairs, game.chairs);
  }

  private get chairs() {
    return Array.from({ length: this.places }, (_, chair) => chair);
  }

  get freeChairs() {
    return this.chairs.filter((chair) => !this.seats[chair]);
  }

  get freeChair(): number | undefined {
    return this.freeChairs[0];
  }

  /** Whether a player can sit down now. */
  get takesPlayers() {
    return !this.play.isRunning;
  }

  /** The chair for an invited player: the wanted one, if there is such a chair and it is free, or another one. */
  chairFor(wanted: number) {
    const isFree = this.chairs.includes(wanted) && (this.seats[wanted]?.isBot ?? true);
    return isFree && this.takesPlayers ? wanted : this.chairForGuest;
  }

  /** The chair for a new player: a free one or a bot's, but none during a hand. */
  get chairForGuest() {
    if (!this.takesPlayers) return undefined;
    return this.freeChair ?? this.players.find((player) => player.isBot)?.chair;
  }

  isPlaying(chair: number) {
    return this.play.isPlaying(chair);
  }

  /** Whether bots may take the free chairs when no hand is running. */
  abstract get wantsBots(): boolean;
  /** How long players wait for bots here, as a multiple of the usual time. */
  abstract get botDelay(): number;
  /** Gold that a player has to carry here. */
  abstract get leastGold(): number;
  /** Whether the game answers in the player's place, without waiting. */
  abstract isAbsent(member: Member): boolean;
  /** The player asks to leave the table, or has lost the line. */
  abstract depart(member: Member): void;
  /** Prepares the next hand, or ends the table. */
  abstract handOver(): void;
  /** Ends the table before its time, even in the middle of a hand, and tells its people. */
  abstract dissolve(): void;

  /**
   * Gives the member the chair. Clients rely on the order of the messages: first the other people, and the
   * own seat last.
   */
  sit(member: Member, chair: number) {
    const bot = this.seats[chair];
    if (bot) this.leave(bot);
    member.take(this, chair);
    this.seats[chair] = member;
    this.totals[chair] = 0;
    this.introduce(member);
    if (member.isReady) this.startWhenReady();
    this.bots.comeSoon();
  }

  watch(member: Member, chair: number) {
    member.take(this, chair, true);
    this.onlookers.push(member);
    this.introduce(member);
  }

  /** Tells the member about all others, and the others about the member. */
  introduce(member: Member) {
    for (const other of this.people) if (other !== member) member.send(cameMessage(other));
    this.tell(cameMessage(member), member);
    member.send(statusMessage(member));
  }

  leave(member: Member) {
    if (member.isOnlooker) this.onlookers.splice(this.onlookers.indexOf(member), 1);
    else {
      this.seats[member.chair] = undefined;
      this.sendOnlookersAway(member.chair);
    }
    this.release(member);
    member.send(statusMessage(member));
    this.tell(statusMessage(member));
    if (this.players.every((player) => player.isBot)) {
      // Only onlookers hear this.
      this.tell(closeMessage(WATCHED_HAS_LEFT));
      this.end();
    }
    this.bots.comeSoon();
  }

  ready(member: Member) {
    if (member.isOnlooker || member.isReady || this.play.isRunning) return;
    member.isReady = true;
    this.tell(statusMessage(member));
    this.startWhenReady();
  }

  /** The member has a line again, and the client is about to open the game scene. */
  comeBack(member: Member) {
    this.play.game.presenceChanged?.(member.chair);
  }

  /** The member's game scene is open and gets the game's messages from now on. */
  attach(member: Member) {
    member.isAttached = true;
    this.play.show(member);
  }

  /**
   * Sends a message to all people at the table, and into the replay. `but` has got it already and is left
   * out, though not in the replay.
   */
  tell(message: Message, but?: Member) {
    for (const person of this.people) if (person !== but) person.send(message);
    this.currentPlay?.record(message);
  }

  /** Called when the hand is paid, before the game tells its result. */
  beforeResult() {}

  /** Ends the hand for the players, after the game has told its result: sends their new balances. */
  finishHand() {
    for (const player of this.players) {
      player.isReady = false;
      this.tell(scoreMessage(player));
    }
    this.tell(tableStatus(this, false));
  }

  /** Ends the table and frees its people. They get no message here; the caller has told them. */
  end() {
    this.timers.stopAll();
    this.play.stop();
    for (const person of this.people) this.release(person);
    this.seats.length = this.onlookers.length = 0;
    this.room.tables.delete(this.id);
  }

  /** Frees the member, who leaves the room too if the line is gone. */
  private release(member: Member) {
    const { users, members } = this.room.world;
    member.release();
    if (member.isBot) users.dismissBot(member.user);
    if (!member.line) members.delete(member.user.id);
  }

  private sendOnlookersAway(chair: number) {
    for (const onlooker of this.onlookers.filter((person) => person.chair === chair)) {
      onlooker.send(closeMessage(WATCHED_HAS_LEFT));
      this.leave(onlooker);
    }
  }

  /** Whether the next hand can begin for this player. */
  protected isPrepared(member: Member) {
    return member.isReady;
  }

  protected startWhenReady() {
    const players = Array.from({ length: this.places }, (_, chair) => this.seats[chair]);
    if (!this.play.isRunning && players.every((player) => player && this.isPrepared(player)))
      this.play.start();
  }
}
