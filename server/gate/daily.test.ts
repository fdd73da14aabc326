/*
 * Tests the gifts that depend on the day or on other users: the daily sign-in, the relief for
 * users with little gold, and the reward for bringing a friend. The tests move the server's clock
 * by whole days and sign the user in again after each jump. The helper ask reads the variable user
 * when it is called, so it follows to the new session.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  CMD_GP_TranGameGold,
  MDM_GP_AUXI,
  MDM_GP_LOGON,
  SUB_GP_TRAN_GAMEGOLD,
} from '../../src/base/CMD_Plaza';
import { fill } from '../../src/base/record';
import { type OpenServer, openServer, PASSWORD } from '../testing/evening';
import { GateUser } from '../testing/gateTalk';

const DAY = 86_400;

let server: OpenServer;
let user: GateUser;
beforeEach(async () => {
  server = await openServer();
  user = await GateUser.signIn(server, 1001);
});
afterEach(() => server.close());

const ask = async (path: string, values = {}) => (await user.service(path, values)).resdata;

test('a user can sign in once a day, and after a missed day the count begins anew', async () => {
  const state = async () => {
    const { sign_today, sign_count } = await ask('/game/signup', { getCnf: '1' });
    return [sign_today, sign_count];
  };
  expect(await ask('/game/signup')).toEqual({ changegold: 1000 });
  expect(await state()).toEqual([1, 1]);
  // On the next day the count of 1 still stands, and signing in then earns 1500 instead of 1000.
  // The jump of two days further down leaves one day without a sign-in, so the count falls to 0.
  server.clock.step(DAY);
  user = await GateUser.signIn(server, 1001);
  expect(await state()).toEqual([0, 1]);
  expect(await ask('/game/signup')).toEqual({ changegold: 1500 });
  server.clock.step(2 * DAY);
  user = await GateUser.signIn(server, 1001);
  expect(await state()).toEqual([0, 0]);
});

/** Puts gold into the safe, so that the user carries less. */
async function putAway(lGold: number) {
  const safe = await server.connect('aux');
  const move = { dwUserID: 1001, wKindID: 1, wToKindID: 0, lGold, szPassWord1: PASSWORD };
  safe.send(MDM_GP_AUXI, SUB_GP_TRAN_GAMEGOLD, fill(CMD_GP_TranGameGold, move));
  // Waits for the answer, so that the gold has moved before a test asks for relief.
  await safe.next(MDM_GP_LOGON, SUB_GP_TRAN_GAMEGOLD);
}

test('a user with less than 2000 gold gets relief, three times a day', async () => {
  const relief = () => user.web('/operate/guarantee');
  // The user starts with 50,000 gold. Putting 48,000 away leaves exactly 2000, which is still too
  // much for relief; one more leaves 1999.
  await putAway(48_000);
  expect(await relief()).toEqual([1, '您的金币充足，无需领取低保']);
  await putAway(1);
  for (let time = 0; time < 3; time++) {
    expect((await ask('/operate/guarantee')).changegold).toBe(2000);
    // Brings the user back to 1999, so that the refusal after the loop can only come from the
    // count of three.
    await putAway(2000);
  }
  expect(await relief()).toEqual([1, '今日低保已领完']);
  server.clock.step(DAY);
  user = await GateUser.signIn(server, 1001);
  expect((await relief())[0]).toBe(0);
});

test("a user who brings a friend is rewarded once, and can't bring themselves", async () => {
  const friend = await GateUser.signIn(server, 1002);
  const bind = (promoter: string) => friend.web('/api/bindPromoter', { promoter });
  expect(await bind('1002')).toEqual([1, '不能填写自己的推广码']);
  expect(await bind('7')).toEqual([1, '推广码不存在']);
  expect((await bind('1001'))[0]).toBe(0);
  expect(await bind('1001')).toEqual([1, '您已经验证过推广码']);
  // The reward belongs to user 1001, whose number the friend gave. It waits until it is collected,
  // which raises the gold from 50,000 to 52,000, and can't be collected twice.
  expect(await ask('/api/getPromoterAward')).toMatchObject({ awardGold: 2000, userNum: 1 });
  expect((await user.web('/api/sendPromoterAward', {}))[0]).toBe(0);
  expect((await user.hears('notice')).notice.gold).toBe(52_000);
  expect(await user.web('/api/sendPromoterAward', {})).toEqual([1, '没有可领取的奖励']);
});
