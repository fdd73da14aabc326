import {
  INVALID_CHAIR,
  US_FREE,
  US_LOOKON,
  US_OFFLINE,
  US_PLAY,
  US_READY,
  US_SIT,
} from '../../src/base/GlobalDef';
import type { Viewer } from '../games/TableGame';
import { isBot, type User } from '../users/User';
import type { Line } from '../wire/Line';
import type { Message } from '../wire/packet';
import { scoreMessage } from './people';
import type { Room } from './Room';
import type { Table } from './Table';

/** A user in a room, and perhaps at one of its tables. A user is in one room at a time. */
export class Member implements Viewer {
  /** Undefined while the player is away, and for bots. */
  line?: Line;
  table?: Table;
  chair = INVALID_CHAIR;
  isOnlooker = false;
  isReady = false;
  /** The player has left a running hand in a gold room; the seat stays taken until it ends. */
  hasLeft = false;
  /** Whether the client's game scene is open. Before that the client gets no messages of the game. */
  isAttached = false;
  /** Whether the player lets this onlooker see the cards. */
  isTrusted = false;

  constructor(
    readonly user: User,
    readonly room: Room,
  ) {}

  get isBot() {
    return isBot(this.user);
  }

  get isAway() {
    return !this.isBot && (!this.line || this.hasLeft);
  }

  get seesCards() {
    return !this.isOnlooker || this.isTrusted;
  }

  /** Whether the others of a running hand may win the member's gold. */
  get isInHand() {
    return !this.isOnlooker && this.table?.isPlaying(this.chair) === true;
  }

  get status() {
    if (!this.table) return US_FREE;
    if (this.isOnlooker) return US_LOOKON;
    if (this.isAway) return US_OFFLINE;
    if (this.table.isPlaying(this.chair)) return US_PLAY;
    return this.isReady ? US_READY : US_SIT;
  }

  send(message: Message) {
    this.line?.send(message);
  }

  /** Tells the table what the member carries now. Before there is a seat, only the own client hears it. */
  tellScore() {
    if (this.table && !this.isOnlooker) this.table.tell(scoreMessage(this));
    else this.send(scoreMessage(this));
  }

  take(table: Table, chair: number, isOnlooker = false) {
    this.table = table;
    this.chair = chair;
    this.isOnlooker = isOnlooker;
  }

  /** Takes the member from the table. */
  release() {
    this.table = undefined;
    this.chair = INVALID_CHAIR;
    this.isOnlooker = this.isReady = this.hasLeft = this.isAttached = this.isTrusted = false;
  }
}
