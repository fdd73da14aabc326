import { playBand } from '../../../art/marks/bands';
import { AnimationPlayer, type Node, Sprite } from '../../../engine';
import type { Concern } from '../../../table/Concern';
import { PlayedRow } from '../hands/PlayedRow';

/** The animation of a strong play: its node, its clip, and the name of the play. */
export type Moment = readonly [node: string, clip: string, name: string];

interface MomentTable {
  readonly players: readonly unknown[];
  readonly cardMgr: { readonly outCardNode: readonly Node[] };
  child(path: string): Node;
}

/** Lets played cards fall on the table. Strong plays and the last one of a hand have more effect. */
export abstract class StrongPlays implements Concern {
  constructor(private readonly felt: MomentTable) {}

  protected abstract momentOf(cards: readonly number[]): Moment | undefined;

  load() {
    for (const node of this.nodes) {
      node.active = false;
      node.getComponent(AnimationPlayer)!.on('finished', () => this.aniClose(), this);
    }
  }

  clear() {
    this.aniClose();
  }

  show(view: number, cards: readonly number[], isLast: boolean) {
    const moment = this.momentOf(cards);
    const row = this.felt.cardMgr.outCardNode[view].getComponent(PlayedRow);
    row?.land(isLast || moment ? 1.45 : 1.15, isLast ? 0.26 : 0.13);
    this.aniClose();
    if (moment) this.play(view, moment);
  }

  protected play(view: number, [name, clip, words]: Moment) {
    const node = this.placeOf(view).child(name);
    node.active = true;
    node.child('band').getComponent(Sprite)!.picture = playBand(words);
    node.getComponent(AnimationPlayer)!.play(clip);
  }

  aniClose() {
    for (const node of this.nodes) node.active = false;
  }

  private placeOf(view: number) {
    return this.felt.child(`pokerui/AniNode${view}`);
  }

  private get nodes() {
    return this.felt.players.flatMap((_, view) => this.placeOf(view).children);
  }
}
