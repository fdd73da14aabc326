import { text } from '../art';
import { cardAtlas } from '../art/cards/atlas';
import { textOn } from '../art/colours';
import { stamp } from '../art/marks/bands';
import { paperPlane } from '../art/marks/plane';
import { word } from '../art/marks/words';
import { seal } from '../art/parts/badges';
import { feltPlate } from '../art/parts/plates';
import { amountChip, figure, middlePlate } from '../cards/widgets/buttons/tableTools';
import { cardSize, openCards, ownHand, playedRow, plays, slideMark } from '../cards/widgets/hands/cardNodes';
import { momentNodes } from '../cards/widgets/plays/playMoments';
import { type Spot, spots } from '../cards/widgets/spots';
import { type Align, Label, type NodeData, node, part, use } from '../engine';
import { wholeScreen } from '../Public/popupNodes';
import { giftPanelNode } from '../table/widgets/gifts/giftPanelNode';
import { CardMgr108 } from './CardMgr108';
import { MAX_HANDCARD_COUNT } from './common/GameMessage108';
import { InfoNode, MissionNode } from './widgets';

/** Seats by view. The own awards are beside the tools of the hand. */
export const seats: readonly Spot[] = [
  spots.top,
  spots.left,
  { ...spots.own, amount: { align: { left: 348, bottom: 317 } } },
  spots.right,
];
export const views = [...seats.keys()];

const stakesWidth = 172;
const besideStakes = stakesWidth / 2 + 8;

/**
 * Places of open hands: below the seats at the sides, and over the lower edge of the played cards opposite.
 */
const openHands: Readonly<Record<number, NodeData>> = {
  0: { pos: [67, 0], anchor: [0, 0.5], align: { top: 104 } },
  1: { anchor: [0, 0.5], align: { left: 24, top: 300 } },
  3: { anchor: [1, 0.5], align: { right: 24, top: 300 } },
};

export const cards: NodeData = {
  name: 'cards',
  align: wholeScreen,
  components: [
    use(CardMgr108, {
      touchArea: node('touches'),
      selfHandNode: node('hand'),
      cardAtlas,
      outCardNode: views.map((view) => node(`plays/played${view}`)),
      handNode0: node('open0'),
      handNode1: node('open1'),
      handNode3: node('open3'),
      m_pOtherHandsFlag: node('otherHand'),
      cardAni: node('dealt'),
    }),
  ],
  children: [
    { name: 'touches', align: wholeScreen },
    plays(seats.map((spot, view) => playedRow(`played${view}`, spot, MAX_HANDCARD_COUNT, besideStakes))),
    ...Object.entries(openHands).map(([view, place]) => ({
      ...openCards(`open${view}`, 44, MAX_HANDCARD_COUNT, 336),
      ...place,
      active: false,
    })),
    ownHand('hand', MAX_HANDCARD_COUNT, [slideMark]),
    { name: 'dealt', size: cardSize(120), active: false, sprite: {} },
    {
      name: 'otherHand',
      active: false,
      size: [220, 52],
      align: { centerX: 0, bottom: 64 },
      sprite: { picture: feltPlate('cards') },
      children: [text('队友的手牌', 26, textOn.dark, { name: 'text', style: { bold: true } })],
    },
  ],
};

/** The base, and beside it the called card, whose other holder is the banker's partner. */
export const middle = middlePlate('middle', stakesWidth, { pos: [0, 135] }, [
  { name: 'stake', children: figure('base', '底分', 0) },
  {
    name: 'partnerCard',
    pos: [44, 3],
    size: [60, 82],
    active: false,
    sprite: {},
    children: [{ name: 'seal', pos: [28, 36], scale: 0.85, sprite: { picture: seal('友', 'jade') } }],
  },
]);

export const info: NodeData = {
  name: 'InfoNode',
  align: wholeScreen,
  components: [
    use(InfoNode, {
      m_pJiangNode: views.map((view) => node(`award${view}`)),
      m_pTextJiang: views.map((view) => part(Label, `award${view}/amount`)),
    }),
  ],
  children: seats.map(({ amount }, view) => amountChip(`award${view}`, '奖', amount)),
};

/** The four cards that are not dealt in some games. */
export const rest: NodeData = {
  name: 'ImageFPBg',
  active: false,
  size: [256, 76],
  align: { right: 100, top: 356 },
  sprite: { picture: feltPlate('cards') },
  children: [
    text('废牌', 20, '#CFE0E8', { name: 'caption', pos: [-96, 0] }),
    ...[0, 1, 2, 3].map(
      (place): NodeData => ({
        name: `card${place}`,
        pos: [46 * place - 38, 0],
        size: cardSize(44),
        sprite: {},
      }),
    ),
  ],
};

/** Strong plays appear in the middle of the table for all players. */
const celebration = (name: string): NodeData => ({
  ...momentNodes.find((moment) => moment.name === name)!,
  pos: [0, 68],
});
export const celebrations: readonly NodeData[] = [
  ...['AniNodeOne', 'AniNodeLian', 'AniNodeBoom'].map(celebration),
  { name: 'ImageFeiji', active: false, sprite: { picture: paperPlane() } },
];

/** By view, the places where gains and losses rise: beside the names. */
export const gains: readonly NodeData[] = [
  { pos: [-132, 0], anchor: [1, 0.5], align: { top: 128 } },
  { anchor: [0, 0.5], align: { left: 168, top: 304 } },
  { anchor: [0, 0.5], align: { left: 270, bottom: 222 } },
  { anchor: [1, 0.5], align: { right: 168, top: 304 } },
];

/** Above the pictures at the sides, while open hands lie beside their names. */
export const gainsOverHands: Readonly<Record<number, Align>> = {
  1: { left: 24, top: 122 },
  3: { right: 24, top: 122 },
};

/** Below the buttons, over the hand. */
export const resultFlag: NodeData = {
  name: 'result',
  align: { centerX: 0, bottom: 100 },
  scale: 0.75,
  children: [{ name: 'flag', active: false, sprite: { fit: true } }],
};

export const specialAward: NodeData = {
  name: 'ImageBaWang',
  opacity: 0,
  sprite: { picture: word('霸王奖', 'won') },
};

/** Pictures that fly between places when partners become known. */
export const flights: readonly NodeData[] = [
  { name: 'partnerFlight', active: false, pos: [0, -40], size: cardSize(92), sprite: {} },
  { name: 'sealFlight', active: false, sprite: { picture: seal('友', 'jade') } },
];

/** On the right of the user's last play. */
export const missions = giftPanelNode(
  use(MissionNode),
  '本局任务奖励礼券',
  ['三套五十K', '四王炸', '八张炸'].map((play) => stamp(play)),
  [383, -2],
);
