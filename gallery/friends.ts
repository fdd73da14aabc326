import type { FriendLayer } from '../src/Public/friends/FriendLayer';

/** `online` is 0 for a friend who is away, 1 in the lobby and 2 at a game; a larger number names the room. */
export type Friend = readonly [nick: string, city: string, online: number, gold: number, diamond: number];

export const people: readonly Friend[] = [
  ['听雨', '成都', 205_003, 862_000, 328],
  ['南山客', '重庆', 2, 98_000, 56],
  ['晚风', '昆明', 1, 415_000, 1200],
  ['老陈头', '成都', 0, 31_000, 0],
  ['一只特别爱打麻将的大熊猫来了', '呼和浩特', 1, 120_000_000, 99_999],
];

/** A friend's data as the server sends it; `i` gives the id. */
export const infoOf = ([nick, city, , gold, diamond]: Friend, i: number) => ({
  userid: 1001 + i,
  faceid: i + 1,
  uright: 0,
  pay: i % 2,
  gift: 0,
  nick,
  city,
  gold,
  diamond,
});

/** Sends the friend centre the server's answers: the list of friends, and where they are. */
export function tellFriends(centre: FriendLayer, friends: readonly Friend[]) {
  const friendlist = friends.map((one, i) => ({ ...infoOf(one, i), ftype: 0 }));
  centre.OnWSMessage('flist', { all: friends.length, friendlist });
  const slist = friends.map(([, , online], i) => ({ userid: 1001 + i, online }));
  centre.OnWSMessage('fstat', { rescode: 0, slist });
}
