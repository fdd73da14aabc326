import { type ComponentClass, type NodeData, node } from '../../../engine';
import { headNode, readyTick } from '../../../table/widgets/seats/headNodes';
import type { HeadLook } from '../../../table/widgets/seats/playerHead';
import type { CardHead } from './CardHead';

/** The head of a player, with marks for role and rank at the upper corners of the picture. */
export function cardHeadNode(
  type: ComponentClass<CardHead>,
  view: number,
  look: HeadLook,
  place: NodeData,
  /** The game's own marks, what differs at the tick, and further properties of the component. */
  own: { marks?: readonly NodeData[]; tick?: NodeData; bind?: object } = {},
): NodeData {
  const edge = look.size / 2;
  // A name that stands beside the picture begins right after its edge.
  const rankX = edge - (look.words.side === 'right' ? 14 : 4);
  const marks = [
    { name: 'ImageBank', pos: [4 - edge, edge - 4], sprite: {} },
    { name: 'ImageRank', pos: [rankX, edge - 10], scale: 0.62, sprite: {} },
  ] as const satisfies NodeData[];
  const bind = { m_pImgBank: node('head/ImageBank'), m_pImgRank: node('head/ImageRank') };
  return headNode(
    type,
    {
      ...look,
      view,
      marks: [...marks, ...(own.marks ?? [])],
      around: [{ ...readyTick(look.size), ...own.tick }],
      bind: { ...bind, ...own.bind },
    },
    place,
  );
}
