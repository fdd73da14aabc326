import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAndroid } from '../../platform/profile';
import { ReportData } from '../ReportData';
import { catalogue, EXEC_SQL_TYPE, runOnTable } from '../storage/database';
import { rowsIn } from '../storage/databaseTables';
import { localStorage } from '../storage/localStorage';
import type { Row } from '../storage/TableStore';
import { creationStatements, userTables } from '../storage/tables';
import { Lobby } from './Lobby';

/** Tables that keep one text per key: a row each in the device's database, a member each elsewhere. */
type KeyedTable = 'config' | 'version' | 'serial' | 'orderids' | 'orderid' | 'gameloadingmsg';

/** The tables on the device. */
export class Tables extends Lobby {
  readonly _ptr_sqlite = new localStorage((table, text, error) => this.reportLostWrite(table, text, error));
  readonly m_mapTable2Keys = catalogue;

  /** What `CreateTable` takes: statements for a database, names elsewhere. */
  get _table() {
    return isAndroid() ? creationStatements : userTables;
  }

  /** Runs one of a table's own statements, or a whole one in place of the name. Only Android has a database. */
  execute_sql(table: string, mode = EXEC_SQL_TYPE.EXECUTE_SQL, values: (string | number)[] | null = null) {
    if (!isAndroid()) return null;
    if (mode === EXEC_SQL_TYPE.EXECUTE_SQL) return AndroidHostBridge.execSQL(mode, table);
    return runOnTable(table, mode, values);
  }

  get_sql_key(table: string) {
    return JSON.stringify(catalogue.find(table)?.columns ?? {});
  }

  get_sql_result = rowsIn;

  init_sqlite() {
    if (!isAndroid()) return;
    const failed = Number.parseInt(AndroidHostBridge.execSQL(EXEC_SQL_TYPE.SQLITE_OPEN), 10) !== 0;
    if (failed) AndroidHostBridge.execSQL(EXEC_SQL_TYPE.SQLITE_CLOSE);
  }

  protected textIn(table: KeyedTable, key: string, start: string) {
    const value = this._ptr_sqlite.GetMember2(this._ptr_sqlite.ParseTable(table, key), key);
    return value === undefined || value === null ? start : String(value);
  }

  protected keepText(table: KeyedTable, key: string, text: string) {
    this._ptr_sqlite.OpenTable(table);
    if (isAndroid()) this._ptr_sqlite.AddMember('key', key);
    this._ptr_sqlite.AddMember(key, text);
    this._ptr_sqlite.SaveTable(1);
  }

  protected rowsOf(table: string, ...key: string[]): Row[] {
    const rows = this._ptr_sqlite.ParseTable(table, key.length ? key : undefined)?.val;
    return Array.isArray(rows) ? rows.filter((row) => row && typeof row === 'object') : [];
  }

  /** Adds a row behind the others. */
  protected addRow(table: string, row: Row) {
    const store = this._ptr_sqlite;
    store.OpenTable(table);
    if (isAndroid()) {
      for (const column of Object.keys(catalogue.find(table)!.columns)) store.AddMember(column, row[column]);
    } else store.AddMember('val', [...this.rowsOf(table), row]);
    store.SaveTable();
  }

  /** The account's text opens its account, so it stays on the device. */
  private reportLostWrite(table: string, text: string, error: unknown) {
    const shown = table === 'accouts' ? '' : text;
    ReportData(this.getAppid(), 2, this._the_user_data._int_user_id, table, shown, error);
  }
}
