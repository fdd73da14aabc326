import type { Node } from '../Node';
import { Label } from './Label';
import { type AnyPicture, Sprite } from './Sprite';

/** How a widget looks in one of its states, where that differs from how it stands. */
export interface Look {
  picture?: AnyPicture;
  /** Of the node's own picture. */
  tint?: number;
  scale?: number;
  /** How far everything on it goes down with its face. */
  sink?: number;
  /** Colour of the words on it. */
  text?: number;
}

/** Puts looks on a node and takes them off again. A value that other code has changed meanwhile stays. */
export class Wardrobe {
  private undo: (() => void)[] = [];
  private worn: readonly Look[] = [];

  constructor(private readonly node: Node) {}

  wear(...looks: readonly Look[]) {
    if (looks.length === this.worn.length && looks.every((look, i) => look === this.worn[i])) return;
    for (const giveBack of this.undo.splice(0).reverse()) giveBack();
    this.worn = looks;
    for (const look of looks) this.put(look);
  }

  private put({ picture, tint, scale, sink, text }: Look) {
    const { node } = this;
    const sprite = node.getComponent(Sprite);
    if (picture && sprite) this.lend(sprite, 'picture', picture);
    if (tint !== undefined) this.lend(node, 'tint', tint);
    if (scale !== undefined) {
      this.lend(node, 'scaleX', node.scaleX * scale);
      this.lend(node, 'scaleY', node.scaleY * scale);
    }
    if (sink) for (const child of node.children) this.lend(child, 'y', child.y - sink);
    if (text !== undefined) {
      for (const label of node.getComponentsBelow(Label)) this.lend(label, 'color', text);
    }
  }

  private lend<T extends object, K extends keyof T>(thing: T, key: K, value: T[K]) {
    const own = thing[key];
    thing[key] = value;
    this.undo.push(() => {
      if (thing[key] === value) thing[key] = own;
    });
  }
}
