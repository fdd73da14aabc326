/*
 * Copies the server's settings into the shared GameData, where other parts such as the firing code
 * look them up. The main settings message also hands each seat's level to its cannon and the fish
 * ratios to the handbook, while the second one changes single values.
 */
import { set } from '../../base/record';
import { type Concern, reader } from '../../table/Concern';
import { FishType } from '../common/GameDefine311';
import * as ids from '../common/GameMessage311';
import { GameData } from '../GameData311';
import type { GameScene311 } from '../GameScene311';

/** Reads the settings of the table, which come before the game starts. */
export class Configuration implements Concern {
  constructor(private readonly table: GameScene311) {}

  readonly plays = {
    [ids.SUB_S_GAMESTART]: () => this.table.set_game_status(100),
    [ids.SUB_S_BASEPOINT]: reader(ids.CMD_S_BasePoint, ({ wBasePoint }) => {
      GameData.basePoint = wBasePoint;
    }),
    [ids.SUB_S_GAME_CONFIG]: reader(ids.CMD_S_GameConfig, (config) => this.take(config)),
    [ids.SUB_S_GAME_CONFIG_2]: reader(ids.CMD_S_GameConfig_2, ({ nAimKeepTime, nFlag0, nFlag1 }) => {
      GameData.aimKeepTime = nAimKeepTime;
      // Fish types count from 1, so a type's time lies at its number less one. The main settings
      // replace the whole list, so this value lasts only if it is stored after them.
      GameData.fishMoveTime[FishType.FT_GIFT_JINLI - 1] = nFlag0;
      GameData.bulletIntervalTime = nFlag1;
    }),
  };

  private take(config: ids.CMD_S_GameConfig) {
    // The automatic fire rate becomes a pause in seconds: 5 gives 0.2, and 0 counts as 1, which
    // avoids a division by zero.
    set(GameData, {
      fishMoveTime: [...config.nFishMoveTime],
      bulletScore: [...config.nBulletScore],
      addSecond: config.nAddSecond,
      autoFireInterval: 1 / Math.max(1, config.nAutoFireTimes),
      showBar: config.nShowBar,
      bossMove1TimePer: config.nMove1TimePer,
      bossStayTimePer: config.nStayTimePer,
      bossMove2TimePer: config.nMove2TimePer,
      bulletSpeed: config.nBulletSpeed,
    });
    // Needs the new bullet scores, so it follows the store above.
    for (const [seat, level] of GameData.playerBulletLevel.entries())
      this.table.cannons[seat].setBulletScore(level);
    this.table.fishHelp.setBossText(config.nBossStartMul, config.nBossAddMul);
    this.table.fishHelp.setFishRatio(config.nFishMul);
  }
}
