import { fill } from '../../base/record';
import { type Concern, reader } from '../../table/Concern';
import {
  ASS_DICE_POWER,
  ASS_DICE2,
  ASS_HAND_MAH,
  CMD_Dice_Power,
  CMD_S_GameDice,
} from '../common/GameMessage212';
import type { GameScene212 } from '../GameScene212';

/** Lets the banker throw the dice that open the wall. */
export class Dice implements Concern {
  constructor(private readonly table: GameScene212) {}

  readonly plays = {
    [ASS_DICE_POWER]: reader(CMD_Dice_Power, ({ nPower }) => {
      this.table.data.m_nDicePower = nPower;
      this.offer(true);
    }),
    [ASS_DICE2]: reader(CMD_S_GameDice, (dice) => {
      this.offer(false);
      this.table.deal.throwDice(dice);
    }),
    // The dice may have been thrown while the line was away.
    [ASS_HAND_MAH]: () => this.offer(false),
  };
  readonly obeys = { DoDice: () => this.SendDoDice(this.table.data.m_nDicePower) };

  load() {
    this.clear();
  }

  clear() {
    this.offer(false);
  }

  /** Sends the throw. The button stays until the server has answered. */
  SendDoDice(nPower: number) {
    this.table.sendPlay(ASS_DICE_POWER, fill(CMD_Dice_Power, { nPower }));
  }

  private offer(isOffered: boolean) {
    this.table.child('ButtonDoDice').active = isOffered;
  }
}
