import { fill } from '../../../base/record';
import { type Concern, reader } from '../../../table/Concern';
import { CMD_C_Action, CMD_S_WallMah } from '../../messages';
import { ASS_ACTION, ASS_ACTION_POWER, ASS_ACTION_TYPE, ASS_WALL_MAH } from '../../subIds';
import { ClaimPanel } from '../../widgets/claims/ClaimPanel';
import type { MahjongScene } from '../MahjongScene';
import type { MahjongProtocol } from '../protocol';

type Power = InstanceType<MahjongProtocol['ActionPower']>;

/**
 * Offers the user what the server allows, and announces the actions of all players. The server decides
 * on each of them.
 */
export class Claims implements Concern {
  /** The number of tiles in the wall when the line was lost, until the server tells it or another offer. */
  private wall?: number;

  constructor(private readonly table: MahjongScene) {}

  readonly plays = {
    [ASS_ACTION_POWER]: reader(this.table.protocol.ActionPower, (power) => this.offer(power)),
    [ASS_ACTION_TYPE]: reader(this.table.protocol.ActionType, ({ nChair, dwActionType, bMah }) => {
      if (!this.table.seatAt(nChair)) return;
      const user = this.table.get_user_data(nChair);
      if (user) this.table.sounds.PlayActionEffect(user.cbGender, dwActionType, bMah);
      this.PlayActionAnim(nChair, dwActionType);
    }),
    [ASS_WALL_MAH]: reader(CMD_S_WallMah, ({ nWall }) => {
      // Somebody has drawn meanwhile, so nobody waits for the answer any more.
      if (nWall < (this.wall ?? nWall)) this.withdraw();
      this.wall = undefined;
    }),
  };

  load() {
    this.clear();
  }

  clear() {
    this.table.m_pActionNode.active = false;
  }

  forgetTurn() {
    this.wall = this.table.data.m_nWallCount;
  }

  /** Left edge of the claim buttons, so that other panels can stand beside them. */
  get leftEdge() {
    const { active, children } = this.table.m_pActionNode;
    const edges = children.filter((button) => button.active).map(({ x, width }) => x - width / 2);
    return active ? Math.min(...edges) : Number.POSITIVE_INFINITY;
  }

  /** Sends the user's choice. Passing is always allowed, everything else only when it was offered. */
  ActionCommon(action: number, tile: number) {
    const { data, protocol } = this.table;
    if (action !== protocol.bits.AT_NONE && !(action & data.m_dwActionPower)) return;
    if (this.table.sendPlay(ASS_ACTION, fill(CMD_C_Action, { dwAction: action, bMah: tile }))) this.clear();
  }

  /**
   * Removes the offer, when the server plays for the user or the user has answered by a discard or by laying out tiles.
   */
  withdraw() {
    this.table.data.m_dwActionPower = this.table.protocol.bits.AT_NONE;
    this.clear();
    this.table.offerEnds();
  }

  PlayActionAnim(chair: number, action: number) {
    const word = this.table.protocol.words[action];
    if (word) this.table.announce(chair, word);
  }

  /** Shows an offer, which replaces the one before. */
  private offer(power: Power) {
    const { data, m_pActionNode, ownTiles, isWatching } = this.table;
    if (isWatching) return;
    const { nKong, bKong, nShao, bShao, nTing, bTing } = power;
    if (nKong > bKong.length || nShao > bShao.length || nTing > bTing.length) return;
    this.wall = undefined;
    this.table.offerEnds();
    data.m_bCanPlay = power.bCanPlay;
    data.m_dwActionPower = power.dwActionType;
    data.m_bGangMah = bKong;
    data.m_nGangCount = nKong;
    data.m_bShaoList = bShao;
    data.m_nShaoList = nShao;
    data.m_bTingList = bTing;
    data.m_nTingList = nTing;
    ownTiles.m_bMulSelect = false;
    m_pActionNode.active = true;
    m_pActionNode.components.find((one) => one instanceof ClaimPanel)?.UpdateAction();
  }
}
