import { cardPicture } from '../../../art/cards/atlas';
import { digits } from '../../../art/digits';
import { listRow } from '../../../art/parts/rows';
import { resultHills } from '../../../art/scenery/result';
import type { NodeData } from '../../../engine';
import { paintAhead } from '../../../table/PaintAhead';
import { LANDLORD_DECK } from '../../landlord/deck';
import { cardSize } from '../../widgets/cardNodes';
import { rowSize } from '../../widgets/resultNodes';
import { spots } from '../../widgets/spots';

const deck = (width: number): NodeData[] =>
  LANDLORD_DECK.map((card) => ({ size: cardSize(width), sprite: { picture: cardPicture(card) } }));
const clockDigits = Array.from('0123456789', (digit) => ({
  sprite: { picture: digits('alarmClock')(digit) },
}));

/** What a hand shows all at once, in the order in which it comes: the cards, the buttons, and the result. */
export function paintedAhead(buttons: NodeData, result: NodeData): NodeData {
  // Each in a field like the panel's, to which some are aligned.
  const [{ size, children = [] }] = result.children as [NodeData];
  return paintAhead([
    ...deck(120),
    ...buttons.children!,
    ...clockDigits,
    ...deck(spots.own.played.width),
    ...deck(spots.left.played.width),
    ...children.map((part): NodeData => ({ size, children: [part] })),
    { sprite: { picture: resultHills('lost') } },
    { size: rowSize, sprite: { picture: listRow('gold') } },
    ...deck(50),
  ]);
}
