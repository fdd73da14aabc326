/*
 * Supplies the part of a `LandlordPlayer` that belongs to the game for three. A deal sets the step
 * to bidding, the last bid's answer moves it to doubling, and `bid` looks at that step to choose
 * its message.
 */
import { fill } from '../../../src/base/record';
import { GameLogic } from '../../../src/GameSRDDZ/common/GameLogicSRDDZ';
import * as ids from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { type Kind, on } from './LandlordPlayer';

/** Players who bid and double at random. */
export const threePlayers: Kind = {
  rules: new GameLogic(),
  records: ids,
  bids: (player) => ({
    [ids.SUB_S_SEND_CARD]: on(ids.CMD_S_SendCard, ({ bCardData }) => {
      player.deal(bCardData.filter(Boolean));
      player.step = ids.SUB_S_JIAO_FEN;
    }),
    [ids.SUB_S_JIAO_FEN]: on(ids.CMD_S_JiaoFen, ({ bNextAction, bBankerUser, bHandCardData }) => {
      player.answered();
      // Any other next action means that no landlord is settled yet.
      if (bNextAction !== ids.SUB_S_JIA_BEI) return;
      Object.assign(player, { step: bNextAction, landlord: bBankerUser });
      if (bBankerUser === player.chair) player.hand = bHandCardData;
    }),
  }),
  // Bids run from 0 to 3, and doubling is 0 or 1.
  bid: ({ step }, chance) =>
    step === ids.SUB_S_JIAO_FEN
      ? [ids.SUB_C_JIAO_FEN, fill(ids.CMD_C_JiaoFen, { bJiaoFen: chance(4) })]
      : [ids.SUB_C_JIA_BEI, fill(ids.CMD_C_JiaBei, { bJiaBei: chance(2) })],
};
