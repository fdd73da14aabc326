import { cardAtlas } from '../../art/cards/atlas';
import { type Align, type ComponentClass, type NodeData, node, use } from '../../engine';
import { bottomCards, ownHand, playedRow } from './cardNodes';
import type { LandlordCards } from './LandlordCards';
import { momentNodes } from './playMoments';
import { spots, type TableSide } from './spots';

const wholeScreen: Align = { left: 0, right: 0, top: 0, bottom: 0 };
/** The landlord's hand with the bottom cards. */
const largestHand = 20;

/**
 * All cards of such a table. `sides` tells where each view lies. Buttons and heads come after it in the
 * scene: the felt between them belongs to the hand, which is touched across its edge too.
 */
export function landlordCardsNode(
  type: ComponentClass<LandlordCards>,
  sides: readonly TableSide[] = ['right', 'own', 'left'],
): NodeData {
  return {
    name: 'pokerui',
    align: wholeScreen,
    components: [
      use(type, {
        touchArea: node('toucharea'),
        selfHandNode: node('hand'),
        outCardNode: sides.map((_, view) => node(`OutCard${view}`)),
        dipaiNode: node('bottom/cards'),
        cardAtlas,
      }),
    ],
    children: [
      { name: 'toucharea', align: wholeScreen },
      bottomCards('bottom'),
      ...sides.map((side, view) => playedRow(`OutCard${view}`, spots[side], largestHand)),
      ownHand('hand', largestHand),
      ...sides.map((side, view) => ({
        name: `AniNode${view}`,
        size: [300, 76] as const,
        ...spots[side].moment,
        children: momentNodes,
      })),
    ],
  };
}
