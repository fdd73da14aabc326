import { stage } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { ViewDirection } from '../common/GameData115';
import {
  SUB_S_BASEPOINT,
  SUB_S_GAME_CONFIG,
  SUB_S_GAME_PLAYER,
  SUB_S_MESSAGE,
  struct_game_player,
} from '../common/GameMessage115';
import type { GameScene115 } from '../GameScene115';

const { enDirectionEast, enDirectionWest, enDirectionTop } = ViewDirection;

type Share = readonly [x: number, y: number];

const high: Readonly<Record<number, Share>> = {
  [enDirectionEast]: [-0.4323, 0.25],
  [enDirectionWest]: [0.4323, 0.25],
};
/**
 * Places of the heads by number of players, from the screen's middle, as a share of what a notch leaves of it.
 * Five players use the places of the layout.
 */
const plans: Readonly<Record<number, Readonly<Record<number, Share>>>> = {
  2: high,
  3: high,
  4: { [enDirectionEast]: [-0.4323, 0.1], [enDirectionWest]: [0.4323, 0.1], [enDirectionTop]: [0.2, 0.33] },
};

const WITH_RANKING = 2;

/** Messages that need no seats. */
const forTable = new Set([SUB_S_GAME_PLAYER, SUB_S_GAME_CONFIG, SUB_S_BASEPOINT, SUB_S_MESSAGE]);

/** The number of players and their places. Everything at a seat moves with its head. */
export class SeatPlan implements Concern {
  /** Whether the table has a ranking. */
  hasRanking = false;
  /** What has been told since the last hand, before the number of players. */
  private early: (() => void)[] = [];

  constructor(private readonly table: GameScene115) {}

  readonly plays = {
    [SUB_S_GAME_PLAYER]: reader(struct_game_player, ({ _int_game_player: players, nFlag }) => {
      this.table.data.m_nRealGamePlayer = players;
      this.hasRanking = nFlag === WITH_RANKING;
      this.table.UpdateUser();
      this.arrange();
      // The line about the table contains this number, and may have come before it.
      if (this.table.nodeOf('rules')?.parent?.active) this.table.tellRounds();
      for (const tell of this.early.splice(0)) tell();
    }),
  };

  load() {
    this.table.node.on('size', () => this.arrange(), this);
  }

  clear() {
    this.early = [];
  }

  /** Called with each message. Those that have come before the seats are told again when there are some. */
  note(sub: number, view: DataView, size: number) {
    if (this.table.data.m_nRealGamePlayer > 0 || forTable.has(sub)) return;
    this.early.push(this.table.keep(sub, view, size));
  }

  arrange() {
    if (this.table.isNoCheatRoom) return;
    const plan = plans[this.table.data.m_nRealGamePlayer] ?? {};
    for (const view of this.table.players.keys()) this.move(view, plan[view]);
  }

  private move(view: number, share?: Share) {
    const { node, players, cardMgr, m_pInfoNode } = this.table;
    const groups = [players[view].node, cardMgr.outCardNode[view], m_pInfoNode.child(`info${view}`)];
    const align = (x: number, y: number) => {
      for (const group of groups) {
        group.align = { left: x, right: -x, top: -y, bottom: y };
        group.realign();
      }
    };
    align(0, 0);
    if (!share) return;
    const world = players[view].m_pHeadNode.node.toWorld(0, 0);
    const home = node.fromWorld(world.x, world.y);
    align(share[0] * (node.width - 2 * stage.notch) - home.x, share[1] * node.height - home.y);
  }
}
