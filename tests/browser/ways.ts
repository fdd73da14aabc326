import type { Player } from './Player';

// Steps that many tests share, from the first page to a table.

export async function takeSeat(player: Player, game: string, room = '初级场') {
  await player.press(game);
  await player.press(room);
  await player.until('a table', () => window.engineHook.stage.sceneName.startsWith('Game'), null);
}

export async function agree(player: Player) {
  await player.sees('将无法进入游戏');
  await player.tap('Canvas/LogonLayer/consent/panel/agree');
  await player.shows('Canvas/LogonLayer/consent', false);
}

export async function byAccount(player: Player, password: string, account = 'test01') {
  if (!(await player.isShown('Canvas/AccountLoginLayer')))
    await player.tap('Canvas/LogonLayer/kinds/back/ButtonPasswd');
  await player.write('Canvas/AccountLoginLayer/panel/account', account);
  await player.write('Canvas/AccountLoginLayer/panel/password', password);
  await player.tap('Canvas/AccountLoginLayer/panel/logon');
}

/**
 * Opens the rules for a new friend room. Its tile is the last one on a game's page; it has no text to press,
 * only a picture.
 */
export async function openRules(player: Player, game = 'Torvan麻将') {
  await player.press(game);
  const find = () => {
    const { children } = window.engineHook.nodeAt('Canvas/middle/rooms/content');
    const tile = children.findLast(({ name, opacity }) => name === 'RoomNode' && opacity === 255);
    if (tile) tile.name = 'friendRoom';
    return tile !== undefined;
  };
  await player.until('the rooms', find, null);
  await player.tap('Canvas/middle/rooms/content/friendRoom');
}

/**
 * Makes the first two test accounts friends: both type the same four digits. Their friend centres have to be
 * open.
 */
export async function meet(first: Player, second: Player) {
  const centre = 'Canvas/FriendLayer';
  for (const one of [first, second]) {
    await one.tap(`${centre}/FriendMainLayer/ImageFriendMainBack/pages/AddFriendLayer/faceToFace`);
    await one.write(`${centre}/Face2FaceGuideLayer/panel/number`, '2580');
    await one.press('确定');
    await one.sees('这些朋友将在游戏里互加好友');
  }
  await first.sees('山间明月');
  await first.press('互加好友');
}

/** Joins a friend's table by its number. */
export async function joinRoom(player: Player, number: string) {
  await player.press('好友场');
  await player.press('输入 6 位房间号');
  for (const digit of number) await player.tap(`Canvas/KeyboardLayer/panel/key${digit}`);
}

/**
 * Replays the last hand for gold. Short frames take it to the table quickly, because a replay counts frames,
 * not seconds.
 */
export async function openReplay(player: Player) {
  await player.press('战绩');
  await player.press('金币场', 'Canvas/PaymentLayer');
  await player.press('回放');
  const playOn = () => {
    for (let frame = 0; frame < 20; frame++) window.engineHook.pass(0.001);
  };
  for (; !(await player.isShown('Canvas/ReplayLayer')); await player.pass())
    await player.page.evaluate(playOn);
}

/** Hits an animal of 金币锤子. Each look chooses anew, because animals go down again. */
export async function hitAnimal(player: Player) {
  const find = () => {
    const { nodeAt, placeToTouch } = window.engineHook;
    const animals = nodeAt('Canvas/Panel_Zodiac').children.flatMap(({ children }) => children);
    const up = animals.find(({ name, activeInHierarchy }) => activeInHierarchy && /^AniNode_\d/.test(name));
    return up && placeToTouch(up.path);
  };
  const { x, y } = await player.until('an animal to hit', find, null);
  await player.page.touchscreen.tap(x, y);
}

/** Closes a message that has been read. */
export async function ok(player: Player) {
  await player.tap('Canvas/TipNode/public_bg/btn_sure');
  await player.shows('Canvas/TipNode', false);
}
