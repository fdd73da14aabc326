import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { type SQLData, tableCatalogue } from './tables';

/** Tasks of the host's database. */
export enum EXEC_SQL_TYPE {
  SQLITE_OPEN,
  CREATE_TABLE,
  SELECT_TABLE,
  INSERT_TABLE,
  UPDATE_TABLE,
  DELETE_TABLE,
  EXECUTE_SQL,
  SQLITE_CLOSE,
  SWITCH_DB,
}

type Value = string | number;

/** A statement with its values, which the host gets as one JSON text. */
export interface BoundStatement {
  sql: string;
  values: Value[];
  /** Whether the result is a list of rows instead of one row. */
  isList?: boolean;
}

export const catalogue = tableCatalogue();

/**
 * Has the host run a task. One that ends in an error loses only itself, as a write to a full store does; tables
 * that exist already can't be created again.
 */
export function runTask(mode: EXEC_SQL_TYPE, first = '', second = '') {
  try {
    return AndroidHostBridge.execSQL(mode, first, second);
  } catch {
    // The error may quote an account.
    if (mode !== EXEC_SQL_TYPE.CREATE_TABLE) console.warn(`The database failed at task ${mode}`);
    return '';
  }
}

/** Runs the table's own statement for a task. Values without a place in it are left out. */
export function runOnTable(name: string, mode: EXEC_SQL_TYPE, values: Value[] | null) {
  const table = catalogue.find(name);
  const sql = table && statementOf(table, mode, values);
  if (!sql) return null;
  const statement: BoundStatement = { sql, values: bound(table, sql, values ?? []) };
  if (mode !== EXEC_SQL_TYPE.SELECT_TABLE) return runTask(mode, JSON.stringify(statement));
  statement.isList = table.isList;
  return runTask(mode, JSON.stringify(statement), JSON.stringify(table.columns));
}

function statementOf(table: SQLData, mode: EXEC_SQL_TYPE, values: Value[] | null) {
  if (mode === EXEC_SQL_TYPE.INSERT_TABLE) return values && table.insertSql;
  if (mode === EXEC_SQL_TYPE.DELETE_TABLE) return values ? table.deleteSql : table.deleteSql2;
  if (mode === EXEC_SQL_TYPE.SELECT_TABLE) return values ? table.seclectSql : table.seclectSql2;
  return null;
}

/** The values for a statement, each in the type of its column. */
function bound({ columns }: SQLData, sql: string, values: Value[]) {
  const places = sql.split('?').length - 1;
  const keys = Array.from(sql.matchAll(/(\w+) = \?/g), ([, name]) => name);
  const names = keys.length ? keys : Object.keys(columns);
  return values
    .slice(0, places)
    .map((value, i) =>
      columns[names[i]] === 'int' ? Number.parseInt(String(value), 10) || 0 : String(value),
    );
}
