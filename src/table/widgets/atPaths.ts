import type { NodeData } from '../../engine';
import { wholeScreen } from '../../Public/popupNodes';

interface Place {
  data: NodeData;
  below: Map<string, Place>;
}

/**
 * Builds nodes at the paths by which a scene finds them. Nodes that are only groups have the size of the
 * screen.
 */
export function atPaths(nodes: readonly (readonly [path: string, data: NodeData])[]): NodeData[] {
  const root: Place = { data: {}, below: new Map() };
  for (const [path, data] of nodes) {
    let place = root;
    for (const name of path.split('/')) {
      const found = place.below.get(name) ?? { data: { align: wholeScreen }, below: new Map() };
      place.below.set(name, found);
      place = found;
    }
    place.data = data;
  }
  return grown(root);
}

const grown = ({ below }: Place): NodeData[] =>
  Array.from(below, ([name, place]) => ({
    ...place.data,
    name,
    children: [...(place.data.children ?? []), ...grown(place)],
  }));
