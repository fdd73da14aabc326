import { minutesAndSeconds } from '../base/tools/time';
import { Component, type DigitLabel, type Label, type Node, type ProgressBar } from '../engine';
import { GameData } from './GameData311';

/** The progress of the table: a number of fish to catch within a time, and then a boss. */
export class StageNode extends Component {
  static override id = 'StageNode311';
  stage_id!: Label;
  stage_slider!: ProgressBar;
  stage_text!: DigitLabel;
  fishSpriteNode!: Node;
  /** Shown in place of the fish when the boss is near. */
  warningSpriteNode!: Node;
  goldRoomNode!: Node;
  timeLable!: DigitLabel;
  /** Number of the stage; 0 before the table has told it. */
  stage = 0;
  private left = 0;

  /**
   * Shows a stage. A new one begins without fish; one that is told again keeps them. The countdown is hidden when the
   * server sends none.
   */
  setStageInfo(id: number, _needed: number, seconds: number) {
    this.stage_id.text = `第${id}关`;
    this.left = seconds;
    this.goldRoomNode.active = seconds > 0;
    this.showTime();
    // Starts the timer anew: the time before the message does not count.
    this.unschedule(this.tick);
    this.schedule(this.tick, 1);
    if (id !== this.stage) this.setCatchFiahCnt(0, 0);
    this.stage = id;
  }

  setCatchFiahCnt(count: number, isNear: number) {
    const needed = GameData.stageNeedFish;
    this.stage_text.text = `${count}/${needed}`;
    this.stage_slider.progress = count / needed;
    this.warningSpriteNode.active = isNear !== 0;
    this.fishSpriteNode.active = isNear === 0;
  }

  private tick(seconds: number) {
    this.left = Math.max(0, this.left - seconds);
    this.showTime();
  }

  private showTime() {
    this.timeLable.text = minutesAndSeconds(this.left);
  }
}
