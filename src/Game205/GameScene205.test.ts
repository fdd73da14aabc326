/*
 * Drives the whole table as a server and a finger would: messages go in through `say` or the line,
 * touches through the stage, and the checks read nodes, shared data or the last message sent. By
 * default a hand is under way with the user in chair 1, which appears as view 2. Tests that need
 * another status, room or chair seat the user again with `sitAt`. The game data is one shared
 * object, so what a test leaves there can reach the next one unless it is reset.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import {
  CMD_GR_TableStatus,
  CMD_GR_UserScore,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_TABLE_STATUS,
  SUB_GR_USER_SCORE,
} from '../base/CMD_Game';
import { g_the_global_data, MSG_MUSIC_VOLUME_UPDATE } from '../base/class_global_data';
import { tagUserData, US_LOOKON, US_PLAY, US_READY, US_SIT } from '../base/GlobalDef';
import {
  CMD_GF_DiamondFee,
  GS_FREE,
  GS_PLAYING,
  MDM_GF_FRAME,
  SUB_GF_DIAMOND_FEE,
  SUB_GF_USER_READY,
} from '../base/GlobalFrame';
import { NotificationCenter } from '../base/NotificationCenter';
import { fill, type WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { tagUserDataEx } from '../base/room/People';
import { changes } from '../base/room/testing';
import type { FarEnd } from '../base/socket/testing';
import { canBeTouched, heard, Label, Sprite, sounds } from '../engine';
import type { testStage } from '../engine/testing';
import { INVALID_BYTECHAIR } from '../mahjong/tableRecords';
import { inHand, someTiles as tiles } from '../mahjong/testing/inHand';
import { isOver, picture, sitAt, talkNonsense } from '../table/testing';
import { AudioUtils } from './AudioUtils';
import { g_GameData } from './common/GameClientData';
import { PlayerAction } from './common/GameData';
import * as ids from './common/GameMessage';
import { GameScene205 } from './GameScene205';
import { scene as gameScene205 } from './GameScene205.prefab';

/**
 * The helpers further down read these variables when they are called. A test that builds another
 * table assigns them anew, and the helpers then act on that table.
 */
let stage: ReturnType<typeof testStage>;
let line: FarEnd;
let scene: GameScene205;
let say: (sub: number, record?: WireRecord) => void;
let comeBack: ReturnType<typeof inHand>['comeBack'];

beforeEach(() => {
  // Forgets the players of the last test.
  g_GameData.m_UserData.fill(new tagUserData());
  ({ stage, line, scene, say, comeBack } = inHand(GameScene205, gameScene205, 16));
});

/**
 * Chairs run from 0 to 2, so 3 is the first number beyond them. The counts are probed in the same
 * way: 18 tiles where a hand holds at most 17, 6 melds, and 255 as the highest value of a byte.
 */
const chair = { nChair: 3 };
test.each<[name: string, sub: number, record?: WireRecord]>([
  ['the hand of a missing chair', ids.ASS_HAND_MAH2, fill(ids.CMD_S_HandMah2, { ...chair, nCount: 5 })],
  ['a discard of a missing chair', ids.ASS_PLAYING_MAH, fill(ids.CMD_S_PlayingMah, { ...chair, bMah: 0x11 })],
  [
    'discards of a missing chair',
    ids.ASS_PLAYED_MAH,
    fill(ids.CMD_S_PlayedMah, { ...chair, nCount: 1, bMah: tiles(30) }),
  ],
  ['melds of a missing chair', ids.ASS_COMBO_MAH, fill(ids.CMD_S_ComboMah, { nChair: 255, nCount: 1 })],
  [
    'tiles laid out by a missing chair',
    ids.ASS_TAN_MAH,
    fill(ids.CMD_TanMah, { ...chair, nCount: 1, bMah: tiles(20) }),
  ],
  [
    'a tile to lay out of a missing chair',
    ids.ASS_WAIT_TAN_MAH,
    fill(ids.CMD_S_WaitTanMah, { ...chair, bMah: 0x41 }),
  ],
  [
    'a hand won by a missing chair',
    ids.ASS_HU_MAH,
    fill(ids.CMD_S_HuMah, { ...chair, nCount: 17, bMah: tiles(17) }),
  ],
  ['a missing chair as banker', ids.ASS_BANKER, fill(ids.CMD_S_Banker, { nBanker: 3 })],
  ['the turn of a missing chair', ids.SUB_S_CLOCK, fill(ids.CMD_S_Clock, { ...chair, nID: 1, nSec: 9 })],
  ['a hand too large', ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 18, bMah: tiles(17) })],
  ['backs too many', ids.ASS_HAND_MAH2, fill(ids.CMD_S_HandMah2, { nCount: 18, nChair: 0 })],
  ['melds too many', ids.ASS_COMBO_MAH, fill(ids.CMD_S_ComboMah, { nCount: 6, nChair: 0 })],
  ['open hands too large', ids.ASS_MING_MAH, fill(ids.CMD_S_MingMah, { nCount: [18, 99, 255] })],
  [
    'offers too many',
    ids.ASS_ACTION_POWER,
    fill(ids.CMD_S_ActionPower, { dwActionType: PlayerAction.AT_BKONG, nKong: 255 }),
  ],
  ['hints too many', ids.ASS_JIAO_INFO2, fill(ids.CMD_S_JiaoInfo2, { nJiao: 200 })],
  ['a message that the game does not have', 9999],
])('%s: nothing changes', (_, sub, record) => {
  // Comparing the whole picture also catches a message that is refused only after it has changed
  // part of the table.
  const before = picture(scene);
  say(sub, record);
  expect(picture(scene)).toEqual(before);
});

// The list unfolds by itself when the missions arrive. A gift folds it by scale, so the check
// reads the scale and not whether the node is active.
test('the list of missions makes room for a gift that comes early', () => {
  say(ids.ASS_MISSION_INFO2, fill(ids.CMD_S_MissionInfo2, { nTSJGift: 1 }));
  stage.run(0.5);
  const list = scene.m_pMissionNode.node;
  expect(list.scale).toBe(1);
  say(ids.ASS_GET_GIFT, fill(ids.CMD_S_GetGift, { chair: 1, gift: 1 }));
  stage.run(0.5);
  expect(list.scale).toBe(0);
});

// The button unfolds the list before the table is cleared. In the next hand the node is active
// again but at scale 0, and its button remains as the way to open it.
test('the list of missions that was open when the user got ready is folded in the next hand', () => {
  const missions = () => say(ids.ASS_MISSION_INFO3, fill(ids.CMD_S_MissionInfo2, { nTSJGift: 1 }));
  missions();
  stage.tap('Canvas/ButtonMission');
  stage.run(1);
  scene.Clear();
  missions();
  stage.run(1);
  const { active, scale } = scene.m_pMissionNode.node;
  expect([active, scale, scene.child('ButtonMission').active]).toEqual([true, 0, true]);
});

// Each own chair places the other two players at different views, so one chair would not prove the
// layout for all.
test.each([0, 1, 2])('the list of missions covers no tile and no clock, as seen from chair %i', (own) => {
  const { stage, scene, say, others } = sitAt(GameScene205, gameScene205, US_PLAY, {}, own);
  for (const nChair of others) say(ids.ASS_HAND_MAH2, fill(ids.CMD_S_HandMah2, { nCount: 16, nChair }));
  // Fills every seat with 30 discards and 20 laid-out tiles, so that the rows reach as far as they
  // can in this check.
  for (const nChair of scene.chairs) {
    say(ids.ASS_PLAYED_MAH, fill(ids.CMD_S_PlayedMah, { nChair, nCount: 30, bMah: tiles(30) }));
    say(ids.ASS_TAN_MAH, fill(ids.CMD_TanMah, { nChair, nCount: 20, bMah: tiles(20) }));
  }
  say(ids.SUB_S_CLOCK, fill(ids.CMD_S_Clock, { nID: 1, nSec: 15, nChair: own }));
  say(ids.ASS_MISSION_INFO2, fill(ids.CMD_S_MissionInfo2, { nTSJGift: 1 }));
  stage.run(1);
  // Discards that are fully transparent take up no visible room and are left out.
  const needed = scene.players.flatMap(({ m_pMahNode: seat }) => [
    ...seat.m_pImgHandMah,
    ...seat.m_pImgTanMah,
    ...seat.m_pImgPlayedMah.filter(({ opacity }) => opacity > 0),
  ]);
  const list = scene.m_pMissionNode.node;
  expect(list.scale).toBe(1);
  // The nodes have different parents, so their boxes are compared in world coordinates. The paths
  // make a failure name the tiles that are covered.
  const covered = [...needed, scene.m_pClockNode.node].filter(
    ({ activeInHierarchy, worldBox }) => activeInHierarchy && isOver(worldBox, list.worldBox),
  );
  expect(covered.map(({ path }) => path)).toEqual([]);
});

/** The user may discard a tile that leaves the hand ready, and raises it. */
function raiseReadyDiscard() {
  // The hand comes first, then the right to discard, then the hint that discarding 0x11 leaves one
  // tile to win on. Raising 0x11 last lets the scene find that hint, and the short step gives it
  // time to show the panel.
  say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 17, bMah: tiles(17) }));
  say(ids.ASS_ACTION_POWER, fill(ids.CMD_S_ActionPower, { bCanPlay: 1, dwActionType: PlayerAction.AT_TING }));
  say(ids.ASS_JIAO_INFO2, fill(ids.CMD_S_JiaoInfo2, { nJiao: 1, bMah: [0x11], nTingCount: [1] }));
  scene.players[2].m_pMahNode.HandMahUpArry([0x11], 1);
  stage.step(0.1);
}

test('what the hand would win on is shown beside the tiles that were laid out', () => {
  const { m_pMahNode } = scene.players[2];
  m_pMahNode.TanMahSet(2, tiles(14), 14);
  raiseReadyDiscard();
  expect(scene.m_pImgHuTipBack!.active).toBe(true);
  const covered = m_pMahNode.m_pImgTanMah.filter(
    ({ active, worldBox }) => active && isOver(scene.m_pImgHuTipBack!.worldBox, worldBox),
  );
  expect(covered).toEqual([]);
});

// Depends on the place that the scene gives to the south gift node. The children are compared one
// by one, since any of them could reach over the panel.
test('what the hand would win on stays in sight when the user gets a gift', () => {
  raiseReadyDiscard();
  say(ids.ASS_GET_GIFT, fill(ids.CMD_S_GetGift, { chair: 1, gift: 2 }));
  stage.run(2.5);
  const gift = scene.m_pGetGiftNode[2].node;
  expect([gift.active, scene.m_pImgHuTipBack!.active]).toEqual([true, true]);
  const covering = gift.children.filter(({ worldBox }) => isOver(worldBox, scene.m_pImgHuTipBack!.worldBox));
  expect(covering).toEqual([]);
});

// Later children are drawn in front, so a higher index means that the room's rules cover the
// arrow.
test('the mark of the newest discard hops behind the rules of friends, which it reaches over many discards', () => {
  const names = scene.node.children.map(({ name }) => name);
  expect(names.indexOf('ImageRoomInfoBack')).toBeGreaterThan(names.indexOf('diamond_arrow'));
});

// The user's own count is the middle one, 17. Laying that hand open must take the panel away
// although the tile was raised just before.
test('what the hand would win on is no longer shown when it lies open', () => {
  const panel = () => scene.m_pImgHuTipBack!.active;
  raiseReadyDiscard();
  expect(panel()).toBe(true);
  const hands = { bMah: [tiles(17), tiles(17), tiles(17)], nCount: [16, 17, 16] };
  say(ids.ASS_MING_MAH, fill(ids.CMD_S_MingMah, hands));
  stage.step(0.1);
  expect(panel()).toBe(false);
});

// Three ways in which a hand ends: by its result, by a table status after a new connection, and by
// entering the scene afresh.
test.each([
  ['is over', () => say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd())],
  [
    'was over before the line came back',
    () => {
      // This `say` hides the outer one, because after the return messages arrive on the new line.
      const { show, say } = comeBack();
      show(GS_PLAYING, new Uint8Array(129));
      say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 4, bMah: [0x11, 0x41, 0x42, 0x43] }));
    },
  ],
  ['was left', () => ({ stage, scene } = inHand(GameScene205, gameScene205, 16))],
])('when a hand %s, a raised tile no longer shows what it would have won on', (_, end) => {
  raiseReadyDiscard();
  end();
  // Raises the same tile once more. It must count as raised, 0x11, while the panel stays away,
  // which shows that the old hint was forgotten and not merely hidden.
  scene.ownTiles.HandMahUpArry([0x11], 1);
  stage.step(0.1);
  expect([scene.raisedTile, scene.m_pImgHuTipBack!.active]).toEqual([0x11, false]);
});

// The message asks for 3 seconds. At 2.9 no tile of the hand may be seen, and at 3.1 all 16 must
// be there together instead of being dealt one after another.
test('a hand without winds that was laid open as it was dealt is there again at once, whole', () => {
  scene.Clear();
  say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 16, bMah: tiles(16) }));
  say(ids.ASS_WF_MAH, fill(ids.CMD_S_WFMah, { nChair: 1, nCount: 16, bMah: tiles(16), nSec: 3 }));
  const seen = () => scene.ownTiles.m_pImgHandMah.filter((tile) => tile.activeInHierarchy && tile.visible);
  stage.run(2.9);
  expect(seen()).toHaveLength(0);
  stage.run(0.2);
  expect(seen()).toHaveLength(16);
});

// Three kinds of message tell of the same wins: the state, the tiles and the result. Two calls in
// all prove that no winner is announced twice.
test('two win on one discard: both are called, and their tiles seen', () => {
  const called = vi.spyOn(AudioUtils, 'PlayHuEffect');
  say(ids.ASS_HU_STATE, fill(ids.CMD_S_HuState, { bHu: [3, 3, 0] }));
  for (const nChair of [0, 1])
    say(ids.ASS_HU_MAH, fill(ids.CMD_S_HuMah, { nChair, nCount: 17, bMah: tiles(17) }));
  say(
    ids.SUB_S_GAMEEND,
    fill(ids.CMD_S_GameEnd, { dwHuType: [1, 1, 0], nWinLoseGold: [4, 4, -8], nLoser: 2 }),
  );
  const winners = [0, 1].map((chair) => scene.seatAt(chair)!);
  const words = scene.m_pAniNode.node.children.filter(({ name }) => name === 'hu');
  // The order matters here: the words must stand at the centres of chairs 0 and 1 in turn.
  expect(words.map(({ x, y }) => ({ x, y }))).toEqual(winners.map(({ centre }) => centre));
  expect(called).toHaveBeenCalledTimes(2);
  called.mockRestore();
  const open = winners.map(
    ({ m_pMahNode }) => m_pMahNode.m_pImgMingMah.filter(({ active }) => active).length,
  );
  // Chair 0 lies open with 17 tiles. Chair 1 is the user, and there a single tile of the open row
  // is active.
  expect(open).toEqual([17, 1]);
  expect(winners.map(({ m_pHeadNode }) => m_pHeadNode.m_pImgHu.active)).toEqual([true, true]);
});

// Runs over all views with both values, because the mark has another picture and width for each. A
// width kept from the previous word would fail the first check, a mark set too close to the tiles
// the second.
test('how a player has won is shown beside all tiles that they have laid out, each word in its own width', () => {
  const many = 20;
  for (const { m_pHeadNode, m_pMahNode } of scene.players) {
    m_pMahNode.TanMahSet(m_pMahNode.viewChair, tiles(many), many);
    const rows = m_pMahNode.m_pImgTanMah.filter(({ active }) => active);
    expect(rows).toHaveLength(many);
    const marks = [m_pHeadNode.m_pImgHu, m_pMahNode.m_pImgArrow];
    for (const value of [INVALID_BYTECHAIR, 1]) {
      for (const widget of [m_pHeadNode, m_pMahNode]) widget.ShowHu(value);
      expect(marks[0].width).toBe(marks[0].getComponent(Sprite)!.picture!.width);
      for (const mark of marks.filter(({ active }) => active)) {
        expect(rows.some((tile) => isOver(mark.worldBox, tile.worldBox))).toBe(false);
      }
    }
  }
});

// User 12 sits in chair 2, so the amount has to appear in row 2 of a result that is already open.
test('the result tells the gold that is booked after it came', () => {
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  const score = fill(CMD_GR_UserScore, { dwUserID: 12 });
  score.UserScore.lGold = 4321;
  line.say(MDM_GR_USER, SUB_GR_USER_SCORE, score);
  const gold = scene.m_pEndLayer.node.child('ImageBack/EndNodePanel/2/HeadNodeUI/head/money/TextGold');
  expect(gold.getComponent(Label)!.text).toBe('4321');
});

// The three offered tiles are at 14 to 16. Touching 16 takes it out of the choice, so the OK
// button goes. After any of the four endings the next offer must start with the full set, with the
// button there again without a touch.
test.each([
  ['was given up', () => stage.tap('Canvas/ImageTanBack/ButtonTanCancel')],
  ['ran out of time', () => say(ids.ASS_ACTION_POWER, new ids.CMD_S_ActionPower())],
  ['was left to the server', () => scene.ActionTuoGuan()],
  ['ended with the hand', () => scene.endHand()],
])('a choice that %s is closed, and the next set can be laid out as it stands', (_, end) => {
  const bTing = [0x45, 0x46, 0x47];
  const power = { dwActionType: PlayerAction.AT_TAN1, bTing, nTing: 3 };
  const choose = () => {
    say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 17, bMah: [...tiles(14), ...bTing] }));
    say(ids.ASS_ACTION_POWER, fill(ids.CMD_S_ActionPower, power));
    stage.run(1);
    stage.tap('Canvas/ActionNode/ButtonTan');
    return scene.child('ImageTanBack/ButtonTanOK');
  };
  const button = choose();
  const { ownTiles } = scene;
  ownTiles.onTouchStart({ point: ownTiles.m_pImgHandMah[16].toWorld() });
  expect(button.active).toBe(false);
  end();
  expect(scene.m_pImgTanBack.node.active).toBe(false);
  expect(choose().active).toBe(true);
});

/** Offers to lay out one of the three last tiles of the hand. */
function offerSingleTiles() {
  const bTing = [0x45, 0x46, 0x47];
  const power = { bCanPlay: 1, dwActionType: PlayerAction.AT_TAN2, bTing, nTing: 3 };
  say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 17, bMah: [...tiles(14), ...bTing] }));
  say(ids.ASS_ACTION_POWER, fill(ids.CMD_S_ActionPower, power));
  stage.run(1);
}
/**
 * Start and end share one point, which makes it a tap and not a drag. With the hand from
 * offerSingleTiles, places 14, 15 and 16 hold 0x45, 0x46 and 0x47.
 */
function tapTile(at: number) {
  const finger = { point: scene.ownTiles.m_pImgHandMah[at].toWorld(), isLifted: true };
  scene.ownTiles.onTouchStart(finger);
  scene.ownTiles.onTouchEnd(finger);
}

// A tile raised earlier must not be taken for the choice: place 15 is touched last, so 0x46 is
// sent.
test.each([
  ['the same one', 15],
  ['another offered one', 14],
  ['one that is not offered', 3],
])('the touched tile is laid out, also if %s was raised before', (_, raised) => {
  offerSingleTiles();
  tapTile(raised);
  stage.tap('Canvas/ActionNode/ButtonTan');
  tapTile(15);
  // The first four bytes are the action with the lowest byte first: 8 * 256 = 2048, the laying out
  // of a single tile. The fifth byte is the tile.
  expect([line.last.sub, ...line.last.body]).toEqual([ids.ASS_ACTION, 0, 8, 0, 0, 0x46]);
});

// The first touch already sends the choice. The same finger then slides upwards by three tile
// heights, and none of these moves may act on the hand: a discard would replace the last message,
// and a raised tile would be other than 0.
test('the finger that chooses a tile to lay out neither discards nor raises one when it slides on', () => {
  offerSingleTiles();
  stage.tap('Canvas/ActionNode/ButtonTan');
  const tile = scene.ownTiles.m_pImgHandMah[15];
  const { x, y } = tile.toWorld();
  const finger = { point: { x, y }, isLifted: true };
  scene.ownTiles.onTouchStart(finger);
  for (; finger.point.y < y + 3 * tile.height; finger.point.y += 5) scene.ownTiles.onTouchMove(finger);
  scene.ownTiles.onTouchEnd(finger);
  expect([line.last.sub, scene.raisedTile]).toEqual([ids.ASS_ACTION, 0]);
});

// The answer of the server is left out on purpose. The hand therefore still shows the tile, and a
// discard by one of the later taps would become the last message.
test('taps on the chosen tile discard no other one of its kind before the server has answered', () => {
  offerSingleTiles();
  stage.tap('Canvas/ActionNode/ButtonTan');
  for (let tap = 0; tap < 4; tap++) tapTile(15);
  expect(line.last.sub).toBe(ids.ASS_ACTION);
});

// The choice starts on the old line. On the new one, taps made before the table status arrives
// must not decide the outcome: after `show` the button has to be pressed again, and place 15 gives
// 0x46, not the 0x45 of place 14.
test('a choice of tiles that the line has interrupted begins again with its button, when the table is back', () => {
  offerSingleTiles();
  stage.tap('Canvas/ActionNode/ButtonTan');
  const { line: newLine, show } = comeBack();
  stage.tap('Canvas/ActionNode/ButtonTan');
  tapTile(14);
  show(GS_PLAYING, new Uint8Array(129));
  stage.tap('Canvas/ActionNode/ButtonTan');
  tapTile(15);
  expect([newLine.last.sub, ...newLine.last.body]).toEqual([ids.ASS_ACTION, 0, 8, 0, 0, 0x46]);
});

// The offer must neither open the buttons nor set the right to discard. After the result an
// onlooker gets the button to close it in place of the one for the next hand.
test('an onlooker is offered nothing, and can close the result of a friend table', () => {
  ({ scene, say } = sitAt(GameScene205, gameScene205, US_LOOKON, { _int_station: 5 }));
  say(ids.ASS_ACTION_POWER, fill(ids.CMD_S_ActionPower, { bCanPlay: 1, dwActionType: PlayerAction.AT_HU }));
  expect([scene.m_pActionNode.active, scene.data.m_bCanPlay]).toEqual([false, 0]);
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  const { m_pBtnClose, m_pBtnReady } = scene.m_pEndLayer;
  expect([m_pBtnClose.active, m_pBtnReady.active]).toEqual([true, false]);
});

// The closed layer has to open again for the bill, without a touch by the onlooker.
test('a bill that comes after an onlooker has closed the last result is shown at once', () => {
  ({ stage, scene, say } = sitAt(GameScene205, gameScene205, US_LOOKON, { _int_station: 5 }));
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  stage.run(2);
  stage.tap('Canvas/EndLayer/ImageBack/ButtonClose');
  stage.run(1);
  say(ids.SUB_S_GAMEEND3, new ids.CMD_S_GameEnd3());
  stage.run(1);
  const { node, m_pBtnDiss } = scene.m_pEndLayer;
  expect([node.active, m_pBtnDiss.active]).toEqual([true, true]);
});

// Here the bill arrives before the result of the last hand. The result then offers the way back to
// the bill instead of a next hand, and that button leads to the one for leaving.
test('of friends who have read their bill, the last result leads back there and to no other hand', () => {
  ({ stage, scene, say } = sitAt(GameScene205, gameScene205, US_PLAY, { _int_station: 5 }));
  say(ids.SUB_S_GAMEEND3, new ids.CMD_S_GameEnd3());
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  const { m_pBtnBill, m_pBtnDiss, m_pBtnReady } = scene.m_pEndLayer;
  expect([m_pBtnReady.active, m_pBtnBill.active]).toEqual([false, true]);
  stage.run(2);
  stage.tap(m_pBtnBill.path);
  expect(m_pBtnDiss.active).toBe(true);
});

// The clock message comes while the table is still free. The start of the hand must not clear it,
// so all 15 seconds remain.
test('the first turn is timed, also where its clock comes before the hand begins', () => {
  const { scene, say, show } = sitAt(GameScene205, gameScene205, US_READY);
  show(GS_FREE, new Uint8Array(129));
  say(ids.SUB_S_CLOCK, fill(ids.CMD_S_Clock, { nID: 1, nSec: 15, nChair: 1 }));
  say(ids.SUB_S_GAMESTART);
  expect([scene.m_pClockNode.node.active, scene.m_pClockNode._int_timer]).toEqual([true, 15]);
});

// No button is pressed between the two hands; the dice message alone has to remove the fee.
test('the fee of the first hand is gone with its result, also if the next one does not wait for 准备', () => {
  const { line, scene, say } = sitAt(GameScene205, gameScene205, US_PLAY, { _int_station: 5 });
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  line.say(MDM_GF_FRAME, SUB_GF_DIAMOND_FEE, new CMD_GF_DiamondFee());
  expect(scene.m_pEndLayer.m_pImgDiamondFee.active).toBe(true);
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  expect(scene.m_pEndLayer.m_pImgDiamondFee.active).toBe(false);
});

// Checks both orders: number 3 is told after the dice, number 4 before them. Clearing the table in
// between must not lose the number or leave the old one.
test('friends read the number of the hand, which may be told after it has begun', () => {
  const { line, scene, say } = sitAt(GameScene205, gameScene205, US_READY, { _int_station: 5 });
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  say(ids.ASS_BASE_POINT, new ids.CMD_S_BasePoint());
  const begins = (dwTablePlayRanderTimes: number) => {
    const status = { wTableID: 2, bPlayStatus: 1, dwTablePlayRanderTimes };
    line.say(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, fill(CMD_GR_TableStatus, status));
  };
  const number = () => scene.m_pInfoNode.m_pTextBase.text;
  begins(3);
  expect(number()).toBe('局数：3');
  scene.Clear();
  begins(4);
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  expect(number()).toBe('局数：4');
});

// The tap sends the request but does not hide the button, since the server has not confirmed it.
// The dice and the new hand take it away.
test('who sits down while others play can get ready for the next hand, until it begins', () => {
  const { stage, line, scene, say, show } = sitAt(GameScene205, gameScene205, US_SIT);
  show(GS_PLAYING, new Uint8Array(129));
  stage.tap('Canvas/ButtonReady');
  expect(line.last).toMatchObject({ main: MDM_GF_FRAME, sub: SUB_GF_USER_READY });
  expect(scene.child('ButtonReady').active).toBe(true);
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 16, bMah: tiles(17) }));
  expect(scene.child('ButtonReady').active).toBe(false);
});

// The same user, number 7, moves from watching to chair 2. The discards seen before belong to the
// old view, so all counts and the arrow of the newest discard must be gone.
test('an onlooker who takes a free chair finds an empty table', () => {
  ({ line, scene, say } = sitAt(GameScene205, gameScene205, US_LOOKON));
  say(ids.ASS_PLAYED_MAH, fill(ids.CMD_S_PlayedMah, { nChair: 1, nCount: 2, bMah: tiles(30) }));
  changes(line, 7, { wTableID: 2, wChairID: 2, cbUserStatus: US_SIT });
  expect([scene.data.GetMyChair(), ...scene.data.m_nPlayedCount]).toEqual([2, 0, 0, 0]);
  expect(scene.m_pDiamondArrow.active).toBe(false);
});

// Two buttons stand at -130 and 130. Once the user is ready, the one for changing tables moves to
// 0, under a finger that may still be tapping. Its tap counts again after a second.
test('of two buttons between hands the one that is left takes the middle', () => {
  const table = sitAt(GameScene205, gameScene205, US_SIT);
  // Gives the x of each button that is shown, so the length of the list also tells how many there
  // are.
  const buttons = () =>
    ['ButtonChangeTable', 'ButtonReady'].flatMap((name) => {
      const { active, x } = table.scene.child(name);
      return active ? x : [];
    });
  const is = (cbUserStatus: number) => changes(table.line, 7, { wTableID: 2, wChairID: 1, cbUserStatus });
  table.show(GS_FREE, new Uint8Array(129));
  expect(buttons()).toEqual([-130, 130]);
  const moved = vi.spyOn(table.scene, 're_sit_down').mockReturnValue(true);
  stage.tap('Canvas/ButtonReady');
  is(US_READY);
  expect(buttons()).toEqual([0]);
  // At that place a quick second tap does not count.
  stage.tap('Canvas/ButtonChangeTable');
  expect(moved).not.toHaveBeenCalled();
  stage.step(1);
  stage.tap('Canvas/ButtonChangeTable');
  expect(moved).toHaveBeenCalledOnce();
  is(US_SIT);
  // The buttons now stand beside the tiles of the hand.
  table.say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  expect(buttons()).toEqual([160, 400]);
  // Clearing the table must also drop the places used beside the result; otherwise the single
  // button would not return to 0.
  table.scene.Clear();
  is(US_READY);
  expect(buttons()).toEqual([0]);
});

// The button in the result is tapped, but no confirmation follows. When the table status then
// reports a free table, the button on the table must be there and open to touch.
test('a friend whose 准备 was lost with the line finds the button again', () => {
  const { stage, scene, say, show } = sitAt(GameScene205, gameScene205, US_SIT, { _int_station: 5 });
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  stage.run(2);
  stage.tap(scene.m_pEndLayer.m_pBtnReady.path);
  show(GS_FREE, new Uint8Array(129));
  stage.run(1);
  expect(canBeTouched(scene.child('ButtonReady'))).toBe(true);
});

// Notes the looped sounds as they begin, with their volume; short effects are not looped and are
// left out.
test('the music fits the table, goes on at a new volume, and begins again after silence', () => {
  const begun: string[] = [];
  const note = (path: string, volume: number, isLoop: boolean) =>
    isLoop && begun.push(`${path.split('/').at(-1)} ${volume}`);
  const { scene, show } = sitAt(GameScene205, gameScene205, US_PLAY);
  const choose = vi.spyOn(scene, 'playBgMusic');
  const change = vi.spyOn(sounds, 'setVolume');
  heard.on('sound', note);
  // Both the listener and the volume outlive the scene, so they are put back even when an
  // expectation fails.
  onTestFinished(() => {
    heard.off('sound', note);
    g_the_global_data._float_music_volume = 1;
  });
  // The second status for a running hand must not start the music over, so `playing` is noted
  // once. Taking the notes out with `splice` empties the list for the next part.
  for (const status of [GS_PLAYING, GS_PLAYING, GS_FREE]) show(status, new Uint8Array(129));
  expect(begun.splice(0)).toEqual(['playing 1', 'waiting 1']);
  for (const spy of [choose, change]) spy.mockClear();
  // At 0.5 the running piece just changes its volume, at 0 it stops, and at 0.3 it has to begin
  // again. That is why setVolume is called once while one new beginning is noted.
  for (const volume of [0.5, 0, 0.3]) {
    g_the_global_data._float_music_volume = volume;
    NotificationCenter.postNotification(MSG_MUSIC_VOLUME_UPDATE);
    expect(sounds.playing).toEqual(volume ? ['sound/Music/waiting'] : []);
  }
  const volumes = change.mock.calls.map(([, volume]) => volume);
  expect([choose.mock.calls.length, volumes, begun]).toEqual([3, [0.5], ['waiting 0.3']]);
});

// Two bankers are named with a clearing between them. Chair 1 is at view 2, so a mark left from
// chair 0 would show as a second `true`.
test('a new hand begins without the marks of the last one', () => {
  const marked = () => scene.players.map(({ m_pHeadNode: head }) => head.m_pImgBanker.active);
  say(ids.ASS_BANKER, fill(ids.CMD_S_Banker, { nBanker: 0 }));
  scene.Clear();
  say(ids.ASS_BANKER, fill(ids.CMD_S_Banker, { nBanker: 1 }));
  expect(marked()).toEqual([false, false, true, false]);
});

// The clock message arrives after the result. The clock may be active, but it must stay invisible
// and leave no action running on the stage.
test('behind a result nothing moves', () => {
  say(ids.ASS_PLAYED_MAH, fill(ids.CMD_S_PlayedMah, { nChair: 0, nCount: 3, bMah: tiles(30) }));
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  say(ids.SUB_S_CLOCK, fill(ids.CMD_S_Clock, { nID: 1, nSec: 60, nChair: 1 }));
  stage.run(3);
  expect(stage.counts().actions).toBe(0);
  expect(scene.m_pClockNode.node).toMatchObject({ active: true, visible: false });
});

// No result of a hand precedes this bill, so the bill itself has to close the offer and the clock.
// The name is entered for user 12 first, because the text of the bill is checked for it.
test('a table that ends in the middle of a hand leaves the bill with all names, from which only the lobby is reached', () => {
  g_the_game_room._map_user_data_ex.add(12, fill(tagUserDataEx, { utf8nick: '听雨' }));
  const { m_pActionNode: offer, m_pClockNode: clock } = scene;
  say(ids.ASS_ACTION_POWER, fill(ids.CMD_S_ActionPower, { bCanPlay: 1, dwActionType: PlayerAction.AT_HU }));
  expect([offer.active, clock.node.active]).toEqual([true, true]);
  say(ids.SUB_S_GAMEEND3, new ids.CMD_S_GameEnd3());
  const { node, m_pBtnClose, m_pBtnDiss, m_strBill } = scene.m_pEndLayer;
  const shown = [offer, clock.node, node, m_pBtnDiss, m_pBtnClose].map(({ active }) => active);
  expect(shown).toEqual([false, false, true, true, false]);
  expect(m_strBill).toContain('[听雨]');
});

// After the nonsense a proper hand must still be taken in, which shows that the table is working
// and not merely connected.
test('whatever arrives, in whatever length, the table goes on', () => {
  talkNonsense(line, stage, 0, 110);
  expect(line.isClosed).toBe(false);
  say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 17, bMah: tiles(17) }));
  expect(scene.data.m_nHandCount[1]).toBe(17);
});
