/*
 * Fills the result of a hand from the finish message. `ShowOneWinLose` hands the chairs to the
 * inherited `showHand`, and `fillColumns` writes what this game adds to one player's line.
 */
import { numeric } from '../art';
import { points, textOn } from '../art/colours';
import { markAtlas } from '../art/marks/atlas';
import { HandResult } from '../cards/bombs/table/HandResult';
import type { Label, PictureSource } from '../engine';
import type { struct_game_finish } from './common/GameMessage115';

/**
 * Ranks count from 1, so rank 2 takes index 1.
 */
const medals = ['rank_first', 'rank_second', 'rank_third', 'rank_four'];

/** The result of a hand, with caught points, awards and rank of each player. */
export class EndLayer extends HandResult<struct_game_finish> {
  static override id = 'EndLayer115';
  m_pWinLosAtlas: PictureSource = markAtlas;
  /** Labels by chair. */
  m_pJianFen: Label[] = [];
  m_pAward: Label[] = [];

  ShowOneWinLose(finish: struct_game_finish, players: number) {
    this.showHand(
      finish,
      Array.from({ length: Math.max(0, players) }, (_, chair) => chair),
    );
  }

  /**
   * Labels go by `line`, and the values of the message by `chair`. Caught points of 15 read "+15"
   * in the colour of a gain, and 0 stays a plain, pale 0.
   */
  protected override fillColumns(line: number, chair: number, finish: struct_game_finish) {
    const caught = finish._int_jianfen[chair];
    this.m_pJianFen[line].text = caught > 0 ? `+${caught}` : caught;
    this.m_pJianFen[line].color = numeric(caught > 0 ? points.paper.gain : textOn.paperHint);
    this.m_pAward[line].text = `x${finish._int_award[chair]}`;
    this.endPlayInfo[line].medal!.picture = this.m_pWinLosAtlas(
      medals[finish._byte_ranks[chair] - 1] ?? medals[0],
    );
  }
}
