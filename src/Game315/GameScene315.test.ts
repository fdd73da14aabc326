/*
 * Plays the table from both ends and checks what the player sees and what goes out. Before each
 * test, sit builds a fresh table, sends the settings and the ten residents as server messages, and
 * gives the user 1000 gold. The helpers refresh and kill speak as the server, press and tap as the
 * player, while standing, hitsSent and coins read the outcome. The variables table, scene and say
 * are shared and replaced by sit, so whatever was taken from them before belongs to the old table.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SMT_BROADCAST_INFO } from '../base/CMD_Game';
import { byteList } from '../base/codec/text';
import { US_LOOKON, US_PLAY } from '../base/GlobalDef';
import { GS_PLAYING, MDM_GF_GAME } from '../base/GlobalFrame';
import { fill, type WireRecord } from '../base/record';
import { toGbk } from '../base/tools/encodings';
import { stage as tree } from '../engine';
import { BroadcastNodeEx } from '../Public/broadcasts/BroadcastNodeEx';
import { picture, sitAt, talkNonsense } from '../table/testing';
import { AudioUtils315 } from './AudioUtils315';
import { CGameClientData, g_GameData } from './common/GameClientData315';
import * as ids from './common/GameMessage315';
import { GameScene315 } from './GameScene315';
import { scene as layout } from './GameScene315.prefab';

const [OWN, OTHER] = [1, 2];
const PIG = ids.ZodiacEnum.Zodiac_Zhu;
/**
 * Holes 0 to 8 hold the animal with their own number, and hole 9 holds the pig. The index is the
 * hole, the value the animal.
 */
const residents = [0, 1, 2, 3, 4, 5, 6, 7, 8, PIG];
let table: ReturnType<typeof sitAt<GameScene315>>;
let scene: GameScene315;
let say: (sub: number, record?: WireRecord) => void;

function sit(status: number) {
  table = sitAt(GameScene315, layout, status);
  ({ scene, say } = table);
  table.show(GS_PLAYING, new ids.CMD_S_StatusPlay());
  // A hit costs 1 to 5 gold depending on the mallet, and each animal stands for 5 s; the waiting
  // times in the tests build on that.
  const config = { int_Mallet_value: [1, 2, 3, 4, 5], int_stand_time: Array(12).fill(5) };
  say(ids.SUB_S_GAME_CONFIG, fill(ids.struct_game_config, config));
  say(ids.SUB_S_GAME_TOTAL_DATA, fill(ids.struct_game_total_data, { int_total_data: residents }));
  const own = scene.get_self_user_data();
  if (own) own.lGold = 1000;
}
beforeEach(() => sit(US_PLAY));

/**
 * The flags of a hole are indexed by animal, so the result is the animal that stands there, or -1
 * for an empty hole.
 */
const standing = (hole: number) => g_GameData.m_bStandAni[hole].indexOf(true);
const refresh = (int_index: number, int_reflash_data: number, type: number) =>
  say(
    ids.SUB_S_GAME_REFLSH_ONE_DATA,
    fill(ids.struct_game_reflsh_one_data, { int_index, int_reflash_data, type }),
  );
const kill = (int_chair_id: number, int_index: number) =>
  say(
    ids.SUB_S_GAME_HIT_ANI,
    fill(ids.struct_game_hit_ani, {
      int_chair_id,
      int_index,
      int_mark_id: residents[int_index],
      int_gold: 80,
      int_mallet_type: 1,
    }),
  );
/**
 * Puts a finger down on the first resident of a hole and returns the function that lifts it, so
 * that a test can do something in between. It aims at the node of that resident, even if another
 * animal has taken the hole since.
 */
function press(hole: number) {
  const { x, y } = scene.m_pHolpNode[hole].child(`AniNode_${residents[hole]}`).toWorld();
  tree.input.rest();
  tree.input.down(1, x, y);
  return () => tree.input.up(1, x, y);
}
const tap = (hole: number) => press(hole)();
/**
 * Counts the hits that arrived at the other end of the line since this table was built, not the
 * calls that tried to send one.
 */
const hitsSent = () =>
  table.line.received.filter(({ main, sub }) => main === MDM_GF_GAME && sub === ids.SUB_C_GAME_HIT_MARK)
    .length;
const coins = () => scene.node.children.filter(({ name }) => name === 'coin').length;

test('an animal stands for its time, goes down, and comes up again', () => {
  expect(residents.map((_, hole) => standing(hole))).toEqual(residents);
  // Just past the 5 s of standing, the hole is empty; 1.8 s later the same animal is up again.
  table.stage.run(5.1);
  expect(standing(3)).toBe(-1);
  table.stage.run(1.8);
  expect(standing(3)).toBe(3);
});

test.each([
  ['at once', ids.RefreshType.AtOnce, 0.5],
  ['after the one that stands there', ids.RefreshType.After, 1.6],
])('a new animal comes %s', (_, type, seconds) => {
  refresh(0, PIG, type);
  // Both times are far below the 5 s of standing, so the old animal has to make way early.
  table.stage.run(seconds);
  expect(standing(0)).toBe(PIG);
});

test('a new animal comes into an empty hole, also when the server lets it wait for the caught one', () => {
  kill(OTHER, 0);
  // The catch has emptied the hole, so there is no animal left whose leaving could bring up the
  // new one.
  refresh(0, PIG, ids.RefreshType.After);
  table.stage.run(1.6);
  expect(standing(0)).toBe(PIG);
});

test('a new animal comes also when the server tells it before the catch', () => {
  refresh(0, PIG, ids.RefreshType.AtOnce);
  // The catch names the old animal, number 0, and must not take away the pig announced just
  // before.
  kill(OTHER, 0);
  table.stage.run(0.5);
  expect(standing(0)).toBe(PIG);
});

test('a new animal that is told while another one rises takes its place', () => {
  refresh(0, 4, ids.RefreshType.AtOnce);
  refresh(0, 5, ids.RefreshType.After);
  table.stage.run(1);
  expect(standing(0)).toBe(5);
});

test('a caught animal sends its coins to the player who caught it, and cannot be hit until it comes again', () => {
  kill(OTHER, 9);
  expect(coins()).toBe(10);
  kill(OWN, 4);
  expect(coins()).toBe(16);
  // Calls the handler directly, past the touch input, to show that the hit itself is refused while
  // the animal is caught.
  scene.hits.OnClickAniEvent(PIG, 9);
  expect(hitsSent()).toBe(0);
  table.stage.run(3);
  expect([coins(), standing(9)]).toEqual([0, -1]);
  refresh(9, PIG, ids.RefreshType.AtOnce);
  table.stage.run(0.5);
  tap(9);
  expect(hitsSent()).toBe(1);
});

test('another table begins with nothing of the old one in the air', () => {
  // Leaves for another table and takes the picture at that moment. The first call, on an untouched
  // table, gives the picture to compare with; the second is made with a mallet and coins on their
  // way.
  const change = () => {
    scene.OnClickEvent(null, 'ChangeTable');
    return picture(scene)[0];
  };
  const empty = change();
  sit(US_PLAY);
  const hit = { int_chair_id: OTHER, int_index: 3, int_mark_id: residents[3], int_MalletType: 1 };
  say(ids.SUB_C_GAME_HIT_MARK, fill(ids.struct_game_hit_mark, hit));
  kill(OTHER, 9);
  expect(change()).toEqual(empty);
});

test('a finger that the player loses hits nothing', () => {
  const lift = press(2);
  // The touch is cancelled between down and up, so the later lift must not count as a hit.
  tree.input.cancelAll();
  lift();
  expect(hitsSent()).toBe(0);
});

test('quick hits are all sent, but heard once', () => {
  const heard = vi.spyOn(AudioUtils315, 'playMusic');
  tap(2);
  // At 0.05 s apart both hits are sent, but the second falls too close to the first to be heard.
  table.stage.run(0.05);
  tap(2);
  expect(hitsSent()).toBe(2);
  expect(heard.mock.calls).toEqual([['fire1']]);
  // The spy sits on the class, which outlives the table, so it has to be removed by hand.
  heard.mockRestore();
});

/**
 * Goes the player's way: opens the panel, ticks the boxes and confirms. Without animals it
 * confirms the boxes as they are.
 */
function choose(...animals: number[]) {
  scene.OnClickEvent(null, 'zd');
  for (const animal of animals) scene.m_pAutoColletionLayer.m_pCheckBoxAni[animal].isChecked = true;
  scene.m_pAutoColletionLayer.onClickEvent(null, 'Sure');
}

test('the auto mode hits the last chosen animal for ten seconds, and ends with a tap', () => {
  choose();
  expect(g_GameData.m_bAutoPlay).toBe(false);
  choose(2, PIG);
  expect(CGameClientData.aimKeepTime).toBe(10);
  // After 1.05 s the clock has gone from 10 to 9, and the aim is at hole 9, where the pig, chosen
  // last, stands.
  table.stage.run(1.05);
  expect([g_GameData.m_nHoleId, scene.aim_clock_label.text]).toEqual([9, '9']);
  // Animal 0 was not chosen, so when it replaces the pig, the aim moves to animal 2 in hole 2
  // within about one beat of 0.3 s.
  refresh(9, 0, ids.RefreshType.AtOnce);
  table.stage.run(0.35);
  expect(g_GameData.m_nHoleId).toBe(2);
  // With 1.05 + 0.35 + 9 = 10.4 s the ten seconds are over.
  table.stage.run(9);
  expect(g_GameData.m_bAutoPlay).toBe(false);
  choose(2);
  table.stage.run(0.3);
  // Some animals are down by now, and press aims at first residents, so a hole is sought where its
  // own one is standing.
  tap(scene.m_pHolpNode.findIndex((_, hole) => standing(hole) >= 0 && standing(hole) === residents[hole]));
  expect([g_GameData.m_bAutoPlay, scene.m_pZdzNode.active]).toEqual([false, false]);
});

test('the auto mode hits every 0.3 s, and makes up for no time that has passed', () => {
  table.stage.run(5);
  table.stage.step(4);
  const before = hitsSent();
  choose(2);
  table.stage.run(2.05);
  // 2.05 s hold six full beats of 0.3 s. The long step before the start must not add to them.
  expect(hitsSent() - before).toBeLessThanOrEqual(6);
  table.stage.step(3);
  const after = hitsSent();
  table.stage.run(0.5);
  // Made up for, the 3 s step would bring about ten hits. In 0.5 s there is room for one beat, or
  // two if the first was nearly due.
  expect(hitsSent() - after).toBeLessThanOrEqual(2);
  const last = hitsSent();
  table.stage.hide(30);
  expect([hitsSent(), g_GameData.m_bAutoPlay]).toEqual([last, false]);
});

test('the last gold pays for a hit; without any nothing is sent, and the auto mode ends', () => {
  const own = scene.get_self_user_data()!;
  // The first mallet costs 1, so this gold is exactly enough for one hit.
  own.lGold = 1;
  tap(2);
  expect(hitsSent()).toBe(1);
  own.lGold = 0;
  choose(2);
  table.stage.run(1);
  expect([hitsSent(), g_GameData.m_bAutoPlay]).toEqual([1, false]);
  expect(scene.m_pTIpNodeComponent.node.active).toBe(true);
});

test('the open list of multiples takes touches for the animals behind it; a touch or the back key closes it', () => {
  const list = scene.m_pMulBg;
  const open = () => table.stage.tap('Canvas/Panel_Zodiac/bar/Button_mul');
  open();
  // The touch closes the list and does not reach the pig behind it.
  tap(9);
  expect([hitsSent(), list.active]).toEqual([0, false]);
  open();
  scene.OnKeyBackPress();
  table.stage.run(0.1);
  // The back key has closed just the list; the table is still the scene on the stage.
  expect([list.active, tree.scene]).toEqual([false, scene.node]);
});

test('each mallet has its row of tiles; a full one is put away', () => {
  const row = () => scene.m_pMjSprite.filter(({ node }) => node.active).length;
  const bMah = Array.from({ length: 5 }, () => [0x45, 0x45, 0x13, 0x45]);
  say(ids.SUB_S_GAME_MAH_DATA, fill(ids.struct_game_mah_data, { nCount: [2, 4, 0, 0, 3], bMah }));
  expect(row()).toBe(2);
  scene.OnClickLeft();
  // One step left of mallet 1 wraps round to mallet 5, which has 3 tiles.
  expect([g_GameData.m_nMalletType, row()]).toEqual([5, 3]);
  scene.OnClickRight();
  scene.OnClickRight();
  // Two steps right lead from 5 over 1 to 2. Its count is 4, a full row, so no tile is shown.
  expect([g_GameData.m_nMalletType, row()]).toEqual([2, 0]);
});

test('a player who comes back to another table has no tiles there', () => {
  const bMah = Array.from({ length: 5 }, () => [0x45, 0x45]);
  say(ids.SUB_S_GAME_MAH_DATA, fill(ids.struct_game_mah_data, { nCount: [2, 2], bMah }));
  const row = () => scene.m_pMjSprite.filter(({ node }) => node.active).length;
  expect(row()).toBe(2);
  scene.Clear();
  expect(row()).toBe(0);
  // Mallet 2 had tiles as well, so this shows that Clear empties more than the row on view.
  scene.OnClickRight();
  expect(row()).toBe(0);
});

test('an onlooker sends nothing', () => {
  // Replaces the table from beforeEach by one where the user only watches.
  sit(US_LOOKON);
  scene.hits.OnClickAniEvent(2, 2);
  scene.OnClickRight();
  expect(hitsSent()).toBe(0);
  expect(scene.m_pHeadNode.some(({ node }) => node.active)).toBe(false);
});

test('before the own record has come, a tap hits nothing and the mallet stays', () => {
  // Without this record mayPlayNow is false, which stops both the hit and the change of mallet.
  vi.spyOn(scene, 'get_self_user_data').mockReturnValue(null);
  tap(2);
  scene.OnClickRight();
  expect([hitsSent(), g_GameData.m_nMalletType]).toEqual([0, 1]);
});

test('broadcasts can be read again later, here and at the next table', () => {
  const history = () => {
    scene.m_pBroadcastLayer.ShowLayer(true);
    return scene.m_pBroadcastLayer.m_qChatNode.map(
      (row) => row.getComponent(BroadcastNodeEx)!.m_pTextMsg.text,
    );
  };
  // The text travels as GBK bytes, so the decoding is tested along with the list.
  const tellAll = (text: string) => scene.on_system_message(SMT_BROADCAST_INFO, byteList(toGbk(text)));
  tellAll('一');
  expect(history()).toEqual(['一']);
  tellAll('二');
  expect(history()).toEqual(['一', '二']);
  sit(US_PLAY);
  // At the next table the list holds just the latest broadcast.
  expect(history()).toEqual(['二']);
});

test('nonsense from the server leaves the table standing', () => {
  talkNonsense(table.line, table.stage, 1, 110);
  // Drawing the whole scene shows whether a bad message has left something behind that cannot be
  // displayed.
  expect(() => picture(scene)).not.toThrow();
});
