import { g_the_game_room } from '../base/room/class_game_room';
import { amountOf, FriendBill } from '../cards/widgets/results/FriendBill';
import { CardHead } from '../cards/widgets/seats/CardHead';
import type { Label } from '../engine';
import { TableTools } from '../table/widgets/buttons/TableTools';
import { SeatClock } from '../table/widgets/clocks/SeatClock';
import { USER_IDE_BANKER, USER_IDE_PARTNER, USER_IDE_WRAPER } from './common/GameDef119';

/** Numbers above this stand for no clock. */
const LAST_ID = 1_000_000;

/** A seat's clock. At friend tables it has no warning sound and stays at 0; elsewhere it disappears then. */
export class ClockNode extends SeatClock {
  static override id = 'ClockNode119';

  protected override soundSecond() {
    if (!g_the_game_room.isFriendRoom) super.soundSecond();
  }

  override update_timer(elapsed: number) {
    if (this._int_id > LAST_ID) return;
    super.update_timer(elapsed);
    // The call at the end may have stopped the clock.
    const isOver = this._int_id >= 0 && this._int_timer === 0;
    if (isOver) this.node.active = g_the_game_room.isFriendRoom;
  }
}

export class EndLayer extends FriendBill {
  static override id = 'EndLayer119';
  protected override readonly wait = 2.5;

  protected override textOf(game: string, players: readonly (readonly [name: string, total: number])[]) {
    return [`${game}:`, ...players.map(([name, total]) => `${name}: ${amountOf(total)}`)].join('\n');
  }
}

const roles: Record<number, 'bank' | 'partner' | 'wrap'> = {
  [USER_IDE_BANKER]: 'bank',
  [USER_IDE_PARTNER]: 'partner',
  [USER_IDE_WRAPER]: 'wrap',
};

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUI119';
  m_pTextZhuCnt!: Label;

  SetIdentityVisable(identity: number, show: boolean) {
    this.showRole(show && roles[identity]);
  }

  /** Shows how many trumps the player holds. */
  showTrumps(count: number) {
    this.m_pTextZhuCnt.text = `${count}张主`;
    this.m_pTextZhuCnt.node.parent!.active = true;
  }

  hideTrumps() {
    this.m_pTextZhuCnt.node.parent!.active = false;
  }

  /** The place for the seal of the player's role. */
  get m_pBankFalg() {
    return this.m_pImgBank;
  }

  // Scripts may call this name; the client itself does not need it.
  SetRobotFlagVisable(show: boolean) {
    this.SetTuGuan(show);
  }
}

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer119';
}
