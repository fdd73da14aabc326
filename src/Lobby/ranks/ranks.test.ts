/*
 * Plays the server to the rank panel and checks the rows it shows and the commands it sends.
 * `ranks` opens the panel in a test scene, and `rows` and `reply` build answers, which go in
 * through OnWSMessage. Time passes when a test calls `visit.run`; a run of 21 outlasts the wait
 * for an answer. Commands gather in `visit.said` until `asked` takes them out, so the order of
 * these calls matters.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { MSG_REVIEW_USER_INFORMATION, type NotifyData } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { RowList } from '../../Public/panels/RowList';
import { visitPanel } from '../../Public/testing/panelVisit';
import { RankLayer } from './RankLayer';
import { rankLayer } from './RankLayer.prefab';
import { rankAmount } from './rankAmount';

afterEach(() => vi.restoreAllMocks());

// The decimals are cut: 199999999 gives 1.99999999 and keeps 1.9. An even 100000000 divides to 1
// and has no decimal to keep, while 200000001 gives 2.00000001 and shows 2.0. Losses stay below
// both limits and are written plainly.
test.each([
  [100_000_000, '1 y'],
  [123_456_789, '1.2 y'],
  [199_999_999, '1.9 y'],
  [200_000_001, '2.0 y'],
  [1_000_000, '100 w'],
  [2_567_890, '256 w'],
  [999_999, '999999'],
  [-1_000_000, '-1000000'],
])('%i is %s', (gold, text) => expect(rankAmount(gold)).toBe(text));

/** The player has the id 1001. */
function ranks() {
  const visit = visitPanel(rankLayer, { _str_nick_name_utf8: '清风' });
  const layer = visit.scene.child('RankLayer').getComponent(RankLayer)!;
  // Takes the commands out of `said`, so a second call tells just what was sent since the first.
  const asked = () =>
    visit.said.splice(0).map(({ cmd, page }) => (page === undefined ? cmd : `${cmd} ${page}`));
  const page = (id: string) => `RankLayer/panel/pages/${id}`;
  const list = (id: string) => visit.scene.child(`${page(id)}/list`).getComponent(RowList)!;
  layer.show();
  visit.run(0.3);
  return { ...visit, layer, asked, page, list };
}

/**
 * The user, id 1001, stands at place 3. The gold there, 1000 - 3, agrees with `selfgold` in
 * `reply`.
 */
const rows = (from: number, count: number, more: object = {}) =>
  Array.from({ length: count }, (_, i) => {
    const place = from + i;
    return {
      userid: place === 3 ? 1001 : place,
      head: 1,
      sex: 1,
      nick: `第${place}`,
      gold: 1000 - place,
      ...more,
    };
  });
/**
 * 25 rows make pages of 10, 10 and 5. `more` comes last, so it overrides the fields before it.
 */
const reply = (page: number, count: number, more: object = {}) => ({
  all: 25,
  page,
  selfrank: 3,
  selfgold: '997',
  ranklist: rows(page * 10 + 1, count),
  ...more,
});

test('a ranking grows page by page below the own row, and begins only once', () => {
  const visit = ranks();
  const list = visit.list('TotalWinLayer');
  const toEnd = () => list.view.scrollTo(1);
  expect(visit.asked()).toEqual(['rankgold 0', 'rankweek 0', 'rankaward']);
  visit.layer.OnWSMessage('rankgold', reply(0, 10));
  // The same first page twice must not double the rows: ten entries and the own row make 11.
  visit.layer.OnWSMessage('rankgold', reply(0, 10));
  visit.run(0.1);
  expect(list.rows.length).toBe(11);
  toEnd();
  expect(visit.asked()).toEqual(['rankgold 1']);
  // The answer got lost.
  visit.run(21);
  list.view.scrollTo(0);
  toEnd();
  expect(visit.asked()).toEqual(['rankgold 1']);
  visit.layer.OnWSMessage('rankgold', reply(1, 10));
  visit.layer.OnWSMessage('rankgold', reply(1, 10));
  visit.run(0.1);
  toEnd();
  // Later pages need not repeat how many rows there are.
  visit.layer.OnWSMessage('rankgold', reply(2, 5, { all: 0 }));
  visit.run(0.1);
  toEnd();
  // 25 entries and the own row. Page 2 was asked for once, and the last `toEnd` asked for nothing
  // more.
  expect([list.rows.length, visit.asked()]).toEqual([26, ['rankgold 2']]);
  visit.layer.onClick(null, 'return');
  visit.run(0.3);
  visit.layer.show();
  // The gold ranking has its content and stays quiet. The other two were still unanswered when the
  // panel closed, so they are asked for again.
  expect(visit.asked()).toEqual(['rankweek 0', 'rankaward']);
});

test('what is never answered is asked again by a touch, and by the next opening', () => {
  const visit = visitPanel(rankLayer);
  const layer = visit.scene.child('RankLayer').getComponent(RankLayer)!;
  layer.show();
  visit.run(21);
  visit.tap('RankLayer/panel/pages/TotalWinLayer/state/retry');
  expect(visit.said.length).toBe(4);
  layer.onClick(null, 'return');
  visit.run(0.3);
  layer.show();
  expect(visit.said.length).toBe(7);
});

// The user's entry is looked up by id before the place is tried: with `selfrank` 2 the entry with
// id 1001 is the third, and its flag still counts. A flag '0' becomes a number in readNumbers.
// With place 0 no entry's flag is used.
test.each<[selfrank: number, entry: object, offered: string]>([
  [3, { flag: 0 }, 'getAward'],
  [3, { flag: 1 }, 'gotAward'],
  [3, { flag: '0' }, 'getAward'],
  [3, {}, ''],
  // Another player shares the place.
  [2, { flag: 0 }, 'getAward'],
  [0, {}, 'noAmount'],
  [11, {}, ''],
])('the own row at place %i with %o shows: %s', (selfrank, entry, offered) => {
  const visit = ranks();
  const ranklist = rows(1, 10).map((row) => (row.userid === 1001 ? { ...row, ...entry } : row));
  visit.layer.OnWSMessage('rankweek', reply(0, 10, { selfrank, ranklist }));
  visit.tap('RankLayer/panel/tabs/week');
  visit.run(0.1);
  const own = visit.list('WeekWinLayer').rows[0];
  const shown = ['getAward', 'gotAward', 'noAmount'].filter((name) => own.child(name).active);
  expect(shown.join()).toBe(offered);
});

test('what an award brings is a number, also when it comes as a text', () => {
  const { layer } = ranks();
  layer.OnWSMessage('rankaward', { rankaward: [{ from: '1', to: '3', gold: '100', diamond: '5' }] });
  expect(layer.m_pAwardLayer.of(3)).toEqual({ from: 1, to: 3, gold: 100, diamond: 5 });
});

test('an award is fetched once, and a touched row opens its player’s card', () => {
  const visit = ranks();
  const looked: unknown[] = [];
  const listener = {};
  NotificationCenter.addObserver(MSG_REVIEW_USER_INFORMATION, listener, (news: NotifyData) =>
    looked.push(news.GetData()),
  );
  visit.layer.OnWSMessage('rankweek', reply(0, 10, { ranklist: rows(1, 10, { flag: 0 }) }));
  visit.tap('RankLayer/panel/tabs/week');
  visit.run(0.1);
  visit.asked();
  let [own, first] = visit.list('WeekWinLayer').rows;
  const touch = (row = own, part = '') => visit.tap(`${row.path.replace('Canvas/', '')}${part}`);
  // Distinct names make each path lead to one row. The reload brings new rows, which have to be
  // named again.
  own.name = 'own';
  first.name = 'first';
  touch(own, '/getAward');
  expect(visit.asked()).toEqual(['getaward']);
  visit.run(21);
  // The ranking is loaded again and shows whether the award was given.
  expect(visit.asked()).toEqual(['rankweek 0']);
  // No entry has the id 1001 here, so the award is read from the entry at place `selfrank`, the
  // third. The id '1' as a text also checks that the observer gets a number.
  visit.layer.OnWSMessage('rankweek', reply(0, 10, { ranklist: rows(1, 10, { flag: 0, userid: '1' }) }));
  [own, first] = visit.list('WeekWinLayer').rows;
  own.name = 'own';
  first.name = 'first';
  visit.run(0.5);
  visit.ok();
  touch(own, '/getAward');
  visit.layer.OnWSMessage('getaward', { rescode: 1, resmsg: '稍后再试' });
  expect(own.child('getAward').active).toBe(true);
  visit.run(0.5);
  visit.ok();
  touch(own, '/getAward');
  visit.layer.OnWSMessage('getaward', { rescode: 0, resmsg: '恭喜' });
  expect([own.child('getAward').active, own.child('gotAward').active]).toEqual([false, true]);
  visit.run(0.5);
  visit.ok();
  touch(first);
  NotificationCenter.removeObserver(MSG_REVIEW_USER_INFORMATION, listener);
  expect(looked).toEqual([1]);
});
