/*
 * Checks a friend table's bill on a staged table: who gets a line, what the text says, and what a
 * player is told after saving the picture. Before each test a fresh stage is built with four
 * chairs, the third of them empty, and `stage` and `bill` are replaced. The tests then call
 * `ShowRoundEnd`, run the stage for half a second so that the popup can open, and tap buttons by
 * their node paths.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tagUserData } from '../../../base/GlobalDef';
import { fill } from '../../../base/record';
import { g_the_game_room } from '../../../base/room/class_game_room';
import { tagUserDataEx } from '../../../base/room/People';
import { testStage } from '../../../engine/testing';
import { hosts } from '../../../platform/hosts';
import type { PlatformName } from '../../../platform/profile';
import { pretend } from '../../../platform/testing';
import { testTable } from '../../../table/testing';
import { FriendBill } from './FriendBill';
import { friendBillNode } from './friendBillNode';

/**
 * `FriendBill` is abstract, so a concrete class is needed to build the node; it has an id of its
 * own.
 */
class Bill extends FriendBill {
  static override id = 'test/Bill';
}

let stage: ReturnType<typeof testStage>;
let bill: Bill;

beforeEach(() => {
  stage = testStage();
  pretend('browser');
  const layer = friendBillNode(Bill, { name: 'BillLayer', players: 4, caption: '', leave: '解散' });
  bill = stage.show({ ...testTable, children: [...testTable.children!, layer] }).getComponentBelow(Bill)!;
  const users = ['甲', '乙', null, '丁'].map((utf8nick, chair) => {
    if (!utf8nick) return null;
    const dwUserID = 70 + chair;
    g_the_game_room._map_user_data_ex.add(dwUserID, fill(tagUserDataEx, { utf8nick }));
    return fill(tagUserData, { dwUserID });
  });
  bill.scene.get_user_data = (chair) => users[chair] ?? null;
  // User ids are 70 plus the chair, so 71 makes 乙 on chair 1 the owner.
  g_the_game_room._the_table_info2.dwTableOwner = 71;
});

test.each<[PlatformName, string, () => unknown, string]>([
  ['minigame', 'saves it', async () => true, '成功保存至相册'],
  ['minigame', 'refuses', async () => false, '保存相册失败'],
  ['minigame', 'fails', () => Promise.reject(new Error('no album')), '保存相册失败'],
  ['ios', 'saves it', () => true, '成功保存至相册'],
  ['ios', 'has no room', () => false, '保存相册失败'],
])('players of %s whose host %s read what became of the picture', async (platform, _, answer, said) => {
  pretend(platform);
  const told: string[] = [];
  const say = (text: string) => void told.push(text);
  // Both hosts get the same answer and both ways of showing a message fill `told`, so the expected
  // list also fails on a second message.
  Object.assign(hosts.miniGame, { saveScreen: answer, showToast: say });
  Object.assign(hosts.native, { savePicture: answer });
  bill.scene.m_pTastLayer.ShowMsg = say;
  bill.ShowRoundEnd({ nWinLose: [0, 0, 0, 0] });
  stage.run(0.5);
  stage.tap('Canvas/BillLayer/ImageBack/foot/buttons/ButtonCopyBill');
  stage.run(0.1);
  // An answer may be a promise, which running the stage does not settle.
  await vi.waitFor(() => expect(told).toEqual([said]));
  expect(bill.m_pImgBack.child('title/erweima').active).toBe(false);
});

test('the Android host keeps the bill beside the picture that is shared, not in its place', () => {
  const { calls } = pretend('android');
  bill.ShowRoundEnd({ nWinLose: [0, 0, 0, 0] });
  stage.run(0.5);
  stage.tap('Canvas/BillLayer/ImageBack/foot/buttons/ButtonCopyBill');
  expect(calls.at(-1)).toEqual(['capture', expect.stringMatching(/^\/app\/download\/\d+\.jpg$/), 0]);
});

test('an empty chair has no line, on the panel and in the text; only who has won has a plus', () => {
  // The text takes its time from `new Date()`, so the clock must stand still while the bill is
  // made. Months count from 0: 2 is March.
  vi.useFakeTimers({ now: new Date(2024, 2, 3, 21, 5, 7) });
  // Totals go by chair: the 7 of empty chair 2 is dropped, and -32 of chair 3 lands on the third
  // line.
  bill.ShowRoundEnd({ nWinLose: [25, 0, 7, -32] });
  vi.useRealTimers();
  const rows = bill.endPlayInfo.slice(0, 3);
  expect(bill.endPlayInfo.map(({ node }) => node.active)).toEqual([true, true, true, false]);
  expect(rows.map(({ score, owner }) => [score.text, owner!.active])).toEqual([
    ['+25', false],
    ['0', true],
    ['-32', false],
  ]);
  expect(bill.m_strBill).toBe('Torvan麻将：\n2024-3-3 21:05:7\n[甲]: +25\n[乙]: 0\n[丁]: -32');
});

test('the bill leads back to the lobby; more players than it has lines open none', () => {
  const leave = vi.spyOn(bill.scene, 'on_btn_return_ok').mockReturnValue();
  // Five players exceed the four lines, so `ShowRoundEnd` returns before it opens the popup.
  bill.ShowRoundEnd({ nWinLose: [0, 0, 0, 0, 0] }, 5);
  expect(bill.node.active).toBe(false);
  bill.ShowRoundEnd({ nWinLose: [0, 0, 0, 0] }, 2);
  stage.run(0.5);
  stage.tap('Canvas/BillLayer/ImageBack/foot/buttons/ButtonDiss');
  expect(leave).toHaveBeenCalledOnce();
});
