/*
 * Feeds a Game311 table with server messages, one step for each drawn frame. The status, bullet
 * scores and cannon levels go in before the first step; each step then refills the pond, fires the
 * cannons that are due and at times reports a catch. Fish, angles and sums are computed from
 * counters, not drawn at random, which keeps runs comparable.
 */
import type { Pose } from '../../gallery/tablePose';
import { TraceType } from '../../src/Game311/common/GameDefine311';
import * as ids from '../../src/Game311/common/GameMessage311';
import { GameScene311 } from '../../src/Game311/GameScene311';
import { scene } from '../../src/Game311/GameScene311.prefab';
import type { Rush } from './frames';

const FISH = 100;
const SEATS = [0, 1, 2, 3];
/** Frames between two shots of a cannon, and between two catches at the table. */
const SHOT = 15;
const CATCH = 30;
const COST = 50;

/**
 * Plays the server for a busy table: the pond is always full, all players fire, and every now and then one
 * catches a fish.
 */
class Table {
  private lastId = 0;
  private frame = 0;

  constructor(private readonly pose: Pose<GameScene311>) {
    const nBulletScore = [10, 20, COST, 100, 200, 500, 1000];
    pose
      .enter(100, ids.CMD_S_Status, {})
      .say(ids.SUB_S_GAME_CONFIG, ids.CMD_S_GameConfig, { nBulletScore, nAutoFireTimes: 4, nShowBar: 1 });
    for (const chair_id of SEATS)
      pose.say(ids.SUB_S_BULLET_INFO, ids.CMD_S_BulletInfo, { chair_id, bulletLevel: 3 });
    pose.scene.UpdateUser();
  }

  next() {
    this.frame++;
    // Ends only because `say` adds the fish to `keepFishes` before it returns. Filling comes
    // first, since `catch` picks an index from 0 to 99.
    while (this.pose.scene.keepFishes.length < FISH) this.send();
    // The offset of four frames spreads the shots: seat 3 fires at frame 3, seat 2 at 7, seat 1 at
    // 11 and seat 0 at 15.
    for (const seat of SEATS) if ((this.frame + 4 * seat) % SHOT === 0) this.shoot(seat);
    if (this.frame % CATCH === 0) this.catch(SEATS[(this.frame / CATCH) % 4]);
  }

  private send() {
    const i = ++this.lastId;
    // Fish 1 gets type 8, direction 2, points 21, 15, 39, 25 and run time 9. As 7 and 32 share no
    // factor, 32 fish in a row have 32 different types.
    this.pose.say(ids.SUB_S_FISH_INFO, ids.CMD_S_FishInfo, {
      nFishID: i,
      fishType: 1 + ((i * 7) % 32),
      traceType: TraceType.TRACE_BEZIER,
      nDirection: 1 + (i % 2),
      nPointIndex: [8 + ((i * 13) % 48), 10 + ((i * 5) % 40), 50 - ((i * 11) % 40), 8 + ((i * 17) % 48)],
      nRunTime: 8 + (i % 17),
    });
  }

  private shoot(chair_id: number) {
    const angle = (chair_id > 1 ? 180 : 0) + 60 * Math.sin(this.frame / 50 + chair_id);
    // The player's own shots are shown like those of others, because no finger touches the water here.
    const { data } = this.pose.scene;
    const own = data.selfSeatId;
    // No chair has the number -1, so this shot matches no own seat. The real seat must be back
    // before other code reads it.
    data.selfSeatId = -1;
    this.pose.say(ids.SUB_S_USER_FIRE, ids.CMD_S_UserFire, { chair_id, bulletLevel: 3, angle });
    data.selfSeatId = own;
    this.pose.say(ids.SUB_S_SUB_SCORE, ids.CMD_S_Sub_Score, { chair_id, sub_score: -COST });
  }

  private catch(chair_id: number) {
    const { keepFishes } = this.pose.scene;
    const fish = keepFishes[this.frame % FISH];
    // At frame 30 this is 50 * (2 + 30) = 1600.
    const add_score = COST * (2 + (this.frame % 39));
    const caught = { chair_id, fish_id: fish.getFishId(), show_dead: 1, add_score };
    this.pose.say(ids.SUB_S_CATCH_FISH, ids.CMD_S_CatchFish, caught);
    this.pose.say(ids.SUB_S_SUB_SCORE, ids.CMD_S_Sub_Score, { chair_id, sub_score: add_score });
  }
}

export const fish: Rush<GameScene311> = {
  type: GameScene311,
  scene,
  sitters: [98_000, 1_286_000, 320_000, 5_400].map((gold, i) => ({ name: `玩家${i}`, gold })),
  begin(pose) {
    const table = new Table(pose);
    return () => table.next();
  },
};
