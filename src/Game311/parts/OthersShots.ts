import { stage } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { FireLevel } from '../common/GameDefine311';
import * as ids from '../common/GameMessage311';
import { GameData } from '../GameData311';
import type { GameScene311 } from '../GameScene311';

/** Shows the levels of all cannons, and the shots of the other players; to an onlooker all are others. */
export class OthersShots implements Concern {
  constructor(private readonly table: GameScene311) {}

  readonly plays = {
    [ids.SUB_S_USER_FIRE]: reader(ids.CMD_S_UserFire, (shot) => {
      const cannon = shot.nFlag === 1 ? undefined : this.cannonOf(shot);
      cannon?.setCannonRotation(shot.angle);
      cannon?.doFire(false, false);
    }),
    [ids.SUB_S_USER_FIRE_2]: reader(ids.CMD_S_UserFire_2, (shot) => {
      const fish = shot.fishId > 0 ? this.table.pond.find(shot.fishId) : undefined;
      const cannon = this.cannonOf(shot);
      if (!fish || !cannon) return;
      const point = this.table.toScreen(fish.getFishPosition());
      cannon.setCannonByPoint(point);
      cannon.doFire(false, true, point);
    }),
    [ids.SUB_S_BULLET_INFO]: reader(ids.CMD_S_BulletInfo, (info) => this.setLevel(info)),
  };

  /**
   * The cannon of another player's shot; undefined if the shot is not shown. That is so when its level
   * differs from the known one, and while the page is hidden: otherwise all shots would start at once when
   * the page comes back.
   */
  private cannonOf({ chair_id: seat, bulletLevel }: { chair_id: number; bulletLevel: number }) {
    const isOthers = seat !== GameData.selfSeatId || this.table.isOnlooker;
    const isShown = isOthers && this.table.isPlaying && stage.lag === 0;
    return isShown && GameData.playerBulletLevel[seat] === bulletLevel ? this.table.cannons[seat] : undefined;
  }

  private setLevel({ chair_id: seat, bulletLevel: level, bAction }: ids.CMD_S_BulletInfo) {
    const cannon = this.table.cannons[seat];
    if (!this.table.isPlaying || !cannon || level <= FireLevel.FL_NULL || level >= FireLevel.FL_COUNT) return;
    GameData.playerBulletLevel[seat] = level;
    this.table.sitters.mayPayAgain(seat);
    cannon.setLvCannon(level);
    cannon.setCannonFrame();
    cannon.setBulletScore(level);
    if (bAction) cannon.playChangeCannonAni();
  }
}
