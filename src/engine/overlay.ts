import type { Node } from './Node';
import { page } from './page';

/**
 * Lays an element of the page over a node. Normally it has the node's size in
 * pixels of the screen; a `zoomed` one has it in design units and is scaled like
 * the canvas, so that text on it has the size of the text around it.
 */
export function layOver(element: HTMLElement, node: Node, zoomed = false) {
  const { x, y, width, height } = node.worldBox;
  const corner = page.fromWorld({ x, y: y + height });
  const size = zoomed ? 1 : page.scale;
  Object.assign(element.style, {
    position: 'absolute',
    left: `${corner.x}px`,
    top: `${corner.y}px`,
    width: `${width * size}px`,
    height: `${height * size}px`,
    transformOrigin: '0 0',
    transform: zoomed ? `scale(${page.scale})` : '',
  } satisfies Partial<CSSStyleDeclaration>);
}
