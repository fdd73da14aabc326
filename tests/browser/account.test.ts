/*
 * Plays through accounts in real pages, each test against a server of its own. Every step waits
 * for what the page shows before the next one acts, because the answers of the server take time.
 * The first test carries one account through binding a phone, renaming and a lost password; the
 * second keeps two accounts apart in two tabs.
 */
import { test } from 'vitest';
import { loosely } from '../../server/testing/loosely';
import { agree, byAccount, ok, serverOfItsOwn, signedIn, visit } from './visits';

const settings = 'Canvas/SettingLayer';
const PHONE = '13812345678';

test('volumes stay, a new name is seen by others, and a code on the phone opens the account again', async () => {
  const server = await serverOfItsOwn({ write: loosely });
  const player = await signedIn(server);
  // Takes the six digits at the end of the newest message the server has told. Call it after the
  // page has confirmed the sending, or it may read an older message or none.
  const code = () => /: (\d{6})$/.exec(server.told.at(-1)!)![1];

  await player.press('设置');
  await player.tap(`${settings}/panel/body/music`);
  await player.sees('50%');
  await player.press('绑定手机');
  const form = `${settings}/BindMobileLayer/panel`;
  await player.write(`${form}/phone`, PHONE);
  await player.tap(`${form}/code/getCode`);
  await player.sees('验证码发送成功');
  await ok(player);
  await player.write(`${form}/code`, code());
  await player.tap(`${form}/submit`);
  await player.sees('手机绑定成功');
  await ok(player);
  await player.tap(`${settings}/panel/close`);
  await player.shows(settings, false);

  await player.reload();
  await player.isIn('LobbyScene');
  await player.press('设置');
  await player.sees('50%');
  await player.press('编辑资料');
  await player.write(`${settings}/InfoEditLayer/panel/nick`, '江上清风');
  await player.press('保存');
  await player.press('确定');
  await player.sees('修改信息成功');
  await ok(player);
  // Saving a name leads through the logon scene back to the lobby. Without this wait, the next one
  // could be met by the lobby that is about to close.
  await player.isIn('LogonScene');
  await player.isIn('LobbyScene');
  await player.sees('江上清风');

  // Another account looks the player up, so the new name must have come from the server.
  const other = await signedIn(server, 'test02');
  const search = 'Canvas/FriendLayer/FriendMainLayer/ImageFriendMainBack/pages/AddFriendLayer/search/id';
  await other.press('好友');
  await other.write(`${search}/field`, '1001');
  await other.tap(`${search}/find`);
  await other.sees('江上清风');

  await player.press('设置');
  await player.press('切换账号');
  await agree(player);
  await player.press('账号登录');
  await player.press('忘记密码？');
  const lost = 'Canvas/FindPwdLayer/panel';
  await player.write(`${lost}/phone`, PHONE);
  await player.tap(`${lost}/code/getCode`);
  await player.sees('验证码发送成功');
  await ok(player);
  // `code()` runs once, before the first field is written, and gives the second code, not the one
  // that bound the phone.
  for (const [field, text] of Object.entries({ code: code(), password: 'forgetful', again: 'forgetful' })) {
    await player.write(`${lost}/${field}`, text);
  }
  await player.tap(`${lost}/submit`);
  await player.sees('修改密码成功');
  await ok(player);
  await agree(player);
  // The old password must fail before the new one, with the phone number as the account, opens the
  // same player.
  await byAccount(player, '123456');
  await player.sees('帐号不存在或密码错误');
  await ok(player);
  await byAccount(player, 'forgetful', PHONE);
  await player.isIn('LobbyScene');
  await player.sees('江上清风');
});

test('two tabs each keep their own account when they load anew, also while another one is being chosen', async () => {
  const server = await serverOfItsOwn();
  const first = await signedIn(server);
  const second = await visit(server, {}, undefined, first);
  await second.sees('云卷云舒');
  await second.press('设置');
  await second.press('切换账号');
  await agree(second);
  // Loads anew between leaving one account and choosing the next: the tab must ask again, not fall
  // back to the account of the first tab.
  await second.reload();
  await agree(second);
  await byAccount(second, '123456', 'test02');
  await second.sees('山间明月');
  await first.reload();
  await first.sees('云卷云舒');
  await second.reload();
  await second.sees('山间明月');
});
