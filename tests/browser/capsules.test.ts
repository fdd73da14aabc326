/*
 * Turns the knob of the ball machine and follows the prize to the machine's own lines of text. One
 * test takes the prize, leaves for the lobby, returns and then loses the line; the other loses the
 * line soon after the turn. Both look for the prize's line after the interruption.
 */
import { test } from 'vitest';
import { serverOfItsOwn, signedIn } from './visits';

const knob = 'Canvas/Panel_machine/Button_niu';

test('the ball machine is turned to its prize, and keeps its clock when the player leaves and comes back', async () => {
  const player = await signedIn(await serverOfItsOwn());
  await player.press('更多');
  await player.press('扭蛋');
  await player.isIn('GameScene314');
  await player.press('概率');
  await player.sees('36.000%');
  await player.tap('Canvas/chances/panel/close');
  await player.shows('Canvas/chances', false);
  await player.tap(knob);
  await player.press('确定', 'Canvas/GetAwardNode');
  // The award has to be gone first, so that the next texts are sought on the machine itself.
  await player.shows('Canvas/GetAwardNode', false);
  await player.sees('幸运扭获得');
  await player.sees('后免费');
  await player.tap('Canvas/Button_return');
  await player.isIn('LobbyScene');
  await player.press('更多');
  await player.press('扭蛋');
  await player.isIn('GameScene314');
  await player.sees('幸运扭获得');
  await player.sees('后免费');
  await player.cutLine();
  await player.sees('重新连接游戏成功');
  await player.sees('后免费');
});

test('a player who loses the line while the balls tumble still sees the prize', async () => {
  const player = await signedIn(await serverOfItsOwn());
  await player.press('更多');
  await player.press('扭蛋');
  await player.isIn('GameScene314');
  await player.tap(knob);
  // Three passes let the tumbling begin before the line is cut, with the award not yet confirmed.
  for (let beat = 0; beat < 3; beat++) await player.pass();
  await player.cutLine();
  await player.sees('重新连接游戏成功');
  await player.press('确定', 'Canvas/GetAwardNode');
  await player.sees('幸运扭获得');
});
