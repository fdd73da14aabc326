/*
 * Describes the nodes of the table as data: the own hand, the played cards, the figures of each
 * seat and the animations for bombs. `seats` gives the order of the views, and lists made from it
 * have one entry per view. Components find their nodes by path, so a name and the paths that use
 * it must change together. Many nodes start inactive and wait for a component or the scene to show
 * them.
 */
import { numeric, text } from '../art';
import { cardAtlas } from '../art/cards/atlas';
import { pileEdges, pileStep, strap, strapInk } from '../art/cards/pile';
import { textOn } from '../art/colours';
import { countRibbon, playBand } from '../art/marks/bands';
import { feltPlate } from '../art/parts/plates';
import { amountChip, nothingBeats } from '../cards/widgets/buttons/tableTools';
import { cardSize, ownHand, playedRow, plays, slideMark } from '../cards/widgets/hands/cardNodes';
import { PlayedRow } from '../cards/widgets/hands/PlayedRow';
import { momentNodes } from '../cards/widgets/plays/playMoments';
import { ownSpot, type Spot, spots } from '../cards/widgets/spots';
import { Label, type NodeData, node, part, use } from '../engine';
import { wholeScreen } from '../Public/popupNodes';
import { CardMgr115 } from './CardMgr115';
import { CardPile } from './CardPile';
import { CountedRow } from './CountedRow';
import { MAX_OUTCARD_COUNT, MOST_WITHOUT_BOMB } from './common/GameDefine115';
import { InfoNode } from './widgets';

/** Seats by view. */
export const seats: readonly Spot[] = [
  spots.upperLeft,
  spots.lowerLeft,
  ownSpot('piles'),
  spots.lowerRight,
  spots.upperRight,
];
/**
 * Taken from `seats`, so that paths such as `played3` can't drift from the nodes built there.
 */
export const views = [...seats.keys()];

/** Most piles: thirteen faces and two jokers. */
const mostPiles = 15;

const [, cardHeight] = cardSize(120);
/**
 * Names count from 1, but the lists given to `CardPile` count from 0: `cardHou1` is entry 0.
 */
const levels = [1, 2, 3, 4, 5];

/** Marks of a pile: its edges, its strap, and the number on it. */
const pileMarks: readonly NodeData[] = [
  ...levels.map((level): NodeData => {
    const picture = pileEdges(level);
    // The picture is anchored at its lower edge, so its upper edge comes to `cardHeight + level *
    // pileStep`. Each level therefore shows one step more beyond the card.
    const y = cardHeight - picture.height + level * pileStep;
    return { name: `cardHou${level}`, anchor: [0.5, 0], pos: [0, y], active: false, sprite: { picture } };
  }),
  ...levels.map(
    (level): NodeData => ({
      name: `cardColor${level}`,
      pos: [0, 34],
      active: false,
      sprite: { picture: strap(level) },
    }),
  ),
  {
    ...text('', 32, strapInk(1), { name: 'cardNum', anchor: [1, 0.5], pos: [0, 35], style: { bold: true } }),
    active: false,
    children: [
      text('张', 20, strapInk(1), { name: 'unit', anchor: [0, 0.5], pos: [2, -1], style: { bold: true } }),
    ],
  },
];

const piles = (name: string): NodeData => {
  // The marks are part of every card, because any of them can be the top of a pile.
  const hand = ownHand(name, mostPiles, [...pileMarks, slideMark]);
  // One description serves all cards. Its paths start at the card that has the component, so each
  // pile finds its own marks.
  const top = use(CardPile, {
    cardHou: levels.map((level) => node(`cardHou${level}`)),
    cardColor: levels.map((level) => node(`cardColor${level}`)),
    cardNum: part(Label, 'cardNum'),
    unit: part(Label, 'cardNum/unit'),
    inks: levels.map((level) => numeric(strapInk(level))),
  });
  // Copies each card with `CardPile` as its only component; components that `ownHand` gave it
  // would be replaced.
  return { ...hand, children: hand.children!.map((card) => ({ ...card, components: [top] })) };
};

/**
 * The position of `ownSpot` in `seats`. Lower views sit on the left and higher ones on the right,
 * which `played` relies on.
 */
const OWN = 2;

/** The played cards of a seat, with their ribbon. The group moves with the seat. */
function played(spot: Spot, view: number): NodeData {
  // The row has places for the largest play of 28 cards, and the ribbon's group takes over its
  // size.
  const row = playedRow('cards', spot, MAX_OUTCARD_COUNT);
  // `longest` and `width` are taken out, so that only the placing itself goes into the node below.
  const { longest = 420, width, ...place } = spot.played;
  // Half the height down from the middle is the lower edge of a card; the ribbon lies 20 above it.
  const y = 20 - cardSize(width)[1] / 2;
  // The group starts hidden, while the row inside is active, so showing the group is enough.
  // `CountedRow` gets 21 as `longFrom` for the own view and 11 for the others.
  return {
    name: `played${view}`,
    align: wholeScreen,
    active: false,
    components: [
      use(CountedRow, {
        cards: part(PlayedRow, 'cards'),
        m_pImgOutNumBg: node('count/back'),
        m_pTextOutNum: part(Label, 'count/words'),
        longFrom: view === OWN ? 21 : 11,
        isRight: view > OWN,
      }),
    ],
    children: [
      { ...row, active: true },
      {
        name: 'count',
        ...place,
        size: row.size,
        children: [
          { name: 'back', pos: [0, y], size: [longest, 34], sprite: { picture: countRibbon() } },
          text('', 24, '#FFE9A8', { name: 'words', pos: [0, y], style: { bold: true, letterSpacing: 2 } }),
        ],
      },
    ],
  };
}

/**
 * The own hand exists twice: `piles` has room for 15 piles, and `hand` for 42 single cards, the
 * most without a bomb. Both start hidden. `CardMgr115` gets both, along with the groups of played
 * cards in the order of the views.
 */
export const cards: NodeData = {
  name: 'cards',
  align: wholeScreen,
  components: [
    use(CardMgr115, {
      touchArea: node('touches'),
      selfHandNode: node('piles'),
      selfHandNode2: node('hand'),
      cardAtlas,
      outCardNode: views.map((view) => node(`plays/played${view}`)),
      m_pNoPassFlag1: node('noPass1'),
      m_pNoPassFlag2: node('noPass2'),
    }),
  ],
  children: [
    { name: 'touches', align: wholeScreen },
    plays(seats.map(played)),
    { ...piles('piles'), active: false },
    { ...ownHand('hand', MOST_WITHOUT_BOMB, [slideMark]), active: false },
    nothingBeats('noPass1'),
    nothingBeats('noPass2'),
  ],
};

/**
 * By view, the places where gains and losses rise: beside the heads at the upper edge, and on top of those at the
 * sides, because the last cards lie towards the middle. The own amount has the room between the figures and the clock.
 */
export const gains: readonly NodeData[] = [
  { pos: [-378, 0], size: [226, 0], anchor: [1, 0.5], align: { top: 108 } },
  { size: [164, 0], anchor: [0, 0.5], align: { left: 24, top: 206 } },
  { size: [172, 0], anchor: [0, 0.5], align: { left: 354, bottom: 272 } },
  { size: [164, 0], anchor: [1, 0.5], align: { right: 24, top: 206 } },
  { pos: [378, 0], size: [226, 0], anchor: [0, 0.5], align: { top: 108 } },
];

/** The place for a player's second chip, beyond the first. */
function beyond({ pos, align, ...more }: Spot['amount']): Spot['amount'] {
  const room = 88;
  // A spot held at the bottom moves down and not sideways: 100 becomes 64. This comes first, so it
  // also holds for spots with a `left` or `pos`.
  if (align?.bottom !== undefined) return { ...more, align: { ...align, bottom: align.bottom - 36 } };
  // Moves towards the middle from either side: -378 becomes -290, and 378 becomes 290.
  if (pos) return { ...more, align, pos: [pos[0] - Math.sign(pos[0]) * room, pos[1]] };
  // What remains must be held at the left or right edge. The chip moves away from that edge, so 24
  // becomes 112.
  const { left, right, ...rest } = align!;
  return {
    ...more,
    align: left === undefined ? { ...rest, right: right! + room } : { ...rest, left: left + room },
  };
}

/**
 * `right` is the right end of the text, so longer numbers grow to the left. The points end at 40,
 * and the unit, 32 wide, fills the room from there to 72.
 */
const largeText = (name: string, right: number, words = '') =>
  text(words, 32, textOn.darkNumber, { name, pos: [right, 0], anchor: [1, 0.5], style: { bold: true } });

/** The points on the table. */
const oneRound: NodeData = {
  name: 'oneRound',
  active: false,
  size: [176, 56],
  pos: [0, 108],
  sprite: { picture: feltPlate('cards') },
  children: [
    text('桌面', 20, '#CFE0E8', { pos: [-70, 0], anchor: [0, 0.5] }),
    largeText('points', 40),
    largeText('unit', 72, '分'),
  ],
};

/**
 * Each view has its own group with a chip for points and one for awards, and `InfoNode` gets them
 * as lists by view. The points on the table belong to nobody, so `oneRound` stands beside these
 * groups.
 */
export const info: NodeData = {
  name: 'InfoNode',
  align: wholeScreen,
  components: [
    use(InfoNode, {
      m_pJianFenNode: views.map((view) => node(`info${view}/points`)),
      m_pTextJianFen: views.map((view) => part(Label, `info${view}/points/amount`)),
      m_pJiangNode: views.map((view) => node(`info${view}/awards`)),
      m_pTextJiang: views.map((view) => part(Label, `info${view}/awards/amount`)),
      m_pOneRoundNode: node('oneRound'),
      m_pTextOneRound: part(Label, 'oneRound/points'),
    }),
  ],
  children: [
    ...seats.map(
      ({ amount }, view): NodeData => ({
        name: `info${view}`,
        align: wholeScreen,
        children: [amountChip('points', '分', amount), amountChip('awards', '奖', beyond(amount))],
      }),
    ),
    oneRound,
  ],
};

/** Points that fly from the table to the player who has caught them. */
export const caught: NodeData = {
  ...text('', 44, textOn.darkNumber, { name: 'caught', style: { bold: true } }),
  active: false,
};

/**
 * The three bombs are copies of this common animation, with scales of 1, 1.2 and 1.4 and their own
 * words on the band. The name must exist in `momentNodes`: without it, reading `children` below
 * would fail as soon as the module loads.
 */
const bomb = momentNodes.find(({ name }) => name === 'AniNodeBoom')!;
/** Animations in the middle of the table for bombs of eight or more cards; larger bombs have larger ones. */
export const bombs: readonly NodeData[] = (['炸弹', '大炸弹', '超级炸弹'] as const).map((words, i) => ({
  ...bomb,
  name: `AniNodeBomb${i}`,
  pos: [0, 68],
  scale: 1 + 0.2 * i,
  children: bomb.children!.map((child) =>
    child.name === 'band' ? { ...child, sprite: { picture: playBand(words) } } : child,
  ),
}));
