/*
 * Follows two friends on one server from their friendship to a shared table. One opens a room and
 * invites the other, who accepts and sits down. From then on, what one page sends is looked for on
 * the other: an emotion, a phrase, typed text and a thrown rose.
 */
import { test } from 'vitest';
import { meet, openRules, serverOfItsOwn, signedIn } from './visits';

const centre = 'Canvas/FriendLayer';
const chat = 'Canvas/GameChatLayer/ChatLayer2/panel';

test('a friend is invited to an empty seat, sits there, and both talk and throw things', async () => {
  const server = await serverOfItsOwn();
  const people = [await signedIn(server, 'test01'), await signedIn(server, 'test02')] as const;
  const [ann, ben] = people;
  for (const one of people) await one.press('好友');
  await meet(ann, ben);
  for (const one of people) await one.tap(`${centre}/FriendMainLayer/ImageFriendMainBack/close`);

  await openRules(ann);
  await ann.press('创建房间');
  await ann.tap('Canvas/PlayerUI0/HeadNodeUI/ImageSeat');
  await ann.tap(`${centre}/InviteLayer/panel/list/view/rows/1002/face/invite`);
  await ben.sees('云卷云舒邀请你进入');
  await ben.press('确定');
  await ann.sees('山间明月');
  await ben.sees('准备');

  await ann.tap('Canvas/ButtonChat');
  await ann.tap(`${chat}/pages/EmotionLayer/ImageEmotion_1`);
  await ben.shows('Canvas/SeatTalk/ChatNode0/emotion');
  await ann.tap('Canvas/ButtonChat');
  for (const choice of ['短语', '哎呀，一手烂牌']) await ann.press(choice);
  await ben.sees('哎呀，一手烂牌');
  await ben.tap('Canvas/ButtonChat');
  await ben.press('聊天');
  // The tags must arrive as plain characters: the other page has to show them as typed, not turn
  // them into bold text.
  await ben.write(`${chat}/pages/ChatLayer/field`, '<b>来了</b>');
  await ben.press('发送');
  await ann.sees('<b>来了</b>');

  await ann.tap('Canvas/PlayerUI0/HeadNodeUI/head');
  for (const choice of ['道具', '玫瑰', '赠送']) await ann.press(choice);
  await ben.shows('Canvas/GameAnimationLayer');
  // The layer must also go away again by itself, once the throw has been seen.
  await ben.shows('Canvas/GameAnimationLayer', false);
});
