/*
 * Shows the broadcast history, empty and full, and the banner that runs over a table. `history`
 * opens the layer and then adds its lines one by one, in the order of the list, while the banner
 * entry calls `show` twice in a row on one component.
 */
import { struct_broadcast_data } from '../../src/base/globalData/lobbyRecords';
import { fill } from '../../src/base/record';
import { BroadcastLayer } from '../../src/Public/broadcasts/BroadcastLayer';
import { broadcastLayer } from '../../src/Public/broadcasts/BroadcastLayer.prefab';
import { GameBroadcast } from '../../src/Public/broadcasts/GameBroadcast';
import { gameBroadcast } from '../../src/Public/broadcasts/GameBroadcast.prefab';
import { staged } from '../staged';

const long =
  '《健康游戏忠告》抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';
/**
 * Lines of user 0 have no name. The others try a very wide name, a long one and short and long
 * texts.
 */
const chats: [user: number, name: string, text: string][] = [
  [7, '清风明月', '今晚八点打两圈，差一位，来吗？'],
  [0, '', long],
  [12, 'WWWWWWWWWWWWWWWWWWWWWWWW', 'ok'],
  [3, '南山客', '恭喜发财！'],
  [4, '一只特别爱打麻将的大熊猫', long],
  [5, '听雨', '有人一起打过炸吗？'],
  [0, '', '服务器将于今晚维护'],
];

const history = (name: string, lines: typeof chats) =>
  staged(`broadcast history, ${name}`, 'lobby', [broadcastLayer], (scene) => {
    const layer = scene.getComponentBelow(BroadcastLayer)!;
    // With an empty list the loop below does nothing, so the opened layer is shown bare.
    layer.ShowLayer(true);
    for (const [_int_numid, _str_nickname, _str_msg] of lines) {
      // The user's number doubles as the number of the face, so different users ask for different
      // faces.
      const chat = { _int_numid, _int_faceid: _int_numid, _str_nickname, _str_msg };
      layer.AddMessage(fill(struct_broadcast_data, chat));
    }
  });

export default [
  history('empty', []),
  history('full', chats),
  staged('broadcast over a table', 'mahjong', [gameBroadcast], (scene) => {
    const banner = scene.getComponentBelow(GameBroadcast)!;
    banner.show('【系统消息】服务器将于今晚维护', true);
    banner.show('清风明月 说：今晚八点打两圈，差一位，来吗？', false);
  }),
];
