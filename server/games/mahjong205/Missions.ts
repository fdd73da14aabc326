import { fill } from '../../../src/base/record';
import {
  ASS_GET_GIFT,
  ASS_MISSION_INFO2,
  ASS_MISSION_INFO3,
  CMD_S_GetGift,
  CMD_S_MissionInfo2,
} from '../../../src/Game205/common/GameMessage';
import { isConcealedKong } from '../../../src/mahjong/melds';
import { MAH_SUO_YI } from '../../../src/mahjong/tileNames';
import type { Seat } from '../mahjong/Seat';
import { copies } from '../mahjong/tileLists';
import type { GameMessage, GameTable } from '../TableGame';
import { completeSets } from './layOuts';

/**
 * The missions, by the field that tells their gift: both ones of bamboo laid out, a concealed kong, all winds
 * and dragons laid out.
 */
const missions = {
  nTSJGift: { vouchers: 1, isDone: ({ laidOut }: Seat) => copies(laidOut, MAH_SUO_YI) === 2 },
  nZAGGift: { vouchers: 2, isDone: ({ melds }: Seat) => melds.some(isConcealedKong) },
  nTQXGift: { vouchers: 3, isDone: ({ laidOut }: Seat) => completeSets(laidOut) === 7 },
};

/** Three missions that bring gift vouchers in gold rooms, to each player once in a hand. */
export class Missions {
  private readonly paid = new Set<string>();

  constructor(private readonly table: GameTable) {}

  /** The list of missions. The client opens it by itself in the first hand of a table. */
  facts(isNew = false): GameMessage[] {
    if (this.table.isFriendTable) return [];
    const opens = isNew && this.table.round === 1;
    const gifts = Object.entries(missions).map(([name, { vouchers }]) => [name, vouchers]);
    const record = fill(CMD_S_MissionInfo2, Object.fromEntries(gifts));
    return [[opens ? ASS_MISSION_INFO2 : ASS_MISSION_INFO3, record]];
  }

  /** Checks the missions after the player has put tiles on the table. */
  check(chair: number, seat: Seat) {
    if (this.table.isFriendTable) return;
    for (const [name, { vouchers, isDone }] of Object.entries(missions)) {
      const mission = `${name} ${chair}`;
      if (this.paid.has(mission) || !isDone(seat)) continue;
      this.paid.add(mission);
      this.table.giveVouchers(chair, vouchers);
      this.table.tell(ASS_GET_GIFT, fill(CMD_S_GetGift, { chair, gift: vouchers }));
    }
  }
}
