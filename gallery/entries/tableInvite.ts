import { g_the_global_data } from '../../src/base/class_global_data';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { atPlay } from '../mahjong/atPlay';

const people: readonly [nick: string, city: string, online: number, gold: number, diamond: number][] = [
  ['老陈头', '成都', 0, 31_000, 0],
  ['听雨', '成都', 205_003, 862_000, 328],
  ['晚风', '昆明', 1, 415_000, 1200],
  ['南山客', '重庆', 2, 98_000, 56],
  ['一只特别爱打麻将的大熊猫来了', '呼和浩特', 1, 120_000_000, 99_999],
  ['山里人家', '绵阳', 1, 1_200_000, 88],
];

/** `answers`: whether the gate can be reached. */
const invite = (name: string, friends: typeof people | null) =>
  atPlay(`table invite, ${name}`, ({ scene }) => {
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: friends !== null, send: () => true });
    g_the_global_data.m_MapFriendInfo.clear();
    g_the_global_data.m_bIsFirstOpenFriendLayer = true;
    const centre = scene.m_pFriendLayer;
    centre.invite!.ShowLayer(true);
    if (!friends) return;
    const friendlist = friends.map(([nick, city, , gold, diamond], i) => {
      return {
        userid: 1001 + i,
        faceid: i + 1,
        uright: 0,
        pay: i % 2,
        gift: 0,
        nick,
        city,
        gold,
        diamond,
        ftype: 0,
      };
    });
    centre.OnWSMessage('flist', { all: friends.length, friendlist });
    const slist = friends.map(([, , online], i) => ({ userid: 1001 + i, online }));
    centre.OnWSMessage('fstat', { rescode: 0, slist });
  });

export default [invite('friends', people), invite('no friends', []), invite('no line', null)];
