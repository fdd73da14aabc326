/*
 * Plays the machine against a pretended server: the helpers send its messages, the stage runs time
 * by hand, and the checks read the labels or the messages that went out. Each test starts with a
 * freshly seated player, but `g_GameData` and the global user data live on from test to test, so
 * what one test wins can still be counted in the next.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { SMT_BROADCAST_INFO } from '../base/CMD_Game';
import {
  g_the_global_data,
  MSG_UPDATE_NEW_BROADCAST,
  NotifyData,
  NotifyType,
} from '../base/class_global_data';
import { bytes } from '../base/codec/testing';
import { byteList } from '../base/codec/text';
import { tagUserScore, US_LOOKON, US_PLAY } from '../base/GlobalDef';
import { GS_PLAYING, MDM_GF_GAME } from '../base/GlobalFrame';
import { struct_broadcast_data } from '../base/lobby_define';
import { NotificationCenter } from '../base/NotificationCenter';
import { fill } from '../base/record';
import { comes } from '../base/room/testing';
import { toGbk } from '../base/tools/encodings';
import { stage as tree } from '../engine';
import { edition } from '../Public/edition';
import { pretend } from '../platform/testing';
import { picture, sitAt, talkNonsense } from '../table/testing';
import * as ids from './common/GameMessage314';
import { g_GameData } from './GameClientData314';
import { GameScene314 } from './GameScene314';
import { scene as layout } from './GameScene314.prefab';

/**
 * Chair numbers: the scene is seated on chair 0, and messages for chair 1 concern somebody else.
 */
const [OWN, NOBODY] = [0, 1];
const { Award_Diamond, Award_Gold } = ids.AwardTypeEnum;
let machine: ReturnType<typeof sitAt<GameScene314>>;
let scene: GameScene314;

/**
 * Can be called again within a test, which then goes on with a new scene and a new line; `machine`
 * and `scene` point at the latest.
 */
function sit(status = US_PLAY) {
  machine = sitAt(GameScene314, layout, status, {}, OWN);
  ({ scene } = machine);
  machine.show(GS_PLAYING, new ids.CMD_S_StatusPlay());
}
beforeEach(() => sit());
// One test pretends another platform, and the next one must not inherit it.
afterEach(() => {
  pretend('browser');
});

/**
 * With `bool_check` 0 for the own chair this is the message that unlocks the twist button.
 */
const luck = (int_chair_id: number, bool_check: number, check_type = 1) =>
  machine.say(ids.SUB_S_LUCK_PLAY, fill(ids.struct_luck_play, { int_chair_id, check_type, bool_check }));
const wait = (int_left_time: number) =>
  machine.say(ids.SUB_S_LUCK_LEFT_TIME, fill(ids.struct_luck_left_time, { int_left_time }));
/**
 * The server starts a twist with the same message number with which the client asks for one, hence
 * the `SUB_C_` name in a message from the server.
 */
const turn = (int_chair_id: number) =>
  machine.say(ids.SUB_C_PLAY_NIU_YI_NIU, fill(ids.struct_play_niu, { int_chair_id, play_level: 1 }));
const win = (int_chair_id: number, awardType: number, award: number) =>
  machine.say(ids.SUB_S_GAME_AWARD, fill(ids.struct_game_award, { int_chair_id, awardType, award }));

/**
 * The numbers of the game messages that this client has sent since it sat down, in order. Messages
 * of the room itself are left out.
 */
const asked = () => machine.line.received.filter(({ main }) => main === MDM_GF_GAME).map(({ sub }) => sub);
const isFree = () => scene.m_pBtnNYN.interactable;

// Hidden time counts too: 600 - 2 - 60 - 1 = 537 seconds, which is 08:57. In the second half the
// message comes while the page is hidden, and only the time after it counts, about 30 seconds,
// which gives 09:30.
test('the time until the next free twist runs on while the page is out of sight', () => {
  wait(600);
  machine.stage.run(2);
  machine.stage.hide(60);
  machine.stage.run(1);
  expect(scene.m_pTextTimeDown.text).toMatch(/^08:5[78]$/);
  machine.stage.hide(60, () => wait(600));
  expect(scene.m_pTextTimeDown.text).toMatch(/^09:3[01]$/);
});

test('the next account sees nothing of what the last one won', () => {
  win(OWN, Award_Diamond, 7);
  const shown = Number(scene.m_pTextDiamond.text);
  // Sitting down again with the same account keeps the 7 diamonds, because the counters outlive
  // the scene.
  sit();
  expect(Number(scene.m_pTextDiamond.text)).toBe(shown);
  // Another owner gets new counters, so the 7 are gone when the scene loads again.
  g_GameData.belongTo(0);
  sit();
  expect(Number(scene.m_pTextDiamond.text)).toBe(shown - 7);
});

// The ball is hidden at both checks: at 5.4 seconds it has not dropped yet, and at 8.4 it has come
// and gone. In between, the client reports the end of the tumbling, once.
test('a twist tumbles for five seconds and a half, drops a ball, and says so once', () => {
  luck(OWN, 0);
  expect(isFree()).toBe(true);
  machine.stage.tap('Canvas/Panel_machine/Button_niu');
  expect([isFree(), asked()]).toEqual([false, [ids.SUB_C_PLAY_NIU_YI_NIU]]);
  turn(OWN);
  machine.stage.run(5.4);
  expect(scene.m_pBallDownNode.node.active).toBe(false);
  machine.stage.run(3);
  expect(scene.m_pBallDownNode.node.active).toBe(false);
  expect(asked()).toEqual([ids.SUB_C_PLAY_NIU_YI_NIU, ids.SUB_C_PLAY_ANI_STOP]);
  win(OWN, Award_Gold, 20_000);
  expect(scene.m_pGetAwardNode.node.active).toBe(true);
  expect(scene.m_pGetAwardNode.m_pFontAward.text).toBe('x20000');
});

// The twist and the prize belong to the chair that is watched, so both are shown. The onlooker's
// own diamonds must not grow: had the prize been added to them, `with` would return 7 more than
// the balance.
test("an onlooker sees the player's twist, prize and gold, and neither twists nor wins", () => {
  sit(US_LOOKON);
  const UserScoreInfo = fill(tagUserScore, { lGold: 777 });
  comes(machine.line, 10, { wTableID: 2, wChairID: OWN, cbUserStatus: US_PLAY, UserScoreInfo });
  luck(OWN, 0);
  expect(isFree()).toBe(false);
  turn(OWN);
  machine.stage.run(9);
  win(OWN, Award_Diamond, 7);
  expect(scene.m_pGetAwardNode.m_pFontAward.text).toBe('x7');
  expect([scene.m_pTextGold.text, scene.m_pTextDiamond.node.activeInHierarchy]).toEqual(['777', false]);
  expect(asked()).toEqual([]);
  const { _int_diamond } = g_the_global_data._the_user_data;
  expect(g_GameData.m_nDiamondCnt.with(_int_diamond)).toBe(_int_diamond);
});

// `Clear` comes 2 seconds into the twist. The balls must still run to their end and report it, or
// the server would not hear that the twist is over.
test('a line that is lost and found again does not stop the balls', () => {
  turn(OWN);
  machine.stage.run(2);
  scene.Clear();
  machine.stage.run(6);
  expect(asked()).toEqual([ids.SUB_C_PLAY_ANI_STOP]);
});

// The snapshot is compared after 8 seconds, longer than a twist takes, so that a twist started by
// mistake would show up in the messages.
test('messages about another player or another mode change nothing here', () => {
  const before = picture(scene);
  luck(NOBODY, 0);
  luck(OWN, 0, ids.CheckBoxEnum.CheckBoxBoss);
  turn(NOBODY);
  win(NOBODY, Award_Diamond, 10);
  machine.stage.run(8);
  expect(asked()).toEqual([]);
  expect(picture(scene)).toEqual(before);
});

// The first reading, after one second, still shows the full wait, and the second shows one less.
// Minutes are not turned into hours, so 6000 seconds read 100:00, and the count stops at 00:00.
test.each([
  [3600, ['60:00', '59:59']],
  [59, ['00:59', '00:58']],
  [6000, ['100:00', '99:59']],
  [0, ['00:00', '00:00']],
])('a wait of %i seconds reads %j', (seconds, texts) => {
  wait(seconds);
  const read = [1, 1].map((second) => {
    machine.stage.run(second);
    return scene.m_pTextTimeDown.text;
  });
  expect(read).toEqual(texts);
  // Neither a prize nor a wait of 0 unlocks the button.
  win(OWN, Award_Gold, 100);
  expect(isFree()).toBe(false);
});

// The balance in the user data stays at 10 throughout, so the counter makes the difference: 10 + 2
// = 12, then 14. The gold prize between them changes neither label.
test('diamonds are counted as they are won, gold when the room tells it', () => {
  Object.assign(g_the_global_data._the_user_data, { _int_diamond: 10 });
  scene.purse.enter();
  const read = [Award_Diamond, Award_Gold, Award_Diamond].map((type) => {
    win(OWN, type, 2);
    return [scene.m_pTextDiamond.text, scene.m_pTextGold.text];
  });
  expect(read).toEqual([
    ['12', '0'],
    ['12', '0'],
    ['14', '0'],
  ]);
});

// The board has 15 slots: 12 prizes leave three hidden, and 20 are cut to 15. The lowest amount
// must also keep clear of the board's bottom edge by more than 20 units.
test.each([12, 15, 20])('a server that offers %i prizes has them all on the board', (count) => {
  const awardType = [Array(15).fill(Award_Gold), [], []];
  const config = { awardType, awardConfig: awardType, awardCnt: [count, 0, 0] };
  machine.say(ids.SUB_S_GAME_CONFIG, fill(ids.struct_game_config, config));
  machine.stage.step(0);
  const shown = scene.m_pTextPrice.filter(({ node }) => node.activeInHierarchy);
  expect(shown).toHaveLength(Math.min(count, 15));
  const board = scene.node.child('prizes').worldBox;
  const lowest = Math.min(...shown.map(({ node }) => node.worldBox.y));
  expect(lowest).toBeGreaterThan(board.y + 20);
});

test('a prize is listed also when the message ends with its text', () => {
  const line = bytes(ids.struct_award_info, { bool_enter: 1, szAwardInfo: toGbk('金币') });
  // Cut short after 65 bytes, so the record arrives without the rest of its text field.
  machine.line.say(MDM_GF_GAME, ids.SUB_S_GAME_AWARD_INFO, line.slice(0, 65));
  expect(picture(scene).flat(3)).toContain('金币');
});

// News comes in by two ways, a notification and a system message in GBK bytes. Both queue for the
// one board, and the common broadcast bar stays hidden because the scene overrides `runNews`.
test('all news run over the board of the machine', () => {
  const said = fill(struct_broadcast_data, {
    _int_numid: 5,
    _str_nickname: '听雨',
    _str_msg: '好',
  });
  NotificationCenter.postNotification(MSG_UPDATE_NEW_BROADCAST, new NotifyData(NotifyType.NONE, said));
  scene.on_system_message(SMT_BROADCAST_INFO, byteList(toGbk('维护')));
  machine.stage.run(1.1);
  expect(scene.m_pTextGroup1.text).toBe('听雨 说：好');
  machine.stage.run(30);
  expect(scene.m_pTextGroup1.text).toBe('维护');
  expect(scene.m_pGameBroadCast.node.active).toBe(false);
});

test('in the messenger an advert follows each prize', () => {
  const { calls } = pretend('minigame');
  g_the_global_data._int_kindid = 205;
  edition().advertUnit = 'adunit-1';
  win(OWN, Award_Gold, 100);
  // The advert waits a moment, so that the prize is seen first.
  expect(calls).toEqual([]);
  machine.stage.run(1);
  expect(calls).toEqual([['showAdvert', 'adunit-1']]);
  // The edition is shared by the tests, so the advert unit is put back by hand.
  edition().advertUnit = '';
});

// Leaving is tried in the middle of a twist. The bare lobby gives the scene somewhere to go.
test('the way out is open at any time', () => {
  tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
  turn(OWN);
  machine.stage.tap('Canvas/Button_return');
  machine.stage.step(0.1);
  expect(tree.sceneName).toBe('LobbyScene');
});

test('a machine that has been turned for long is as it was', () => {
  const turned = Array.from({ length: 5 }, () => {
    turn(OWN);
    machine.stage.run(9);
    win(OWN, Award_Gold, 100);
    machine.stage.run(1);
    machine.stage.tap('Canvas/GetAwardNode/panel/Button_confirm');
    machine.stage.run(30);
    return machine.stage.counts();
  });
  // The fifth round is compared with the first, not with the state before it, since a first round
  // may create things that are kept. Anything left over by each round would make the counts grow.
  expect(turned.at(-1)).toEqual(turned[0]);
});

test('nonsense from the server leaves the machine standing', () => {
  talkNonsense(machine.line, machine.stage, 1, 110);
  // Whatever the messages did to the labels, the scene must still be whole enough to be pictured.
  expect(() => picture(scene)).not.toThrow();
});
