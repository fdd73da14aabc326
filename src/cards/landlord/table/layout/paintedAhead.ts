import { listRow } from '../../../../art/parts/rows';
import { resultHills } from '../../../../art/scenery/result';
import { type NodeData, paintAhead } from '../../../../engine';
import { deckAhead, handAhead } from '../../../widgets/paintedAhead';
import { rowSize } from '../../../widgets/results/resultNodes';
import { LANDLORD_DECK } from '../../deck';

/** Pictures that a hand and its result show at once, in the order in which they are needed. */
export function paintedAhead(buttons: NodeData, result: NodeData): NodeData {
  // Each is put into a node of the panel's size, because some are aligned to its edges.
  const [{ size, children = [] }] = result.children as [NodeData];
  return paintAhead([
    ...handAhead(LANDLORD_DECK, buttons),
    ...children.map((part): NodeData => ({ size, children: [part] })),
    { sprite: { picture: resultHills('lost') } },
    { size: rowSize, sprite: { picture: listRow('gold') } },
    ...deckAhead(LANDLORD_DECK, 50),
  ]);
}
