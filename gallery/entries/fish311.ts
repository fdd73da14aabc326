/*
 * Shows the fishing game with four players at a table. Each sample starts a pose of the scene and
 * plays the server's messages to it: status, configuration, stage, the cannon level of each chair,
 * and then fish after fish. Between two fish the pond moves on, which spreads them over their
 * ways. A last step of the sample's own adds a boss, a hint or an open dialog to the finished
 * table.
 */
import type { Node } from '../../src/engine';
import { fish } from '../../src/Game311/art/fish';
import { FishType, TraceType } from '../../src/Game311/common/GameDefine311';
import * as ids from '../../src/Game311/common/GameMessage311';
import { GameScene311 } from '../../src/Game311/GameScene311';
import { scene } from '../../src/Game311/GameScene311.prefab';
import { toast } from '../../src/Public/speech';
import { posed } from '../staged';
import { Pose } from '../tablePose';

const sitters = [
  { name: '南山客', gold: 98_000 },
  { name: '清风明月', gold: 1_286_000 },
  { name: '一个名字很长很长的人', gold: 320_000 },
  { name: '山居', gold: 5 },
];
const OWN = 1;

/**
 * `run` comes after the last fish has been added and moved, so it finds the full pond.
 */
const table = (name: string, count: number, run: (pose: Pose<GameScene311>) => void = () => {}) =>
  posed(`fish, ${name}`, scene, (node: Node) => {
    const pose = new Pose(node, GameScene311, sitters);
    pose
      .enter(100, ids.CMD_S_Status, {})
      .say(ids.SUB_S_BASEPOINT, ids.CMD_S_BasePoint, { wBasePoint: 10 })
      .say(ids.SUB_S_GAME_CONFIG, ids.CMD_S_GameConfig, {
        nBulletScore: [10, 20, 50, 100, 200, 500, 1000],
        nFishMul: fish.map((_, i) => i + 2),
        nAutoFireTimes: 4,
        nShowBar: 1,
        nBossStartMul: 100,
        nBossAddMul: 20,
      })
      .say(ids.SUB_S_GAME_CONFIG_2, ids.CMD_S_GameConfig_2, { nAimKeepTime: 30 })
      .say(ids.SUB_S_STAGE_INFO, ids.CMD_S_StageInfo, { stage_id: 3, need_fish_num: 30, left_time: 161 })
      .say(ids.SUB_S_STAGE_CATCH_FISH_CNT, ids.CMD_S_CatchFishCnt, { catch_fish_cnt: 18 });
    // `entries()` gives index and value, so chair 0 gets level 6 and chair 3 gets level 2.
    for (const [chair_id, bulletLevel] of [6, 5, 3, 2].entries())
      pose.say(ids.SUB_S_BULLET_INFO, ids.CMD_S_BulletInfo, { chair_id, bulletLevel });
    pose.scene.UpdateUser();
    pose.scene.sitters.welcome(OWN);
    for (let i = 0; i < count; i++) {
      // Everything follows from `i`, so a sample looks the same each time. 7 and 32 have no common
      // factor, so the first 32 fish are all of different types: 1, 8, 15 and so on. The
      // remainders keep the four point indices between 8 and 55.
      pose.say(ids.SUB_S_FISH_INFO, ids.CMD_S_FishInfo, {
        nFishID: i + 1,
        fishType: 1 + ((i * 7) % 32),
        traceType: TraceType.TRACE_BEZIER,
        nDirection: 1 + (i % 2),
        nPointIndex: [8 + ((i * 13) % 48), 10 + ((i * 5) % 40), 50 - ((i * 11) % 40), 8 + ((i * 17) % 48)],
        nRunTime: 20,
      });
      // Each step also moves the fish that are there already. The first of 24 fish gets 24 × 0.7 =
      // 16.8 in all, and the first of 100 gets 15, both below the run time of 20. A larger step or
      // count could bring the early ones to their end.
      pose.scene.pond.swim(count > 50 ? 0.15 : 0.7);
    }
    run(pose);
  });

/** A boss with some of its blood left, in the middle of its way. */
const showBoss = (fishType: FishType, nPointIndex: number[]) => (pose: Pose<GameScene311>) => {
  // Id 900 lies far above the ids of the other fish, which end at 100 at most.
  pose.say(ids.SUB_S_FISH_INFO, ids.CMD_S_FishInfo, {
    nFishID: 900,
    fishType,
    nPointIndex,
    nRunTime: 20,
    nbBoodPer: 60,
  });
  // This moves the other fish as well: with six of them, the first comes to 4.2 + 8 = 12.2 of its
  // 20.
  pose.scene.pond.swim(8);
};

export default [
  table('table', 24),
  table('a hundred fish', 100),
  table('too little gold, and a pause for the bullets', 12, ({ scene }) => {
    // `scene` is the component of the pose here, not the prefab imported under that name.
    scene.sitters.showPoor(OWN, true);
    toast('让子弹飞一会儿吧');
  }),
  table('boss', 8, (pose) => {
    pose.say(ids.SUB_S_HINT_BOSS_COMING, ids.CMD_S_HintBossComing, { boss_mul: 120 });
  }),
  table('boss in the pond', 6, showBoss(FishType.FT_BLOOD_ZHANGYU, [20, 30, 30, 40])),
  table('a boss that swims low', 6, showBoss(FishType.FT_BOSS_JINCHAN, [58, 58, 58, 58])),
  table('handbook', 10, ({ scene }) => scene.fishHelp.showNode()),
];
