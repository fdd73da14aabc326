import { g_config } from '../../base/class_config';
import { g_the_global_data, SCENE_ROOM } from '../../base/class_global_data';
import { Map as OrderedMap } from '../../base/containers';
import { gate, type WebHandler, type WebReply } from '../../base/gate/gate';
import { readWebReply, type WebFailure } from '../../base/gate/webReply';
import { HTTP_GET_GAMELOADING_MSG } from '../../base/globalData/webPaths';
import type { Component } from '../../engine';

/** The number of games whose tips one request brings. */
const gamesPerPage = 2;

const failures = {
  transport: '获取游戏加载信息失败...{0}',
  unreadable: '解析游戏加载信息失败...',
  fields: '解析游戏加载信息时发生错误...',
};

/** Fetches the tips for the loading overlays, once a day. `take` gets each page. */
export function fetchLoadingTips(lobby: Component, take: WebHandler) {
  if (g_the_global_data.get_day() === g_the_global_data.get_gameloadingmsg_day()) return;
  const kinds = g_config.m_MapGameScene.keys().filter(hasRoom);
  for (let page = 1; page <= Math.ceil(kinds.length / gamesPerPage); page++) {
    lobby.after(page / 10, () => {
      const pairs = new OrderedMap<number>();
      pairs.add('page', page);
      gate.channel.sendWeb(g_the_global_data.make_url3(HTTP_GET_GAMELOADING_MSG, pairs), lobby, take);
    });
  }
}

const hasRoom = (kind: string) =>
  g_the_global_data._vector_room_data.some(({ _int_game_id }) => _int_game_id === Number(kind));

/** Stores the tips of a page, or returns why there are none. Answers that come during a game are dropped. */
export function keepLoadingTips(reply: WebReply): WebFailure | undefined {
  if (g_the_global_data.get_curr_scene() !== SCENE_ROOM) return undefined;
  return readWebReply(reply, failures, (tips) => {
    for (const { gameid = 0, content } of Array.isArray(tips) ? tips : []) {
      if (content !== undefined) g_the_global_data.set_gameloadingmsg_value(String(gameid), String(content));
    }
    g_the_global_data.set_gameloadingmsg_day(g_the_global_data.get_day());
  });
}
