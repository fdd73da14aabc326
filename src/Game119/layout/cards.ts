/*
 * Describes the nodes that show cards: the plays on the table, the user's own hand and the open
 * hands of the other seats. Card nodes are made in advance up to the largest number needed and
 * start hidden without a picture. CardMgr119 gets its nodes through names built from the view
 * number, so the names here and in its settings have to agree.
 */
import { cardAtlas } from '../../art/cards/atlas';
import { cardCover } from '../../art/cards/cover';
import { cardSize, openCards } from '../../cards/widgets/hands/cardNodes';
import { type NodeData, node, use } from '../../engine';
import { wholeScreen } from '../../Public/popupNodes';
import { atlas119 } from '../art/atlas119';
import { trumpEdge } from '../art/marks';
import { CardMgr119 } from '../CardMgr119';
import { MAX_HANDCARD_COUNT, VIEW_INDEX_SELF } from '../common/GameDef119';
import { CARD_WIDTH } from '../handRows';
import { OpenHand } from '../OpenHand119';
import { OutCardNode } from '../OutCardNode119';

import { list, views } from './common';
import { seats } from './seats';

/** Most cards of a play: a throw can have the whole hand. */
const longestPlay = 25;

export function playedCards(name: string, view: number): NodeData {
  // The width and the longest extent are taken out for the cards, and what remains of the seat's
  // entry places the node. Seats that set no longest extent get 420.
  const { width, longest = 420, ...place } = seats[view].played;
  const size = cardSize(width);
  return {
    name: `${name}_${view}`,
    size: [0, size[1]],
    ...place,
    components: [use(OutCardNode, { cardAtlas, longest, flag: node('Image_baida') })],
    children: [
      {
        name: 'cards',
        children: list(longestPlay, (i) => ({ name: `card${i}`, size, active: false, sprite: {} })),
      },
      { name: 'Image_baida', active: false, sprite: { picture: atlas119('biggest') } },
    ],
  };
}

/**
 * The anchor is in the middle of the lower edge, the same point that handPlaces gives as x and
 * foot.
 */
const handCard = (index: number): NodeData => ({
  name: `card${index}`,
  anchor: [0.5, 0],
  size: [CARD_WIDTH, 126],
  active: false,
  sprite: {},
  children: [
    { name: 'Image_zhu', align: wholeScreen, sprite: { picture: trumpEdge() } },
    { name: 'MaskImage', align: wholeScreen, active: false, sprite: { picture: cardCover() } },
  ],
});

const ownHand: NodeData = {
  name: `HandNode_${VIEW_INDEX_SELF}`,
  anchor: [0.5, 0],
  size: [1280, 0],
  align: { left: 0, right: 0, bottom: 0 },
  children: list(MAX_HANDCARD_COUNT + 1, handCard),
};

/** Places of the open hands: beside the head of the far seat, and below those of the others. */
const openHands: Record<number, NodeData> = {
  0: { pos: [286, 0], align: { top: 20 }, anchor: [0, 0.5] },
  1: { align: { left: 24, top: 294 }, anchor: [0, 0.5] },
  3: { align: { right: 24, top: 294 }, anchor: [1, 0.5] },
};

function openHand(view: string, place: NodeData): NodeData {
  const hand = openCards(`HandNode_${view}`, 42, MAX_HANDCARD_COUNT);
  // The order of the spreads matters: the place overrides what openCards has set, and the hand
  // starts hidden whatever either of them says.
  return { ...hand, ...place, active: false, components: [use(OpenHand, { cardAtlas })] };
}

/**
 * The list handNode is ordered by view, so its index is the view number. The views 0, 1 and 3 get
 * their nodes from openHands, and the user's own comes from ownHand.
 */
export const cardLayer: NodeData = {
  name: 'CardLayer',
  align: wholeScreen,
  components: [
    use(CardMgr119, {
      touchArea: node('toucharea'),
      selfHandNode: node(`HandNode_${VIEW_INDEX_SELF}`),
      handNode: views.map((view) => node(`HandNode_${view}`)),
      cardAtlas,
    }),
  ],
  children: [
    { name: 'toucharea', align: wholeScreen },
    ...Object.entries(openHands).map(([view, place]) => openHand(view, place)),
    ownHand,
  ],
};
