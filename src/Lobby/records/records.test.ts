/*
 * Opens the panel of past rounds in a test lobby and plays the server to it. `answer` builds a
 * page of equal rounds and passes it in through OnWSMessage, and `lastPages` tells which pages
 * were asked for. The replay download is a mock, so the last test can check what a row hands over
 * without loading a game.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PLAZA_DIAMOND, PLAZA_GOLD } from '../../base/class_global_data';
import { Label } from '../../engine';
import { visitInLobby } from '../testing/visitInLobby';
import { PaymentLayer } from './PaymentLayer';
import { paymentLayer } from './PaymentLayer.prefab';
import { PaymentNode } from './PaymentNode';

let visit: ReturnType<typeof visitInLobby>;
const download = vi.fn();
let panel: PaymentLayer;
beforeEach(() => {
  visit = visitInLobby(paymentLayer, { replays: { download } as never });
  panel = visit.scene.getComponentBelow(PaymentLayer)!;
});
afterEach(() => {
  visit.scene.destroy();
  vi.restoreAllMocks();
});

/**
 * Seconds, as the server sends them. The date is made in local time, and month 2 is March, which
 * gives the expected '2024-3-5 9:07:5'.
 */
const msec = new Date(2024, 2, 5, 9, 7, 5).getTime() / 1000;
const round = (kindid: number) => ({
  ...{ kindid, passwd: 123456, msec, account0: '听雨', account1: '', account2: '晚风', account3: '' },
  ...{ score0: 8, score1: 0, score2: -8, score3: 0 },
});
/**
 * Of 12 rounds, pages 0, 1 and 2 bring 5, 5 and 2.
 */
const answer = (pageNum: number, totalCount: number, kind = 205) => {
  const length = Math.min(5, totalCount - 5 * pageNum);
  // Later pages need not repeat how many rounds there are.
  const total = pageNum === 0 ? { totalCount } : {};
  panel.OnWSMessage('frecordlist', { pageNum, ...total, list: Array(length).fill(round(kind)) });
};
/**
 * Leaves `said` as it is, so the list keeps growing and tests cut off what they have seen:
 * `slice(2)` skips the two questions of the opening.
 */
const lastPages = () => visit.said.map(({ cmd, pageNum }) => `${cmd} ${pageNum}`);

test.each([
  [PLAZA_GOLD, 'gold', 'friends'],
  [PLAZA_DIAMOND, 'friends', 'gold'],
])('opened from plaza %i it shows the page "%s", and asks for both', (plaza, open, closed) => {
  panel.ShowLayer(true, plaza);
  expect([open, closed].map((name) => visit.visible(`PaymentLayer/panel/pages/${name}`))).toEqual([
    true,
    false,
  ]);
  expect(lastPages()).toEqual(['get_goldroom_his 0', 'frecordlist 0']);
});

test('further pages come as the list is read; one from before the panel was closed is not taken', () => {
  panel.ShowLayer(true);
  visit.run(0.3);
  answer(0, 12);
  const { list } = panel.m_pPaymentScroll;
  list.view.scrollTo(1);
  expect(lastPages().slice(2)).toEqual(['frecordlist 1']);
  answer(1, 12);
  expect(list.rows).toHaveLength(10);
  list.view.scrollTo(1);
  panel.OnClickReturn();
  visit.run(0.3);
  panel.ShowLayer(true);
  answer(2, 12);
  // Page 2 was asked for before the closing. Taken now, it would put the last two rounds at the
  // top of the new list.
  expect(list.rows).toHaveLength(0);
  answer(0, 12);
  list.view.scrollTo(1);
  answer(1, 12);
  list.view.scrollTo(1);
  answer(2, 12);
  list.view.scrollTo(1);
  // The last scroll to the end asks for nothing, since the 12 rounds are there.
  expect([list.rows.length, lastPages().slice(-3)]).toEqual([
    12,
    ['frecordlist 0', 'frecordlist 1', 'frecordlist 2'],
  ]);
});

test('a row tells who played, when, and for what; its button leads to the replay where there is one', () => {
  panel.ShowLayer(true);
  answer(0, 1);
  visit.run(0.3);
  const [row] = panel.m_pPaymentScroll.list.rows;
  const texts = ['Text_GameName', 'Text_Time', 'Text_NickName_0', 'Text_NickName_1', 'Text_NickName_2'];
  const read = (name: string) => {
    const node = row.child(name);
    return (
      node.active &&
      node
        .getComponentsBelow(Label)
        .map(({ text }) => text)
        .join(':')
    );
  };
  // Seats 1 and 3 were empty, so the player of seat 2 moves up to the second place, and the third
  // node is hidden.
  expect(texts.map(read)).toEqual(['Torvan麻将', '2024-3-5 9:07:5', '听雨:+8', '晚风:-8', false]);
  row.getComponent(PaymentNode)!.OnClickRecord();
  const asked = { kindid: 205, password: 123456, time: msec, station: 5 };
  expect(download).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(asked));
  answer(0, 1, 115);
  expect(panel.m_pPaymentScroll.list.rows[0].child('Button_record').active).toBe(false);
});
