import { hosts } from '../../platform/hosts';
import { isAndroid, isWeChatGame } from '../../platform/profile';
import { memoryStore, type TextStore } from '../../platform/stores';
import { databaseTables } from './databaseTables';
import { moveTables, ownerOf, storeOf, switchTables } from './switchTables';
import type { Row, TableStore } from './TableStore';
import { keepTabUser, tabUser } from './tabUser';
import { textTables } from './textTables';

/** Gets the table, text and error when the messenger's store refuses a write. */
type Failure = (table: string, text: string, error: unknown) => void;

/**
 * The device's tables, in the store of the platform. A write opens a table, adds members or changes
 * `m_rValue`, and saves.
 */
export class localStorage {
  m_strTable = '';
  m_rValue: Row | null = null;
  private readonly inBrowser = textTables(() => this.texts);
  private readonly inMiniGame: TableStore;
  private signedIn?: number;
  /** Holds a user's tables in memory if the store has no room for them beside those of others. */
  private inMemory?: TextStore;

  constructor(failed?: Failure) {
    this.inMiniGame = textTables(() => this.stored, failed);
  }

  CreateTable(name: string) {
    this.tables.create(name);
  }

  OpenTable(name: string) {
    this.m_strTable = name;
    this.m_rValue = this.tables.open(name) as Row;
  }

  AddMember(key: string, value: unknown) {
    this.tables.add(this.m_rValue, key, value);
  }

  /**
   * Saves the open table. For the device's database, `mode` selects the rows to replace; stored texts are
   * replaced as a whole.
   */
  SaveTable(mode = 0) {
    if (this.m_strTable) this.tables.save(this.m_strTable, this.m_rValue, mode);
    this.m_strTable = '';
    this.m_rValue = null;
  }

  ParseTable(name: string, keys?: string | (string | number)[]) {
    return this.tables.read(name, keys);
  }

  GetMember2(row: Row | null, key: string) {
    return row && Object.hasOwn(row, key) ? row[key] : undefined;
  }

  /** Replaces the current user's tables by the next user's. The device's database does this itself. */
  SwitchTable(current: number, next: number) {
    if (isAndroid()) return;
    this.inMemory = undefined;
    this.user = next;
    const owner = ownerOf(this.stored) || current;
    if (owner !== next && !switchTables(this.stored, owner, next)) this.inMemory = memoryStore();
  }

  /**
   * Who signed in last in this tab, and in a new one who did so in the browser. In another tab that may be somebody
   * else, who has the tables then.
   */
  get user() {
    // Not before it is asked for: the edition, and with it the store, is chosen late.
    this.signedIn ??= tabUser() || ownerOf(this.stored);
    return this.signedIn;
  }

  set user(user: number) {
    this.signedIn = user;
    keepTabUser(user);
  }

  /** Stored texts by name; as tables, those of this tab's user. */
  get texts() {
    return storeOf(this.user, this.stored);
  }

  private get stored() {
    return this.inMemory ?? (isWeChatGame() ? hosts.miniGame.store : hosts.store);
  }

  private get tables() {
    if (isWeChatGame()) return this.inMiniGame;
    return isAndroid() ? databaseTables : this.inBrowser;
  }

  // Scripts may call these names; the client itself needs none of them.
  CopyAndRemoveTable(user: number, park: boolean) {
    if (!isAndroid()) moveTables(this.stored, user, park);
  }
}
