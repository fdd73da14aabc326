import type { WireRecord } from '../../src/base/record';
import type { Clock } from '../clock';
import type { Packet } from '../wire/packet';
import type { Gestures } from './gestures';

/**
 * One kind of game. The lobby offers its rooms as soon as it stands in `games/index.ts`; nothing else of
 * the server knows it.
 */
export interface GameKind {
  readonly kind: number;
  readonly name: string;
  /** Shown while the game loads. */
  readonly tip: string;
  readonly chairs: number;
  /** First digit of its friend rooms' numbers, from which clients know the game. */
  readonly firstDigit: number;
  /** Players who must be ready before a hand starts; all chairs, unless a friend table's rules say fewer. */
  players?(rules: TableRules): number;
  /** What a gold room plays by, where its tables differ; the station tells rooms apart. */
  goldRules?(station: number): Record<string, number>;
  /** What the friend table's rules mean, in a few words. */
  describe?(rules: TableRules): string;
  /** Phrases and emotions, where the game lays them out in its own way. They never reach the game itself. */
  readonly gestures?: Gestures;
  /** Whether friends get their bill before the result of the last hand. */
  readonly billFirst?: boolean;
  /** The game runs as long as somebody is there: people come and go in the middle of it, and none gets ready. */
  readonly neverEnds?: boolean;
  /** Nobody stakes anything here: there is one room, and it is open to everybody. */
  readonly isFree?: boolean;
  open(table: GameTable): TableGame;
}

/** What a friend table was ordered with, checked; in gold rooms the room's own. Kinds add keys of theirs. */
export interface TableRules {
  /** Rounds to play. */
  js: number;
  /** Base score. */
  df: number;
  /** 1: scores count and the fee is paid in diamonds. 2: it is all about gold. */
  feetype: number;
  [name: string]: number;
}

/** A game message: its sub id and record, cut to `size` bytes when it ends in a text. */
export type GameMessage = [sub: number, record?: WireRecord, size?: number];

/** Somebody who looks at the table: a player, or an onlooker from behind that player's chair. */
export interface Viewer {
  readonly chair: number;
  readonly isOnlooker: boolean;
  /** Players see their own cards; onlookers only with that player's leave. */
  readonly seesCards: boolean;
}

/** The game at one table, from its first player to its last. Between hands it remembers who deals next. */
export interface TableGame {
  /** As the client's game status: 0 between hands. */
  readonly status: number;
  /** Everybody is ready. The hand ends with `endHand` of the table. */
  startHand(): void;
  /** All that somebody needs who comes, or comes back: the snapshot of this status, then messages. */
  show(viewer: Viewer): { snapshot: GameMessage[1]; messages: GameMessage[] };
  /** From a player, whatever it is and whenever it comes. */
  receive(chair: number, packet: Packet): void;
  /** A player goes or comes back: `isAbsent` of the table may have changed. */
  presenceChanged?(chair: number): void;
  /** The hand stood still for a vote, while the clocks that people see ran on: time to tell them again. */
  goesOn?(): void;
  /** Time that a player has to get ready, where the game shows a clock for it. */
  readyClock?(chair: number, seconds: number): GameMessage;
  /** The friend table is over. `number` names it in the players' records. */
  bill?(totals: number[], number: number, isDissolved: boolean): GameMessage;
}

/** What a table does for its game. Whatever the game waits for ends with the hand. */
export interface GameTable extends Clock {
  readonly chairs: number;
  readonly rules: TableRules;
  readonly isFriendTable: boolean;
  /** Name of the room and its stakes, or the friend table's rules. */
  readonly description: string;
  /** Hands that have begun here. */
  readonly round: number;
  /** Plays the present hand. */
  isPlaying(chair: number): boolean;
  /** A bot, or a player who left a gold hand: the game answers in their place, without waiting. */
  isAbsent(chair: number): boolean;
  tell(...message: GameMessage): void;
  /** Tells each viewer something else, or nothing. */
  tellEach(write: (viewer: Viewer) => GameMessage | undefined): void;
  /** Only for those who look at the hand later. */
  tellReplay(...message: GameMessage): void;
  random(): number;
  /** Stands for whoever sits there: a game may remember people beyond its tables. */
  person(chair: number): object | undefined;
  /** Gift vouchers, for a play that a task asks for. */
  giveVouchers(chair: number, amount: number): void;
  giveDiamonds(chair: number, amount: number): void;
  /**
   * Books the points, times the base score, and gives what each chair truly wins or loses: nobody loses
   * more gold than they carry. `tellEnd` sends the game's own end with these amounts before the table goes on.
   */
  endHand(points: number[], tellEnd: (amounts: number[]) => void): void;
  /** The two halves of `endHand`, for a game that shows something in between: what is paid stays so, come what may. */
  pay(points: number[]): number[];
  /** The gold that the player carries. */
  purse(chair: number): number;
  /** Pays in the middle of a hand, which is neither won nor lost by it. */
  book(points: number[]): number[];
  /** Tells everybody what the player carries now. */
  tellPurse(chair: number): void;
  closeHand(amounts: number[]): void;
}
