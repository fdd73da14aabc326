/*
 * Plays the two-player table through its messages and reads the result from the visible nodes.
 * Before each test a fresh table is seated and dealt 17 cards to each side; tests about onlookers
 * or friends replace it with a table of their own. The helpers at the top send bidding messages
 * and collect the names of active nodes or the text of labels, so the tests compare what a player
 * would see. The order of messages is often the very thing under test.
 */
import { beforeEach, expect, test } from 'vitest';
import { g_the_global_data } from '../base/class_global_data';
import { US_LOOKON, US_PLAY } from '../base/GlobalDef';
import { MDM_GF_GAME } from '../base/GlobalFrame';
import { fill } from '../base/record';
import { CODE_LOGON_ERROR } from '../base/room/callbacks';
import { g_the_game_room } from '../base/room/class_game_room';
import { faces } from '../cards/testing/landlordNotation';
import { Label } from '../engine';
import { sitAt, talkNonsense } from '../table/testing';
import ERDDZScene from './ERDDZScene';
import { scene as layout } from './GameScene110.prefab';
import * as ids from './logic/GameMessage110';

/**
 * Sent as the current user when nobody is to act next, which ends the bidding.
 */
const NOBODY = 255;
const hand = faces('5 5 6 6 7 7 8 8 9 9 10 10 J J Q Q K');
let table: ReturnType<typeof sitAt<ERDDZScene>>;

beforeEach(() => {
  table = sitAt(ERDDZScene, layout, US_PLAY);
  // Chair 1 is the own one: its cards are known, while the opponent's 17 arrive as zeros.
  const dealt = { wCurrentUser: 1, bCardData: [Array(17).fill(0), hand], bCardCount: [17, 17] };
  table.say(ids.SUB_S_SEND_CARD, fill(ids.CMD_S_SendCard, dealt));
  table.stage.run(0.5);
});

/**
 * Fields a test leaves out get their values from fill; a call without bJiaoLand thus stands for a
 * refusal.
 */
const call = (values: Partial<ids.CMD_S_JiaoLand>) =>
  table.say(ids.SUB_S_JIAO_LAND, fill(ids.CMD_S_JiaoLand, values));
const grab = (values: Partial<ids.CMD_S_QiangLand>) =>
  table.say(ids.SUB_S_QIANG_LAND, fill(ids.CMD_S_QiangLand, values));
/**
 * Lists only active children, in the order of the layout, so an empty list means that nothing is
 * offered.
 */
const shown = (path: string) =>
  table.scene
    .child(path)
    .children.filter(({ active }) => active)
    .map(({ name }) => name);
const read = (path: string) => table.scene.child(path).getComponent(Label)!.text;
/**
 * Index of the player with the landlord's flag, or -1 if nobody has it.
 */
const crowned = () => table.scene.players.findIndex(({ m_pHeadNode }) => m_pHeadNode.m_pLandFlag.active);

test('the place is called, then grabbed until one gives way', () => {
  expect(shown('btnNode')).toEqual(['BtnBuJiao', 'BtnJiao']);
  call({ bJiaoLand: 2, bActionUser: 1, bCurrentUser: 0 });
  expect(shown('btnNode')).toEqual([]);
  grab({ bQiangLand: 1, bQiangCount: 3, bActionUser: 0, bCurrentUser: 1 });
  // The turn is back at chair 1, so the grab buttons appear, and a count of 3 shows as num2.
  expect([shown('btnNode'), shown('QiangCount')]).toEqual([['BtnBuQiang', 'BtnQiang'], ['num2']]);
  // The opponent has grabbed last.
  grab({ bActionUser: 1, bCurrentUser: NOBODY, bBankerUser: 0 });
  // The own player has given way: chair 0 is crowned, and both the buttons and the count are gone.
  expect([shown('btnNode'), crowned(), table.scene.child('QiangCount').active]).toEqual([[], 0, false]);
});

test('a player who calls after a refusal is the landlord at once, with the bottom cards', () => {
  call({ bActionUser: 0, bCurrentUser: 1 });
  expect(shown('btnNode')).toEqual(['BtnBuJiao', 'BtnJiao']);
  const cards = { bHandCardData: [...hand, ...faces('2 2 2')], bHandCardCount: 20 };
  // The 17 dealt cards and three twos make the 20 cards of a landlord. Nobody is asked next, as
  // the other side has refused before.
  call({ bJiaoLand: 1, bActionUser: 1, bCurrentUser: NOBODY, ...cards });
  expect([crowned(), table.scene.cardMgr.getSelfCardsNum()]).toEqual([1, 20]);
});

test('the farmer reads how far it still is, and the landlord sees what he has conceded', () => {
  call({ bJiaoLand: 1, bActionUser: 1, bCurrentUser: NOBODY });
  table.say(ids.SUB_S_GAMEMULINFO, fill(ids.CMD_S_GameMulInfo, { dwMultiple: 6, bBenefitCardCount: 2 }));
  const start = { wLandUser: 1, wCurrentUser: 1, bBackCard: faces('5 BJ RJ') };
  table.say(ids.SUB_S_GAME_START, fill(ids.CMD_S_GameStart, start));
  // The opponent holds 17 cards and 2 are conceded, so 17 - 2 = 15 are still to be played.
  expect([read('RangHint/rangnum'), read('RangHint/chunum')]).toEqual(['2', '15']);
  expect([table.scene.child('RangHint').active, table.scene.child('BeiRangHint').active]).toEqual([
    true,
    false,
  ]);
  // The bottom cards hold both jokers, which gives the picture for two jokers and the factor 4.
  expect([shown('TopBack'), read('TopBack/beiNum')]).toEqual([['shuangwang', 'beiSp', 'beiNum'], '4']);
  const left = { bHandCardCount: [5, 17], bHandCard: [Array(20).fill(0), hand] };
  table.say(ids.SUB_S_HANDCARDCOUNT, fill(ids.CMD_S_HandCardCount, left));
  // Now the opponent has 5 cards: 5 - 2 = 3 remain to be played, and the 2 conceded ones are dark.
  const { otherHandNode } = table.scene.cardMgr;
  // In a later turn the number of cards arrives after the turn has begun.
  expect(read('RangHint/chunum')).toBe('3');
  const grey = otherHandNode.children.filter((card) => card.active && card.child('shadow').active);
  expect([grey.length, table.scene.cardMgr.getOtherCardNum()]).toEqual([2, 5]);
});

test('who comes back sees the ring on the marked card, although it is told after the hand', () => {
  // The hand is already on the table, so this message itself has to lead to the ring; drawing the
  // cards came too early for it.
  table.say(ids.SUB_S_FIRSTACTIONDATA, fill(ids.CMD_S_FirstActionData, { bRandCard: hand[3] }));
  const ringed = table.scene.cardMgr.selfHandCardArr.map((card) => card.child('yuan').active);
  // The place is looked up in the hand data, since the row need not keep the order in which the
  // cards were sent.
  expect(ringed.indexOf(true)).toBe(table.scene.cardMgr.gethanddata().indexOf(hand[3]));
});

test('the landlord reads what is conceded also when its number comes last', () => {
  const start = { wLandUser: 1, wCurrentUser: 1, bBackCard: faces('5 BJ RJ') };
  table.say(ids.SUB_S_GAME_START, fill(ids.CMD_S_GameStart, start));
  // The turn has begun before this number is known, the reverse of the order in the farmer's test
  // above.
  table.say(ids.SUB_S_GAMEMULINFO, fill(ids.CMD_S_GameMulInfo, { bBenefitCardCount: 2 }));
  const dark = table.scene.cardMgr.otherHandNode.children.filter((card) => card.child('shadow').active);
  expect([table.scene.child('RangHint').active, dark.length]).toEqual([true, 2]);
});

// The first hand has 13 cards, all from the old one, so the values survive. The second shares at
// most its two eights and two nines, 4 of 9 cards, which is less than half, and everything starts
// anew.
test.each([
  ['the same hand still counts what the state does not tell again', hand.slice(4), ['6', '2', true, true]],
  ['another hand does not', faces('8 8 9 9 A A 2 2 2'), ['1', '0', false, false]],
])('for who comes back, %s', (_, cards, expected) => {
  // The marked card is an eight, and both later hands hold eights. A missing ring therefore shows
  // that the mark was forgotten.
  table.say(ids.SUB_S_FIRSTACTIONDATA, fill(ids.CMD_S_FirstActionData, { bRandCard: hand[6] }));
  call({ bJiaoLand: 1, bActionUser: 0, bCurrentUser: NOBODY });
  table.say(ids.SUB_S_GAMEMULINFO, fill(ids.CMD_S_GameMulInfo, { dwMultiple: 6, bBenefitCardCount: 2 }));
  const state = { wLandUser: 0, wCurrentUser: 1, bCardData: cards, bCardCount: [20, cards.length] };
  table.comeBack().show(ids.GS_WK_PLAYING, fill(ids.CMD_S_StatusPlay, state));
  expect([
    read('GameInfo/BeiNum'),
    read('GameInfo/RangNum'),
    table.scene.child('BeiRangHint').active,
    table.scene.cardMgr.selfHandCardArr.some((card) => card.active && card.child('yuan').active),
  ]).toEqual(expected);
});

test('a player who lacks gold gets a message without an offer to buy some', () => {
  table.scene.on_enter_room_finish(CODE_LOGON_ERROR, '金币不足(100)[8000]', 0);
  table.stage.run(0.3);
  const { node } = table.scene.m_pTIpNodeComponent;
  expect(table.stage.text(`${node.path}/public_bg/view/page/content`)).toContain('金币不足');
  // The scene sets its prefab for this layer to null, so there is nothing to open.
  expect(table.scene.m_pFastPayLayer).toBeNull();
});

test('an onlooker may ask for the cards from the deal on, until they are shown', () => {
  table = sitAt(ERDDZScene, layout, US_LOOKON);
  const bidding = { wCurrentUser: 0, wGameStatus: ids.SUB_S_JIAO_LAND, bCardCount: [17, 17] };
  table.show(ids.GS_WK_CONFIRMLAND, fill(ids.CMD_S_StatusScore, bidding));
  // The order counts: a 0 leaves the button for asking visible, the following 1 takes it away.
  const mayAsk = [0, 1].map((bAllow) => {
    table.say(ids.SUB_S_LOOKONDATA, fill(ids.CMD_S_LookOnData, { bCardCount: 17, bAllow }));
    return table.scene.nodeOf('askForCards')!.active;
  });
  expect(mayAsk).toEqual([true, false]);
});

test('the rules of friends come with the hand and the number of their room', () => {
  table = sitAt(ERDDZScene, layout, US_PLAY, { _int_station: 5 });
  Object.assign(g_the_game_room._the_table_info2, { pass: '123456', wTablePlayRanderTimes: 2 });
  table.say(ids.SUB_S_GAMERULEMESSAGE, fill(ids.CMD_S_Message, { szMessage: '8' }));
  expect(read('RuleBack/Rule')).toBe('8/第2局,房号123456');
  expect(table.scene.rulesText).toBe('8/第2局');
  // A single byte, 0x39 for '9', instead of a full record: a short message must still replace the
  // rules and keep the round and room behind them.
  table.line.say(MDM_GF_GAME, ids.SUB_S_GAMERULEMESSAGE, Uint8Array.of(0x39));
  expect(read('RuleBack/Rule')).toBe('9/第2局,房号123456');
});

// The level comes as text between 0 and 1; 0.6 selects battery_4 and 1 selects battery_5.
test.each([
  ['', 'battery_1', false],
  ['0.6', 'battery_4', true],
  ['1', 'battery_5', true],
])('a battery at "%s"', (level, step, isShown) => {
  g_the_global_data.JavaDLCallBack(level);
  table.stage.run(10.1);
  const battery = table.scene.child('BatteryBack/BatterySp');
  expect([battery.active, shown('BatteryBack/BatterySp')]).toEqual([isShown, [step]]);
});

test('whatever arrives, in whatever length, the table goes on', () => {
  talkNonsense(table.line, table.stage, 100, 30);
  // Only the connection is checked: no message, however malformed, may close it.
  expect(table.line.isClosed).toBe(false);
});
