import { g_the_global_data } from '../../src/base/class_global_data';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { type Friend, people, tellFriends } from '../friends';
import { atPlay } from '../mahjong/atPlay';

/** Out of order, since the drawer sorts them. */
const friends: readonly Friend[] = [...[...people].reverse(), ['山里人家', '绵阳', 1, 1_200_000, 88]];

/** `known`: the player's friends, or null when the gate can't be reached. */
const invite = (name: string, known: readonly Friend[] | null) =>
  atPlay(`table invite, ${name}`, ({ scene }) => {
    Object.assign(g_the_web_socket, { m_bIsAuthSuccess: known !== null, send: () => true });
    g_the_global_data.m_MapFriendInfo.clear();
    g_the_global_data.m_bIsFirstOpenFriendLayer = true;
    const centre = scene.m_pFriendLayer;
    centre.invite!.ShowLayer(true);
    if (known) tellFriends(centre, known);
  });

export default [invite('friends', friends), invite('no friends', []), invite('no line', null)];
