import { digits } from '../../art/digits';
import { DigitLabel, type NodeData, use } from '../../engine';
import { headNode } from '../../table/widgets/seats/headNodes';
import { hitArrow } from '../art/marks';
import { ViewDirection } from '../common/GameClientData315';
import { HeadNodeUI315 } from '../widgets';

/** A player's head. The arrow on its corner is the one that marks this player's hits. */
const head = (
  view: ViewDirection,
  seat: Parameters<typeof hitArrow>[0],
  size: number,
  side: 'right' | 'below',
  place: NodeData,
): NodeData => {
  const made = headNode(
    HeadNodeUI315,
    {
      view,
      size,
      words: { side, width: side === 'right' ? 160 : 128 },
      names: { gold: 'BitmapFontLabel_coin' },
      digits: 'purse',
    },
    { ...place, name: `HeadNode_${view}` },
  );
  const corner: NodeData = {
    pos: [2 - size / 2, size / 2 - 2],
    scale: 0.72,
    sprite: { picture: hitArrow(seat) },
  };
  return { ...made, active: false, children: [...(made.children ?? []), corner] };
};

/** By view. */
export const heads = [
  head(ViewDirection.enDirectionNorth, 'north', 68, 'right', { align: { centerX: -140, top: 14 } }),
  head(ViewDirection.enDirectionSouth, 'south', 72, 'right', { align: { left: 24, bottom: 14 } }),
  head(ViewDirection.enDirectionWest, 'west', 72, 'below', { align: { left: 50, centerY: 70 } }),
];

/** Places of the middles of the scores, because their width changes. */
const scorePlaces: NodeData[] = [
  { align: { centerX: -50, top: 116 } },
  { align: { left: 130, bottom: 176 } },
  { align: { left: 84, centerY: -64 } },
];

/** The labels for the gold of a catch. */
export const scores = scorePlaces.map(
  (place, view): NodeData => ({
    ...place,
    name: `score${view}`,
    z: 12,
    opacity: 0,
    components: [use(DigitLabel, { digits: digits('gain') })],
  }),
);

export const readyMarks = heads.map((_, view): NodeData => ({ name: `ready${view}`, active: false }));
