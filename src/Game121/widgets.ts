/*
 * Adapts the common bill, clock, head and toolbar to this game by overriding small parts of them.
 * Each class has an id of its own.
 */
import { BombClock } from '../cards/bombs/table/BombClock';
import { FriendBill } from '../cards/widgets/results/FriendBill';
import { CardHead } from '../cards/widgets/seats/CardHead';
import { TableTools } from '../table/widgets/buttons/TableTools';
import { billText } from '../table/widgets/results/bill';
import { g_GameData } from './logic/GameClientDataGUANPAI';
import { GAME_PLAYER } from './logic/GameMessageGUANPAI';

/** The bill of a friend table with two or three players. */
export class BillLayer extends FriendBill {
  static override id = 'BillLayerGUANPAI';

  protected override textOf(game: string, players: readonly (readonly [name: string, total: number])[]) {
    // Three players fill all chairs and get the title for three with nothing after the bill. Any
    // other number gets the title for two and a line break at the end.
    const [title, end] = players.length === GAME_PLAYER ? ['三人场', ''] : ['二人场', '\n'];
    return billText(`${game} ${title}`, new Date(), players) + end;
  }
}

export class ClockNode extends BombClock {
  static override id = 'ClockNodeGUANPAI';

  /**
   * Copies the seconds into the shared game data at each display, so that code without access to
   * the clock can read them.
   */
  protected override showSeconds() {
    super.showSeconds();
    g_GameData.m_nTime = this._int_timer;
  }
}

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUIGUANPAI';

  /** Marks the player who leads the hand first. */
  showBanker(on: boolean) {
    // Passes 'bank' to show the role, or false to show none.
    this.showRole(on && 'bank');
  }
}

export class ToolbarLayer121 extends TableTools {
  static override id = 'ToolbarLayerGUANPAI';
  protected override readonly seconds = 0.3;
}
