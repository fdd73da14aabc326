import initSqlJs, { type Database } from 'sql.js';
import { pretend } from '../../platform/testing';

const SQL = await initSqlJs();

/**
 * The database of an Android phone, as docs/hosts.md tells it, no more. Each user has real tables, so that all
 * statements are really executed, and their errors reach the client.
 */
export function phoneDatabase() {
  const others = new Map<string, Database>();
  let open = new SQL.Database();

  const change = (text: string) => {
    const { sql, values } = JSON.parse(text);
    open.run(sql, values);
  };
  const tasks: Record<number, (first: string, second: string) => unknown> = {
    0: () => '0',
    1: (sql) => void open.run(sql),
    2: (text) => select(open, text),
    3: change,
    5: change,
    8(present, next) {
      others.set(present, open);
      open = others.get(next) ?? new SQL.Database();
    },
  };
  return {
    execSQL: (task: number, first: string, second: string) => tasks[task](first, second),
    rows: (sql: string) => open.exec(sql)[0]?.values ?? [],
  };
}

/** An Android host with such a database. */
export function pretendDatabase() {
  const { execSQL, rows } = phoneDatabase();
  return { ...pretend('android', { execSQL }), rows };
}

/** The rows as JSON. All values travel as texts, as from the cursor of a phone. */
function select(database: Database, text: string) {
  const { sql, values, isList } = JSON.parse(text);
  const statement = database.prepare(sql, values);
  const rows: object[] = [];
  while (statement.step()) {
    const row = Object.entries(statement.getAsObject());
    rows.push(Object.fromEntries(row.map(([name, value]) => [name, value === null ? null : String(value)])));
  }
  statement.free();
  return JSON.stringify(isList ? rows : (rows[0] ?? {}));
}
