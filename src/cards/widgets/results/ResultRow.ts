import { listRow } from '../../../art/parts/rows';
import type { tagUserData } from '../../../base/GlobalDef';
import type { baseHeadNodeImgUI } from '../../../baseHeadImg/baseHeadNodeImg';
import { Component, type Label, type Node, Sprite } from '../../../engine';
import { showAmount } from '../../../table/widgets/results/amounts';
import type { PlayedRow } from '../hands/PlayedRow';

/** A player's line in a result: picture, name, and gain or loss. */
export class ResultRow extends Component {
  static override id = 'ResultRow';
  baseHeadNodeUI!: baseHeadNodeImgUI;
  nickName!: Label;
  score!: Label;
  goldIcon!: Node;
  scoreIcon!: Node;
  /** Crown and remaining cards, on the result of a hand. A bill has a medal instead. */
  crown: Node | null = null;
  hand: PlayedRow | null = null;
  medal: Sprite | null = null;
  /** Marks the owner of the table. */
  owner: Node | null = null;

  /** Shows a player. Without `user`, after the player has left, the picture stays. */
  show(name: string, user: tagUserData | null, amount: number, isPoints: boolean) {
    this.node.active = true;
    this.nickName.text = name;
    if (user) this.baseHeadNodeUI.SetUserData(user);
    showAmount(this.score, amount);
    this.scoreIcon.active = isPoints;
    this.goldIcon.active = !isPoints;
  }

  markOwn(isOwn: boolean) {
    this.part(Sprite, 'back').picture = listRow(isOwn ? 'gold' : 'plain');
  }
}
