import { listRow } from '../../../art/parts/rows';
import type { tagUserData } from '../../../base/GlobalDef';
import type { baseHeadNodeImgUI } from '../../../baseHeadImg/baseHeadNodeImg';
import { Component, type Label, type Node, Sprite } from '../../../engine';
import { showAmount } from '../../../table/widgets/results/amounts';
import type { PlayedRow } from '../hands/PlayedRow';

/** A player's line in a result: picture, name, and what they won or lost. */
export class ResultRow extends Component {
  static override id = 'ResultRow';
  baseHeadNodeUI!: baseHeadNodeImgUI;
  nickName!: Label;
  score!: Label;
  goldIcon!: Node;
  scoreIcon!: Node;
  /** Of the landlord, and what each still held; rows of a whole table have a medal in their place. */
  crown: Node | null = null;
  hand: PlayedRow | null = null;
  medal: Sprite | null = null;
  /** Says whose table it was. */
  owner: Node | null = null;

  /** Whoever is gone keeps the picture that was there. */
  show(name: string, user: tagUserData | null, amount: number, isPoints: boolean): void {
    this.node.active = true;
    this.nickName.text = name;
    if (user) this.baseHeadNodeUI.SetUserData(user);
    showAmount(this.score, amount);
    this.scoreIcon.active = isPoints;
    this.goldIcon.active = !isPoints;
  }

  markOwn(isOwn: boolean): void {
    this.part(Sprite, 'back').picture = listRow(isOwn ? 'gold' : 'plain');
  }
}
