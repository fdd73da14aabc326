import { AnimationPlayer } from '../../engine';
import { GameData } from '../GameData311';
import type { GameScene311 } from '../GameScene311';

/** The players at the cannons. */
export class Sitters {
  constructor(private readonly table: GameScene311) {}

  drawAll() {
    const { table } = this;
    for (const seat of table.chairs) {
      if (table.playerAt(seat)) this.draw(seat);
      else if (!table.get_self_user_data() || table.isNoCheatRoom) return;
      else this.clear(seat);
    }
  }

  private draw(seat: number) {
    const { headNode, cannons, waitFlag } = this.table;
    const user = this.table.playerAt(seat)!;
    headNode.setUserData(user);
    cannons[seat].node.active = true;
    cannons[seat].showDownUpButton(seat === GameData.selfSeatId && !this.table.isOnlooker);
    waitFlag[seat].active = false;
    GameData.playerGold[seat] = user.lGold;
  }

  /** Shows the user which cannon is theirs, or an onlooker whose they watch, until its first shot. */
  welcome(seat: number) {
    this.table.anim_position.forEach((hint, place) => {
      hint.active = place === seat;
      if (hint.active) hint.getComponentBelow(AnimationPlayer)!.play('position_info');
    });
  }

  /**
   * Shows that a seat's gold is not enough for a shot. The sign lies where the arrow was, so it also
   * marks the user's cannon.
   */
  showPoor(seat: number, isPoor: boolean) {
    this.table.noMoneyFlag[seat].active = isPoor;
    if (isPoor) this.table.anim_position[seat].active = false;
    this.table.cannons[seat].fireAnimNode.tint = isPoor ? 0x7d7888 : 0xffffff;
  }

  /** Hides the user's sign once they can pay for a shot again. */
  mayPayAgain(seat: number) {
    if (seat === GameData.selfSeatId && GameData.canPay(seat)) this.showPoor(seat, false);
  }

  clear(seat: number) {
    const { headNode, cannons, waitFlag, catches } = this.table;
    const cannon = cannons[seat];
    if (!cannon) return;
    waitFlag[seat].active = true;
    this.showPoor(seat, false);
    headNode.showPanenInfo(seat, false);
    cannon.clearBullets();
    cannon.showDownUpButton(false);
    cannon.node.active = false;
    catches.clearSeat(seat);
  }

  clearAll() {
    for (const seat of this.table.chairs) this.clear(seat);
  }
}
