import { listRow } from '../../../../art/parts/rows';
import { resultHills } from '../../../../art/scenery/result';
import type { NodeData } from '../../../../engine';
import { paintAhead } from '../../../../table/PaintAhead';
import { deckAhead, handAhead } from '../../../widgets/paintedAhead';
import { rowSize } from '../../../widgets/results/resultNodes';
import { LANDLORD_DECK } from '../../deck';

/** What a hand shows all at once, in the order in which it comes; then its result. */
export function paintedAhead(buttons: NodeData, result: NodeData): NodeData {
  // Each in a field like the panel's, to which some are aligned.
  const [{ size, children = [] }] = result.children as [NodeData];
  return paintAhead([
    ...handAhead(LANDLORD_DECK, buttons),
    ...children.map((part): NodeData => ({ size, children: [part] })),
    { sprite: { picture: resultHills('lost') } },
    { size: rowSize, sprite: { picture: listRow('gold') } },
    ...deckAhead(LANDLORD_DECK, 50),
  ]);
}
