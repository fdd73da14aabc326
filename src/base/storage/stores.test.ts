/*
 * Checks what the client keeps on a device across restarts, changes of user, damaged items and
 * full stores. The first group of tests runs on each of the three back ends, and the later ones
 * set up the platform they need. A restart is a new `class_global_data` over the same `hosts`, so
 * whatever a test reads after it has come through the store or the database. Tests about several
 * tabs use several such objects, or exchange `hosts.tab`.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { hosts, rememberIn } from '../../platform/hosts';
import { isAndroid, runOn } from '../../platform/profile';
import { memoryStore } from '../../platform/stores';
import { pretend } from '../../platform/testing';
import { class_global_data } from '../class_global_data';
import { struct_active_info, struct_history_msg } from '../globalData/lobbyRecords';
import { fill } from '../record';
import { userTables } from './tables';
import { phoneDatabase, pretendDatabase } from './testing';

const backEnds = {
  database: pretendDatabase,
  'mini game': () => pretend('minigame'),
  browser: () => pretend('browser'),
};

/**
 * The client after a restart: empty memory, and the device unchanged. An app's page may keep nothing itself: on
 * Android the database is all that there is.
 */
function restart() {
  if (isAndroid()) Object.assign(hosts, { store: memoryStore(), tab: memoryStore() });
  const data = new class_global_data();
  // The defaults have to be there before `init`; a test below expects the address list to equal
  // this one as long as no other was kept.
  Object.assign(data, { _str_default_room_list: '205,121,108', _str_default_ip_list: '10.0.0.1,10.0.0.2' });
  data.init();
  return data;
}

function signIn(data: class_global_data, user: number) {
  // `switch_db` runs while `_int_user_id` still names the last user, whose tables have to be put
  // away. The account is written after that, so that it lands among the new user's tables.
  data.switch_db(user);
  data._the_user_data._int_user_id = user;
  data.set_local_accout(`user ${user}`, 'digest');
}

const line = (friend: number, text: string) =>
  fill(struct_history_msg, {
    _int_numid: friend,
    _str_msg: text,
    _int_chattime: 5,
    _str_path: 'a',
  });

afterEach(() => runOn('browser'));

describe.each(Object.entries(backEnds))('%s', (_, open) => {
  // `void` hides the result from vitest, which would run a returned function as a cleanup.
  beforeEach(() => void open());

  test('everything comes back after a restart', () => {
    const before = restart();
    // The apostrophe would end a text in SQL and the double quote one in JSON, so both must
    // survive either way of storing.
    before.set_local_accout("o'neill", 'digest"');
    before.set_config_value('dub', '0');
    before.set_config_value('dub', '1');
    before.set_version_value('face_url', '/face/7.png');
    before.set_rule_value(205, '{"rounds":8}');
    before.set_rule_value(121, '{"rounds":4}');
    // Replaces the first rule of 205, although one of another game was written in between.
    before.set_rule_value(205, '{"rounds":16}');
    before.set_last_notice(1, 2, 'first', "it's");
    before.set_last_notice(2, 2, 'second', '');
    before.set_gameloadingmsg_value('205', '胡牌');
    for (const message of [line(1001, 'a'), line(1002, 'b'), line(1001, 'c')])
      before.set_history_msg(message);
    const serial = before.get_client_serial();

    const after = restart();
    expect(after.get_local_accout()).toEqual(["o'neill", 'digest"']);
    expect([after.get_dub(), after.get_config_value('nothing', 'usual')]).toEqual([1, 'usual']);
    expect(after.get_version_value('face_url')).toBe('/face/7.png');
    expect([205, 121, 108].map((kind) => after.get_rule_value(kind, 'none'))).toEqual([
      '{"rounds":16}',
      '{"rounds":4}',
      'none',
    ]);
    expect(after.get_last_notice()).toMatchObject({ _int_id: 2, _str_title: 'second' });
    expect(after.get_all_notice().map((notice) => notice._str_content)).toEqual(["it's", '']);
    // The caller gives no date, so only its form can be checked.
    expect(after.get_last_notice()._str_date).toMatch(/^\d{4}-\d\d-\d\d$/);
    expect(after.get_gameloadingmsg_value('205')).toBe('胡牌');
    expect(after.m_MapHistoryMsg.keys()).toEqual(['1001', '1002']);
    // After a restart the map has just the latest message of a talk: of "a" and "c" with 1001, "c"
    // is left.
    expect(after.m_MapHistoryMsg.find(1001)).toEqual([line(1001, 'c')]);
    expect([after._str_ip_list, after.get_client_serial()]).toEqual(['10.0.0.1,10.0.0.2', serial]);
  });

  test('of a long talk the last messages stay, and other talks are left alone', () => {
    const data = restart();
    // This message is older than all those of the long talk, so a limit counted over all talks
    // together would drop it.
    data.set_history_msg(line(1002, 'hello'));
    for (let i = 1; i <= 120; i++) data.set_history_msg(line(1001, String(i)));
    const kept = restart();
    const talk = kept.get_conversation(1001).map(({ _str_msg }) => Number(_str_msg));
    // Of 120 messages 70 stay, so the first 50 are gone and the talk begins with 51.
    expect([talk.length, talk[0], talk.at(-1)]).toEqual([70, 51, 120]);
    expect(kept.get_conversation(1002)).toEqual([line(1002, 'hello')]);
    kept.forget_conversation(1001);
    expect(restart().m_MapHistoryMsg.keys()).toEqual(['1002']);
  });

  test('nothing kept yet: every reader gives its default', () => {
    const data = restart();
    expect(data.get_local_accout()).toEqual(['', '']);
    expect(data.get_last_notice()).toMatchObject({ _int_id: 0, _str_title: '' });
    expect([data.get_all_notice(), data.get_rule_value(205, '{}')]).toEqual([[], '{}']);
    expect([data.get_music_volume(), data.get_notice_day(), data.get_room_default()]).toEqual([1, 0, 1]);
  });

  test('users find their own things, whether the client restarts between them or not', () => {
    const first = restart();
    signIn(first, 1001);
    first.set_rule_value(205, 'of 1001');
    first.set_history_msg(line(7, 'of 1001'));
    signIn(first, 1002);
    expect([first.get_rule_value(205), first.m_MapHistoryMsg.size()]).toEqual(['', 0]);
    first.set_rule_value(205, 'of 1002');

    const second = restart();
    signIn(second, 1001);
    expect([second.get_rule_value(205), second.m_MapHistoryMsg.keys()]).toEqual(['of 1001', ['7']]);
    // The user stays the same here, so the tables must stay in place; 1002 still has to find
    // theirs afterwards.
    signIn(second, 1001);
    signIn(second, 1002);
    expect(second.get_rule_value(205)).toBe('of 1002');
  });

  test('a log-on that fails behind a change of user loses nothing when it is tried again', () => {
    const data = restart();
    data.switch_db(1001);
    data._the_user_data._int_user_id = 1001;
    data.set_rule_value(205, 'of 1001');
    data.switch_db(1002);
    // `_int_user_id` is still 1001 at this second try. If the switch went by it alone, the empty
    // tables of 1002 would be parked over those of 1001. `SwitchTable` therefore asks the store
    // for the owner first.
    data.switch_db(1002);
    data.switch_db(1001);
    expect(data.get_rule_value(205)).toBe('of 1001');
  });
});

test('a database that is opened only when it is asked to has its tables, too', () => {
  // `runTask` warns when a task other than creating a table fails; one such warning is kept quiet.
  vi.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const { execSQL } = phoneDatabase();
  let isOpen = false;
  const lateHost = (task: number, first: string, second: string) => {
    // Task 0 is `SQLITE_OPEN`, and once it has come the database stays open. `runTask` swallows
    // the error for earlier tasks, so a wrong order would show only as a value missing after the
    // restart.
    isOpen ||= task === 0;
    if (isOpen) return execSQL(task, first, second);
    throw new Error('The database is closed');
  };
  pretend('android', { execSQL: lateHost });
  restart().set_config_value('dub', '1');
  expect(restart().get_dub()).toBe(1);
});

test.each([
  ['0', [0]],
  ['', [0]],
  ['14', [0, 7]],
])('a database that answers "%s" when it is opened is asked: %o', (answer, tasks) => {
  const { calls } = pretend('android', { execSQL: () => answer });
  new class_global_data().init_sqlite();
  // The tasks are numbers of `EXEC_SQL_TYPE`: after the answer "14" the database is closed again
  // (7), and in none of the cases is a table created.
  expect(calls.map(([, task]) => task)).toEqual(tasks);
});

test('numbers that a web service sent as texts are numbers when they are read again', () => {
  pretend('browser');
  restart().set_last_notice('12' as unknown as number, 1, 7 as unknown as string, '');
  expect(restart().get_last_notice()).toMatchObject({ _int_id: 12, _int_type: 1, _str_title: '7' });
});

test('an unreadable item is put aside and stops no later write', () => {
  pretend('browser');
  // The first text is cut off; the other two are valid JSON but no object with members.
  for (const broken of ['{"dub":', '[1]', '7']) {
    hosts.store.write('config', broken);
    const data = restart();
    data.set_config_value('room_default', '2');
    expect([restart().get_room_default(), data.get_dub()]).toEqual([2, 0]);
    // The store is not emptied between the rounds, so the text put aside last must replace the one
    // before it.
    expect(hosts.store.read('config_unreadable')).toBe(broken);
  }
});

test('a changed rule keeps its place, and an older one of the same game does not come back', () => {
  pretend('browser');
  // Gives the texts to the games 205, 121 and 205 by position and leaves out places without a
  // text, so two texts make a list without the second 205.
  const rules = (...texts: string[]) =>
    [205, 121, 205].flatMap((id, at) => (texts[at] ? [{ id, rule: texts[at] }] : []));
  hosts.store.write('gamerule', JSON.stringify({ val: rules('first', 'other', 'second') }));
  restart().set_rule_value(205, 'third');
  expect(JSON.parse(hosts.store.read('gamerule')!).val).toEqual(rules('third', 'other'));
  expect(restart().get_rule_value(205)).toBe('third');
});

test.each([
  ['', [7]],
  ['{"info":[{"index":2}', [7]],
  ['{"info":{"index":2}}', [7]],
  ['{"info":[{"index":2}]}', [2]],
  ['{"info":[]}', []],
])('where the device keeps %j, the activities that were known become %j', (kept, known) => {
  pretend('browser');
  const data = restart();
  data.add_active_info(7, fill(struct_active_info, { index: 7 }));
  data.set_config_value('active_info', kept);
  // Activity 7 is already in memory when `init` runs again. Only a readable list replaces it, and
  // an empty list is one, so it leaves nothing.
  data.init();
  expect(data.m_MapActiveInfo.values().map(({ index }) => index)).toEqual(known);
});

test('a full store loses the write alone', () => {
  pretend('browser');
  // Writing fails from before the restart, so that `init` has to cope with it as well.
  hosts.store.write = () => {
    throw new Error('full');
  };
  const data = restart();
  data.set_local_accout('test01', 'digest');
  expect(data.get_local_accout()).toEqual(['', '']);
});

test('a nearly full store loses nothing at a change of user, and shows no user the values of another', () => {
  pretend('browser');
  const items = new Map<string, string>();
  let room = Infinity;
  const size = () => [...items].flat().join('').length;
  hosts.store = {
    read: (name) => items.get(name) ?? null,
    write(name, text) {
      // A new name counts with its text: "config" with 10 characters needs 16 more. For a known
      // name only the difference counts, so 12 characters in place of 10 need 2 more.
      if (size() - (items.get(name)?.length ?? -name.length) + text.length > room) throw new Error('full');
      items.set(name, text);
    },
    remove: (name) => void items.delete(name),
  };
  const data = restart();
  data.switch_db(1001);
  data.set_rule_value(205, 'of 1001');
  const before = new Map(items);
  // From here on nothing may grow, so there is no room to park the tables of 1001. Those of 1002
  // then live in memory, and the store must end up exactly as it was.
  room = size();
  data.switch_db(1002);
  expect(data.get_rule_value(205)).toBe('');
  data.set_rule_value(205, 'of 1002');
  expect(data.get_rule_value(205)).toBe('of 1002');
  data.switch_db(1001);
  expect([data.get_rule_value(205), items]).toEqual(['of 1001', before]);
});

test('a tab that loads anew is still its own user, a new one the last of the browser, and editions are apart', () => {
  pretend('browser');
  const [tab, other] = [memoryStore(), memoryStore()];
  const load = (one: typeof tab) => {
    hosts.tab = one;
    return restart();
  };
  signIn(load(tab), 1001);
  signIn(load(other), 1002);
  const users = [tab, other, memoryStore()].map((one) => load(one).get_local_accout()[0]);
  expect(users).toEqual(['user 1001', 'user 1002', 'user 1002']);

  hosts.tab = tab;
  const data = new class_global_data();
  // Comes between construction and `init`, so an object that looked for its user or store in the
  // constructor would still find the account of the former edition.
  rememberIn('298');
  data.init();
  expect(data.get_local_accout()[0]).toBe('');
});

test('who takes over a tab finds nothing of its last user, also when another tab has their tables in place', () => {
  pretend('browser');
  // Both objects share `hosts.tab`; they act as two tabs because each remembers who signed in with
  // it.
  const [tab, other] = [restart(), restart()];
  signIn(tab, 1002);
  tab.set_rule_value(205, 'of 1002');
  tab.set_history_msg(line(8, 'to 1002'));
  tab.get_history_msg(tab.m_MapHistoryMsg);
  signIn(other, 1001);
  // The stored tables already belong to 1001 through the other tab, so there is nothing to switch.
  // What this tab still holds of 1002 has to go all the same.
  signIn(tab, 1001);
  expect([tab.get_rule_value(205), tab.m_MapHistoryMsg.keys()]).toEqual(['', []]);
});

test('two users in two tabs of one browser each keep their own things', () => {
  pretend('browser');
  const [tab, other] = [restart(), restart()];
  signIn(tab, 1001);
  signIn(other, 1002);
  // The tables in place belong to 1002 by now, so this message has to go to the parked ones of
  // 1001. Further down the roles are reversed for the message from 8.
  tab.set_history_msg(line(7, 'to 1001'));
  expect(tab.get_local_accout()[0]).toBe('user 1001');
  signIn(tab, 1001);
  other.set_history_msg(line(8, 'to 1002'));
  tab.set_history_msg(line(9, 'to 1001'));
  const letters = [1001, 1002].map((user) => {
    const later = restart();
    signIn(later, user);
    return later.m_MapHistoryMsg.keys();
  });
  expect(letters).toEqual([['7', '9'], ['8']]);
});

test('tables of other users are parked under their ids', () => {
  pretend('browser');
  const data = restart();
  // Nobody has signed in, so the store may name no owner yet, and the current user's id decides
  // under which name the tables are parked.
  data._the_user_data._int_user_id = 1001;
  data.set_config_value('dub', '1');
  data.switch_db(1002);
  expect(hosts.store.read('config_1001')).toContain('"dub":"1"');
  expect(JSON.parse(hosts.store.read('numids')!).numid).toEqual([1001]);
  data._the_user_data._int_user_id = 1002;
  data.switch_db(1001);
  expect(data.get_dub()).toBe(1);
  // Lists the tables without a parked copy; even those that 1002 never wrote to must have one.
  expect(userTables.filter((table) => !hosts.store.read(`${table}_1002`))).toEqual([]);
  // `numids` names the users whose tables are parked, so 1001 leaves it when theirs are back in
  // place.
  expect(JSON.parse(hosts.store.read('numids')!).numid).toEqual([1002]);
});
