/*
 * Drives the whole table through server messages, taps and direct calls, and checks what the user
 * sees and what goes back over the line. Before each test inHand seats the user at chair 1 in a
 * running hand and yields stage, line, scene and say. With say a test delivers one message by its
 * id, and with stage.run it lets time pass, so that timers and movements can finish. Tests that
 * need another kind of room sit down again with sitAt.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { g_the_global_data } from '../base/class_global_data';
import { ROOMMODE_MATCH, US_PLAY } from '../base/GlobalDef';
import { GS_PLAYING } from '../base/GlobalFrame';
import { fill, type WireRecord } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { changes } from '../base/room/testing';
import type { FarEnd } from '../base/socket/testing';
import { toGbk } from '../base/tools/encodings';
import { heard, Label, type Node, Sprite } from '../engine';
import type { testStage } from '../engine/testing';
import { inHand, someTiles as tiles } from '../mahjong/testing/inHand';
import { HN_MODE_INVITE } from '../Public/Constant';
import { isOver, picture, sitAt, talkNonsense } from '../table/testing';
import { ActionNode212 } from './ActionNode212';
import { INVALID_MAH, PlayerAction } from './common/GameData212';
import * as ids from './common/GameMessage212';
import { GameScene212 } from './GameScene212';
import { scene as gameScene212 } from './GameScene212.prefab';

const { AT_NONE, AT_QCHOW, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_HU, AT_TING } = PlayerAction;
let stage: ReturnType<typeof testStage>;
let line: FarEnd;
let scene: GameScene212;
let say: (sub: number, record?: WireRecord) => void;

// The tests change the scene and its data, so each one starts from a new table.
beforeEach(() => {
  ({ stage, line, scene, say } = inHand(GameScene212, gameScene212, 13));
});

/**
 * Chairs run from 0 to 3, so 4 is the lowest number without a seat.
 */
const chair = { nChair: 4 };
// Most cases go past a limit: a fifth meld, a fifteenth tile, an eleventh horse, 200 hints. The
// last one is well formed but comes too early, since no discard was told that could be claimed.
test.each<[name: string, sub: number, record?: WireRecord]>([
  ['a discard of a missing chair', ids.ASS_PLAYING_MAH, fill(ids.CMD_S_PlayingMah, { ...chair, bMah: 0x11 })],
  ['melds too many', ids.ASS_COMBO_MAH, fill(ids.CMD_S_ComboMah, { nCount: 5, nChair: 0 })],
  ['a hand too large', ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 15, bMah: tiles(14) })],
  ['horses too many', ids.ASS_MAI_MA, fill(ids.CMD_MaiMa_Mah, { nCount: [0, 11, 0, 0] })],
  ['hints too many', ids.ASS_JIAO_INFO, fill(ids.CMD_S_JiaoInfo, { nJiao: 200 })],
  ['flowers, which the game does not show', ids.ASS_HUA_MAH, fill(ids.CMD_S_HuaMah, { bPlayAnim: 1 })],
  ['a claim without a discard', ids.ASS_REQ_DO_MAH, fill(ids.CMD_Do_Mah, { nChair: 1 })],
])('%s: nothing changes', (_, sub, record) => {
  const before = picture(scene);
  say(sub, record);
  expect(picture(scene)).toEqual(before);
});

test('the wild tile stays in sight, and is marked wherever it lies', () => {
  say(ids.ASS_OPEN_MAH, fill(ids.CMD_S_OpenMah, { nPos: 80, bMah: 0x21 }));
  const pictureOf = (node: Node) => node.getComponent(Sprite)!.picture?.name;
  expect([scene.m_pPnlCaishenShowBlock.active, scene.m_pImgMahOpen.active]).toEqual([true, false]);
  // The message names only the wild tile, 0x21. The other picture is the tile before it in the
  // suit, and as nothing comes before the one, it goes round to the nine, 0x29. That node has its
  // picture although it is not shown.
  expect([pictureOf(scene.m_pImgMahCaishen), pictureOf(scene.m_pImgMahOpen)]).toEqual([
    'standing tile 21',
    'standing tile 29',
  ]);

  const discards = [0x11, 0x21];
  const isMarked = (place: Node) => place.child('ImageBao').active;
  say(ids.ASS_PLAYED_MAH, fill(ids.CMD_S_PlayedMah, { nChair: 0, nCount: 2, bMah: discards }));
  const { m_pImgPlayedMah, m_pImgPlayingMah } = scene.seatAt(0)!.m_pMahNode;
  expect(m_pImgPlayedMah.slice(0, 2).map(isMarked)).toEqual([false, true]);
  // The mark is read after each message, because both discards use the same node and the second
  // replaces the first.
  const playing = discards.map((bMah) => {
    say(ids.ASS_PLAYING_MAH, fill(ids.CMD_S_PlayingMah, { nChair: 0, bMah }));
    return isMarked(m_pImgPlayingMah);
  });
  expect(playing).toEqual([false, true]);

  // The next one may be told after tiles that lie on the table already.
  say(ids.ASS_OPEN_MAH, fill(ids.CMD_S_OpenMah, { nPos: 80, bMah: 0x11 }));
  // With 0x11 now wild the marks change places: the first discard gains one, while the second and
  // the tile in play, both 0x21, lose theirs.
  expect([...m_pImgPlayedMah.slice(0, 2), m_pImgPlayingMah].map(isMarked)).toEqual([true, false, false]);

  scene.Clear();
  expect(scene.m_pPnlCaishenShowBlock.active).toBe(false);
});

/** The buttons from left to right, with their distance from the place for a win. */
function offers(power: Partial<ids.CMD_S_ActionPower>) {
  say(ids.ASS_ACTION_POWER, fill(ids.CMD_S_ActionPower, power));
  const panel = scene.m_pActionNode.getComponent(ActionNode212)!;
  // The place for a win is measured even while ButtonHu is hidden, so the distances of different
  // offers can be compared.
  const win = panel.child('ButtonHu').x;
  return panel.node.children
    .filter(({ active }) => active)
    .map(({ name, x }) => `${name.replace('Button', '')} ${x - win}`);
}

// A single claim moves up to -36, and only a second one pushes it further left. Four kong tiles
// fill three buttons, which share one distance because only x is read here. AT_QCHOW and AT_TING
// bring no button at all, not even the one to pass.
test.each<[Partial<ids.CMD_S_ActionPower>, string[]]>([
  [{ dwActionType: AT_PENG | AT_HU }, ['Peng -382', 'Hu 0', 'Cancel 132']],
  [{ dwActionType: AT_PENG }, ['Peng -36', 'Cancel 132']],
  [{ dwActionType: AT_MKONG }, ['Gang0 -36', 'Cancel 132']],
  [{ dwActionType: AT_PENG | AT_MKONG }, ['Peng -250', 'Gang0 -48', 'Cancel 132']],
  [
    { dwActionType: AT_AKONG | AT_BKONG, nKong: 4, bKong: [0x11, 0x12, 0x13, 0x14] },
    ['Gang0 -36', 'Gang1 -36', 'Gang2 -36', 'Cancel 132'],
  ],
  [{ dwActionType: AT_QCHOW | AT_TING, bCanPlay: 1 }, []],
])('%o offers %o', (power, buttons) => {
  // An earlier offer must not change the next one.
  offers({ dwActionType: AT_PENG | AT_MKONG });
  expect(offers(power)).toEqual(buttons);
});

test('a kong of a tile held once is added to a pung, and passing is always possible', () => {
  // The body is the action in four bytes, lowest first, and then the tile. If the last message is
  // no action the result is false, which equals none of the expected lists.
  const sent = () => line.last.sub === ids.ASS_ACTION && [...line.last.body];
  offers({ dwActionType: AT_BKONG, nKong: 1, bKong: [0x15] });
  stage.tap('Canvas/ActionNode/ButtonGang0');
  expect(sent()).toEqual([AT_BKONG, 0, 0, 0, 0x15]);
  // A win was not offered, so nothing is sent and the last message is still the kong.
  scene.ActionCommon(AT_HU, 0x15);
  expect(sent()).toEqual([AT_BKONG, 0, 0, 0, 0x15]);
  // Passing needs no offer, so AT_NONE goes out even after the kong was chosen.
  scene.ActionCommon(AT_NONE, 0x15);
  expect(sent()).toEqual([AT_NONE, 0, 0, 0, 0x15]);
});

test('every discard is heard and named, but for flowers', () => {
  const said: string[] = [];
  // Only the end of the path is kept, so the folder of a recording does not matter.
  const note = (text: string) => void said.push(text.split('/').at(-1)!);
  for (const kind of ['sound', 'speech']) heard.on(kind, note);
  // With the random number held at zero, a choice among recordings would come out the same in each
  // run.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  g_the_global_data._float_effects_volume = 1;
  for (const bMah of [0x11, 0x25, 0x39, 0x41, 0x51]) {
    say(ids.ASS_PLAYING_MAH, fill(ids.CMD_S_PlayingMah, { nChair: 0, bMah }));
  }
  // The listeners go before the check, because a failed check would leave them on heard for the
  // tests that follow.
  for (const kind of ['sound', 'speech']) heard.off(kind, note);
  vi.restoreAllMocks();
  // Five discards give eight entries, a knock and a name for each of the first four. The flower
  // 0x51 adds neither.
  expect(said).toEqual(['一筒', '五万', '九条', '东风'].flatMap((name) => ['tile', name]));
});

test('discards that leave a ready hand are marked as long as the player may discard, which is once', () => {
  const marked = () => scene.ownTiles.m_pImgHandMah.filter((place) => place.child('ImageTip2').active).length;
  // Plays the start of a turn in order: the hand of fourteen, the right to discard, then the
  // hints. The hints name 0x11 and 0x12, which gives two marks.
  const offer = () => {
    say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 14, bMah: tiles(14) }));
    say(ids.ASS_ACTION_POWER, fill(ids.CMD_S_ActionPower, { bCanPlay: 1, dwActionType: AT_TING }));
    say(ids.ASS_JIAO_INFO, fill(ids.CMD_S_JiaoInfo, { nJiao: 2, bMah: [0x11, 0x12] }));
    expect(marked()).toBe(2);
  };
  offer();
  // An empty power takes back the right to discard, and the marks must go with it.
  say(ids.ASS_ACTION_POWER, new ids.CMD_S_ActionPower());
  expect(marked()).toBe(0);
  offer();
  // Here no message arrives; the user's own call has to remove the marks.
  scene.ActionTuoGuan();
  expect(marked()).toBe(0);
  offer();
  // The second discard is not sent, because the first uses up the right until the server gives it
  // again.
  for (const [position, tile] of [0x11, 0x12].entries()) scene.ActionPlayMah(tile, position);
  expect(line.received.filter(({ sub }) => sub === ids.ASS_PLAYING_MAH)).toHaveLength(1);
  expect(marked()).toBe(0);
});

test('a seat announces its wild tile for a moment', () => {
  const { m_pMahNode: seat } = scene.players[1];
  const seen = () => seat.m_pImageFeiBao.active;
  seat.showFeibao();
  stage.run(1);
  // The second call comes after one second and starts the 1.5 seconds anew, so the sign lasts
  // until 2.5. It is therefore still seen at 2 and gone at 3.
  seat.showFeibao();
  stage.run(1);
  expect(seen()).toBe(true);
  stage.run(1);
  expect(seen()).toBe(false);
  // Clearing the table must hide the sign at once, without waiting for its timer.
  seat.showFeibao();
  scene.Clear();
  expect(seen()).toBe(false);
});

test('the fourth tile of a kong lies on the others, at each seat', () => {
  for (const { m_pMahNode } of scene.players) {
    const { m_pImgComboMah: places } = m_pMahNode;
    // Each meld has four places in a row, and the fourth of a meld is the one at first + 3: places
    // 3, 7, 11 and so on.
    for (let first = 0; first < places.length; first += 4) {
      const [fourth, ...others] = [3, 0, 1, 2].map((i) => places[first + i].zIndex);
      expect(fourth).toBeGreaterThan(Math.max(...others));
    }
  }
});

test('a chair that takes no part in the hand invites no friends', () => {
  // The user loses table and chair, which empties chair 2 and turns its head into an invitation.
  changes(line, 12, { wTableID: 65535, wChairID: 65535, cbUserStatus: 1 });
  const head = scene.seatAt(2)!.m_pHeadNode;
  expect([head.node.active, head.m_nMode]).toEqual([true, HN_MODE_INVITE]);
  // Chair 2 is the only zero in the list, so its head disappears instead of inviting.
  say(ids.ASS_PLAYING_CHAIRS, fill(ids.CMD_S_PlayingChairs, { playing: [1, 1, 0, 1] }));
  expect(head.node.active).toBe(false);
});

test('the banker throws the dice with what the server gave', () => {
  say(ids.ASS_DICE_POWER, fill(ids.CMD_Dice_Power, { nPower: 1 }));
  stage.tap('Canvas/ButtonDoDice');
  // The power that the server sent, 1, goes back unchanged under the same id.
  expect([line.last.sub, ...line.last.body]).toEqual([ids.ASS_DICE_POWER, 1]);
  say(ids.ASS_DICE2, fill(ids.CMD_S_GameDice, { nDice1: 3, nDice2: 4 }));
  expect(scene.child('ButtonDoDice').active).toBe(false);
});

test('in a match the hands and the rules are told side by side, on grounds as large as their words', () => {
  const match = sitAt(GameScene212, gameScene212, US_PLAY, { _int_room_mode: ROOMMODE_MATCH });
  Object.assign(g_the_game_room._the_table_info2, { wTablePlayRanderTimes: 12, nJS: 16 });
  // The text of the room travels as GBK bytes, so a plain string would not do here.
  match.show(GS_PLAYING, fill(ids.CMD_S_StatusFree, { szRoomInfo: toGbk('小组赛 底分5 四人 买2马') }));
  // In a match the label starts with hand 0. It is written again with the real count, 12 of 16,
  // once the base is told.
  match.say(ids.ASS_BASE_POINT, new ids.CMD_S_BasePoint());
  const [hands, rules, plate] = ['InfoNode/room/TextRoomPass', 'ImageRoomInfoBack', 'plate'].map((path) =>
    match.scene.child(path),
  );
  expect(hands.getComponent(Label)!.text).toBe('小组赛总局数:16,当前局数:12');
  // The right edge of a node, by which the words must stay inside the plate.
  const end = ({ worldBox: { x, width } }: Node) => x + width;
  expect([isOver(hands.worldBox, rules.worldBox), end(hands) < end(plate)]).toEqual([false, true]);
});

test('the dice of the first throw are gone when the next ones roll', () => {
  const lie = () => scene.m_pInfoNode.m_pImgDice1.active;
  // Puts the dice on the felt directly, without a roll before it.
  scene.OnDiceEnd();
  expect(lie()).toBe(true);
  say(ids.ASS_DICE2, fill(ids.CMD_S_GameDice, { nDice1: 3, nDice2: 4 }));
  expect(lie()).toBe(false);
  // Two seconds are enough for the roll to end, after which the dice lie on the felt again.
  stage.run(2);
  expect(lie()).toBe(true);
});

test('horses are turned, go to whose they are, and make room for the result', () => {
  // A chair has ten places for horses, and those without one hold INVALID_MAH.
  const none = Array<number>(10).fill(INVALID_MAH);
  const horses = [none, [0x11, 0x12, ...none.slice(2)], none, [0x35, ...none.slice(1)]];
  const layer = scene.m_pBuyHorseLayer;
  // Counts the visible horses of each group, first in the centre and then in the lists. A hidden
  // group counts as 0 even if its children are active.
  const seen = () =>
    [layer.m_nodeChosenHorseCenter, layer.m_nodeHorseList].map((groups) =>
      groups.map(({ active, children }) => (active ? children.filter((place) => place.active).length : 0)),
    );
  // The second hand shows that nothing is left of the first: the centre is filled again, its
  // groups are not rotated, and the lists are empty.
  for (const hand of [1, 2]) {
    say(ids.ASS_MAI_MA, fill(ids.CMD_MaiMa_Mah, { bMah: horses, bWin: [[], [1, 0]], nCount: [0, 2, 0, 1] }));
    // The groups follow the views and not the chairs. The two horses of chair 1, where the user
    // sits, are at index 2, and the one of chair 3, opposite, is at index 0.
    expect([hand, ...seen()]).toEqual([hand, [1, 0, 2, 0], [0, 0, 0, 0]]);
    expect(layer.m_nodeChosenHorseCenter.map(({ rotation }) => rotation)).toEqual([0, 0, 0, 0]);
    stage.run(0.9);
    expect(seen()).toEqual([
      [0, 0, 0, 0],
      [1, 0, 2, 0],
    ]);
    const tints = layer.m_nodeHorseList[2].children.slice(0, 2).map(({ tint }) => tint);
    // For chair 1 bWin is 1 and 0, so the first horse is tinted and the second stays white.
    expect(tints).toEqual([0xfff46a, 0xffffff]);
  }
  // The horses must leave when the hand ends, or they would lie over the result.
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  expect([layer.node.active, scene.m_pEndLayer.node.active]).toEqual([false, true]);
});

test('hands that lie open at the end stay so for who comes back, whatever the server tells again', () => {
  const hands = { bMah: Array(4).fill(tiles(14)), nCount: [13, 13, 13, 14] };
  say(ids.ASS_MING_MAH, fill(ids.CMD_S_MingMah, hands));
  const before = picture(scene);
  // These two messages lay out a hand, the user's own and that of chair 0. Once the hands lie open
  // they must no longer replace them.
  say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 13, bMah: tiles(14) }));
  say(ids.ASS_HAND_MAH2, fill(ids.CMD_S_HandMah2, { nCount: 13, nChair: 0 }));
  expect(picture(scene)).toEqual(before);
});

test('the result says what was won by kongs, hand and horses', () => {
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  // The parts add up to the totals: 0 - 4 - 1 = -5 for chair 0 and 2 + 4 - 1 = 5 for chair 1.
  const end = { nWinLoseGold: [-5, 5], nGangScore: [0, 2], nHuScore: [-4, 4], nMaScore: [-1, -1], nLoser: 0 };
  say(ids.SUB_S_GAMEEND, fill(ids.CMD_S_GameEnd, { ...end, dwHuType: [0, 1] }));
  const texts = scene.m_pEndLayer.m_pEndNodePanel.children.map((row) =>
    ['TextFanType', 'TextWinLose'].map((name) => row.child(`back/${name}`).getComponent(Label)!.text),
  );
  expect(texts.slice(0, 2)).toEqual([
    ['杠分:+0 胡牌:-4 买马:-1', '-5'],
    ['杠分:+2 胡牌:+4 买马:-1', '+5'],
  ]);
});

test('scores in the millions leave the horses free', () => {
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  // The first row has minus a million in all three parts, and this long text must end before the
  // horses begin.
  const millions = [-1_000_000, 1_000_000];
  const end = { nGangScore: millions, nHuScore: millions, nMaScore: millions };
  say(ids.SUB_S_GAMEEND, fill(ids.CMD_S_GameEnd, end));
  const [row] = scene.m_pEndLayer.m_pEndNodePanel.children;
  const scores = row.child('back/TextFanType').worldBox;
  expect(scores.x + scores.width).toBeLessThan(row.child('ImageMaiMa').worldBox.x);
});

// With reason 0 the result stays and only offers the bill. With reason 1 the bill opens by itself.
test.each([
  ['its rounds are played', 0, [true, false]],
  ['its players have voted so', 1, [false, true]],
])('a table ends because %s', (_, nReason, [offersBill, isBill]) => {
  const end = () => say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  const bill = () => say(ids.SUB_S_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nTime: 7, nReason }));
  const { m_pBtnBill, m_pBtnDiss, m_pBtnReady, node } = scene.m_pEndLayer;
  const seen = () => [node.active, m_pBtnReady.active, m_pBtnBill.active, m_pBtnDiss.active];
  end();
  expect(seen()).toEqual([true, true, false, false]);
  bill();
  expect(seen()).toEqual([true, false, offersBill, isBill]);
  // The table is cleared and the layer closed, to see whether the bill opens it again. It does so
  // only after a vote.
  scene.Clear();
  node.active = false;
  bill();
  expect(node.active).toBe(isBill);
  end();
  // A bill told before the result is remembered through Clear, so the result offers it in place of
  // the next hand, whatever the reason was.
  expect(seen()).toEqual([true, false, true, false]);
});

test('after the last hand of friends, their bill can be opened before it comes, and is that of no other room', () => {
  // This bill belongs to the room before. Its 77 must not turn up once the user sits elsewhere.
  say(ids.SUB_S_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nWinLose: [77, -77], nTime: 6, nReason: 1 }));
  ({ stage, scene, say } = sitAt(GameScene212, gameScene212, US_PLAY, { _int_station: 5 }));
  // With 8 of 8 hands played the result knows that it is the last one, and offers the bill before
  // any has arrived.
  Object.assign(g_the_game_room._the_table_info2, { pass: '213456', wTablePlayRanderTimes: 8, nJS: 8 });
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  stage.run(1);
  const { m_pBtnBill, m_pBtnCopyBill, m_pBtnDiss, m_pEndNodePanel, m_pTxtInfo } = scene.m_pEndLayer;
  stage.tap(m_pBtnBill.path);
  const seen = () => [
    m_pTxtInfo.text,
    ...[m_pBtnBill, m_pBtnCopyBill, m_pBtnDiss].map(({ active }) => active),
    ...m_pEndNodePanel.children.map((row) => {
      const { node, text } = row.child('back/TextEndWinLose').getComponent(Label)!;
      return node.active && text;
    }),
  ];
  // Without a bill the layer opens empty: no room text, nothing to copy, and a hidden score in
  // each of the four rows.
  expect(seen()).toEqual(['', false, false, true, false, false, false, false]);
  say(ids.SUB_S_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nWinLose: [5, -8, 3], nTime: 7 }));
  // The bill fills the open layer without another tap. It names three scores, and the fourth row
  // shows +0.
  expect(seen()).toEqual(['房号：213456局号：7', false, true, true, '+5', '-8', '+3', '+0']);
});

test('from the result in a replay of friends, no way leads to a bill that it has not told', () => {
  ({ scene, say } = sitAt(GameScene212, gameScene212, US_PLAY, { _int_station: 5 }));
  g_the_global_data._bool_replay = true;
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  const { m_pBtnBill, m_pBtnClose, m_pBtnReady } = scene.m_pEndLayer;
  // In a replay the count of hands is not consulted, so there is no bill button even for friends.
  // The result can be closed instead.
  expect([m_pBtnBill, m_pBtnReady, m_pBtnClose].map(({ active }) => active)).toEqual([false, false, true]);
});

test('a replay shows the base, which may be told before the dice', () => {
  g_the_global_data._bool_replay = true;
  const { m_pTextBase } = scene.m_pInfoNode;
  const isShown = () => m_pTextBase.node.activeInHierarchy;
  // Dice alone do not bring the label, as no base is known yet. The next dice do, after the base
  // of 5.
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  expect(isShown()).toBe(false);
  say(ids.ASS_BASE_POINT, fill(ids.CMD_S_BasePoint, { wBasePoint: 5 }));
  say(ids.ASS_DICE, new ids.CMD_S_GameDice());
  expect([isShown(), m_pTextBase.text]).toEqual([true, '底注5']);
});

test('at the end of a replay its controls lie beside the result, and go back when that is closed', () => {
  g_the_global_data._bool_replay = true;
  scene.replay.enter();
  const { m_pEndLayer: result, m_pReplayLayer: bar } = scene;
  // The place of the controls before the result moves them, kept for the comparison at the end.
  const { x, y } = bar.node;
  say(ids.SUB_S_GAMEEND, new ids.CMD_S_GameEnd());
  stage.run(3);
  expect(isOver(bar.node.worldBox, result.m_pImgBack.worldBox)).toBe(false);
  // The tap on play shows that the controls can be reached while the result is open; closing the
  // result then sends them back.
  stage.tap(bar.m_pBtnPlay.node.path);
  stage.tap(result.m_pBtnClose.path);
  expect([bar.node.x, bar.node.y]).toEqual([x, y]);
});

test('whatever arrives, in whatever length, the table goes on', () => {
  talkNonsense(line, stage, 0, 110);
  expect(line.isClosed).toBe(false);
  // After the nonsense an ordinary hand must still be taken in, and it is stored under the user's
  // own chair, 1.
  say(ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount: 14, bMah: tiles(14) }));
  expect(scene.data.m_nHandCount[1]).toBe(14);
});
