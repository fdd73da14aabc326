import { CMD_GR_ServerInfo, MDM_GR_INFO, SUB_GR_SERVER_INFO } from '../../src/base/CMD_Game';
import { FRIEND_STATION } from '../../src/base/facts/lobbyEnums';
import { GAME_GENRE_GOLD } from '../../src/base/GlobalDef';
import { fill } from '../../src/base/record';
import type { TableRules } from '../games/TableGame';
import type { User } from '../users/User';
import type { World } from '../World';
import { message } from '../wire/packet';
import { firstDigit, type RoomInfo } from './catalogue';
import { FriendTable } from './FriendTable';
import { isAboutGold } from './friendRules';
import { GoldTable } from './GoldTable';
import { OpenTable } from './OpenTable';
import type { Table } from './Table';

const TABLES = 200;

/** One room server of a game. Tables are opened for players, and end when the last one has left. */
export class Room {
  readonly tables = new Map<number, Table>();

  constructor(
    readonly info: RoomInfo,
    readonly world: World,
  ) {}

  get isForFriends() {
    return this.info.station === FRIEND_STATION;
  }

  /** Game and room in one number, as clients know it. */
  get code() {
    return this.info.game.kind * 1000 + this.info.id;
  }

  get serverInfo() {
    const { kind, chairs } = this.info.game;
    const record = fill(CMD_GR_ServerInfo, {
      wKindID: kind,
      wGameGenre: GAME_GENRE_GOLD,
      wTableCount: TABLES,
      wChairCount: chairs,
    });
    return message(MDM_GR_INFO, SUB_GR_SERVER_INFO, record);
  }

  /**
   * A gold table with a free chair, other than `but`. Prefers the one with the most players; opens a new one
   * if there is none.
   */
  goldTable(but?: Table): GoldTable | undefined {
    const open = [...this.tables.values()].filter(
      (table): table is GoldTable =>
        table instanceof GoldTable && table !== but && table.chairForGuest !== undefined,
    );
    const waiting = (table: Table) => table.players.filter((player) => !player.isBot).length;
    const [best] = open.sort((a, b) => waiting(b) - waiting(a));
    const Kind = this.info.game.neverEnds ? OpenTable : GoldTable;
    return best ?? this.add((id) => new Kind(id, this));
  }

  openFriendTable(owner: User, rules: TableRules) {
    return this.add((id) => new FriendTable(id, this, this.freeNumber(rules), owner, rules));
  }

  friendTable(number: string) {
    return [...this.tables.values()].find((table) => table.friend?.number === number)?.friend;
  }

  private add<T extends Table>(make: (id: number) => T) {
    let id = 0;
    while (this.tables.has(id)) id++;
    if (id >= TABLES) return undefined;
    const table = make(id);
    this.tables.set(id, table);
    return table;
  }

  /**
   * A free number for a friend table. Clients read its first digits: the game, the server, and the fee (odd
   * for gold).
   */
  private freeNumber(rules: TableRules): string {
    const { game, id } = this.info;
    const digit = (count: number) => Math.floor(this.world.random() * count);
    const fee = 2 * digit(5) + Number(isAboutGold(rules));
    const number = `${firstDigit(game)}${id % 10}${fee}${String(digit(1000)).padStart(3, '0')}`;
    return this.friendTable(number) ? this.freeNumber(rules) : number;
  }
}
