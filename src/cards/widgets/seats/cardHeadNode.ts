import { type ComponentClass, type NodeData, node } from '../../../engine';
import { headNode } from '../../../table/widgets/seats/headNodes';
import type { HeadLook } from '../../../table/widgets/seats/playerHead';
import type { CardHead } from './CardHead';

/** A player with the seal of their role and the medal of their place at the picture's upper corners. */
export function cardHeadNode(
  type: ComponentClass<CardHead>,
  view: number,
  look: HeadLook,
  place: NodeData,
  /** What only this game marks, and its properties of the component. */
  own: { marks?: readonly NodeData[]; bind?: object } = {},
): NodeData {
  const edge = look.size / 2;
  const marks = [
    { name: 'ImageBank', pos: [4 - edge, edge - 4], sprite: {} },
    { name: 'ImageRank', pos: [edge - 4, edge - 10], scale: 0.62, sprite: {} },
  ] as const satisfies NodeData[];
  const bind = { m_pImgBank: node('head/ImageBank'), m_pImgRank: node('head/ImageRank') };
  return headNode(
    type,
    { ...look, view, marks: [...marks, ...(own.marks ?? [])], bind: { ...bind, ...own.bind } },
    place,
  );
}
