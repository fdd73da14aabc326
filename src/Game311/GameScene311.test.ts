/*
 * Plays the whole table against a simulated server and checks what a player would see, pay and
 * send. Before each test sit builds a new table and sends the messages that a game begins with;
 * the tests then speak through say, touch through tree.input and let time pass through stage.
 * Several tests set positions by hand between two frames and call a single step of the volley, so
 * that a hit or a bounce does not depend on the flight before it. The variables scene, stage and
 * say belong to the latest table, so a test that sits down again must read them afterwards.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ROOMMODE_NOCHEAT, US_LOOKON, US_PLAY } from '../base/GlobalDef';
import { GS_FREE, GS_PLAYING, MDM_GF_GAME } from '../base/GlobalFrame';
import { fill, type WireRecord } from '../base/record';
import { comes, finish, welcome } from '../base/room/testing';
import { Sprite, stage as tree } from '../engine';
import type { testStage } from '../engine/testing';
import { sitAt } from '../table/testing';
import { Bullet } from './Bullet';
import { FishType, MAX_FISH, TraceType } from './common/GameDefine311';
import * as ids from './common/GameMessage311';
import { GameScene311 } from './GameScene311';
import { scene as gameScene311 } from './GameScene311.prefab';

/**
 * Chair 1 is the user's own in the tests that sit down through sit.
 */
const [OWN, OTHER] = [1, 2];
let scene: GameScene311;
let stage: ReturnType<typeof testStage>;
let say: (sub: number, record?: WireRecord) => void;
/** The game's messages that the client has sent. */
let asked: () => number[];

/**
 * Prices by level, counted from 1: level 5 costs 200.
 */
const nBulletScore = [10, 20, 50, 100, 200, 500, 1000];
/**
 * Can be sent again within a test, which shows what happens when the settings come after other
 * messages.
 */
const configure = () =>
  say(ids.SUB_S_GAME_CONFIG, fill(ids.CMD_S_GameConfig, { nBulletScore, nAutoFireTimes: 4 }));
const setLevel = (chair_id: number, bulletLevel: number) =>
  say(ids.SUB_S_BULLET_INFO, fill(ids.CMD_S_BulletInfo, { chair_id, bulletLevel }));

/**
 * Sits down with the given status and replaces the shared variables. In the phase GS_FREE the
 * start of the game follows the state of the table as a message of its own. Prices and levels come
 * last, and every seat begins at level 1.
 */
function sit(status: number, phase = GS_PLAYING) {
  const table = sitAt(GameScene311, gameScene311, status);
  ({ scene, stage, say } = table);
  // Reads the line at each call, so it also sees what was sent after sit. Messages of the frame
  // around the game are left out.
  asked = () => table.line.received.filter(({ main }) => main === MDM_GF_GAME).map(({ sub }) => sub);
  table.show(phase, new ids.CMD_S_Status());
  if (phase === GS_FREE) say(ids.SUB_S_GAMESTART);
  say(ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint: 10 }));
  configure();
  for (const chair of [0, 1, 2, 3]) setLevel(chair, 1);
}
beforeEach(() => sit(US_PLAY));

/**
 * A fish of kind 1 that needs 20 seconds for its way, unless the test says otherwise. After five
 * seconds it has done a quarter of it.
 */
const swim = (nFishID: number, more: Partial<ids.CMD_S_FishInfo> = {}) =>
  say(
    ids.SUB_S_FISH_INFO,
    fill(ids.CMD_S_FishInfo, { nFishID, fishType: 1, nPointIndex: [10, 20, 30, 40], nRunTime: 20, ...more }),
  );
/**
 * The amount is counted in base points. With the base point 10 from sit, a score of 1000 pays
 * 10000 gold.
 */
const score = (chair_id: number, sub_score: number) =>
  say(ids.SUB_S_SUB_SCORE, fill(ids.CMD_S_Sub_Score, { chair_id, sub_score }));

test.each([
  ['a curve back', { nDirection: 1 }, [-89.28, 247.68], [0.16, -0.15]],
  ['a curve', { nDirection: 2 }, [247.68, -89.28], [0.16, -0.15]],
])('%s runs from edge to edge', (_, more, [from, to], bends) => {
  const info = { fishType: 1, traceType: TraceType.TRACE_BEZIER, nPointIndex: [10, 20, 30, 40], ...more };
  const way = scene.pond.way(info);
  expect(way[0].y).toBeCloseTo(from);
  expect(way.at(-1)!.y).toBeCloseTo(to);
  // The two inner points bend the curve, and their x is compared as a part of the width 1280. The
  // direction swaps the heights of the ends but leaves these alone.
  expect(way.slice(1, 3).map(({ x }) => x / 1280)).toEqual(bends);
});

test('unknown kinds and known fish are left out, and a full pond takes no more until one leaves', () => {
  // The two values just outside the range of real kinds.
  for (const fishType of [FishType.FT_NULL, FishType.FT_COUNT]) swim(1, { fishType });
  expect(scene.keepFishes).toHaveLength(0);
  // One more than the pond holds, and then number 1 for the second time. Neither may raise the
  // count.
  for (let id = 1; id <= MAX_FISH + 1; id++) swim(id);
  swim(1);
  expect(scene.keepFishes).toHaveLength(MAX_FISH);
  // Frees one place, which fish 500 then takes.
  scene.keepFishes[0].stopFishDirection();
  swim(500);
  expect(scene.keepFishes).toHaveLength(MAX_FISH);
  scene.pond.empty();
  expect([scene.keepFishes, scene.allRunningNodes]).toEqual([[], []]);
});

// The expected rotations hold an extra turn: 45 mirrored at the side is -45, less 360 makes -405.
// At the top 30 becomes 150, less 360 makes -210.
test.each([
  ['the left wall', 45, [-639, 0], -405],
  ['the top wall', 30, [0, 359], -210],
])('a bullet bounces off %s', (_, angle, [x, y], turned) => {
  scene.cannon0.setCannonRotation(angle);
  scene.cannon0.doFire(false, false);
  const bullet = scene.keepBullets[0].getComponent(Bullet)!;
  // One unit inside the edge of a screen of 1280 by 720, so that the next step has to cross it.
  bullet.node.setPosition(x, y);
  const before = { x: bullet.cosX, y: bullet.sinY };
  scene.volley.updateBulletsPosition();
  expect(bullet.fire.rotation).toBe(turned);
  // A side wall turns the horizontal part of the direction around, the top wall the vertical one.
  const isSide = x !== 0;
  expect(bullet.cosX).toBeCloseTo(isSide ? -before.x : before.x);
  expect(bullet.sinY).toBeCloseTo(isSide ? before.y : -before.y);
});

test('shots fly also where the game starts after the state of the table', () => {
  sit(US_PLAY, GS_FREE);
  score(OWN, 1000);
  tree.input.down(1, 0, 0);
  tree.input.up(1, 0, 0);
  const [bullet] = scene.keepBullets;
  // Copied before the frame runs, because bullet is the live node and its x changes.
  const { x } = bullet;
  stage.run(0.1);
  expect(x - bullet.x).toBeGreaterThan(50);
});

test('a cannon shows the price of its shots, also when the prices come after its level', () => {
  // The level comes again before the prices do, so the label has to be written anew when they
  // arrive. Level 5 is the fifth price, 200.
  setLevel(OTHER, 5);
  configure();
  expect(scene.cannons.map(({ bulletScore }) => bulletScore.text)).toEqual(['10', '10', '200', '10']);
});

test('gold changes by the scores alone, and stays when a player sits down', () => {
  const { playerGold } = scene.data;
  const before = playerGold[OWN];
  score(OWN, -3);
  // Chair 4 lies beyond the four seats, and its score must not reach the user's gold. The -3
  // before it takes 30 at the base point 10.
  score(4, 100);
  expect(playerGold[OWN]).toBe(before - 30);
  scene.UpdateUser();
  expect(playerGold[OWN]).toBe(before - 30);
});

test('a finger that is held fires on, also when another player leaves, and stops when it is lifted', () => {
  score(OWN, 1000);
  tree.input.down(1, 0, 0);
  // The finger stays down while this happens, so the leaving of one player must not end the firing
  // of another.
  scene.on_game_user_left(scene.playerAt(OTHER)!, OTHER);
  stage.run(1.1);
  expect(scene.data.selfBulletCnt).toBe(4);
  tree.input.up(1, 0, 0);
  const fired = scene.data.selfBulletCnt;
  stage.run(1);
  expect(scene.data.selfBulletCnt).toBe(fired);
});

test('a touch beside the open tools fires no shot, and the back key puts them away before it leaves', () => {
  score(OWN, 1000);
  stage.tap('Canvas/toolbar/toolbarBtn');
  stage.run(0.4);
  const { x, y } = scene.toolbarNode.worldBox;
  tree.input.rest();
  tree.input.down(1, x + 50, y + 5);
  stage.run(0.5);
  tree.input.up(1, x + 50, y + 5);
  expect(scene.data.selfBulletCnt).toBe(0);
  const question = scene.m_pTIpNodeComponent.node;
  // Two presses of the back key. The first moves the tools to the left of their open place and
  // asks nothing, the second brings up the question.
  const seen = [0, 1].map(() => {
    scene.OnKeyBackPress();
    stage.run(0.4);
    return [scene.toolbarNode.worldBox.x < x, question.active];
  });
  expect(seen).toEqual([
    [true, false],
    [true, true],
  ]);
});

test('nothing but the tab of the closed tools can be seen, also where a notch keeps them on the screen', () => {
  // Looks at which sprites are active and not at where they are, because a closed drawer may still
  // reach into the screen.
  const seen = () =>
    scene.toolbarNode
      .getComponentsBelow(Sprite)
      .filter(({ node }) => node.activeInHierarchy)
      .map(({ node }) => node.name);
  expect(seen()).toEqual(['toolbarBtn']);
  stage.tap('Canvas/toolbar/toolbarBtn');
  stage.run(0.4);
  expect(seen()).toContain('setBtn');
  scene.OnKeyBackPress();
  stage.run(0.4);
  expect(seen()).toEqual(['toolbarBtn']);
});

test('of two taps in quick succession only the first one fires, but a clock that was set back stops none', () => {
  say(ids.SUB_S_GAME_CONFIG_2, fill(ids.CMD_S_GameConfig_2, { nFlag1: 200 }));
  score(OWN, 1000);
  const clock = vi.spyOn(Date, 'now');
  const tapAt = (time: number) => {
    clock.mockReturnValue(time);
    tree.input.down(1, 0, 0);
    tree.input.up(1, 0, 0);
    return scene.data.selfBulletCnt;
  };
  // At least 200 milliseconds must pass between shots: 1199 is one too early, 1200 is just enough.
  // The step back to 0 gives a negative distance, which must not block the shot.
  expect([1000, 1199, 1200, 0].map(tapAt)).toEqual([1, 1, 2, 3]);
  // Without this the later tests would read a clock that stands still.
  clock.mockRestore();
});

test.each([
  ['another player', US_PLAY, OTHER],
  ['the player whom an onlooker watches', US_LOOKON, OWN],
])('the shots of %s are seen until they hit, and nothing is sent or paid for them', (_, status, chair_id) => {
  sit(status);
  const { playerGold } = scene.data;
  // A copy, because a payment would change the shared array itself and the comparison would see
  // nothing.
  const gold = [...playerGold];
  swim(1);
  stage.run(5);
  say(ids.SUB_S_USER_FIRE, fill(ids.CMD_S_UserFire, { chair_id, bulletLevel: 1, angle: 20 }));
  const bullet = scene.keepBullets[0].getComponent(Bullet)!;
  expect([bullet.getBelongCannonId(), bullet.fire.rotation]).toEqual([chair_id, 20]);
  const { x, y } = scene.keepFishes[0].getFishPosition();
  // Puts the bullet right on the fish, so the check for hits must find it.
  bullet.node.setPosition(x, y);
  scene.volley.checkCollide();
  expect(bullet.caughtFish).toBe(true);
  expect([asked(), playerGold]).toEqual([[], gold]);
});

test('players who leave while the line is lost have gone, also in rooms that keep the seats', () => {
  const room = { _int_room_mode: ROOMMODE_NOCHEAT };
  // Sits at chair 0 here, with a table of its own instead of the shared one.
  const { line, lines, scene } = sitAt(GameScene311, gameScene311, US_PLAY, room, 0);
  const seen = () => scene.headNode.panelInfo.map(({ active }) => active);
  expect(seen()).toEqual([true, true, true, true]);
  line.drop();
  const next = lines.at(-1)!.accept();
  welcome(next, { wTableID: 2, wChairID: 0, cbUserStatus: US_PLAY });
  // After the new connection only chair 1 is announced besides the user. The chairs 2 and 3 must
  // be empty when the messages end, although nobody said that they left.
  comes(next, 11, { wTableID: 2, wChairID: 1, cbUserStatus: US_PLAY });
  finish(next);
  expect(seen()).toEqual([true, true, false, false]);
});

test('of two fingers the other one fires on when one is lifted', () => {
  score(OWN, 1000);
  tree.input.down(1, 0, 0);
  tree.input.down(2, 300, 300);
  stage.run(0.3);
  tree.input.up(2, 300, 300);
  const fired = scene.data.selfBulletCnt;
  stage.run(1);
  // At least three more shots in one second, so the first finger has really gone on firing.
  expect(scene.data.selfBulletCnt).toBeGreaterThan(fired + 2);
  tree.input.up(1, 0, 0);
});

test('a stage that is told again keeps its fish, a new one and that of another table begin without', () => {
  const begin = (stage_id: number) => {
    say(ids.SUB_S_STAGE_INFO, fill(ids.CMD_S_StageInfo, { stage_id, need_fish_num: 20 }));
    // Read before the count of 5 arrives, so each result shows what the stage began with. The
    // second begin with number 1 still finds the 5 of the first.
    const { text } = scene.stage.stage_text;
    say(ids.SUB_S_STAGE_CATCH_FISH_CNT, fill(ids.CMD_S_CatchFishCnt, { catch_fish_cnt: 5 }));
    return text;
  };
  expect([1, 1, 2].map(begin)).toEqual(['0/20', '5/20', '0/20']);
  // After Clear even the same stage number counts as new.
  scene.Clear();
  expect(begin(2)).toBe('0/20');
});

test('a boss shows its bar also where the settings come after it', () => {
  const bar = () => {
    // A frame has to pass, because the bar gets its visibility when the fish is placed. Whether it
    // is active depends on the blood that is left, and both must hold for it to be seen.
    stage.step(0.1);
    const { node } = scene.keepFishes[0].bar;
    return node.active && node.visible;
  };
  swim(1, { fishType: FishType.FT_BLOOD_SHARK, nbBoodPer: 80 });
  expect(bar()).toBe(false);
  say(ids.SUB_S_GAME_CONFIG, fill(ids.CMD_S_GameConfig, { nShowBar: 1 }));
  expect(bar()).toBe(true);
});

test('the clock of a stage shows what the server says, and nothing where it says nothing', () => {
  const begin = (left_time: number) =>
    say(ids.SUB_S_STAGE_INFO, fill(ids.CMD_S_StageInfo, { stage_id: 1, need_fish_num: 20, left_time }));
  begin(100);
  stage.run(1.1);
  // Of 100 seconds 1.1 have gone, and the 98.9 that are left show as 99.
  expect([scene.stage.goldRoomNode.active, scene.stage.timeLable.text]).toEqual([true, '01:39']);
  // The new time is told while the page is hidden. The clock then shows 280 seconds, so 20 of the
  // hidden time have already been taken off the 300.
  stage.hide(40, () => begin(300));
  expect(scene.stage.timeLable.text).toBe('04:40');
  begin(0);
  expect(scene.stage.goldRoomNode.active).toBe(false);
});

test('an aim ends with its time, and the cannon is free again', () => {
  say(ids.SUB_S_GAME_CONFIG_2, fill(ids.CMD_S_GameConfig_2, { nAimKeepTime: 3 }));
  scene.onClickAim();
  expect(scene.aim_clock_label.text).toBe('3');
  stage.run(1.05);
  // The seconds are rounded up: 1.95 left shows 2, and so does 1.5 after the hidden page below.
  expect(scene.aim_clock_label.text).toBe('2');
  stage.run(2.1);
  expect([scene.data.isOpenAim, scene.aim_clock.node.active]).toEqual([false, false]);
  scene.onClickAim();
  // Time on a hidden page counts for the aim as well. After 1.5 and 2 seconds the 3 are over.
  stage.hide(1.5);
  expect(scene.aim_clock_label.text).toBe('2');
  stage.hide(2);
  expect([scene.data.isOpenAim, scene.aim_clock.node.active]).toEqual([false, false]);
});

test('a table that comes anew ends the aim, and the cannon can fire by itself again', () => {
  const free = scene.autoFireBtn.picture;
  scene.onClickAim();
  // The aim must change the picture first, or the last check would prove nothing.
  expect(scene.autoFireBtn.picture).not.toBe(free);
  scene.Clear();
  expect([scene.data.isOpenAim, scene.autoFireBtn.picture]).toEqual([false, free]);
});

test('a window that changes its shape takes the pond along', () => {
  swim(1);
  scene.cannon0.doFire(false, false);
  scene.OnClickEvent(null, 'right');
  stage.run(0.1);
  const [fish] = scene.keepFishes;
  const start = fish.getFishPosition().x;
  tree.resize(1600, 720);
  swim(2);
  stage.run(0.01);
  // The fish keeps its relative place: a window 1.25 times as wide moves it 1.25 times as far from
  // the middle. It swims on for one short frame, hence the single decimal.
  expect(fish.getFishPosition().x / start).toBeCloseTo(1600 / 1280, 1);
  expect(scene.pond.way(fish.route)[0].x).toBeLessThan(-800);
  expect([scene.toolbarBtn.active, scene.toolbarNode.x < -800]).toEqual([true, true]);
  const [bullet] = scene.keepBullets;
  // Inside the wide window, whose edge is at 800, but outside the narrow one, which ends at 640.
  // The bullet is brought back to that edge.
  bullet.setPosition(790, 0);
  tree.resize(1280, 720);
  expect(bullet.x).toBe(640);
});

test('an aimed shot may be caught by another fish on its way', () => {
  say(ids.SUB_S_GAME_CONFIG_2, fill(ids.CMD_S_GameConfig_2, { nAimKeepTime: 30 }));
  score(OWN, 1000);
  for (const id of [1, 2]) swim(id);
  stage.run(5);
  const [target, other] = scene.keepFishes.map((fish) => fish.runAnim.node);
  scene.onClickAim();
  scene.openAim(scene.keepFishes[0]);
  stage.run(0.3);
  // The target is moved 300 units away and the other fish only 10 from the bullet. The smallest
  // radius for a hit is 50, so the other one is in reach.
  target.setPosition(0, 300);
  const bullet = scene.keepBullets[0].getComponent(Bullet)!;
  bullet.node.setPosition(0, 0);
  other.setPosition(0, 10);
  scene.volley.checkCollide();
  // The bullet is still an aimed one when it is caught, so the aim does not reserve it for its
  // target.
  expect([bullet.aimBullet, bullet.caughtFish]).toEqual([true, true]);
});
