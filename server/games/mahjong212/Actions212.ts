import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game212/common/GameMessage212';
import { Actions } from '../mahjong/Actions';
import type { Deal212 } from './Deal212';
import type { Facts212 } from './Facts212';

const diceOf = ([nDice1, nDice2]: readonly number[]) => fill(ids.CMD_S_GameDice, { nDice1, nDice2 });

export class Actions212 extends Actions<Deal212, Facts212> {
  /**
   * Begins the hand with the banker's first dice. The players come before the dice: those clear the clients'
   * tables, but keep who plays.
   */
  open() {
    const { table, deal, facts } = this;
    table.tell(ids.SUB_S_GAMESTART);
    table.tell(...facts.players());
    table.tell(ids.ASS_DICE, diceOf(deal.dice));
    table.tell(...facts.banker());
    table.tell(...facts.basePoint());
  }

  /** Throws the dice again and deals the tiles. */
  dealTiles() {
    const { table, deal, facts } = this;
    const dice = deal.throwDice();
    deal.deal(dice);
    table.tell(ids.ASS_DICE2, diceOf(dice));
    table.tell(...facts.wall());
    table.tell(...facts.wildTile());
    this.tellHands();
  }
}
