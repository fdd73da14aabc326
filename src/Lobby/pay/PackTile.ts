import { type GoodsGround, pack } from '../../art/panels/goods';
import { Component, type Label, type Node, type Sprite } from '../../engine';

/** The size, colour and place of a pack of gold in the shop. */
export interface PackLook {
  amount: number;
  ground: GoodsGround;
  room: number;
}

/** A pack of gold whose content and gift differ by platform. */
export class PackTile extends Component {
  static override id = 'PackTile';
  picture!: Sprite;
  content!: Label;
  look!: PackLook;
  /** Low tiles show their gift on a ribbon, tall ones on the moon of their picture. */
  ribbon: Node | null = null;
  gift: Label | null = null;

  offer(content: string, gift: string) {
    this.content.text = content;
    if (!this.ribbon || !this.gift) {
      const { amount, ground, room } = this.look;
      this.picture.picture = pack('gold', amount, ground, { room, extra: gift });
      return;
    }
    this.ribbon.active = gift !== '';
    this.gift.text = gift;
  }
}
