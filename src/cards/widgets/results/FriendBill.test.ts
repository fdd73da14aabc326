import { beforeEach, expect, test, vi } from 'vitest';
import { tagUserData } from '../../../base/GlobalDef';
import { fill } from '../../../base/record';
import { g_the_game_room } from '../../../base/room/class_game_room';
import { tagUserDataEx } from '../../../base/room/People';
import { Component, part, use } from '../../../engine';
import { testStage } from '../../../engine/testing';
import { wholeScreen } from '../../../Public/popupNodes';
import { hosts } from '../../../platform/hosts';
import type { PlatformName } from '../../../platform/profile';
import { pretend } from '../../../platform/testing';
import { FriendBill } from './FriendBill';
import { friendBillNode } from './friendBillNode';

class Scene extends Component {
  static override id = 'test/BillScene';
  bill!: Bill;
  users: (tagUserData | null)[] = [];
  left = 0;
  get_user_data(chair: number) {
    return this.users[chair] ?? null;
  }
  on_btn_return_ok() {
    this.left++;
  }
}
class Bill extends FriendBill {
  static override id = 'test/Bill';
  protected override readonly kit = { scene: Scene.id, sounds: { playBtnClick() {}, playSecond() {} } };
  protected override readonly kind = 9999;
  protected override readonly gameName = '双剑';
}

let stage: ReturnType<typeof testStage>;
let scene: Scene;

beforeEach(() => {
  stage = testStage();
  pretend('browser');
  const bill = friendBillNode(Bill, { name: 'BillLayer', players: 4, caption: '', leave: '解散' });
  const components = [use(Scene, { bill: part(Bill, 'BillLayer') })];
  scene = stage
    .show({ name: 'Canvas', align: wholeScreen, components, children: [bill] })
    .getComponent(Scene)!;
  scene.users = ['甲', '乙', null, '丁'].map((utf8nick, chair) => {
    if (!utf8nick) return null;
    const dwUserID = 70 + chair;
    g_the_game_room._map_user_data_ex.add(dwUserID, fill(tagUserDataEx, { utf8nick }));
    return fill(tagUserData, { dwUserID });
  });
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
  Object.assign(hosts.miniGame, { saveScreen: answer, showToast: say });
  Object.assign(hosts.native, { savePicture: answer });
  Object.assign(scene, { m_pTastLayer: { ShowMsg: say } });
  scene.bill.ShowRoundEnd({ nWinLose: [0, 0, 0, 0] });
  stage.run(0.5);
  stage.tap('Canvas/BillLayer/ImageBack/foot/buttons/ButtonCopyBill');
  stage.run(0.1);
  await vi.waitFor(() => expect(told).toEqual([said]));
  expect(scene.bill.m_pImgBack.child('title/erweima').active).toBe(false);
});

test('the Android host keeps the bill beside the picture that is shared, not in its place', () => {
  const { calls } = pretend('android');
  scene.bill.ShowRoundEnd({ nWinLose: [0, 0, 0, 0] });
  stage.run(0.5);
  stage.tap('Canvas/BillLayer/ImageBack/foot/buttons/ButtonCopyBill');
  expect(calls.at(-1)).toEqual(['capture', expect.stringMatching(/^\/app\/download\/\d+\.jpg$/), 0]);
});

test('an empty chair has no line, on the panel and in the text; only who has won has a plus', () => {
  vi.useFakeTimers({ now: new Date(2024, 2, 3, 21, 5, 7) });
  scene.bill.ShowRoundEnd({ nWinLose: [25, 0, 7, -32] });
  vi.useRealTimers();
  const rows = scene.bill.endPlayInfo.slice(0, 3);
  expect(scene.bill.endPlayInfo.map(({ node }) => node.active)).toEqual([true, true, true, false]);
  expect(rows.map(({ score, owner }) => [score.text, owner!.active])).toEqual([
    ['+25', false],
    ['0', true],
    ['-32', false],
  ]);
  expect(scene.bill.m_strBill).toBe('双剑：\n2024-3-3 21:05:7\n[甲]: +25\n[乙]: 0\n[丁]: -32');
});

test('the bill leads back to the lobby; more players than it has lines open none', () => {
  scene.bill.ShowRoundEnd({ nWinLose: [0, 0, 0, 0, 0] }, 5);
  expect(scene.bill.node.active).toBe(false);
  scene.bill.ShowRoundEnd({ nWinLose: [0, 0, 0, 0] }, 2);
  stage.run(0.5);
  stage.tap('Canvas/BillLayer/ImageBack/foot/buttons/ButtonDiss');
  expect(scene.left).toBe(1);
});
