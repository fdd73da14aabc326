import { creatureNode } from '../../art/arcade/creature';
import { instantiate, Node } from '../../engine';
import { creatureOf } from '../art/fish';
import { bend, type Swing, swingOf } from '../art/fish/stroke';
import { FishType } from '../common/GameDefine311';
import { isBoss, isLong } from '../GameData311';

/** Distance of the two further points of a long body from its middle, as a part of its length. */
const AT_SIDES = 0.28;

const probeNames = (kind: number) => {
  if (isLong(kind)) return ['runLeftNode', 'runRightNode'];
  if (!isBoss(kind)) return [];
  const number = kind === FishType.FT_BOSS_JINCHAN ? 5 : 3;
  return ['left', 'right', 'up', 'down'].map((side) => `${side}Node${number}`);
};

/** Seconds for one stroke of a fish. */
const strokeOf = (kind: number) => (kind <= 15 ? 0.35 : kind <= 24 ? 0.6 : isBoss(kind) ? 1.4 : 1);

/** Seconds between two poses of the limbs, on a screen that is fast enough for more. */
const POSE = 1 / 40;

/** The body of a fish. Its limbs swing while it swims. */
export class Body {
  readonly node: Node;
  readonly view: 'side' | 'above' | 'upright';
  /** Points beside the middle where a bullet hits as well. */
  readonly probes: readonly Node[];
  private readonly limbs: { node: Node; swing: Swing }[];
  private moment = Math.random();
  /** Seconds in this pose. Fish begin at different times and so take turns, which a full pond needs. */
  private held = POSE * Math.random();

  constructor(readonly kind: number) {
    const creature = creatureOf(kind);
    this.view = creature.view ?? 'side';
    this.node = instantiate(creatureNode(creature));
    this.limbs = this.node.children.flatMap((node) => {
      const swing = swingOf(node.name);
      return swing ? [{ node, swing }] : [];
    });
    const reach = creature.length * AT_SIDES;
    const places = [
      [-reach, 0],
      [reach, 0],
      [0, reach],
      [0, -reach],
    ] as const;
    this.probes = probeNames(kind).map((name, i) => {
      const probe = new Node(name);
      const [x, y] = places[i];
      probe.setPosition(x, y);
      this.node.addChild(probe);
      return probe;
    });
  }

  beat(dt: number) {
    this.moment += dt / strokeOf(this.kind);
    this.held += dt;
    if (this.held < POSE) return;
    this.held = 0;
    for (const { node, swing } of this.limbs) bend(node, swing, this.moment);
  }
}

/** Bodies that are not in use, by kind. */
export class Bodies {
  private readonly idle = new Map<number, Body[]>();

  take(kind: number) {
    return this.idle.get(kind)?.pop() ?? new Body(kind);
  }

  giveBack(body: Body) {
    body.node.detach();
    const idle = this.idle.get(body.kind);
    if (idle) idle.push(body);
    else this.idle.set(body.kind, [body]);
  }

  destroy() {
    for (const bodies of this.idle.values()) for (const { node } of bodies) node.destroy();
    this.idle.clear();
  }
}
