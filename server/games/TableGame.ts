import type { Kind } from '../../src/base/games';
import type { WireRecord } from '../../src/base/record';
import type { Clock } from '../clock';
import type { Packet } from '../wire/packet';
import type { Gestures } from './gestures';

/**
 * One kind of game. `games/index.ts` lists all of them; the lobby offers their rooms, and the rest of the
 * server knows no game by name.
 */
export interface GameKind {
  readonly kind: Kind;
  /** If clients are to call it otherwise than they do by themselves. */
  readonly name?: string;
  /** Shown while the game loads. */
  readonly tip: string;
  readonly chairs: number;
  /** Players who must be ready before a hand starts; all chairs, unless a friend table's rules say fewer. */
  players?(rules: TableRules): number;
  /** Rules of a gold room whose tables differ from the usual ones; rooms are told apart by their station. */
  goldRules?(station: number): Record<string, number>;
  /** What the friend table's rules mean, in a few words. */
  describe?(rules: TableRules): string;
  /**
   * Phrases and emotions of a game that has a layout of its own for them. The table handles them, not the
   * game.
   */
  readonly gestures?: Gestures;
  /** Whether friends get their bill before the result of the last hand. */
  readonly billFirst?: boolean;
  /**
   * The game runs as long as a player is there: players join and leave in the middle of it, without getting
   * ready.
   */
  readonly neverEnds?: boolean;
  /** Nothing is staked: the game has one room, open to every player. */
  readonly isFree?: boolean;
  open(table: GameTable): TableGame;
}

/**
 * The checked rules with which a friend table was ordered; in gold rooms the room's own. Games add keys of
 * their own.
 */
export interface TableRules {
  /** Rounds to play. */
  js: number;
  /** Base score. */
  df: number;
  /** 1: points count, and the fee is paid in diamonds. 2: the table plays for gold. */
  feetype: number;
  [name: string]: number;
}

/** A game message: its sub id and record, cut to `size` bytes when it ends in a text. */
export type GameMessage = [sub: number, record?: WireRecord, size?: number];

/** A person who looks at the table: a player, or an onlooker behind that player's chair. */
export interface Viewer {
  readonly chair: number;
  readonly isOnlooker: boolean;
  /** Players see their own cards; onlookers see them only if the player allows it. */
  readonly seesCards: boolean;
}

/** The game at one table, from its first player to its last. Between hands it remembers who deals next. */
export interface TableGame {
  /** As the client's game status: 0 between hands. */
  readonly status: number;
  /**
   * Starts a hand when all players are ready. The game ends it with `endHand` of the table. Until then a
   * timer always runs, if only for a silent player: the table gives up a hand that waits for nothing.
   */
  startHand(): void;
  /**
   * What a player or onlooker is sent on entering or coming back: the snapshot for this status, then
   * messages.
   */
  show(viewer: Viewer): { snapshot: GameMessage[1]; messages: GameMessage[] };
  /** Handles a packet from a player. Any packet may come at any time, so the game checks it. */
  receive(chair: number, packet: Packet): void;
  /** A player goes or comes back: `isAbsent` of the table may have changed. */
  presenceChanged?(chair: number): void;
  /**
   * A vote that halted the hand is over. The clients' clocks ran on meanwhile, so the game sends them the
   * time again.
   */
  goesOn?(): void;
  /** The message for the clock that counts down until a player has to be ready, if the game shows one. */
  readyClock?(chair: number, seconds: number): GameMessage;
  /** The final account of a friend table. `number` names it in the players' records. */
  bill?(totals: number[], number: number, isDissolved: boolean): GameMessage;
}

/** What a table does for its game. Timers that a game starts here end with the hand. */
export interface GameTable extends Clock {
  readonly chairs: number;
  readonly rules: TableRules;
  readonly isFriendTable: boolean;
  /** Name and stakes of the room, or the rules of the friend table. */
  readonly description: string;
  /** Number of hands that have begun here. */
  readonly round: number;
  /** Whether the player takes part in the present hand. */
  isPlaying(chair: number): boolean;
  /** A bot, or a player who left a gold hand: the game answers in their place, without waiting. */
  isAbsent(chair: number): boolean;
  tell(...message: GameMessage): void;
  /** Tells each viewer a message of their own, or nothing. */
  tellEach(write: (viewer: Viewer) => GameMessage | undefined): void;
  /** Writes a message into the replay only. */
  tellReplay(...message: GameMessage): void;
  random(): number;
  /**
   * An object that stands for the player on this chair at all tables: games use it as a key for what they
   * remember of a player.
   */
  person(chair: number): object | undefined;
  /** Gives gift vouchers, as the reward for a play that a task asks for. */
  giveVouchers(chair: number, amount: number): void;
  giveDiamonds(chair: number, amount: number): void;
  /**
   * Ends the hand: books the points times the base score, and passes what each chair really wins or loses to
   * `tellEnd`, which sends the game's own end message before the table goes on. A player loses no more gold
   * than they carry.
   */
  endHand(points: number[], tellEnd: (amounts: number[]) => void): void;
  /** The gold that the player carries. */
  purse(chair: number): number;
  /** Pays at once, and returns what each chair really wins or loses. Payments are final. */
  book(points: number[]): number[];
  /** Tells the table how much gold the player carries now. */
  tellPurse(chair: number): void;
  /**
   * Ends a hand that the game has paid by `book`, so that it can show something in between. The hand counts as won
   * or lost, and is recorded, by all that was paid since its start.
   */
  closeHand(): void;
}
