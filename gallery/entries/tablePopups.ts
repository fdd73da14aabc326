/*
 * Poses two panels over a table: the vote to dissolve a room and the ranking of the players. Each
 * is found in the staged scene, given made-up data and shown. The ranking takes its names from the
 * shared game room, which is filled first.
 */
import { CMD_GF_ReqDissTableInfo } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { tagUserDataEx } from '../../src/base/room/People';
import { DissRoomLayer } from '../../src/table/popups/DissRoomLayer';
import { dissRoomLayer } from '../../src/table/popups/DissRoomLayer.prefab';
import { GameRankLayer } from '../../src/table/popups/GameRankLayer';
import { gameRankLayer } from '../../src/table/popups/GameRankLayer.prefab';
import { staged } from '../staged';

const names = ['听雨', '南山客', '一只特别爱打麻将的大熊猫', '清风明月', 'WWWWWWWWWWWWWWWW'];

const vote = (name: string, others: number, canVote: boolean) =>
  staged(`dissolve vote, ${name}`, 'mahjong', [dissRoomLayer], (scene) => {
    const layer = scene.getComponentBelow(DissRoomLayer)!;
    const info = { curWaitTime: 118, dissChairID: 0, totalWaitTime: 120 };
    // Comes before the buttons and the message are set, so that the values of the entry are the
    // ones that last.
    layer.SetDissInfo(fill(CMD_GF_ReqDissTableInfo, info));
    layer.node.active = true;
    layer.m_pBtnYes.active = canVote;
    layer.m_pBtnNo.active = canVote;
    const asks = `【${names[3]}】申请解散房间，请等待其他玩家选择。超过120秒未选择，则默认同意。\n\n`;
    // The first player has agreed and the rest are still to choose: with two others, 听雨 agrees and
    // 南山客 is waited for.
    const votes = names.slice(0, others).map((name, i) => `【${name}】${i ? '等待选择' : '同意解散'}\n\n`);
    layer.m_pTxtMsg.text = asks + votes.join('');
  });

const scores = [128, -46, 123456789, 0, -123456789];

const rank = (name: string, players: number, chairs: number) =>
  staged(`rank panel, ${name}`, 'mahjong', [gameRankLayer(chairs)], (scene) => {
    const layer = scene.getComponentBelow(GameRankLayer)!;
    // The index doubles as the user id and as the place in `names`, so id 2 has 123456789. There
    // can be no more players than scores.
    const users = scores.slice(0, players).map((lScore, dwUserID) => ({ dwUserID, lScore }));
    for (const { dwUserID } of users) {
      const user = fill(tagUserDataEx, { utf8nick: names[dwUserID] });
      // The rows for `SetRankInfo` hold just ids and scores, so the names must be in the room
      // before.
      g_the_game_room._map_user_data_ex.add(dwUserID, user);
    }
    layer.showRankBtnNode(true);
    layer.showLayer(true);
    layer.SetRankInfo(users);
  });

export default [
  vote('to answer', 2, true),
  vote('five players, waiting', 4, false),
  rank('three players', 3, 4),
  rank('five players', 5, 5),
];
