import { type Concern, reader } from '../../../table/Concern';
import { CMD_S_HandMah2, CMD_S_PlayedMah } from '../../messages';
import {
  ASS_COMBO_MAH,
  ASS_HAND_MAH,
  ASS_HAND_MAH2,
  ASS_HU_MAH,
  ASS_HU_STATE,
  ASS_MING_MAH,
  ASS_PLAYED_MAH,
} from '../../subIds';
import type { ComboMah } from '../../tableRecords';
import type { Seat } from '../../widgets/seats/Seat';
import type { MahjongScene } from '../MahjongScene';
import type { OpenHand } from '../protocol';

/**
 * The tiles before the seats. Each message brings one part of the table whole, so the same readers serve a
 * running hand, a return to it and a replay. A message for a chair that does not exist, or with more tiles
 * than there are places, is ignored.
 */
export class Tiles implements Concern {
  /** Chairs whose hands lie open until the table is cleared. */
  private readonly open = new Set<number>();

  constructor(private readonly table: MahjongScene) {}

  readonly plays = {
    [ASS_HAND_MAH]: reader(this.table.protocol.HandMah, (hand) => this.showOwnHand(hand)),
    [ASS_HAND_MAH2]: reader(CMD_S_HandMah2, (hand) => this.showBacks(hand)),
    [ASS_COMBO_MAH]: reader(this.table.protocol.ComboMah, (melds) => this.showMelds(melds)),
    [ASS_PLAYED_MAH]: reader(CMD_S_PlayedMah, (discards) => this.showDiscards(discards)),
    [ASS_MING_MAH]: reader(this.table.protocol.MingMah, ({ bMah, nCount }) => {
      for (const chair of this.table.chairs) this.showHand(chair, bMah[chair], nCount[chair]);
    }),
    [ASS_HU_MAH]: reader(this.table.protocol.HuMah, (hand) => this.showWinner(hand)),
    [ASS_HU_STATE]: reader(this.table.protocol.HuState, ({ bHu }) => this.markWinners(bHu)),
  };

  /** Marks all tiles that equal the raised one, in every frame. */
  enter() {
    this.table.schedule(() => {
      const { players, raisedTile } = this.table;
      for (const { m_pMahNode } of players) m_pMahNode.SetMahColor(raisedTile);
    });
  }

  clear() {
    this.open.clear();
    for (const { m_pMahNode } of this.table.players) m_pMahNode.Clear();
  }

  isOpen(chair: number) {
    return this.open.has(chair);
  }

  /** Notes a hand and shows it open to all players. */
  showHand(chair: number, tiles: number[], count: number) {
    if (!this.table.seatAt(chair, count, tiles.length)) return;
    this.keep(chair, tiles, count);
    this.layOpen(chair);
  }

  layOpen(chair: number) {
    const seat = this.table.seatAt(chair);
    if (!seat) return;
    const { m_bHandMah, m_nHandCount } = this.table.data;
    const tiles = shown(seat);
    this.open.add(chair);
    tiles.m_phandMahsNode.active = false;
    tiles.MingMahSet(this.table.viewOf(chair), m_bHandMah[chair], m_nHandCount[chair]);
  }

  showMelds({ bMah, nCount, nChair }: { bMah: ComboMah[]; nCount: number; nChair: number }) {
    const seat = this.table.seatAt(nChair, nCount, bMah.length);
    if (!seat) return;
    this.table.data.m_comboMah[nChair] = bMah;
    this.table.data.m_nComboCount[nChair] = nCount;
    shown(seat).ComboMahSet(this.table.viewOf(nChair), bMah, nCount);
  }

  /** Shows the user's hand. After a draw it has one tile more than fits into sets. */
  private showOwnHand({ bMah, nCount }: { bMah: number[]; nCount: number }) {
    const chair = this.table.data.GetMyChair();
    const seat = this.table.seatAt(chair, nCount, bMah.length);
    if (!seat) return;
    this.table.wayBack.state.compare(bMah.slice(0, nCount));
    this.keep(chair, bMah, nCount);
    if (!this.isOpen(chair)) shown(seat).HandMahSet(bMah, nCount);
  }

  /** Shows another player's hand as backs. Replays show these hands open. */
  private showBacks({ nCount, nChair }: CMD_S_HandMah2) {
    const { table } = this;
    const seat = table.seatAt(nChair);
    const isSeen = table.data.m_bHu[nChair] || this.isOpen(nChair);
    if (!seat || isSeen || nCount > seat.m_pMahNode.m_pImgHandMah.length) return;
    shown(seat).HandMahSet2(table.viewOf(nChair), nCount);
    if (!table.isReplay) return;
    for (const { m_pMahNode } of table.players) {
      if (m_pMahNode !== table.ownTiles) m_pMahNode.m_phandMahsNode.active = false;
    }
  }

  private showDiscards({ bMah, nCount, nChair }: CMD_S_PlayedMah) {
    const { data } = this.table;
    const seat = this.table.seatAt(nChair);
    if (!seat) return;
    data.m_bPlayedMah[nChair] = bMah;
    // A long hand has more discards than the message can hold.
    data.m_nPlayedCount[nChair] = Math.min(nCount, bMah.length);
    seat.m_pMahNode.PlayedMahSet(bMah, data.m_nPlayedCount[nChair]);
  }

  /** Shows another player's hand open, and leaves the user's own as it is. */
  showWhole({ bMah, nCount, nChair }: OpenHand) {
    const seat = this.table.seatAt(nChair, nCount, bMah.length);
    if (seat?.m_pMahNode === this.table.ownTiles) this.keep(nChair, bMah, nCount);
    else this.showHand(nChair, bMah, nCount);
  }

  /** Shows the hand of a winner. If it is the user's own, only the winning tile is laid beside it. */
  private showWinner(hand: OpenHand) {
    const { bMah, nCount, nChair } = hand;
    const seat = this.table.seatAt(nChair, nCount, bMah.length);
    this.showWhole(hand);
    if (seat?.m_pMahNode !== this.table.ownTiles || nCount === 0) return;
    seat.m_pMahNode.MingMahSet(this.table.viewOf(nChair), [bMah[nCount - 1]], 1);
  }

  private markWinners(winners: number[]) {
    const { table } = this;
    table.data.m_bHu = winners;
    for (const chair of table.chairs.filter((chair) => table.playing[chair])) {
      const seat = table.seatAt(chair);
      seat?.m_pMahNode.ShowHu(winners[chair]);
      seat?.m_pHeadNode.ShowHu(winners[chair]);
    }
    table.ownTiles.HandMahUpdate();
  }

  private keep(chair: number, tiles: number[], count: number) {
    this.table.data.m_bHandMah[chair] = tiles;
    this.table.data.m_nHandCount[chair] = count;
  }
}

export function shown<S extends Seat>({ m_pMahNode }: S): S['m_pMahNode'] {
  m_pMahNode.node.active = true;
  return m_pMahNode;
}
