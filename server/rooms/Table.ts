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

/** The people around a table, who come, get ready and go. It ends with its last player. */
export abstract class Table {
  abstract readonly rules: TableRules;
  abstract readonly description: string;
  readonly seats: (Member | undefined)[] = [];
  readonly onlookers: Member[] = [];
  /** What each chair has won here. */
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

  /** Made on first use, because the game asks for the rules. */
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

  /** Chairs that a hand needs. */
  get places() {
    const { game } = this.room.info;
    return Math.min(game.players?.(this.rules) ?? game.chairs, game.chairs);
  }

  get freeChairs() {
    return Array.from({ length: this.places }, (_, chair) => chair).filter((chair) => !this.seats[chair]);
  }

  get freeChair(): number | undefined {
    return this.freeChairs[0];
  }

  /** Whether somebody may sit down now. */
  get takesPlayers() {
    return !this.play.isRunning;
  }

  /** The chair that a guest was invited to, or another one. */
  chairFor(wanted: number) {
    const isFree = wanted < this.places && (this.seats[wanted]?.isBot ?? true);
    return isFree && this.takesPlayers ? wanted : this.chairForGuest;
  }

  /** Whoever comes may have a bot's chair, but not during a hand. */
  get chairForGuest() {
    if (!this.takesPlayers) return undefined;
    return this.freeChair ?? this.players.find((player) => player.isBot)?.chair;
  }

  isPlaying(chair: number) {
    return this.play.isPlaying(chair);
  }

  /** Whether they may have the free chairs as soon as no hand is running. */
  abstract get wantsBots(): boolean;
  /** How many times the usual wait people get before bots come. */
  abstract get botDelay(): number;
  /** What a player has to carry here. */
  abstract get leastGold(): number;
  /** Nobody waits for this player. */
  abstract isAbsent(member: Member): boolean;
  /** The player wants to leave the table, or the line has ended. */
  abstract depart(member: Member): void;
  /** What comes between two hands. */
  abstract handOver(): void;

  /** An order of messages that clients rely on: who else is here, and the own seat last. */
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

  /** Tells somebody about everybody, and everybody about them. */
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
    if (this.players.every((player) => player.isBot)) this.end();
    this.bots.comeSoon();
  }

  ready(member: Member) {
    if (member.isOnlooker || member.isReady || this.play.isRunning) return;
    member.isReady = true;
    this.tell(statusMessage(member));
    this.startWhenReady();
  }

  /** The game scene listens from now on. */
  attach(member: Member) {
    member.isAttached = true;
    this.play.show(member);
  }

  /** Everybody, and those who look at the hand later: there also whoever knows it now. */
  tell(message: Message, but?: Member) {
    for (const person of this.people) if (person !== but) person.send(message);
    this.currentPlay?.record(message);
  }

  /** The hand is paid, and the game is about to tell its end. */
  beforeResult() {}

  /** The game has told its end; now the people hear what they have. */
  finishHand() {
    for (const player of this.players) {
      player.isReady = false;
      this.tell(scoreMessage(player));
    }
    this.tell(tableStatus(this, false));
  }

  /** Sends everybody away without a word: those who are still here have been told. */
  end() {
    this.timers.stopAll();
    this.play.stop();
    for (const person of this.people) this.release(person);
    this.seats.length = this.onlookers.length = 0;
    this.room.tables.delete(this.id);
  }

  /** Whoever has neither a seat nor a line is no longer in the room. */
  private release(member: Member) {
    const { users, members } = this.room.world;
    member.release();
    if (member.isBot) users.dismissBot(member.user);
    if (!member.line) members.delete(member.user.id);
  }

  private sendOnlookersAway(chair: number) {
    for (const onlooker of this.onlookers.filter((person) => person.chair === chair)) {
      onlooker.send(closeMessage('您旁观的玩家已离开'));
      this.leave(onlooker);
    }
  }

  private startWhenReady() {
    const players = Array.from({ length: this.places }, (_, chair) => this.seats[chair]);
    if (!this.play.isRunning && players.every((player) => player?.isReady)) this.play.start();
  }
}
