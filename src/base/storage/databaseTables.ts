import { EXEC_SQL_TYPE, runOnTable, runTask } from './database';
import { parseObject, type Row, type TableStore } from './TableStore';

const { CREATE_TABLE, DELETE_TABLE, INSERT_TABLE, SELECT_TABLE } = EXEC_SQL_TYPE;

/**
 * Rows that a save deletes before it adds the new one, by its mode: those with the same key, all, or the same
 * row.
 */
const clearing: Record<number, (table: string, row: (string | number)[]) => void> = {
  1: (table, [key]) => runOnTable(table, DELETE_TABLE, [key]),
  2: (table) => runOnTable(table, DELETE_TABLE, null),
  3: (table, row) => runOnTable(table, DELETE_TABLE, row),
  4: (table, row) => runOnTable(table, DELETE_TABLE, row),
};
const DELETES_ONLY = 4;

/** Tables in the device's database. The working value is one row, column after column. */
export const databaseTables: TableStore = {
  create: (statement) => void runTask(CREATE_TABLE, statement),
  open: () => [],
  add: (row, _column, value) => (row as unknown[]).push(value),
  save(table, working, mode) {
    const row = working as (string | number)[];
    if (row.length === 0) return;
    clearing[mode]?.(table, row);
    if (mode !== DELETES_ONLY) runOnTable(table, INSERT_TABLE, row);
  },
  read: (table, keys) => rowsIn(runOnTable(table, SELECT_TABLE, keys ? [keys].flat() : null), table),
};

/** The host's answer in the form of the stored texts of other platforms. */
export function rowsIn(answer: string | null, table: string): Row | null {
  const row = parseObject(answer);
  // Only logs the table's name, because the answer may hold an account.
  if (answer && !row) console.log('get_sql_result json parse error, table=', table);
  if (Array.isArray(row)) return { val: row };
  const isSetting = row && (table === 'config' || table === 'version') && 'key' in row && 'value' in row;
  return isSetting ? { [row.key]: row.value } : row;
}
