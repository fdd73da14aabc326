import { isAndroid } from '../../platform/profile';
import { Map as OrderedMap } from '../containers';
import { EXEC_SQL_TYPE } from '../storage/database';
import { parseObject, type Row } from '../storage/TableStore';
import { quietly } from '../storage/textTables';
import { getlocaltime } from '../tools/time';
import { struct_history_msg, struct_notice_data } from './lobbyRecords';
import { fromRow, toRow } from './rows';
import type { Tables } from './Tables';

/** Messages that are kept of a conversation. It is shortened to them when it is twice as long. */
const LONGEST_TALK = 50;

/** Values that the device keeps, with a pair of methods for each kind. */
export class Records {
  /** The rules chosen since the start, by game kind. */
  readonly rules = new OrderedMap<string>();

  constructor(private readonly tables: Tables) {}

  get_config_value(key: string, start = '') {
    return this.tables.textIn('config', key, start);
  }

  set_config_value(key: string, value: string) {
    this.tables.keepText('config', key, value);
  }

  get_version_value(key: string, start = '') {
    return this.tables.textIn('version', key, start);
  }

  set_version_value(key: string, value: string) {
    this.tables.keepText('version', key, value);
  }

  /** The account name, and the digest with which it logs on again. */
  get_local_accout(): [account: string, credential: string] {
    const store = this.tables.store;
    const kept = store.ParseTable('accouts');
    // Early versions kept the account as a text on Android too.
    const row =
      kept?.username || kept?.password ? kept : parseObject(quietly(() => store.texts.read('accouts')));
    return [String(row?.username ?? ''), String(row?.password ?? '')];
  }

  set_local_accout(account: string, credential: string) {
    this.tables.store.OpenTable('accouts');
    this.tables.store.AddMember('username', account);
    this.tables.store.AddMember('password', credential);
    this.tables.store.SaveTable(2);
  }

  get_last_notice() {
    return fromRow(new struct_notice_data(), this.tables.rowsOf('notice2').at(-1) ?? null);
  }

  /** All notices, oldest first. */
  get_all_notice() {
    return this.tables.rowsOf('notice2', 'key').map((row) => fromRow(new struct_notice_data(), row));
  }

  /** Keeps a notice. The Android database sets the date itself. */
  set_last_notice(id: number, type: number, title: string, content: string) {
    this.tables.addRow('notice2', { id, type, title, content, date: getlocaltime() });
  }

  /** The friend-room rules last chosen for a game. */
  get_rule_value(kind: number, start = '') {
    const chosen = this.rules.find(kind);
    if (chosen) return chosen;
    const found = this.tables.store.ParseTable('gamerule', [kind]);
    const row = isAndroid()
      ? found
      : this.tables.rowsOf('gamerule').findLast(({ id }) => Number(id) === kind);
    return String(row?.rule ?? start);
  }

  set_rule_value(kind: number, rule: string) {
    if (!kind || !rule || this.rules.find(kind) === rule) return;
    this.rules.add(kind, rule);
    const store = this.tables.store;
    const rows = isAndroid() ? [] : this.tables.rowsOf('gamerule');
    store.OpenTable('gamerule');
    if (isAndroid()) {
      store.AddMember('id', kind);
      store.AddMember('rule', rule);
    } else {
      // Of two rules of one game the last one counts.
      const rules = new Map(rows.map(({ id, rule }) => [Number(id), rule])).set(kind, rule);
      const next = Array.from(rules, ([id, rule]) => ({ id, rule }));
      store.AddMember('val', next);
    }
    store.SaveTable(1);
  }

  set_history_msg(message: struct_history_msg) {
    const rows = this.tables.addRow('chathistory', toRow(message));
    this.shortenTalk(message._int_numid, rows);
  }

  /** The kept messages of a conversation, oldest first. */
  get_conversation(friend: number) {
    return this.talkWith(friend).map((row) => fromRow(new struct_history_msg(), row));
  }

  private talkWith(friend: number, rows = this.tables.rowsOf('chathistory')) {
    return rows.filter(({ numid }) => Number(numid) === friend);
  }

  /** Shortens a conversation, but not at every message, because all kept ones are written again. */
  private shortenTalk(friend: number, rows?: Row[]) {
    const talk = this.talkWith(friend, rows);
    if (talk.length >= 2 * LONGEST_TALK) this.keepOfTalk(friend, talk.slice(-LONGEST_TALK));
  }

  /** Deletes a conversation, also from the device. */
  forget_conversation(friend: number) {
    if (this.talkWith(friend).length > 0) this.keepOfTalk(friend, []);
  }

  private keepOfTalk(friend: number, kept: Row[]) {
    if (isAndroid()) {
      this.tables.execute_sql('chathistory', EXEC_SQL_TYPE.DELETE_TABLE, [friend]);
      for (const row of kept) this.tables.addRow('chathistory', row);
      return;
    }
    const store = this.tables.store;
    const others = this.tables.rowsOf('chathistory').filter(({ numid }) => Number(numid) !== friend);
    store.OpenTable('chathistory');
    store.AddMember('val', [...others, ...kept]);
    store.SaveTable();
  }

  /** Fills the map with the last message of each friend. */
  get_history_msg(map: OrderedMap<struct_history_msg[]>) {
    map.clear();
    for (const row of this.tables.rowsOf('chathistory')) {
      const message = fromRow(new struct_history_msg(), row);
      map.add(message._int_numid, [message]);
    }
  }

  get_gameloadingmsg_value(kind: string, start = '') {
    if (!isAndroid()) return this.tables.textIn('gameloadingmsg', kind, start);
    return String(this.tables.store.ParseTable('gameloadingmsg', kind)?.desc ?? start);
  }

  set_gameloadingmsg_value(kind: string, text: string) {
    this.tables.keepText('gameloadingmsg', kind, text);
  }

  /** The id of the device, which does not depend on the user. */
  get_uuid_value(key: string, start = '') {
    return this.tables.textIn(isAndroid() ? 'config' : 'serial', key, start);
  }

  set_uuid_value(key: string, value: string) {
    this.tables.keepText(isAndroid() ? 'config' : 'serial', key, value);
  }
}
