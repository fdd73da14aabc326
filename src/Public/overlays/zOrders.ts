import { type Component, type ComponentClass, instantiate, type Node, type NodeData } from '../../engine';

/** What lies over scenes, from the lowest to the highest; of two in one line, what opened later lies above. */
export const Z_ORDER = {
  /** What is said and thrown over a table, its scores, and the controls of a replay. */
  table: 90,
  /** Results of hands and tables come by themselves, so they stay below what the player has opened. */
  result: 95,
  /** Running news, and the controls of a replay that has come to a result. */
  strip: 96,
  panel: 97,
  /** At a table silence may count as yes, so nothing that opens may hide its questions. */
  question: 98,
  wait: 99,
  /** A message can still be read over a running wait. */
  message: 100,
  toast: 101,
} as const;

const places = new Set<number>(Object.values(Z_ORDER));

/** Puts what opens before all others of its kind, together with what holds it. */
export function comeForward(opened: Node) {
  for (let node: Node | null = opened; node; node = node.parent)
    if (places.has(node.zIndex)) node.comeForward();
}

/** Puts a popup over a scene, hidden until it is needed, and gives its component. */
export function placeOver<T extends Component>(scene: Node, data: NodeData, type: ComponentClass<T>) {
  const node = instantiate(data);
  node.active = false;
  scene.addChild(node);
  return node.getComponent(type)!;
}
