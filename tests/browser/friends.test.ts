/*
 * Runs two or three accounts in pages of their own against one server, and checks that what one
 * player does reaches the other. Most paths are built from centre, main and talk, which lead into
 * the friend centre. A row there is named by the number of the person it shows: test01 is 1001 and
 * test02 is 1002. The last test holds back the lobby's file, so that news can arrive before there
 * is a lobby to show it.
 */
import { test } from 'vitest';
import { loosely } from '../../server/testing/loosely';
import type { Player } from './driver';
import { agree, byAccount, meet, openRules, serverOfItsOwn, signedIn, takeSeat, visit } from './visits';

const centre = 'Canvas/FriendLayer';
const main = `${centre}/FriendMainLayer/ImageFriendMainBack`;
const talk = `${centre}/UserChatLayer/panel`;
/**
 * Takes the number of the other person, not of the player who touches: ann reaches ben with
 * rowOf(1002).
 */
const rowOf = (id: number) => `${main}/pages/CardFriendLayer/list/view/rows/${id}/face`;

/** Two players with their friend centres open. */
async function twoPeople() {
  const server = await serverOfItsOwn({ write: loosely });
  const people = [await signedIn(server, 'test01'), await signedIn(server, 'test02')] as const;
  for (const one of people) await one.press('好友');
  return people;
}

/**
 * Names no receiver: the text goes to the chat that is open, so the caller has to open the right
 * one first.
 */
async function writeTo(player: Player, text: string) {
  await player.write(`${talk}/field`, text);
  await player.press('发送');
}

/**
 * Needs an open friend centre. It ends with the confirmation still on the screen, so a caller who
 * goes on touching has to close it first.
 */
async function askToBeFriends(player: Player, id: number) {
  const search = `${main}/pages/AddFriendLayer/search/id`;
  await player.write(`${search}/field`, String(id));
  await player.tap(`${search}/find`);
  await player.tap(`${centre}/SearchFriendLayer/panel/list/view/rows/${id}/face/Button_Add`);
  await player.sees('你的好友申请已发送, 等待对方确认!');
}

test('two people find each other by number, write, and give presents', async () => {
  const [ann, ben] = await twoPeople();
  await askToBeFriends(ann, 1002);
  await ann.press('确定');

  await ben.press('牌友');
  await ben.tap(`${rowOf(1001)}/answer`);
  await ben.press('接受');

  await openFriends(ann);
  await ann.tap(`${rowOf(1002)}/Button_Action`);
  await ann.press('聊天');
  await writeTo(ann, '今晚八点，来吗？');
  await ben.press('消息');
  await ben.sees('今晚八点，来吗？');
  await ben.tap(`${main}/pages/ConversationLayer/list/view/rows/1001/face/ImageBack`);
  // The pattern below is anchored at both ends, so a longer text that merely contains these digits
  // doesn't count.
  await writeTo(ben, '666');
  await ann.sees(/^666$/);

  await ann.tap(`${rowOf(1002)}/ImageBack`);
  for (const choice of ['送礼物', '锦鲤', '赠送']) await ann.press(choice);
  await ann.sees('赠送成功');
});

test('a card hears that its player has agreed; emoji arrive, and a deleted friend leaves nothing behind', async () => {
  const [ann, ben] = await twoPeople();
  await ben.press('牌友');
  const search = `${main}/pages/AddFriendLayer/search/id`;
  await ann.write(`${search}/field`, '1002');
  // Searches with the enter key and then asks from the card, where askToBeFriends uses the find
  // button and the button in the row.
  await ann.page.keyboard.press('Enter');
  await ann.tap(`${centre}/SearchFriendLayer/panel/list/view/rows/1002/face/ImageBack`);
  const card = `${centre}/FriendInfoLayer/panel`;
  const add = `${card}/pages/who/PlayerInfoLayer/Button_AddFriend`;
  await ann.tap(add);
  await ann.sees('你的好友申请已发送, 等待对方确认!');
  await ann.press('确定');
  await ben.tap(`${rowOf(1001)}/answer`);
  await ben.press('接受');
  // The card has stayed open since the request, so its button can only vanish if the card follows
  // the news of ben's answer.
  await ann.shows(add, false);

  await ann.tap(`${card}/close`);
  await openFriends(ann);
  await ann.tap(`${rowOf(1002)}/Button_Action`);
  await ann.press('聊天');
  // Each of the two emoji takes two UTF-16 units, so this text of seven characters has a length of
  // 9. Code that handles single units would tear them apart.
  await writeTo(ann, '晚上来打牌😀👍');
  await ben.press('消息');
  await ben.sees('晚上来打牌😀👍');

  await ann.tap(`${rowOf(1002)}/Button_Action`);
  await ann.press('删除');
  await ann.press('确定');
  await ann.shows(rowOf(1002), false);
  // After the reload the page has to fetch its lists again, so a conversation that had only been
  // hidden would come back here.
  await ann.reload();
  await ann.isIn('LobbyScene');
  await ann.press('好友');
  await ann.press('消息');
  await ann.sees('还没有消息');
});

/** Opens the friend centre. A panel that has just closed may still take the first touch. */
async function openFriends(player: Player) {
  const page = `${main}/pages/CardFriendLayer`;
  // Looks before each press, so nothing is pressed when the page is already open. A press that was
  // swallowed is repeated after some time has passed.
  for (; !(await player.isShown(page)); await player.pass()) await player.press('牌友');
}

/** Runs on the page: whether the hand at the bottom, the player's own or the watched one, is hidden. */
function isHidden(wanted: boolean) {
  const { visual } = window.engineHook.nodeAt('Canvas/PlayerUI2/PlayMahUI/hand/HandMah2_0');
  const tile = visual?.kind === 'picture' && visual.picture?.name;
  // Without a picture the result is falsy for both values of wanted. Otherwise a hand that is not
  // yet drawn would pass for an open one when false is asked for.
  return tile && (tile === 'standing tile 00') === wanted;
}

test('two people meet by four digits, one watches the other play, and sees the cards with their leave only', async () => {
  const [ann, ben] = await twoPeople();
  await meet(ann, ben);
  await openFriends(ann);
  await ann.tap(`${rowOf(1002)}/Button_Action`);
  await ann.press('聊天');
  await ann.sees('在线');

  await ben.tap(`${main}/close`);
  await takeSeat(ben, 'Torvan麻将');
  await ann.sees('正在打牌');
  await ann.tap(`${rowOf(1002)}/Button_Action`);
  await ann.press('观战');

  await ben.press('准备');
  await ann.until('a hidden hand', isHidden, true);
  await ann.press('申请看牌');
  await ben.tap('Canvas/ImageBottom/ButtonLook');
  // The leave is given to one watcher, by the row with ann's number.
  await ben.tap('Canvas/LookOnLayer/panel/list/view/rows/1001/CheckBox_FriendItem');
  await ann.until('an open hand', isHidden, false);
});

/** Opens a page whose lobby arrives only when the returned function is called. */
async function withSlowLobby(server: Awaited<ReturnType<typeof serverOfItsOwn>>) {
  let send = () => {};
  const isDue = new Promise<void>((resolve) => (send = resolve));
  // The route is passed to visit as a callback, so that it can be in place before the page asks
  // for the file.
  const player = await visit(server, {}, (page) =>
    page.route('**/assets/afterLogon-*.js', async (route) => {
      await isDue;
      await route.continue();
    }),
  );
  return [player, send] as const;
}

test('a letter, a request and an invitation that came before the lobby are seen there', async () => {
  const server = await serverOfItsOwn({ write: loosely });
  const accounts = ['test01', 'test02', 'test03'];
  const [ann, ben, cid] = await Promise.all(accounts.map((account) => signedIn(server, account)));
  for (const one of [ann, ben, cid]) await one.press('好友');
  await meet(ann, ben);
  // Ben has to be away now, so that the request and the letter reach him only at his next log-on.
  await ben.page.close();
  await askToBeFriends(cid, 1002);
  await openFriends(ann);
  await ann.tap(`${rowOf(1002)}/Button_Action`);
  await ann.press('聊天');
  await writeTo(ann, '在吗？');
  await ann.tap(`${main}/close`);

  const [back, sendLobby] = await withSlowLobby(server);
  await agree(back);
  await byAccount(back, '123456', 'test02');
  // Ben is past the log-on form and waits for the held file. The invitation is sent only after
  // this point.
  await back.shows('Canvas/LogonLayer/lobby');
  await openRules(ann);
  await ann.press('创建房间');
  await ann.tap('Canvas/PlayerUI0/HeadNodeUI/ImageSeat');
  await ann.tap(`${centre}/InviteLayer/panel/list/view/rows/1002/face/invite`);
  // The invitation layer has closed before the lobby is let through, which keeps the order that
  // the test is about.
  await ann.shows(`${centre}/InviteLayer`, false);
  sendLobby();

  await back.sees('云卷云舒邀请你进入');
  await back.press('取消');
  await back.shows('Canvas/PanelSetH5/entries/ButtonFriend/hint');
  await back.press('好友');
  await back.press('消息');
  await back.sees('在吗？');
  await back.press('牌友');
  await back.sees('请求成为你的朋友');
});
