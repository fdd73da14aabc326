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
import type { GameMessage, GameTable } from '../TableGame';
import { completeSets } from './layOuts';

/** Both ones of bamboo laid out, a concealed kong, all winds and dragons laid out. */
const missions = {
  nTSJGift: { vouchers: 1, isDone: ({ laidOut }: Seat) => copies(laidOut, MAH_SUO_YI) === 2 },
  nZAGGift: { vouchers: 2, isDone: ({ melds }: Seat) => melds.some(isConcealedKong) },
  nTQXGift: { vouchers: 3, isDone: ({ laidOut }: Seat) => completeSets(laidOut) === 7 },
};
const copies = (tiles: readonly number[], tile: number) => tiles.filter((other) => other === tile).length;

/** Three plays that bring gift vouchers in gold rooms, once in a hand to each player. */
export class Missions {
  private readonly paid = new Set<string>();

  constructor(private readonly table: GameTable) {}

  /** The list opens by itself in the table's first hand. Afterwards players know its button. */
  facts(isNew = false): GameMessage[] {
    if (this.table.isFriendTable) return [];
    const opens = isNew && this.table.round === 1;
    const gifts = Object.entries(missions).map(([name, { vouchers }]) => [name, vouchers]);
    const record = fill(CMD_S_MissionInfo2, Object.fromEntries(gifts));
    return [[opens ? ASS_MISSION_INFO2 : ASS_MISSION_INFO3, record]];
  }

  /** The player has laid something on the table. */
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
