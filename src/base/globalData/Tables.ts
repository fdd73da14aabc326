import { isAndroid, isWeChatGame } from '../../platform/profile';
import { catalogue, EXEC_SQL_TYPE, runOnTable, runTask } from '../storage/database';
import { localStorage } from '../storage/localStorage';
import { ownerOf, setOwner } from '../storage/switchTables';
import type { Row } from '../storage/TableStore';
import { creationStatements, userTables } from '../storage/tables';
import { ReportData } from '../tools/ReportData';
import type { Session } from './Session';

/** Tables with one text per key: a row for each in the device's database, elsewhere a member. */
type KeyedTable = 'config' | 'version' | 'serial' | 'orderids' | 'orderid' | 'gameloadingmsg';

/** The key under which a user's settings in the device's database say whose they are. */
const OWNER = 'owner';

/** The tables that the device keeps. */
export class Tables {
  readonly store = new localStorage((table, text, error) => this.reportLostWrite(table, text, error));

  constructor(private readonly data: Session) {}

  /** The arguments for `CreateTable`: statements for a database, names elsewhere. */
  get all() {
    return isAndroid() ? creationStatements : userTables;
  }

  open() {
    this.create();
    this.init_sqlite();
    // Some hosts open their database only now, and have refused the tables.
    if (isAndroid() && !runOnTable('config', EXEC_SQL_TYPE.SELECT_TABLE, [OWNER])) this.create();
  }

  private create() {
    const names = [...this.all];
    if (isWeChatGame()) names.push('orderids');
    if (!isAndroid()) names.push('serial');
    for (const name of names) this.store.CreateTable(name);
  }

  /**
   * Runs one of a table's own statements, or a whole statement in place of the name. Only Android has a
   * database.
   */
  execute_sql(table: string, mode = EXEC_SQL_TYPE.EXECUTE_SQL, values: (string | number)[] | null = null) {
    if (!isAndroid()) return null;
    if (mode === EXEC_SQL_TYPE.EXECUTE_SQL) return runTask(mode, table);
    return runOnTable(table, mode, values);
  }

  /** Opens the device's database, and closes it again if the host answers with the number of an error. */
  init_sqlite() {
    if (!isAndroid()) return;
    const error = Number.parseInt(runTask(EXEC_SQL_TYPE.SQLITE_OPEN), 10);
    if (error) runTask(EXEC_SQL_TYPE.SQLITE_CLOSE);
  }

  /** The user to whom the tables belong, also after a restart, when nobody is signed in yet; 0 if unknown. */
  get owner() {
    // Early versions kept it as a text on Android, too.
    return (isAndroid() && Number(this.textIn('config', OWNER, ''))) || ownerOf(this.store.texts);
  }

  set owner(user: number) {
    if (isAndroid()) this.keepText('config', OWNER, String(user));
    else {
      this.store.user = user;
      setOwner(this.store.texts, user);
    }
  }

  /** The user whose things this page has read. In browsers another tab may have given the tables to somebody else. */
  get user() {
    return isAndroid() ? this.owner : this.store.user;
  }

  /** Replaces the tables of one user by those of another. */
  change(user: number, next: number) {
    if (isAndroid()) runTask(EXEC_SQL_TYPE.SWITCH_DB, String(user), String(next));
    else this.store.SwitchTable(user, next);
  }

  textIn(table: KeyedTable, key: string, start: string) {
    const value = this.store.GetMember2(this.store.ParseTable(table, key), key);
    return value === undefined || value === null ? start : String(value);
  }

  keepText(table: KeyedTable, key: string, text: string) {
    this.store.OpenTable(table);
    if (isAndroid()) this.store.AddMember('key', key);
    this.store.AddMember(key, text);
    this.store.SaveTable(1);
  }

  rowsOf(table: string, ...key: string[]) {
    return rowsIn(this.store.ParseTable(table, key.length ? key : undefined));
  }

  /** Adds a row at the end of a table. Returns all rows, unless a database has them. */
  addRow(table: string, row: Row) {
    const store = this.store;
    store.OpenTable(table);
    const rows = isAndroid() ? undefined : [...rowsIn(store.m_rValue), row];
    if (rows) store.AddMember('val', rows);
    else
      for (const column of Object.keys(catalogue.find(table)!.columns)) store.AddMember(column, row[column]);
    store.SaveTable();
    return rows;
  }

  /**
   * Reports a failed write. The text of the account table is left out, because it gives access to the
   * account.
   */
  private reportLostWrite(table: string, text: string, error: unknown) {
    const shown = table === 'accouts' ? '' : text;
    ReportData(this.data.getAppid(), 2, this.data._the_user_data._int_user_id, table, shown, error);
  }
}

const rowsIn = (table: Row | null): Row[] =>
  Array.isArray(table?.val) ? table.val.filter((row) => row && typeof row === 'object') : [];
