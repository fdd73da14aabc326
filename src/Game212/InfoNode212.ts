/*
 * Shows the count of hands where the shared panel would show the base, for friends and in matches.
 * In a match the room's name carries the count too: onEnable begins with 0, and SetBase puts in
 * the real number.
 */
import { ROOMMODE_MATCH } from '../base/GlobalDef';
import { g_the_game_room } from '../base/room/class_game_room';
import { TableInfo } from '../mahjong/widgets/felt/TableInfo';

export class InfoNode212 extends TableInfo {
  static override id = 'InfoNode212';

  override onEnable() {
    super.onEnable();
    if (this.isMatch) this.nameMatch(0);
  }

  override SetBase(base: number) {
    super.SetBase(base);
    if (this.isMatch) this.nameMatch(g_the_game_room._the_table_info2.wTablePlayRanderTimes);
  }

  protected override baseText(base: number) {
    const { wTablePlayRanderTimes: played, nJS: ordered } = g_the_game_room._the_table_info2;
    // With 3 hands played of 8 this reads 局数3/8.
    return g_the_game_room.isFriendRoom || this.isMatch ? `局数${played}/${ordered}` : super.baseText(base);
  }

  private get isMatch() {
    return g_the_game_room._the_room_data._int_room_mode === ROOMMODE_MATCH;
  }

  private nameMatch(played: number) {
    this.nameRoom(`小组赛总局数:${g_the_game_room._the_table_info2.nJS},当前局数:${played}`);
  }
}
