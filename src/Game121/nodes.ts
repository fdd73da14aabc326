import { text } from '../art';
import { landlordCardsNode } from '../cards/landlord/table/layout/landlordCardsNode';
import { cardSize, openCards } from '../cards/widgets/hands/cardNodes';
import { type Spot, spots, type TableSide } from '../cards/widgets/spots';
import { type NodeData, node } from '../engine';
import CardMgrGUANPAI from './CardMgrGUANPAI';
import { MAX_121_HANDCARD_COUNT } from './logic/GameDefineGUANPAI';

/** Sides by view. */
const sides: readonly TableSide[] = ['right', 'own', 'left'];
export const seats: readonly Spot[] = sides.map((side) => spots[side]);
export const views = [...sides.keys()];

/** An open hand below a seat at the side. */
const open = (view: number, place: NodeData): NodeData => ({
  ...openCards(`open${view}`, 44, MAX_121_HANDCARD_COUNT, 336),
  ...place,
  active: false,
});

export const cards = landlordCardsNode(CardMgrGUANPAI, {
  sides,
  beside: [
    // An empty node: this game has no bottom cards.
    { name: 'bottom', active: false, children: [{ name: 'cards' }] },
    open(0, { anchor: [1, 0.5], align: { right: 24, top: 300 } }),
    open(2, { anchor: [0, 0.5], align: { left: 24, top: 300 } }),
  ],
  bind: { VerticalPanelNode: [node('open0'), null, node('open2')] },
});

/** The base, beside the time of day. */
export const base: NodeData = {
  name: 'MutipleBack',
  active: false,
  size: [0, 30],
  anchor: [0, 0.5],
  align: { left: 200, top: 56 },
  children: [
    text('底分', 20, '#FFE9A8', { anchor: [0, 0.5] }),
    text('', 20, '#FFE9A8', { name: 'Mutiple', pos: [46, 0], anchor: [0, 0.5] }),
  ],
};

export const three: NodeData = { name: 'three', active: false, size: cardSize(92), sprite: {} };

/** By view, the places where the gains and losses of a bomb rise. */
export const gains: readonly NodeData[] = [
  { anchor: [1, 0.5], align: { right: 200, top: 312 } },
  { anchor: [0, 0.5], align: { left: 24, bottom: 324 } },
  { anchor: [0, 0.5], align: { left: 200, top: 312 } },
];
