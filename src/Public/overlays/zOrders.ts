import { type Component, type ComponentClass, instantiate, type Node, type NodeData } from '../../engine';

/** What lies over a scene, from the lowest to the highest: a notice can still be read over a running wait. */
export const Z_ORDER = {
  banner: 96,
  history: 97,
  friends: 98,
  settings: 98,
  quickPay: 98,
  speaking: 99,
  loading: 99,
  messageBox: 100,
  toast: 101,
} as const;

/** Puts a popup over a scene, hidden until it is needed, and gives its component. */
export function placeOver<T extends Component>(
  scene: Node,
  data: NodeData,
  type: ComponentClass<T>,
  zIndex: number,
) {
  const node = instantiate(data);
  node.active = false;
  scene.addChild(node, zIndex);
  return node.getComponent(type)!;
}
