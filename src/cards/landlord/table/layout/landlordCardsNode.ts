import { cardAtlas } from '../../../../art/cards/atlas';
import { type Align, type ComponentClass, type NodeData, node, type Use, use } from '../../../../engine';
import { bottomCards, ownHand, playedRow, plays } from '../../../widgets/hands/cardNodes';
import { momentNodes } from '../../../widgets/plays/playMoments';
import { spots, type TableSide } from '../../../widgets/spots';
import { LANDLORDS_HAND } from '../../deck';
import type { LandlordCards } from '../LandlordCards';

const wholeScreen: Align = { left: 0, right: 0, top: 0, bottom: 0 };

const bottom = bottomCards('bottom', { align: { centerX: 0, top: 10 } }, [
  ['base', '底分'],
  ['multiple', '倍数'],
]);

export interface CardsLook {
  /** The side of each view. */
  sides: readonly TableSide[];
  /** Marks on each card of the own hand. */
  marks?: readonly NodeData[];
  /** Further nodes on the table; at least the bottom cards, unless they are part of another node. */
  beside?: readonly NodeData[];
  /** Further properties of the game's component. */
  bind?: Use['set'];
}

/**
 * All cards of a landlord table. Buttons and heads must follow it in the scene, because it takes touches
 * beyond the edge of the hand.
 */
export function landlordCardsNode(type: ComponentClass<LandlordCards>, look: CardsLook): NodeData {
  const { sides, marks, beside = [bottom], bind } = look;
  return {
    name: 'pokerui',
    align: wholeScreen,
    components: [
      use(type, {
        touchArea: node('toucharea'),
        selfHandNode: node('hand'),
        outCardNode: sides.map((_, view) => node(`plays/OutCard${view}`)),
        dipaiNode: node('bottom/cards'),
        cardAtlas,
        ...bind,
      }),
    ],
    children: [
      { name: 'toucharea', align: wholeScreen },
      ...beside,
      plays(sides.map((side, view) => playedRow(`OutCard${view}`, spots[side], LANDLORDS_HAND))),
      ownHand('hand', LANDLORDS_HAND, marks),
      ...sides.map((side, view) => ({
        name: `AniNode${view}`,
        size: [300, 76] as const,
        ...spots[side].moment,
        children: momentNodes,
      })),
    ],
  };
}
