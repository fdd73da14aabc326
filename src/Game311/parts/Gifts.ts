/*
 * Turns a gift message into an animation from the sender's head to the receiver's, both placed in
 * the scene's own coordinates.
 */
import { CMD_GF_SendGift, SUB_GF_SENDGIFT } from '../../base/GlobalFrame';
import { type Concern, reader } from '../../table/Concern';
import type { GameScene311 } from '../GameScene311';

/** Shows props that players throw at each other. */
export class Gifts implements Concern {
  constructor(private readonly table: GameScene311) {}

  readonly reads = {
    [SUB_GF_SENDGIFT]: reader(CMD_GF_SendGift, ({ from, to, gift }) => {
      const [start, end] = [this.placeOf(from), this.placeOf(to)];
      // A seat without a head gives no place, and then the throw is left out.
      if (start && end) this.table.m_pGameAnimationLayer.PlayAnim(start, end, gift);
    }),
  };

  private placeOf(seat: number) {
    const place = this.table.headNode.playerHead[seat]?.node.toWorld();
    return place && this.table.node.fromWorld(place.x, place.y);
  }
}
