/*
 * Drives the popups on a test stage with simulated time, taps and presses of the back key. Every
 * test gets a new stage, but the game room, the notification centre and the remembered nicknames
 * are shared by the module, so tests that fill the room or subscribe tidy up at their end.
 */
import { beforeEach, expect, test } from 'vitest';
import { MSG_AGREE_DISSMISS_TABLE, MSG_CANCEL_DISSMISS_TABLE } from '../../base/class_global_data';
import { CMD_GF_ReqDissTableInfo } from '../../base/GlobalFrame';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import { g_the_game_room } from '../../base/room/class_game_room';
import { tagUserDataEx } from '../../base/room/People';
import { backKey } from '../../base/screen/backKey';
import type { NodeData } from '../../engine';
import { testStage } from '../../engine/testing';
import { wholeScreen } from '../../Public/popupNodes';
import { DialogLayer } from './DialogLayer';
import { dialogLayer } from './DialogLayer.prefab';
import { DissRoomLayer } from './DissRoomLayer';
import { dissRoomLayer } from './DissRoomLayer.prefab';
import { GameRankLayer } from './GameRankLayer';
import { gameRankLayer } from './GameRankLayer.prefab';

let stage: ReturnType<typeof testStage>;
beforeEach(() => {
  stage = testStage();
});

const voteOf = (curWaitTime: number) =>
  fill(CMD_GF_ReqDissTableInfo, { curWaitTime, totalWaitTime: 120, dissChairID: 2 });

// The second vote arrives while the first still counts. It must leave one countdown: two side by
// side would bring 3 down to 1 within the first second.
test('the seconds of a vote run on while it is hidden, and stop at 0', () => {
  const vote = stage.show(dissRoomLayer).getComponent(DissRoomLayer)!;
  const shown = () => vote.clockTxt.text;
  vote.SetDissInfo(voteOf(9));
  stage.run(0.5);
  vote.SetDissInfo(voteOf(3));
  expect([shown(), vote.m_pDissInfo.dissChairID]).toEqual(['3', 2]);
  const seconds = [1, 2, 3, 4].map(() => {
    stage.run(1);
    return shown();
  });
  expect(seconds).toEqual(['2', '1', '0', '0']);
  // The timer was removed at 0, so a new vote has to start it again. One step of 45 seconds then
  // reaches the tick as a single elapsed time: 60 - 45 = 15.
  vote.SetDissInfo(voteOf(60));
  stage.step(45);
  expect(shown(), 'after a sleep').toBe('15');
});

test('the two answers of a vote are posted', () => {
  const vote = stage.show(dissRoomLayer).getComponent(DissRoomLayer)!;
  const posted: string[] = [];
  // An empty node that owns both subscriptions and is destroyed at the end.
  const observer = stage.show({});
  for (const name of [MSG_AGREE_DISSMISS_TABLE, MSG_CANCEL_DISSMISS_TABLE]) {
    NotificationCenter.addObserver(name, observer, () => posted.push(name));
  }
  vote.node.active = true;
  // Without the scene's permission the buttons are inactive, and a tap on one throws.
  expect(() => stage.tap('DissRoomLayer/Image_Dialog/Button_Yes')).toThrow();
  vote.m_pBtnYes.active = true;
  vote.m_pBtnNo.active = true;
  // A vote neither closes the panel nor hides the buttons, so the second tap still lands.
  stage.tap('DissRoomLayer/Image_Dialog/Button_Yes');
  stage.tap('DissRoomLayer/Image_Dialog/Button_No');
  expect(posted).toEqual([MSG_AGREE_DISSMISS_TABLE, MSG_CANCEL_DISSMISS_TABLE]);
  observer.destroy();
});

test('the rank panel lists the scores from the best one down', () => {
  const rank = stage.show(gameRankLayer(4)).getComponent(GameRankLayer)!;
  g_the_game_room._map_user_data_ex.add(1, fill(tagUserDataEx, { utf8nick: '听雨' }));
  const rows = () =>
    rank.m_pGameRankNode.flatMap((row, i) =>
      row.active ? `${rank.m_pTextNick[i].text} ${rank.m_pTextWinLose[i].text}` : [],
    );
  // The index serves as user id: 0 has -3, 1 has 5 and 2 has 0. Just id 1 has a name in the room;
  // the others get the general one. The fourth row stays inactive and is left out.
  rank.SetRankInfo([-3, 5, 0].map((lScore, dwUserID) => ({ dwUserID, lScore })));
  expect(rows()).toEqual(['听雨 +5', 'WNPlayer 0', 'WNPlayer -3']);
  // An empty list leaves the former ranking in place.
  rank.SetRankInfo([]);
  expect(rows()).toHaveLength(3);
  // This empties the room, but nicknameOf still remembers the name of user 1 for later tests in
  // this file.
  g_the_game_room._map_user_data_ex.clear();
});

test('the rank button stands beside the plate of the room, however long its line is', () => {
  const plate: NodeData = { name: 'plate', align: { left: 24, top: 18 }, size: [252, 76] };
  const scene = stage.show({ name: 'Canvas', align: wholeScreen, children: [plate, gameRankLayer(4)] });
  const rank = scene.getComponentBelow(GameRankLayer)!;
  rank.standBeside(scene.child('plate'));
  // The first width checks the place taken at the call, the second that the button follows a
  // change of size. The 12 is the gap in GameRankLayer.
  for (const width of [252, 400]) {
    scene.child('plate').width = width;
    const [{ x, y, height }, button] = [scene.child('plate'), rank.m_pRankBtnNode].map(
      (node) => node.worldBox,
    );
    expect(button.x).toBe(x + width + 12);
    expect(button.y + button.height / 2).toBe(y + height / 2);
  }
});

test('the rank panel always comes back to its place, however fast the taps', () => {
  const rank = stage.show(gameRankLayer(4)).getComponent(GameRankLayer)!;
  const { m_pRankBg: panel, m_pRankBtnNode: button, m_vBig: home } = rank;
  const place = () => [panel.x, panel.y, panel.scale];
  // Loading folds the panel without animation and leaves the button invisible until
  // showRankBtnNode.
  expect([panel.scale, button.opacity]).toEqual([0, 0]);
  rank.showRankBtnNode(true);
  // Opening is interrupted after 0.07 seconds, and the closing after another 0.05. The last
  // request has to win and end exactly at home, not where the interrupted movement stood.
  rank.showLayer(true);
  stage.run(0.07);
  stage.tap('GameRankLayer/panel/closeBtn');
  stage.run(0.05);
  rank.showLayer(true);
  stage.run(0.3);
  expect(place()).toEqual([home.x, home.y, 0.7]);
  rank.showLayer(false);
  stage.run(0.3);
  expect(place()).toEqual([button.x, button.y, 0]);
  rank.showLayer(true, false);
  expect(place()).toEqual([home.x, home.y, 0.7]);
  // The first press folds the panel and is consumed; the second finds nothing to close, although
  // the folding still runs.
  expect([backKey.press(), backKey.press()]).toEqual([true, false]);
  stage.run(0.3);
  expect(place()).toEqual([button.x, button.y, 0]);
  rank.showLayer(true, false);
  // Hiding the button also folds the open panel, at once and without any time passing.
  rank.showRankBtnNode(false);
  expect([panel.scale, button.scale]).toEqual([0, 0]);
});

test('a dialog calls the handler of the pressed button once, which may ask again', () => {
  const dialog = stage.show(dialogLayer).getComponent(DialogLayer)!;
  const said: string[] = [];
  // Both answers note themselves and then run the same follow-up, which does nothing by default.
  const ask = (text: string, then = () => {}) => {
    const say = (answer: string) => () => {
      said.push(answer);
      then();
    };
    dialog.ShowDialogLayer(text, '继续游戏', '申请解散', {}, say('stay'), {}, say('go'));
  };
  ask('是否申请解散房间?', () => ask('再问一次？'));
  expect(stage.text('DialogLayer/panel/second')).toBe('申请解散');
  expect(backKey.press(), 'the scene decides what leaving means here').toBe(false);
  // The second button calls 'go', whose follow-up asks again from within the handler. The new
  // question must survive the closing of the old one.
  stage.tap('DialogLayer/panel/second');
  stage.run(1);
  expect(stage.text('DialogLayer/panel/view')).toBe('再问一次？');
  stage.tap('DialogLayer/panel/first');
  stage.run(1);
  expect(said).toEqual(['go', 'stay']);
  expect(dialog.node.active).toBe(false);
});
