import { fill } from '../../../src/base/record';
import { FireLevel, LevelStep } from '../../../src/Game311/common/GameDefine311';
import * as ids from '../../../src/Game311/common/GameMessage311';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, TableGame } from '../TableGame';
import { Aims } from './Aims';
import { Anglers } from './Anglers';
import { AIM_SECONDS, BOSS_LIVES, boss, gift, multiples, RETURN, secondsOf, stakes } from './odds';
import { Pond, type Swimmer } from './Pond';
import { Shots } from './Shots';
import { Stages } from './Stages';

type Shot = Pick<ids.CMD_C_UserFire & ids.CMD_C_UserFire_2, 'bulletLevel' | 'angle' | 'nFlag' | 'fishId'>;

/**
 * A pond with four cannons. Clients report what their bullets touch; the server decides what is caught and
 * paid.
 */
export class FishGame implements TableGame {
  readonly status = 100;
  readonly pond = new Pond(this.table);
  private readonly shots = new Shots(this.table);
  private readonly aims = new Aims(this.table);
  private readonly stages = new Stages(this.table, this.pond);
  private readonly anglers = new Anglers(this.table, this);
  /** Levels of the cannons, by chair. */
  readonly levels = Array.from({ length: this.table.chairs }, () => 1);

  constructor(readonly table: GameTable) {}

  startHand() {
    this.pond.open();
    this.stages.start();
    this.anglers.start();
  }

  show() {
    const { df: wBasePoint } = this.table.rules;
    const levels = this.levels.map((bulletLevel, chair_id): GameMessage => {
      return [ids.SUB_S_BULLET_INFO, fill(ids.CMD_S_BulletInfo, { chair_id, bulletLevel })];
    });
    return {
      snapshot: fill(ids.CMD_S_Status, { wBasePoint }),
      messages: [
        [ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint })],
        [ids.SUB_S_GAME_CONFIG, this.configuration],
        [
          ids.SUB_S_GAME_CONFIG_2,
          fill(ids.CMD_S_GameConfig_2, { nAimKeepTime: AIM_SECONDS, nFlag0: gift.seconds, nFlag1: 150 }),
        ],
        ...levels,
        ...this.stages.messages,
        ...this.pond.messages,
      ] satisfies GameMessage[],
    };
  }

  /**
   * Drops the shots of a player who leaves or comes back, since their client no longer shows them. The cannon
   * keeps its level and its aim as long as the player keeps the chair.
   */
  presenceChanged(chair: number) {
    this.shots.takeBack(chair);
    if (!this.table.isAbsent(chair)) return;
    this.aims.stop(chair);
    this.setLevel(chair, FireLevel.FL_ONE);
  }

  receive(chair: number, packet: Packet) {
    switch (packet.sub) {
      case ids.SUB_C_USER_FIRE:
        return this.fire(chair, packet.read(ids.CMD_C_UserFire));
      case ids.SUB_C_USER_FIRE_2:
        if (this.aims.isAiming(chair)) this.tellAimed(chair, packet.read(ids.CMD_C_UserFire_2));
        return;
      case ids.SUB_C_CATCH_FISH: {
        const { bulletLevel, nFishID } = packet.read(ids.CMD_C_CatchFish);
        return this.hit(chair, bulletLevel, nFishID);
      }
      case ids.SUB_C_BULLET_OPERATE:
        return this.changeLevel(chair, packet.read(ids.CMD_C_BulletOperate).nOperateFlag);
      case ids.SUB_C_AIM_ACTION:
        return this.aims.receive(chair, packet.read(ids.CMD_C_AimAcion).aimActionType);
      case ids.SUB_C_BOSS_TRACE_FINISH:
        return this.pond.bossArrives(packet.read(ids.CMD_C_BossTraceFinish).fishType);
    }
  }

  /**
   * Fires a shot, if the player can pay it, and shows it to the table. It costs the level that the packet
   * names: the cannon may have been changed while the packet was on its way.
   */
  fire(chair: number, { bulletLevel, angle, nFlag }: Omit<Shot, 'fishId'>) {
    if (!this.shots.fire(chair, bulletLevel)) return;
    const shot = fill(ids.CMD_S_UserFire, { bulletLevel, chair_id: chair, angle, nFlag });
    this.table.tell(ids.SUB_S_USER_FIRE, shot);
  }

  tellAimed(chair: number, { bulletLevel, fishId }: Pick<Shot, 'bulletLevel' | 'fishId'>) {
    const shot = fill(ids.CMD_S_UserFire_2, { bulletLevel, chair_id: chair, fishId });
    this.table.tell(ids.SUB_S_USER_FIRE_2, shot);
  }

  /** A shot at a fish that another player has just caught is refunded. */
  hit(chair: number, level: number, fishId: number) {
    if (!this.shots.land(chair, level)) return;
    const fish = this.pond.fish.get(fishId);
    const stake = stakes[level - 1];
    if (!fish) this.shots.pay(chair, stake);
    else if (this.table.random() < RETURN / fish.multiple) this.pay(chair, stake, fish);
  }

  private pay(chair: number, stake: number, fish: Swimmer) {
    fish.lives--;
    const { multiple: boss_mul } = fish;
    const add_score = stake * boss_mul;
    const show_dead = Number(fish.lives === 0);
    const caught = { chair_id: chair, fish_id: fish.id, show_dead, boss_mul, add_score };
    this.table.tell(ids.SUB_S_CATCH_FISH, fill(ids.CMD_S_CatchFish, caught));
    this.shots.pay(chair, add_score);
    if (show_dead) {
      this.pond.fish.delete(fish.id);
      this.stages.count();
    } else {
      const left = { fish_id: fish.id, blood_per: (100 * fish.lives) / BOSS_LIVES };
      this.table.tell(ids.SUB_S_BOSS_BLOOD_INFO, fill(ids.CMD_S_BossBloodInfo, left));
    }
  }

  /** Raises or lowers the cannon by one level; at the lowest and the highest nothing happens. */
  changeLevel(chair: number, step: number) {
    const next = this.levels[chair] + (step === LevelStep.UP ? 1 : -1);
    if (next > FireLevel.FL_NULL && next < FireLevel.FL_COUNT) this.setLevel(chair, next, 1);
  }

  private setLevel(chair: number, bulletLevel: number, bAction = 0) {
    this.levels[chair] = bulletLevel;
    const told = fill(ids.CMD_S_BulletInfo, { chair_id: chair, bulletLevel, bAction });
    this.table.tell(ids.SUB_S_BULLET_INFO, told);
  }

  private get configuration() {
    const { df } = this.table.rules;
    return fill(ids.CMD_S_GameConfig, {
      nAutoFireTimes: 4,
      nShowBar: 1,
      nMove1TimePer: 35,
      nStayTimePer: 30,
      nMove2TimePer: 35,
      nBulletSpeed: 1000,
      nBossStartMul: boss.start,
      nBossAddMul: boss.more,
      nBulletScore: stakes.map((stake) => stake * df),
      nFishMoveTime: multiples.map((_, i) => secondsOf(i + 1)),
      nFishMul: multiples,
    });
  }
}
