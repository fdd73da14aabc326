/*
 * Runs the aiming mode, in which the cannon keeps firing at one chosen fish until a countdown
 * ends. Opening starts the clock and tells the server, and choosing a fish starts the fire and the
 * mark. Pausing drops the fish but lets the time run on, while closing ends the mode, either by
 * the clock or by the server's message. The mode is kept in two flags of GameData, open and
 * paused, and the target here must be cleared along with them.
 */
import { Node, type Point, Sprite } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { AimClock } from '../../table/widgets/clocks/AimClock';
import { atlas311 } from '../art/atlas311';
import { AimActionType, FishType, UIZOrder } from '../common/GameDefine311';
import * as ids from '../common/GameMessage311';
import type { Fish } from '../Fish';
import { FishAudioUtils } from '../FishAudioUtils';
import { GameData, isBoss } from '../GameData311';
import type { GameScene311 } from '../GameScene311';

/**
 * Seconds between two moves of the mark, so 40 in a second.
 */
const MARK = 0.025;

/** Aiming: for some time the cannon follows a fish that the user has touched. */
export class Aiming implements Concern {
  target: Fish | null = null;
  private readonly aimFlag = new Node('aimFlag');
  private readonly clock = new AimClock(this.table, 76, () => this.timeUp());

  constructor(private readonly table: GameScene311) {}

  readonly plays = {
    [ids.SUB_S_AIM_ACTION]: reader(ids.CMD_S_AimAction, ({ aimActionType }) => {
      if (aimActionType !== AimActionType.STOP_AIM) return;
      // A clock left running would close the aim a second time later and send a needless message.
      this.clock.stop();
      // The server has ended the aim itself, so it is not told again.
      this.closeAim(false);
    }),
  };

  load() {
    this.aimFlag.addComponent(Sprite, (sprite) => sprite.set({ picture: atlas311('aim') }));
    this.aimFlag.active = false;
    // The mark is in the same layer as the coins, and `updateAimFlag` gives it the position of a
    // fish unconverted.
    this.table.gameLayerNode.addChild(this.aimFlag, UIZOrder.AIM_FLAG_ORDER);
  }

  /** Starts aiming, after a press on its button. */
  open() {
    // A press during an open aim does nothing, so it cannot renew the countdown.
    if (!this.table.mayPlayNow || GameData.isOpenAim) return;
    FishAudioUtils.playMusic('btn');
    // Automatic fire rests until a fish is chosen. `closeAim` takes it up again.
    this.table.firing.end();
    GameData.isOpenAim = true;
    this.table.firing.showButton();
    this.clock.start(GameData.aimKeepTime);
    this.table.sendAimAction(AimActionType.DO_AIM);
  }

  /** Aims at the topmost fish under a finger. */
  pick({ x, y }: Point) {
    if (!this.table.mayPlayNow) return;
    const { keepFishes } = this.table;
    // The search runs from the end of the list and skips caught fish. The radius is 0.4 of the
    // width but at least 50: a width of 100 gives 50, one of 300 gives 120.
    const touched = keepFishes.findLast((fish) => {
      const place = fish.getFishPosition();
      const { width } = GameData.allFishSize[fish.fishType - 1];
      return !fish.bCaught && Math.hypot(place.x - x, place.y - y) < Math.max(50, 0.4 * width);
    });
    if (touched) this.table.openAim(touched);
  }

  choose(fish: Fish | null) {
    if (!fish) return;
    GameData.isPauseAim = false;
    // Removes the timer of an earlier target before a new one is scheduled below.
    this.hideMark();
    this.target = fish;
    if (!GameData.isOpenAim) return;
    this.table.firing.begin();
    this.table.schedule(this.updateAimFlag, MARK);
  }

  /** The place of the target on the screen. 'gone' if it has just left the screen; it is then given up. */
  placeOfTarget(): Point | 'gone' | undefined {
    if (!GameData.isOpenAim || !this.target) return undefined;
    const place = this.table.toScreen(this.target.getFishPosition());
    const { width, height } = this.table.visibleSize;
    if (place.x >= 0 && place.x <= width && place.y >= 0 && place.y <= height) return place;
    // This clears the target, so 'gone' is reported once and the next call returns undefined.
    this.pause();
    return 'gone';
  }

  /** Stops firing until the user touches another fish. The countdown runs on. */
  pause() {
    GameData.isPauseAim = true;
    this.target = null;
    this.hideMark();
    this.table.firing.end();
  }

  hideMark() {
    this.aimFlag.active = false;
    this.table.unschedule(this.updateAimFlag);
  }

  /** Ends the aim as soon as the server can hear of it. */
  private timeUp() {
    // While the way back is under way, the clock is started again at zero and the aim stays open.
    if (this.table.wayBack.isUnderWay) this.clock.start(0);
    else this.closeAim(true);
  }

  closeAim(tells: boolean) {
    GameData.isOpenAim = GameData.isPauseAim = false;
    this.target = null;
    this.hideMark();
    this.table.firing.end();
    // Must come after the end of the aimed fire, which would otherwise stop the automatic fire as
    // well.
    if (GameData.isAutoFire) this.table.firing.begin();
    this.table.firing.showButton();
    if (tells) this.table.sendAimAction(AimActionType.STOP_AIM);
  }

  /**
   * Clears the mode without touching the fire or telling the server, unlike `closeAim`.
   */
  stop() {
    this.clock.stop();
    this.hideMark();
    this.target = null;
    GameData.isOpenAim = GameData.isPauseAim = false;
  }

  /**
   * An arrow function in a field keeps `this` and stays the same value, which `unschedule` needs
   * to find it.
   */
  private readonly updateAimFlag = () => {
    const { target, aimFlag } = this;
    if (!target) return;
    const { x, y } = target.getFishPosition();
    aimFlag.setPosition(x, y);
    aimFlag.scale = markSize(target.fishType);
    // Shown only after it has been placed, so the mark does not flash at the previous fish.
    aimFlag.active = true;
  };
}

function markSize(kind: number) {
  // Bosses are sorted out first, so the comparisons below concern only the other kinds.
  if (isBoss(kind)) return 1;
  if (kind <= FishType.FT_SHIZI_YU) return 0.6;
  return kind <= FishType.FT_SHUIMU || kind === FishType.FT_GIFT_JINLI ? 0.8 : 0.9;
}
