/*
 * Gives the shared mahjong widgets ids of their own for this game, under which the node trees use
 * them. Most add nothing else; the table info also shows how many rounds have been played, and the
 * winning tile its fans.
 */
import { g_the_game_room } from '../base/room/class_game_room';
import type { Label } from '../engine';
import { TableAnimations } from '../mahjong/widgets/felt/TableAnimations';
import { TableInfo } from '../mahjong/widgets/felt/TableInfo';
import { TurnClock } from '../mahjong/widgets/felt/TurnClock';
import { WinningTile } from '../mahjong/widgets/hands/WinningTile';
import { MahjongHead } from '../mahjong/widgets/seats/MahjongHead';
import { Seat } from '../mahjong/widgets/seats/Seat';
import { isMatch } from '../table/rooms';
import { TableTools } from '../table/widgets/buttons/TableTools';
import type { PlayMahUI212 } from './PlayMahUI212';

export class AnimNodeUI212 extends TableAnimations {
  static override id = 'AnimNodeUI212';
}

export class ClockNode212 extends TurnClock {
  static override id = 'ClockNode212';
}

export class HeadNodeUI212 extends MahjongHead {
  static override id = 'HeadNodeUI212';
}

export class InfoNode212 extends TableInfo {
  static override id = 'InfoNode212';

  /**
   * A match shows round 0 at first, until SetBase puts in the number played.
   */
  override onEnable() {
    super.onEnable();
    if (isMatch()) this.nameMatch(0);
  }

  override SetBase(base: number) {
    super.SetBase(base);
    if (isMatch()) this.nameMatch(g_the_game_room._the_table_info2.wTablePlayRanderTimes);
  }

  /**
   * Friend rooms and matches show progress in place of the base: 3 rounds played of 8 give
   * "局数3/8", and the argument is ignored.
   */
  protected override baseText(base: number) {
    const { wTablePlayRanderTimes: played, nJS: ordered } = g_the_game_room._the_table_info2;
    return g_the_game_room.isFriendRoom || isMatch() ? `局数${played}/${ordered}` : super.baseText(base);
  }

  private nameMatch(played: number) {
    this.nameRoom(`小组赛总局数:${g_the_game_room._the_table_info2.nJS},当前局数:${played}`);
  }
}

export class MahHuTipNode212 extends WinningTile {
  static override id = 'MahHuTipNode212';
  m_pTextFan!: Label;

  /**
   * The base class shows tile and count; only the fan text is added here.
   */
  SetJiaoInfo(tile: number, fan: number, count: number) {
    this.show(tile, count);
    this.m_pTextFan.text = `${fan}番`;
  }
}

export class PlayerUI212 extends Seat {
  static override id = 'PlayerUI212';
  /**
   * With `declare` this only narrows the type. A plain field could be initialised to undefined
   * over the value of the base class.
   */
  declare m_pMahNode: PlayMahUI212;
}

export class ToolbarLayer212 extends TableTools {
  static override id = 'ToolbarLayer212';
}
