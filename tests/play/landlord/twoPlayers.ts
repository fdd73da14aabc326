/*
 * Supplies the part of a `LandlordPlayer` that belongs to the game for two. A deal sets the step
 * to calling, a call that is accepted moves it to grabbing, and both kinds of answer end in
 * `takeAnswer`.
 */
import { fill } from '../../../src/base/record';
import { GameLogic } from '../../../src/Game110/logic/GameLogic110';
import * as ids from '../../../src/Game110/logic/GameMessage110';
import { type Kind, type LandlordPlayer, on } from './LandlordPlayer';

/**
 * Differs from the -1 in `LandlordPlayer`, because this one is compared with a value from the
 * server's record.
 */
const NOBODY = 255;

const takeAnswer = (
  player: LandlordPlayer,
  { bCurrentUser, bHandCardData, bHandCardCount }: ids.CMD_S_JiaoLand | ids.CMD_S_QiangLand,
) => {
  player.answered();
  // The hand is replaced only when nobody is left to answer and the record does bring cards.
  if (bCurrentUser === NOBODY && bHandCardCount > 0) player.hand = bHandCardData;
};

/** Players who call and grab at random. */
export const twoPlayers: Kind = {
  rules: new GameLogic(),
  records: ids,
  bids: (player) => ({
    [ids.SUB_S_SEND_CARD]: on(ids.CMD_S_SendCard, ({ bCardData }) => {
      player.deal(bCardData[player.chair]);
      player.step = ids.SUB_S_JIAO_LAND;
    }),
    [ids.SUB_S_JIAO_LAND]: on(ids.CMD_S_JiaoLand, (call) => {
      // After a refusal the step stays, so the next player asked still answers with a call.
      if (call.bJiaoLand) player.step = ids.SUB_S_QIANG_LAND;
      takeAnswer(player, call);
    }),
    [ids.SUB_S_QIANG_LAND]: on(ids.CMD_S_QiangLand, (grab) => takeAnswer(player, grab)),
  }),
  bid: ({ step }, chance) =>
    step === ids.SUB_S_JIAO_LAND
      ? [ids.SUB_C_JIAO_LAND, fill(ids.CMD_C_JiaoLand, { bJiaoLand: chance(2) })]
      : [ids.SUB_C_QIANG_LAND, fill(ids.CMD_C_QiangLand, { bQiangLand: chance(2) })],
};
