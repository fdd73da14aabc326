import initSqlJs, { type Database } from 'sql.js';
import { pretend } from '../../platform/testing';
import { type BoundStatement, EXEC_SQL_TYPE } from './database';

const SQL = await initSqlJs();

/** An Android host with a real database for each user, so that all statements are really executed. */
export function pretendDatabase() {
  const databases = new Map([['', new SQL.Database()]]);
  let open = databases.get('')!;

  const tasks: Partial<Record<EXEC_SQL_TYPE, (first: string, second: string) => string>> = {
    [EXEC_SQL_TYPE.SQLITE_OPEN]: () => '0',
    [EXEC_SQL_TYPE.CREATE_TABLE]: (sql) => told(() => open.run(sql)),
    [EXEC_SQL_TYPE.EXECUTE_SQL]: (sql) => told(() => open.run(sql)),
    [EXEC_SQL_TYPE.INSERT_TABLE]: (statement) => run(open, statement),
    [EXEC_SQL_TYPE.DELETE_TABLE]: (statement) => run(open, statement),
    [EXEC_SQL_TYPE.SELECT_TABLE]: (statement, columns) => select(open, statement, columns),
    [EXEC_SQL_TYPE.SWITCH_DB](current, next) {
      databases.set(current, open);
      open = databases.get(next) ?? new SQL.Database();
      return '';
    },
  };
  const execSQL = (mode: EXEC_SQL_TYPE, first: string, second: string) => tasks[mode]!(first, second);
  return { ...pretend('android', { execSQL }), rows: (sql: string) => open.exec(sql)[0]?.values ?? [] };
}

/** Runs a statement and returns its error as a text, because the host does not throw. */
function told(run: () => void) {
  try {
    run();
    return '';
  } catch (error) {
    return String(error);
  }
}

function run(database: Database, statement: string) {
  const { sql, values }: BoundStatement = JSON.parse(statement);
  database.run(sql, values);
  return '';
}

function select(database: Database, text: string, columns: string) {
  const { sql, values, isList }: BoundStatement = JSON.parse(text);
  const names = Object.keys(JSON.parse(columns));
  const statement = database.prepare(sql, values);
  const rows: object[] = [];
  while (statement.step()) {
    const row = statement.getAsObject();
    rows.push(Object.fromEntries(names.map((name) => [name, row[name]])));
  }
  statement.free();
  return JSON.stringify(isList ? rows : (rows[0] ?? {}));
}
