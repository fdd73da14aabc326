/*
 * Follows a player through the daily sign-in and the page of an activity, which lies in a frame
 * over the game. The first test presses a button in that page and expects the shop; the second
 * brings up a message and watches the frame give way and return.
 */
import { test } from 'vitest';
import { loosely } from '../../server/testing/loosely';
import { serverOfItsOwn, signedIn } from './visits';

test('a player signs in for the day, and the page of an activity leads to the shop', async () => {
  const player = await signedIn(await serverOfItsOwn({ hasDailyGifts: true, write: loosely }));
  await player.press('点击领取');
  await player.sees('签到成功，获得1000金币');
  await player.sees('今日已签到');
  await player.tap('Canvas/DayMissionLayer/panel/close');
  await player.shows('Canvas/DayMissionLayer', false);

  await player.press('更多');
  await player.press('活动');
  await player.shows('Canvas/ActiveLayer');
  await player.tap('Canvas/ActiveLayer/panel/picture');
  // The button is two frames deep, so both have to be entered before it is found.
  await player.page.frameLocator('iframe').frameLocator('iframe').locator('#pay').click();
  await player.shows('Canvas/ShopLayer');
});

test('the page of an activity makes room for a message, and comes back after it', async () => {
  const server = await serverOfItsOwn({ write: loosely });
  const player = await signedIn(server);
  await player.press('更多');
  await player.press('活动');
  await player.tap('Canvas/ActiveLayer/panel/picture');
  const shows = (wanted: string) =>
    player.until(
      `a ${wanted} page`,
      (wanted) => document.querySelector('iframe')?.style.visibility === wanted,
      wanted,
    );
  await shows('visible');
  // A second sign-in to the same server, with the same defaults, is what brings the message to the
  // first player.
  await signedIn(server);
  await player.sees('您的帐号在其他设备登录');
  await shows('hidden');
  await player.tap('Canvas/TipNode/public_bg/btn_cancel');
  await player.shows('Canvas/TipNode', false);
  await shows('visible');
  await player.press('返回');
  await player.shows('Canvas/ActiveLayer/ActiveWebViewLayer/back', false);
});
