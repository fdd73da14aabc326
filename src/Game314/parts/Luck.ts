import { minutesAndSeconds } from '../../base/tools/time';
import { type Concern, reader } from '../../table/Concern';
import {
  CheckBoxEnum,
  SUB_S_LUCK_LEFT_TIME,
  SUB_S_LUCK_PLAY,
  struct_luck_left_time,
  struct_luck_play,
} from '../common/GameMessage314';
import { g_GameData } from '../GameClientData314';
import type { GameScene314 } from '../GameScene314';

/** Shows whether the next twist is free, and the time until then. */
export class Luck implements Concern {
  constructor(private readonly scene: GameScene314) {}

  readonly plays = {
    [SUB_S_LUCK_LEFT_TIME]: reader(struct_luck_left_time, ({ int_left_time }) => this.count(int_left_time)),
    [SUB_S_LUCK_PLAY]: reader(struct_luck_play, ({ int_chair_id, check_type, bool_check }) => {
      if (this.scene.isOwn(int_chair_id) && check_type === CheckBoxEnum.CheckBoxLuck) this.allow(!bool_check);
    }),
  };

  private count(seconds: number) {
    g_GameData.m_boolLuck = false;
    g_GameData.m_nLeftTime = seconds;
    this.write();
    this.showClock(true);
    // Starts the timer anew: the time before the message does not count.
    this.scene.unschedule(this.tick);
    this.scene.schedule(this.tick, 1);
  }

  /** Unlocks the knob. Only the server does so, not the end of the countdown. */
  private allow(isFree: boolean) {
    this.showClock(!isFree);
    if (!isFree) return;
    g_GameData.m_boolLuck = true;
    this.scene.m_pBtnNYN.interactable = !this.scene.isOnlooker;
  }

  /** Counts a second down, or all of them that passed while the page was hidden. */
  private readonly tick = (elapsed: number) => {
    g_GameData.m_nLeftTime -= Math.max(0, Math.round(elapsed) - 1);
    this.write();
    if (g_GameData.m_nLeftTime <= 0) this.scene.unschedule(this.tick);
    g_GameData.m_nLeftTime--;
  };

  private write() {
    this.scene.m_pTextTimeDown.text = minutesAndSeconds(Math.max(0, g_GameData.m_nLeftTime));
  }

  private showClock(isShown: boolean) {
    this.scene.m_pTextTimeDown.node.parent!.active = isShown;
  }
}
