/*
 * Plays the landlord card game by touch: a hand for gold with lost lines, friend tables of four
 * rounds that the server plays, and a finger drawn over the hand on a slowed machine. In the first
 * two, holdsCards marks the start of a hand and the node named by result marks its end. The third
 * opens a ready-made entry and works with raw touch events.
 */
import { test } from 'vitest';
import { openEntry } from './driver';
import { holdsCards, nextTouches, result, sitDown } from './landlordTable';
import { joinRoom, openRules, serverOfItsOwn, signedIn } from './visits';

test.each([3, 2] as const)(
  '%i players: a hand for gold is played by touches into the next one, over lost lines, and with a rest',
  async (players) => {
    const player = await signedIn(await serverOfItsOwn());
    // The message alone doesn't show that the hand is back, so this also waits for the first card.
    const cutAndComeBack = async () => {
      await player.cutLine();
      await player.sees('重新连接游戏成功');
      await holdsCards(player);
    };
    await sitDown(player, players);
    await player.press('准备');
    await holdsCards(player);
    await cutAndComeBack();
    await player.play(nextTouches, 'Canvas/btnNode/out');
    await cutAndComeBack();
    await player.tap('Canvas/ToolbarLayer/ButtonToolbar');
    await player.press('托管');
    await player.press('取消托管');
    await player.shows('Canvas/CancelTuo', false);
    await player.play(nextTouches, result);
    // The second argument narrows the search to the result panel, whose button leads into the next
    // hand.
    await player.press('准备', result);
    await player.shows(result, false);
    await holdsCards(player);
  },
);

// The page of the game for two leads to friend tables for three, in editions that have them.
test.each([
  [3, 205],
  [2, 298],
])('%i friends let the server play their rounds, up to the bill', async (_, edition) => {
  const server = await serverOfItsOwn();
  const join = (account: string) => signedIn(server, account, edition);
  const players = await Promise.all([join('test01'), join('test02')]);
  const [owner, friend] = players;
  await openRules(owner, '二人斗地主');
  for (const choice of ['4局', '创建房间']) await owner.press(choice);
  await owner.sees(/^房号：\d/);
  // Keeps the digits only, so 房号：512345 becomes 512345, which the friend types and the bill must
  // show.
  const number = (await owner.texts('Canvas/MutipleBack/Room'))[0].replace(/\D/g, '');
  await joinRoom(friend, number);
  for (let round = 1; round <= 4; round++) {
    // Before the first round there is no result panel yet, so the button is looked for without a
    // path.
    for (const player of players) await player.press('准备', round === 1 ? '' : result);
    // Handing over to the server is done anew in each round, once the cards are there.
    for (const player of players) {
      await holdsCards(player);
      await player.tap('Canvas/ToolbarLayer/ButtonToolbar');
      await player.press('托管');
    }
    for (const player of players) await player.shows(result);
  }
  for (const player of players) {
    await player.press('查看账单');
    await player.sees(`房号: ${number}`);
    await player.press('返回大厅');
    await player.isIn('LobbyScene');
  }
});

test('on a slow phone, too, cards follow a finger over the whole hand', async () => {
  const player = await openEntry('landlord, bidding');
  const { page } = player;
  // The whole hand is dealt, however slow the machine is, and from now on ten frames a second are drawn.
  await player.step(2);
  // Replaces the way in which every wait of this player lets time pass, so that each look is
  // followed by a single frame of 0.1 seconds.
  player.pass = () => player.step(0.1);
  // Playwright's touchscreen can only tap. Moving a finger takes raw events through the DevTools
  // protocol, which can also slow the processor, here to a sixth of its speed.
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  const fingers = await page.evaluate(() => {
    const { nodeAt, place } = window.engineHook;
    const cards = nodeAt('Canvas/pokerui/hand').children.filter(({ active }) => active);
    // All cards but the last one are covered except for their left edge.
    return cards.map(({ path }) => ({ x: place(path).x - 25, y: place(path).y }));
  });
  // The protocol wants the points that still touch the screen, so touchEnd gets an empty list.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: typeof fingers) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const countOf = (how: 'tint' | 'y', wanted: number) => {
    // Runs in the page and can't see the variables around it, so how and wanted are handed over as
    // one argument.
    const isSo = ([how, wanted]: ['tint' | 'y', number]) => {
      const { children } = window.engineHook.nodeAt('Canvas/pokerui/hand');
      return (
        children.filter((card) => (how === 'y' ? card.y > 20 : card.tint !== 0xffffff)).length === wanted
      );
    };
    return player.until(`${wanted} cards to follow`, isSo, [how, wanted]);
  };
  await touch('touchStart', [fingers[0]]);
  // After the finger at index i, exactly i + 1 cards must be tinted. Waiting for that before the
  // next move keeps the finger from running ahead of the frames.
  for (const [i, finger] of fingers.entries()) {
    await touch('touchMove', [finger]);
    await countOf('tint', i + 1);
  }
  await touch('touchEnd', []);
  // The whole hand is no valid play, so only its longest row of pairs stays chosen.
  await countOf('y', 8);
});
