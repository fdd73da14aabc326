/*
 * Runs the stages in a loop: a stage begins with a time limit and a catch count of zero, and
 * either the limit or the last needed catch ends it, which sends a boss and begins the next stage
 * at once. The table hears of each change, and the same messages serve players who enter later.
 */
import { fill } from '../../../src/base/record';
import { FishType } from '../../../src/Game311/common/GameDefine311';
import {
  CMD_S_CatchFishCnt,
  CMD_S_HintBossComing,
  CMD_S_StageInfo,
  SUB_S_HINT_BOSS_COMING,
  SUB_S_STAGE_CATCH_FISH_CNT,
  SUB_S_STAGE_INFO,
} from '../../../src/Game311/common/GameMessage311';
import type { Cancel } from '../../clock';
import type { GameMessage, GameTable } from '../TableGame';
import { boss } from './odds';
import type { Pond } from './Pond';

const SECONDS = 300;
/** The client shows a warning of the boss when so few fish are missing. */
const NEAR = 5;

/** Stages of the pond. Each ends with a boss, when enough fish are caught or the time is up. */
export class Stages {
  private number = 1;
  private caught = 0;
  private multiple = boss.start;
  private endsAt = 0;
  private stopClock?: Cancel;

  constructor(
    private readonly table: GameTable,
    private readonly pond: Pond,
  ) {}

  start() {
    // A stage ended by catches still has its timer running. After 100 seconds, for example, it
    // would cut the next stage short at 200.
    this.stopClock?.();
    this.stopClock = this.table.after(SECONDS, () => this.end());
    this.endsAt = this.table.now() + SECONDS;
    this.caught = 0;
    for (const message of this.messages) this.table.tell(...message);
  }

  get messages(): GameMessage[] {
    const { number: stage_id, needed: need_fish_num, caught: catch_fish_cnt } = this;
    const left_time = Math.ceil(this.endsAt - this.table.now());
    const show_warning = Number(need_fish_num - catch_fish_cnt <= NEAR);
    return [
      [SUB_S_STAGE_INFO, fill(CMD_S_StageInfo, { stage_id, need_fish_num, left_time })],
      [SUB_S_STAGE_CATCH_FISH_CNT, fill(CMD_S_CatchFishCnt, { catch_fish_cnt, show_warning })],
    ];
  }

  count() {
    this.caught++;
    if (this.caught >= this.needed) this.end();
    else this.table.tell(...this.messages[1]);
  }

  private get needed() {
    // Stage 1 needs 20 fish, and from stage 9 on it stays at 60.
    return 15 + 5 * Math.min(this.number, 9);
  }

  private end() {
    const { table, multiple } = this;
    table.tell(SUB_S_HINT_BOSS_COMING, fill(CMD_S_HintBossComing, { boss_mul: multiple }));
    const kind = this.pond.between(FishType.FT_BLOOD_ZHANGYU, FishType.FT_BOSS_JINCHAN);
    // Back to 100 in case this boss is caught, as then the callback below is not called. If it
    // gets away, the callback adds to the multiple kept from before: 100, 120, 140.
    this.multiple = boss.start;
    table.after(4, () =>
      this.pond.sendBoss(kind, multiple, () => {
        this.multiple = multiple + boss.more;
      }),
    );
    this.number++;
    this.start();
  }
}
