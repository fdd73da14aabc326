import { GS_PLAYING } from '../../../base/GlobalFrame';
import { set } from '../../../base/record';
import { type Concern, reader } from '../../../table/Concern';
import { CMD_S_Banker, CMD_S_BasePoint, CMD_S_GameDice, CMD_S_WallMah, IDC_START } from '../../messages';
import { ASS_BANKER, ASS_BASE_POINT, ASS_DICE, ASS_WALL_MAH, SUB_S_GAMESTART } from '../../subIds';
import type { MahjongScene } from '../MahjongScene';

/** The beginning of a hand: dice, banker, wall and base. */
export class Deal implements Concern {
  /** The base that was told last. */
  private base?: number;

  constructor(private readonly table: MahjongScene) {}

  readonly plays = {
    [SUB_S_GAMESTART]: () => {
      // That of the first turn may have come already.
      if (this.table.m_pClockNode._int_id === IDC_START) this.table.m_pClockNode.KillClock();
      this.table.hand.begin(GS_PLAYING, false);
      this.table.playBgMusic();
    },
    [ASS_DICE]: reader(CMD_S_GameDice, (dice) => this.begin(dice)),
    [ASS_BANKER]: reader(CMD_S_Banker, ({ nBanker }) => {
      const seat = this.table.seatAt(nBanker);
      if (!seat) return;
      this.table.data.m_nBanker = nBanker;
      seat.m_pHeadNode.SetBanker();
    }),
    [ASS_BASE_POINT]: reader(CMD_S_BasePoint, ({ wBasePoint }) => {
      if (this.table.hand.isOn) this.table.data.m_wBasePoint = wBasePoint;
      this.base = wBasePoint;
      this.showBase();
    }),
    [ASS_WALL_MAH]: reader(CMD_S_WallMah, ({ nStart, nEnd, nWall }) => {
      set(this.table.data, { m_nStart: nStart, m_nEnd: nEnd, m_nWallCount: nWall });
      this.table.data.UpdateWall();
      this.table.m_pInfoNode.SetWallCount(nWall);
    }),
  };

  /** Marks all chairs as taking part when the user changes the table. */
  readonly obeys = {
    换桌: () => {
      if (this.table.gettingReady.isOpen) this.table.playing.fill(true);
    },
  };

  /** Tells friends the number of the hand, which may come after its beginning. */
  refresh() {
    if (this.table.m_pInfoNode.m_pTextBase.node.active) this.showBase();
  }

  clear() {
    this.table.m_pInfoNode.Clear();
    this.table.m_pAniNode.Clear();
  }

  /** Rolls the dice, which then lie on the table for a moment. Those of an earlier throw disappear. */
  throwDice({ nDice1, nDice2 }: CMD_S_GameDice) {
    const { data, m_pAniNode, m_pInfoNode } = this.table;
    set(data, { m_bDice1: nDice1, m_bDice2: nDice2 });
    m_pInfoNode.hideDice();
    m_pAniNode.node.active = true;
    m_pAniNode.PlayAnimate({ x: 0, y: 0 }, 'ShaiZiClip', 1, this, this.OnDiceEnd);
  }

  OnDiceEnd() {
    const { data, m_pInfoNode } = this.table;
    m_pInfoNode.node.active = true;
    m_pInfoNode.SetDice(data.m_bDice1, data.m_bDice2);
  }

  /**
   * Begins a hand. Who only watches gets a cleared table, without the last result, but with the base, which may
   * have been told before.
   */
  private begin(dice: CMD_S_GameDice) {
    const { table } = this;
    table.hand.begin(GS_PLAYING, table.isWatching);
    this.showBase();
    if (table.isReplay) table.m_pToolbarLayer.node.active = false;
    table.UpdateUserEx();
    table.places.remember(table.data);
    this.throwDice(dice);
  }

  private showBase() {
    if (this.base !== undefined) this.table.m_pInfoNode.SetBase(this.base);
  }
}
