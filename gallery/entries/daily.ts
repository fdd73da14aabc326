/*
 * Shows the daily missions in the lobby at several points of the signing calendar. Each sample
 * sets the global state, hands the layer a made-up web reply about signing and then shows it. The
 * sample for the mini game goes on to switch rows on and off and to deliver two more replies, so
 * no server is needed.
 */
import { g_config } from '../../src/base/class_config';
import { g_the_global_data, SCENE_ROOM } from '../../src/base/class_global_data';
import { struct_room_data } from '../../src/base/lobby_define';
import { fill } from '../../src/base/record';
import { stage } from '../../src/engine';
import { DayMissionLayer } from '../../src/Lobby/Day/DayMissionLayer';
import { dayMissionLayer } from '../../src/Lobby/Day/DayMissionLayer.prefab';
import { staged } from '../staged';
import { webReply } from '../webReply';

/**
 * The ids count from 1 to 4 in the order written. The last game has words that are too long for
 * its row on purpose.
 */
const games = [
  ['山水拼图', '一幅山水，半杯茶的工夫'],
  ['荷塘垂钓', '静坐片刻，看看钓到什么'],
  ['纸牌谜题', '每天一题，动动脑筋'],
  ['一只特别爱打麻将的大熊猫', '名字很长的游戏也要说清楚它是什么，哪怕写不下'],
].map(([name, desc], i) => ({ id: i + 1, name, desc }));

/**
 * `days` counts the days signed so far, today included if `isSigned` is true. The third day is
 * therefore 2 before signing and 3 after it.
 */
function daily(name: string, days: number, isSigned: boolean, isMiniGame = false) {
  return staged(`daily, ${name}`, 'lobby', [dayMissionLayer], (scene) => {
    g_config.init_parameter(205);
    g_the_global_data.set_curr_scene(SCENE_ROOM);
    // An empty scene under the name that belongs to game 314, the one game in the room data set
    // next.
    stage.defineScene('GameScene314', () => ({ name: 'Canvas' }));
    g_the_global_data._vector_room_data = [fill(struct_room_data, { _int_game_id: 314 })];
    const panel = scene.getComponentBelow(DayMissionLayer)!;
    const gold = [1000, 2000, 3000, 5000, 8000];
    panel.m_pSignNode.on_http_signinfo(
      null,
      webReply({ sign_today: Number(isSigned), sign_count: days, gold }),
    );
    panel.ShowLayer(true);
    if (!isMiniGame) return;
    // One of the two is a component, whose node has to be switched, and the other is a node
    // already.
    for (const row of [panel.m_pDiBaoNode.node, panel.m_pGZHNode]) row.active = true;
    panel.m_pWXShareNode.node.active = false;
    panel.on_http_gamelist(null, webReply(games));
    panel.m_pDiBaoNode.on_http_dibaoinfo(null, webReply({ timesStart: 1 }));
  });
}

export default [
  daily('third day', 2, false),
  daily('signed on the third day', 3, true),
  daily('first day', 0, false),
  daily('second week, signed', 12, true),
  daily('mini game', 7, false, true),
];
