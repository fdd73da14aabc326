/*
 * Shows the result layer inside the real table scene and reads back what its rows, title, bill and
 * buttons display. Each test writes end messages or the shared game data first and then calls the
 * layer directly, without a server. The setup seats three named players with the user in chair 1,
 * so titles are judged by the middle number of each list of gold.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { g_the_global_data } from '../base/class_global_data';
import { tagUserData } from '../base/GlobalDef';
import { CMD_GF_DiamondFee } from '../base/GlobalFrame';
import { fill } from '../base/record';
import { g_the_game_room } from '../base/room/class_game_room';
import { tagUserDataEx } from '../base/room/People';
import { Label, type Node, Sprite } from '../engine';
import { testStage } from '../engine/testing';
import { pretend } from '../platform/testing';
import { billText } from '../table/widgets/results/bill';
import { g_GameData } from './common/GameClientData';
import { ComboMah, ComboMahFlag } from './common/GameData';
import { CMD_S_GameEnd, CMD_S_GameEnd3 } from './common/GameMessage';
import { EndLayer } from './EndLayer';
import { scene } from './GameScene205.prefab';

const names = ['听雨', '清风明月', '南山客'];
const FRIEND_ROOM = 5;
let stage: ReturnType<typeof testStage>;
let layer: EndLayer;

// Gold and score differ on purpose, 500 and -7, so that a head shows which of the two it was
// given. User ids are 10 plus the chair, which lets a test remove one player from the room by id.
beforeEach(() => {
  stage = testStage();
  pretend('browser');
  g_GameData.Reset();
  g_GameData.SetMyChair(1);
  g_GameData.m_bPlayingUser = [true, true, true];
  for (const [chair, utf8nick] of names.entries()) {
    const dwUserID = 10 + chair;
    g_the_game_room._map_user_data_ex.add(dwUserID, fill(tagUserDataEx, { utf8nick }));
    g_GameData.m_UserData[chair] = fill(tagUserData, { dwUserID, lGold: 500, lScore: -7 });
  }
  Object.assign(g_the_game_room._the_room_data, { _int_station: 1 });
  Object.assign(g_the_game_room._the_table_info2, { pass: '213456', dwTableOwner: 10, nFeeType: 0 });
  layer = stage.show(scene).getComponentBelow(EndLayer)!;
});

const rows = () => layer.m_pEndNodePanel.children;
/**
 * A hidden label counts as empty, so text left in a label that is not shown cannot satisfy a test.
 */
const textOf = (row: Node, name: string) => {
  const label = row.child(`back/${name}`).getComponent(Label)!;
  return label.node.active ? label.text : '';
};
/**
 * Takes the second word of the picture's name as the mark; a hidden badge gives undefined,
 * whatever picture it still holds.
 */
const badgeOf = (row: Node) => {
  const badge = row.child('back/ImageLogo');
  return badge.active ? badge.getComponent(Sprite)!.picture?.name.split(' ')[1] : undefined;
};

// Type 3 contains the bit for a self-drawn win and type 1 does not. In the second case chair 0 is
// also the banker with nChouZhuang set, and its win must take precedence over that mark.
test.each([
  ['a win on a discard', { dwHuType: [0, 1, 0], nLoser: 2 }, [undefined, '胡', '放炮']],
  ['a self-drawn win', { dwHuType: [3, 0, 0], nBanker: 0, nChouZhuang: 1 }, ['自摸', undefined, undefined]],
  ['two wins on one discard', { dwHuType: [1, 1, 0], nLoser: 2 }, ['胡', '胡', '放炮']],
  ['a hand without a winner', { nBanker: 1, nChouZhuang: 1 }, [undefined, '臭庄', undefined]],
])('%s', (_, end, badges) => {
  // Zero is written with a plus sign, and a long loss must appear unshortened.
  const values = { nWinLoseGold: [-16, 0, -123456789], nLeiNum: [0, 4, 0], ...end };
  layer.ShowWinLoseDetail(fill(CMD_S_GameEnd, values));
  expect(rows().map(badgeOf)).toEqual(badges);
  expect(rows().map((row) => textOf(row, 'TextWinLose'))).toEqual(['-16', '+0', '-123456789']);
  expect(rows().map((row) => textOf(row, 'TextFanNum'))).toEqual(['0垒', '4垒', '0垒']);
});

test.each([
  ['胜利', [0, 16, -16], [0, 1, 0]],
  ['胜利', [-2, 1, 1], [0, 0, 0]],
  ['失败', [16, -16, 0], [1, 0, 0]],
  // A player who neither won nor paid for another's win sees no word for a loss; without a winner there is
  // none for a win.
  ['胜利', [16, 0, -16], [1, 0, 0]],
  ['流局', [0, 0, 0], [0, 0, 0]],
])('%s is the word for %o', (word, nWinLoseGold, dwHuType) => {
  layer.ShowWinLoseDetail(fill(CMD_S_GameEnd, { nWinLoseGold, dwHuType }));
  expect(layer.m_pImgLogo.getComponent(Sprite)!.picture?.name).toContain(word);
});

// The room forgets user 10 after the rows exist; refreshing the scores must not wipe the name with
// it.
test('players who have left keep their names in the result', () => {
  layer.ShowWinLoseDetail(new CMD_S_GameEnd());
  g_the_game_room._map_user_data_ex.remove(10);
  layer.updateScore();
  const [name] = rows()[0].child('HeadNodeUI').getComponentsBelow(Label);
  expect(name.text).toBe('听雨');
});

// Each meld has four places: the pung fills 0 to 2 and leaves 3 empty although nCount is 4, and
// the kong fills 4 to 7. The hand strip has 16 places, so 10 tiles start at 16 - 10 = 6. The count
// decides, not the 17 entries of the array.
test('a row shows all tiles of its player, hands at their right end', () => {
  const meld = (enFlag: number) => fill(ComboMah, { enFlag, nCount: 4, bMahs: [17, 17, 17, 17] });
  g_GameData.m_comboMah[0] = [meld(ComboMahFlag.CMF_PUNG), meld(ComboMahFlag.CMF_AKONG)];
  g_GameData.m_nComboCount[0] = 2;
  g_GameData.m_bHandMah[0] = Array(17).fill(0x21);
  g_GameData.m_nHandCount[0] = 10;
  g_GameData.m_bTanMah[0] = [0x41, 0x42];
  g_GameData.m_nTanCount[0] = 2;
  layer.ShowWinLoseDetail(new CMD_S_GameEnd());
  const shown = (strip: string) =>
    rows()[0]
      .child(strip)
      .children.flatMap(({ active }, i) => (active ? i : []));
  expect(shown('tiles/ComboMah2Node')).toEqual([0, 1, 2, 4, 5, 6, 7]);
  expect(shown('tiles/MingMah2Node')).toEqual([6, 7, 8, 9, 10, 11, 12, 13, 14, 15]);
  expect(shown('TanMah2Node')).toEqual([0, 1]);
});

// The badges now hold ranks: 128 is first, -46 second and -82 third, while the rows stay in the
// order of the chairs.
test('the bill ranks the players, and leaves the table', () => {
  g_the_game_room._the_room_data._int_station = FRIEND_ROOM;
  layer.ShowWinLoseDetail(new CMD_S_GameEnd());
  layer.ShowRoundEnd(fill(CMD_S_GameEnd3, { nWinLose: [-46, 128, -82], nTime: 7 }));
  expect(rows().map(badgeOf)).toEqual(['2', '1', '3']);
  expect(rows().map((row) => textOf(row, 'TextEndWinLose'))).toEqual(['-46', '+128', '-82']);
  const buttons = layer.m_pBtnReady.parent!.children.filter(({ active }) => active).map(({ name }) => name);
  expect([buttons, layer.m_pBtnClose.active]).toEqual([['ButtonCopyBill', 'ButtonDiss'], false]);
  expect(layer.m_pTxtInfo.text).toBe('房号：213456局号：7');
  // The first two lines hold the game's name and the time, which changes from run to run, so they
  // are skipped.
  expect(layer.m_strBill.split('\n').slice(2)).toEqual(['[听雨]: -46', '[清风明月]: +128', '[南山客]: -82']);
});

test('a fee is struck through only where less was paid', () => {
  // Gives the text of each label, or false where the label is hidden.
  const shown = (diamond: number, orig: number) => {
    layer.ShowDiamondFee(fill(CMD_GF_DiamondFee, { diamond, orig }));
    return [layer.m_pBMFFee, layer.m_pBMFOrig].map(({ text, node }) => node.active && text);
  };
  expect([shown(2, 3), shown(3, 3)]).toEqual([
    ['x2', 'x3'],
    ['x3', false],
  ]);
});

// Months count from zero in Date, so 2 is March. The minutes alone are padded to two digits:
// 9:05:3.
test.each([
  [new Date(2024, 2, 7, 9, 5, 3), '2024-3-7 9:05:3'],
  [new Date(2024, 11, 17, 10, 30, 9), '2024-12-17 10:30:9'],
])('the bill of %o', (date, time) => {
  expect(billText('麻将', date, [['听雨', 0]])).toBe(`麻将:\n${time}\n[听雨]: +0`);
});

// In a friend room the head shows lScore instead of lGold, and updateScore reads it again from the
// shared data. The tap on a head must leave the stage's list of errors empty.
test('heads in a result answer nothing, and friends see their scores', () => {
  vi.spyOn(g_the_global_data, 'get_effects_volume').mockReturnValue(0);
  Object.assign(g_the_game_room._the_room_data, { _int_station: FRIEND_ROOM });
  g_the_game_room._the_table_info2.nFeeType = 1;
  layer.ShowWinLoseDetail(new CMD_S_GameEnd());
  const gold = () => rows()[0].child('HeadNodeUI/head/money/TextGold').getComponent(Label)!.text;
  expect(gold()).toBe('-7');
  g_GameData.m_UserData[0].lScore = 12;
  layer.updateScore();
  expect(gold()).toBe('12');
  stage.run(1.2);
  stage.tap('Canvas/EndLayer/ImageBack/EndNodePanel/0/HeadNodeUI');
  expect(stage.errors).toEqual([]);
});
