import { fill } from '../../base/record';
import { loadTexture } from '../../base/screen';
import { isRecent } from '../../base/tools/time';
import type { Finger, Point } from '../../engine';
import { toast } from '../../Public/speech';
import type { Concern } from '../../table/Concern';
import { FireLevel, PRESTRAIN_EACH_BULLET_CNT } from '../common/GameDefine311';
import * as ids from '../common/GameMessage311';
import { FishAudioUtils } from '../FishAudioUtils';
import { GameData } from '../GameData311';
import type { GameScene311 } from '../GameScene311';

const facing = (seat: number) => 3 - seat;

/** The user's cannon. It fires at each tap, while a finger is held, or by itself. */
export class Firing implements Concern {
  /** The place that it fires at, on the screen; null before the first touch. */
  locPoint: Point | null = null;
  /** The fingers on the pond, the latest last. */
  private fingers: Finger[] = [];

  constructor(private readonly table: GameScene311) {}

  load() {
    const { node } = this.table;
    node.on('touchstart', (finger: Finger) => this.table.touchStart(finger), this);
    node.on('touchmove', (finger: Finger) => this.follow(finger), this);
    node.on('touchend', (finger: Finger) => this.release(finger), this);
    node.on('touchcancel', (finger: Finger) => this.lift(finger), this);
  }

  press(finger: Finger) {
    this.fingers.push(finger);
    if (GameData.isOpenAim) this.table.aiming.pick(this.placeOf(finger));
    if (!this.mayFire()) return;
    if (this.isAtLimit) return toast('让子弹飞一会儿吧');
    if (GameData.isOpenAim) return;
    this.follow(finger);
    if (!GameData.isAutoFire) this.begin();
  }

  private follow(finger: Finger) {
    this.locPoint = this.table.toScreen(this.placeOf(finger));
  }

  private release(finger: Finger) {
    if (!this.lift(finger)) return;
    if (GameData.isOpenAim || !this.mayFire() || this.isAtLimit) return;
    this.follow(finger);
    if (GameData.isAutoFire || isRecent(GameData.bulletLaunchLastTime, GameData.bulletIntervalTime)) return;
    GameData.bulletLaunchLastTime = Date.now();
    this.fire();
  }

  /**
   * Takes a finger away. The cannon goes on at another finger (then it returns false), and stops without one,
   * unless it fires by itself.
   */
  private lift(finger: Finger) {
    this.fingers = this.fingers.filter((other) => other !== finger);
    const other = this.fingers.at(-1);
    if (other) this.follow(other);
    else if (!GameData.isAutoFire && !GameData.isOpenAim) this.end();
    return !other;
  }

  private placeOf({ point }: Finger) {
    return this.table.node.fromWorld(point.x, point.y);
  }

  /** Whether the user can fire. If it is for lack of gold that they cannot, the cannon shows it. */
  private mayFire() {
    const { selfSeatId: seat, playerBulletLevel } = GameData;
    const level = playerBulletLevel[seat] ?? 0;
    if (!this.table.mayPlayNow || level <= FireLevel.FL_NULL || level >= FireLevel.FL_COUNT) return false;
    const canPay = GameData.canPay(seat);
    this.table.sitters.showPoor(seat, !canPay);
    return canPay;
  }

  private get isAtLimit() {
    return GameData.selfBulletCnt >= PRESTRAIN_EACH_BULLET_CNT;
  }

  begin() {
    this.table.schedule(this.autoFire, GameData.autoFireInterval);
  }

  end() {
    this.table.unschedule(this.autoFire);
  }

  private readonly autoFire = () => {
    // It stays switched on while a lost connection is restored.
    if (!this.table.mayPlayNow) return;
    if (GameData.isOpenAim && GameData.isPauseAim) return;
    if (this.isAtLimit) {
      toast('让子弹飞一会儿吧');
      return this.giveUp();
    }
    if (!this.mayFire()) {
      this.table.aiming.hideMark();
      return this.giveUp();
    }
    const target = this.table.aiming.placeOfTarget();
    if (target === 'gone') return;
    if (target) this.locPoint = target;
    this.fire();
  };

  private giveUp() {
    this.end();
    GameData.isAutoFire = false;
    this.showButton();
  }

  /** Fires on after a new connection: by itself at the same place as before, or at a finger that is still held. */
  resume(isAutoFire: boolean, at: Point | null) {
    const finger = this.fingers.at(-1);
    if (GameData.isOpenAim || (!isAutoFire && !finger)) return;
    this.locPoint = at;
    if (finger) this.follow(finger);
    GameData.isAutoFire = isAutoFire;
    this.showButton();
    this.begin();
  }

  private fire() {
    const { cannon } = this.table;
    if (!cannon || !this.locPoint) return;
    GameData.selfBulletCnt++;
    cannon.setSelfCannonRotation(this.locPoint);
    cannon.doFire(true, GameData.isOpenAim, this.locPoint, this.table.aiming.target);
    if (GameData.warmEffectPlaying || GameData.dieEffectPlaying) return;
    const isLow = GameData.playerBulletLevel[GameData.selfSeatId] <= FireLevel.FL_THREE;
    FishAudioUtils.playMusic(isLow ? 'fireNormal' : 'fireSuper');
  }

  /** Sends a shot. An aimed one has a second message for its target, but is paid once. */
  send(bulletLevel: number, angle: number) {
    const { table } = this;
    const shot = { bulletLevel, chair_id: table.get_self_chair_id(), angle };
    const target = GameData.isOpenAim ? table.aiming.target : null;
    if (target) {
      const aimed = fill(ids.CMD_C_UserFire_2, { ...shot, bOpenAim: 1, fishId: target.getFishId() });
      table.sendPlay(ids.SUB_C_USER_FIRE_2, aimed);
    }
    const fired = fill(ids.CMD_C_UserFire, { ...shot, nFlag: Number(target !== null) });
    table.sendPlay(ids.SUB_C_USER_FIRE, fired);
  }

  /** Switches automatic fire on or off, after a press on its button. */
  toggle() {
    if (!this.table.mayPlayNow || GameData.isOpenAim) return;
    FishAudioUtils.playMusic('btn');
    GameData.isAutoFire = !GameData.isAutoFire;
    this.showButton();
    if (!GameData.isAutoFire) return this.end();
    this.locPoint ??= this.table.toScreen(this.table.cannons[facing(GameData.selfSeatId)].node);
    this.begin();
  }

  showButton() {
    const look = GameData.isAutoFire ? 'tools_ai_3' : 'tools_ai_1';
    const waiting = GameData.isAutoFire ? 'tools_ai_3_gray' : 'tools_ai_gray';
    const picture = `textures/fish/image/${GameData.isOpenAim ? waiting : look}`;
    loadTexture(this.table.autoFireBtn, true, picture);
  }

  stop() {
    this.end();
    this.locPoint = null;
    GameData.isAutoFire = false;
    this.showButton();
  }
}
