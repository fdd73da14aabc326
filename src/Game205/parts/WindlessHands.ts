/*
 * Handles hands that are shown open for a time. A message opens the hand, notes its chair in
 * `revealed`, hides the covered tiles and starts a timer; when that ends, the seats go back to
 * their former look. New hand messages hide the covered tiles again meanwhile.
 */
import { shown } from '../../mahjong/table/parts/Tiles';
import { type Concern, reader } from '../../table/Concern';
import {
  ASS_HAND_MAH,
  ASS_HAND_MAH2,
  ASS_USER_STATUS,
  ASS_WF_MAH,
  CMD_S_UserStatus,
  CMD_S_WFMah,
} from '../common/GameMessage';
import type { GameScene205 } from '../GameScene205';

/** Shows hands without winds open for some seconds, and marks their players. */
export class WindlessHands implements Concern {
  /** Chairs whose hands lie open for the moment. */
  private readonly revealed = new Set<number>();

  constructor(private readonly table: GameScene205) {}

  readonly plays = {
    [ASS_WF_MAH]: reader(CMD_S_WFMah, (hand) => this.reveal(hand)),
    [ASS_USER_STATUS]: reader(CMD_S_UserStatus, ({ dwUserStatus }) => this.mark(dwUserStatus)),
    // Covered again, because a new hand would lie over the open one.
    [ASS_HAND_MAH]: () => this.coverHands(),
    [ASS_HAND_MAH2]: () => this.coverHands(),
  };

  clear() {
    this.revealed.clear();
    // The timer is found by its function, which is why the callback is a field and not a new arrow
    // each time.
    this.table.unschedule(this.on_wfmah_timeout);
  }

  /** Shows the seats again as they were before. */
  readonly on_wfmah_timeout = () => {
    // Copied first, because clearing would empty the set before the loop.
    const chairs = [...this.revealed];
    this.revealed.clear();
    for (const chair of chairs) {
      const tiles = this.table.seatAt(chair)?.m_pMahNode;
      // A hand that is open for another reason is laid open again instead of being covered.
      if (this.table.tiles.isOpen(chair)) this.table.tiles.layOpen(chair);
      else if (tiles) {
        tiles.m_pMingMahNode.active = false;
        tiles.m_phandMahsNode.active = true;
      }
    }
  };

  private reveal({ bMah, nCount, nChair, nSec }: CMD_S_WFMah) {
    const { table } = this;
    const seat = table.seatAt(nChair, nCount, bMah.length);
    if (!seat) return;
    shown(seat).MingMahSet(table.viewOf(nChair), bMah, nCount);
    this.revealed.add(nChair);
    this.coverHands();
    // One timer serves all chairs, and the latest message sets it: two hands of 5 seconds, 2
    // seconds apart, both close after 7.
    table.unschedule(this.on_wfmah_timeout);
    table.scheduleOnce(this.on_wfmah_timeout, nSec);
  }

  private coverHands() {
    for (const chair of this.revealed) {
      const tiles = this.table.seatAt(chair)?.m_pMahNode;
      if (tiles) tiles.m_phandMahsNode.active = false;
    }
  }

  private mark(statuses: number[]) {
    const { chairs, data, playing } = this.table;
    data.m_dwUserStatus = statuses;
    // The statuses of all chairs are stored, but only chairs in play show theirs.
    for (const chair of chairs.filter((chair) => playing[chair])) {
      this.table.seatAt(chair)?.m_pHeadNode.SetUserStatus(statuses[chair]);
    }
  }
}
