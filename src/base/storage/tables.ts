import { Map as OrderedMap } from '../containers';
import { set } from '../record';

type ColumnType = 'int' | 'string';

/**
 * Statements with which the device's database reads and writes a table. Every value is a parameter, at a "?".
 */
export class SQLData {
  /** Whether reading returns a list of rows instead of one row. */
  isList = false;

  constructor(
    /** Names of the columns, then their types. */
    readonly keyArr: string[],
    readonly insertSql = '',
    readonly deleteSql = '',
    readonly seclectSql = '',
    /** Used when no values are given. */
    readonly seclectSql2 = '',
    readonly deleteSql2 = '',
  ) {}

  get columns(): Record<string, ColumnType> {
    const half = this.keyArr.length / 2;
    const types = this.keyArr.slice(half) as ColumnType[];
    return Object.fromEntries(types.map((type, i) => [this.keyArr[i], type]));
  }
}

/** A table with the usual statements for its key columns; `special` replaces some of them. */
function table(
  name: string,
  columns: Record<string, ColumnType>,
  keys: string[],
  special: Partial<SQLData> = {},
): [string, SQLData] {
  const names = Object.keys(columns);
  const list = names.join(', ');
  const where = `from ${name} where ${keys.map((key) => `${key} = ?`).join(' and ')};`;
  const byKey = keys.length ? [`delete ${where}`, `select ${list} ${where}`] : [];
  const insert = `insert into ${name}(${list}) values(${names.map(() => '?').join(', ')});`;
  const data = new SQLData([...names, ...Object.values(columns)], insert, ...byKey);
  return [name, set(data, special)];
}

const noticeColumns = { id: 'int', type: 'int', title: 'string', content: 'string', date: 'string' } as const;
const chatColumns = {
  numid: 'int',
  chattype: 'int',
  voicetime: 'int',
  msg: 'string',
  chattime: 'int',
  fromnumid: 'int',
  path: 'string',
} as const;

const catalogue = [
  table('accouts', { username: 'string', password: 'string' }, [], {
    seclectSql2: 'select username, password from accouts where rowid = 1;',
    deleteSql2: 'delete from accouts;',
  }),
  table('gamerule', { id: 'int', rule: 'string' }, ['id']),
  table('notice2', noticeColumns, [], {
    isList: true,
    insertSql: "insert into notice2(id, type, title, content, date) values(?, ?, ?, ?, date('now'));",
    seclectSql: 'select id, type, title,content,date from notice2 order by rowid;',
    seclectSql2: 'select max(rowid), id, type, title, content, date from notice2',
    deleteSql2: 'delete from notice2;',
  }),
  table('config', { key: 'string', value: 'string' }, ['key']),
  table('version', { key: 'string', value: 'string' }, ['key']),
  table('payrecords2', { userid: 'int', receipt: 'string', orderid: 'string' }, ['userid', 'receipt'], {
    seclectSql: 'select userid, receipt, orderid from payrecords2 where userid = ? and rowid = 1;',
  }),
  table('chathistory', chatColumns, ['numid'], {
    isList: true,
    seclectSql: '',
    seclectSql2:
      'select numid, chattype, voicetime, msg, chattime, fromnumid, path from chathistory order by rowid;',
  }),
  table('orderids', { pid: 'string', token: 'string', orderid: 'string' }, ['pid', 'token']),
  table('gameloadingmsg', { gameid: 'string', desc: 'string' }, ['gameid']),
];

export function tableCatalogue() {
  const tables = new OrderedMap<SQLData>();
  for (const [name, data] of catalogue) tables.add(name, data);
  return tables;
}

/** Tables that belong to the signed-in user. Without a database, each is one stored text. */
export const userTables = [
  'accouts',
  'gamerule',
  'notice2',
  'config',
  'version',
  'payrecords2',
  'chathistory',
];

/** Statements that run in the device's database at every start. They fail harmlessly if a table exists. */
export const creationStatements = [
  'create table accouts(username text, password text);',
  'create table gamerule(id integer, rule text);',
  'create table notice2(id integer, type integer, title text, content text, date text);',
  'create table config(key text, value text);',
  'create unique index idx_config_key on config(key);',
  'create table version(key text, value text);',
  'create unique index idx_version_key on version(key);',
  'create table payrecords2(userid integer, receipt text, orderid text);',
  'create table chathistory(numid integer, chattype integer, voicetime integer, msg text, chattime integer, fromnumid integer, path text);',
  'create table IF NOT EXISTS orderids(pid text, token text, orderid text);',
  'create table IF NOT EXISTS gameloadingmsg(gameid text, desc text);',
];
