/*
 * Passes the stage messages on to the stage display and runs the boss warning. The warning sets a
 * flag in GameData that keeps the user's shots silent, and a timer clears it after four seconds.
 * Stopping ends the display, the timer and the flag together.
 */
import { type Concern, reader } from '../../table/Concern';
import * as ids from '../common/GameMessage311';
import { FishAudioUtils } from '../FishAudioUtils';
import { GameData } from '../GameData311';
import type { GameScene311 } from '../GameScene311';

const WARNING = 4;

/** The fish that the table has caught together, and the boss that follows. */
export class Stages implements Concern {
  constructor(private readonly table: GameScene311) {}

  readonly plays = {
    [ids.SUB_S_STAGE_INFO]: reader(ids.CMD_S_StageInfo, ({ stage_id, need_fish_num, left_time }) => {
      const { stage } = this.table;
      stage.node.active = true;
      GameData.stageNeedFish = need_fish_num;
      stage.setStageInfo(stage_id, need_fish_num, left_time);
    }),
    [ids.SUB_S_STAGE_CATCH_FISH_CNT]: reader(ids.CMD_S_CatchFishCnt, ({ catch_fish_cnt, show_warning }) =>
      this.table.stage.setCatchFiahCnt(catch_fish_cnt, show_warning),
    ),
    [ids.SUB_S_HINT_BOSS_COMING]: reader(ids.CMD_S_HintBossComing, ({ boss_mul }) => this.warn(boss_mul)),
  };

  warn(multiple: number) {
    const { bossComing, boss_mul_text } = this.table;
    boss_mul_text.text = `${multiple}倍`;
    bossComing.node.active = true;
    bossComing.play('Boss_Coming');
    FishAudioUtils.playMusic('warming');
    GameData.warmEffectPlaying = true;
    // Until this runs, Firing returns before it plays the sound of a shot.
    this.table.scheduleOnce(this.calm, WARNING);
  }

  stop() {
    this.table.stage.stage = 0;
    this.table.bossComing.stop();
    this.table.bossComing.node.active = false;
    // A timer left over from here would end the silence of a later warning too early.
    this.table.unschedule(this.calm);
    GameData.warmEffectPlaying = false;
  }

  /**
   * Kept as one function in a field, because unscheduling needs the same function that was
   * scheduled.
   */
  private readonly calm = () => {
    GameData.warmEffectPlaying = false;
  };
}
