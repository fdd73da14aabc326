/*
 * Describes the table of this game as plain node data: seats, played cards, hands, bottom cards,
 * trump choice, answer panels, tools and short messages. Helpers build what recurs per seat, per
 * card or per button, and constants hold the rest. The node names are a contract, because
 * components and the parts of the scene look nodes up by them, such as `Base_0` or
 * `AskPanel/Button_KouDi`. Clicks carry a command string to GameScene119, and the same strings are
 * keys of `obeys` in the parts. Much starts inactive and is switched on during play.
 */
import { text, textButton } from '../art';
import { cardAtlas } from '../art/cards/atlas';
import { cardCover } from '../art/cards/cover';
import { textOn } from '../art/colours';
import { digits } from '../art/digits';
import { markAtlas } from '../art/marks/atlas';
import { playBand } from '../art/marks/bands';
import { seatState } from '../art/marks/seats';
import { word } from '../art/marks/words';
import { feltPlate } from '../art/parts/plates';
import { cardHeadNode } from '../cards/widgets/cardHeadNode';
import { cardSize, openCards } from '../cards/widgets/cardNodes';
import { turnAlarm } from '../cards/widgets/cardSeatNode';
import { ownSpot, type Spot, spots } from '../cards/widgets/spots';
import { figure, handTool, middlePlate } from '../cards/widgets/tableTools';
import { type TurnButton, turnButtons } from '../cards/widgets/turnButtons';
import { BlockInput, DigitLabel, Label, Layout, type NodeData, node, part, to, use } from '../engine';
import { wholeScreen } from '../Public/popupNodes';
import { atlas119 } from './art/atlas119';
import { handVeil, pictureBand, suitMark, trumpEdge } from './art/marks';
import { CardMgr119 } from './CardMgr119';
import { ClockNode } from './ClockNode119';
import { MAX_BASECARD_COUNT, MAX_HANDCARD_COUNT, VIEW_INDEX_SELF } from './common/GameDef119';
import { GameScene119 } from './GameScene119';
import { HeadNodeUI } from './HeadNodeUI119';
import { CARD_WIDTH } from './handRows';
import { OpenHand } from './OpenHand119';
import { OutCardNode } from './OutCardNode119';

/**
 * View numbers, which also index `seats`. `cardLayer` maps them in this order, so that
 * `handNode[view]` is the hand of that view.
 */
export const views = [0, 1, 2, 3];
export const obey = (command: string) => to(GameScene119, 'OnClickEvent', command);

const own = ownSpot('twoRows');
/**
 * The position in this list is the view number: the user sits at 2, which is why `openHands` has
 * entries for 0, 1 and 3 alone.
 */
const seats: readonly Spot[] = [spots.topRight, spots.uncountedLeft, own, spots.uncountedRight];

/** Nobody can throw more than a whole hand. */
const longestPlay = 25;

/**
 * `make` gets indexes from 0, and they end up in names like `card0` and `Base_0`, so lookups by
 * name must count from 0 too.
 */
const list = (count: number, make: (index: number) => NodeData) =>
  Array.from({ length: count }, (_, i) => make(i));

// The seats

const trumps: NodeData = {
  name: 'ImageZhuCnt',
  pos: [0, -24],
  sprite: { picture: pictureBand() },
  children: [text('', 20, textOn.dark, { name: 'TextZhuCnt', style: { bold: true } })],
};

/**
 * The heads share the one `trumps` object. The path in `bind` follows the names inside it, so a
 * renamed node has to be renamed in both places.
 */
const head = (view: number) =>
  cardHeadNode(
    HeadNodeUI,
    view,
    seats[view].look,
    { name: `Head_${view}`, ...seats[view].head },
    {
      marks: [trumps],
      bind: { m_pGameAtlas: atlas119, m_pTextZhuCnt: part(Label, 'head/ImageZhuCnt/TextZhuCnt') },
    },
  );

/** What belongs to a seat lies on the table itself, under a name with the view's number. */
export const seatNodes = (view: number): NodeData[] => {
  const { ready, said, moment, clock } = seats[view];
  // In the nodes written out here `active: false` follows the spread, so a spot cannot switch them
  // on, while `name` precedes it, so a spot must not bring a name of its own.
  return [
    head(view),
    { name: `ImageReady${view}`, ...ready, active: false, sprite: { picture: seatState('ready') } },
    { name: `Image_bubao_${view}`, ...said, active: false, sprite: { picture: atlas119('bujiao') } },
    turnAlarm(ClockNode, `Clock_${view}`, clock),
    { name: `Image_play_ani_${view}`, ...moment, active: false, sprite: { picture: playBand('毙了') } },
  ];
};

/** Over everything that lies on the felt. */
export const amount = (view: number): NodeData => ({
  name: `EndScoreFont_${view}`,
  ...(view === VIEW_INDEX_SELF ? { align: { left: 24, bottom: 356 }, anchor: [0, 0.5] } : seats[view].said),
  active: false,
  components: [use(DigitLabel, { digits: digits('gain') })],
});

// Cards

export function playedCards(name: string, view: number): NodeData {
  // A spot that sets no `longest` gets 420. What remains in `place` is spread into the node below
  // and positions it.
  const { width, longest = 420, ...place } = seats[view].played;
  const size = cardSize(width);
  // The row itself is as high as a card but has width 0. Its 25 card nodes exist from the start
  // and are hidden, so a play needs no new nodes.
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
 * The anchor lies at the middle of the card's foot, so y is the height of its lower edge.
 * Switching a card on also brings up its trump edge, which has no `active: false`, whereas the
 * mask needs a switch of its own.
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

/**
 * Holds one card node more than the largest hand, so the last name is `card` followed by
 * MAX_HANDCARD_COUNT itself. The name must stay in step with the two references in `cardLayer`.
 */
const ownHand: NodeData = {
  name: `HandNode_${VIEW_INDEX_SELF}`,
  anchor: [0.5, 0],
  size: [1280, 0],
  align: { left: 0, right: 0, bottom: 0 },
  children: list(MAX_HANDCARD_COUNT + 1, handCard),
};

/** Beside the head of the far seat, and below those of the others. */
const openHands: Record<number, NodeData> = {
  0: { pos: [286, 0], align: { top: 20 }, anchor: [0, 0.5] },
  1: { align: { left: 24, top: 294 }, anchor: [0, 0.5] },
  3: { align: { right: 24, top: 294 }, anchor: [1, 0.5] },
};

function openHand(view: string, place: NodeData): NodeData {
  const hand = openCards(`HandNode_${view}`, 42, MAX_HANDCARD_COUNT);
  // Later entries win: `place` overrides what `openCards` set, and `components` replaces its list
  // instead of adding to it.
  return { ...hand, ...place, active: false, components: [use(OpenHand, { cardAtlas })] };
}

/**
 * CardMgr119 gets its hands by name, and the user's hand twice, as `selfHandNode` and within
 * `handNode`. The keys of `openHands` arrive as the strings 0, 1 and 3 and give `HandNode_0`,
 * `HandNode_1` and `HandNode_3`, which those references expect.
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

// What the game turns on

/** The ten that was shown for trump, how often it was called, and the points that were caught. */
export const score: NodeData[] = [
  middlePlate('Image_score_bg', 246, { pos: [0, 158] }, [
    {
      name: 'Image_call_card',
      pos: [-82, 0],
      size: [60, 82],
      sprite: {},
      children: [{ name: 'edge', size: [60, 82], sprite: { picture: trumpEdge() } }],
    },
    ...figure('BitmapFontLabel_zhua_fen', '抓分', 72),
    text('倍数', 20, '#CFE0E8', { pos: [-14, 22] }),
  ]),
  {
    name: 'imageDiBg',
    align: wholeScreen,
    children: [
      text('', 34, textOn.darkNumber, {
        name: 'BitmapFontLabel_now_muplt',
        pos: [-14, 142],
        style: { bold: true },
      }),
      text('', 20, '#CFE0E8', {
        name: 'BitmapFontLabel_difen',
        anchor: [0, 0.5],
        align: { left: 190, top: 56 },
      }),
    ],
  },
];

/**
 * The offset 3.5 centres eight cards: the first lies at -224 and the last at 224, 64 apart.
 * Another count needs another offset. Bottom reads these x values when it loads and returns the
 * cards to them. It also recomputes the y of the three outcome nodes, so their -180 is just a
 * starting value.
 */
export const baseCards: NodeData = {
  name: 'BaseCardPanel',
  active: false,
  pos: [0, 45],
  size: [536, 106],
  sprite: { picture: feltPlate('cards') },
  children: [
    ...list(MAX_BASECARD_COUNT, (i) => ({
      name: `Base_${i}`,
      pos: [(i - 3.5) * 64, 0],
      size: cardSize(60),
      sprite: {},
    })),
    // They tell how the hand ended: by then the place below is free, and so is that of the own cards.
    { name: 'Image_shoudi_flag', pos: [-150, -180], sprite: { fit: true } },
    {
      name: 'Image_base_bg',
      pos: [60, -180],
      size: [170, 48],
      sprite: { picture: feltPlate('cards') },
      children: [
        {
          name: 'Image_base_hint',
          children: [
            text('底牌分', 20, '#CFE0E8', { pos: [-34, 0] }),
            text('', 30, textOn.darkNumber, {
              name: 'BitmapFontLabel_Base_Score',
              pos: [40, 0],
              style: { bold: true },
            }),
          ],
        },
      ],
    },
    { name: 'image_base_mult', pos: [200, -180], sprite: { picture: word('双倍', 'call') } },
  ],
};

/** Each suit tells how many of its cards the player holds. */
const suits = [
  [3, 'checkHei'],
  [2, 'checkHong'],
  [1, 'checkMei'],
  [0, 'checkFang'],
] as const;

/**
 * These buttons call `onEventColor` and not `OnClickEvent`. Their commands are keys of `obeys` in
 * Calling, where each one leads to the same suit number as in `suits`.
 */
export const trumpChoice: NodeData = {
  name: 'ImageChoseZhuBg',
  active: false,
  pos: [10, -60],
  children: [
    { name: 'Image_LiangZhu', pos: [-318, 0], sprite: { picture: atlas119('liangzhu') } },
    ...suits.map(([suit, command], i) => {
      // The centres come out at -196, -78, 40 and 158, which leaves 12 units between buttons 106
      // wide. The label 0 is a count that is filled in later.
      const button = textButton('gold', '0', {
        name: `CheckBoxColor_${suit}`,
        pos: [i * 118 - 196, 0],
        size: [106, 72],
        click: to(GameScene119, 'onEventColor', command),
      });
      // Relies on `textButton` putting its label first among the children. That label becomes the
      // count and moves right to make room for the suit mark; further children would be dropped.
      const [count] = button.children!;
      const mark: NodeData = { name: 'suit', pos: [-20, 3], sprite: { picture: suitMark(suit) } };
      return { ...button, children: [{ ...count, pos: [24, 3] }, mark] } satisfies NodeData;
    }),
    textButton('paper', '不叫', {
      name: 'Button_NoBao',
      pos: [304, 0],
      size: [150, 72],
      click: to(GameScene119, 'onEventColor', 'checkNoBao'),
    }),
  ],
};

const answers = (name: string, buttons: readonly TurnButton[], isShown: boolean): NodeData => {
  const panel = turnButtons(obey, buttons, 'twoRows');
  // The panel starts hidden either way, and `isShown` decides about its buttons. Opening
  // ActionPanel shows both of them at once, while in AskPanel each button must be switched on by
  // the part that asks, as Bottom does with `Button_KouDi`.
  const children = panel.children?.map((child) => ({ ...child, active: isShown }));
  return { ...panel, name, active: false, children };
};

export const answerPanels: NodeData[] = [
  answers(
    'ActionPanel',
    [
      ['Button_hint', '提示', 'jade', '提示', 176],
      ['Button_play', '出牌', 'gold', '出牌', 200],
    ],
    true,
  ),
  answers(
    'AskPanel',
    [
      ['Button_KouDi', '扣底', 'gold', '扣底', 200],
      ['Button_NoBao', '不瓦', 'paper', '不瓦', 176],
      ['Button_Bao', '瓦牌', 'gold', '瓦牌', 200],
    ],
    false,
  ),
  {
    name: 'Text_Choose_Color',
    active: false,
    size: [100, 52],
    sprite: { picture: feltPlate('cards') },
    children: [text('', 24, textOn.dark, { name: 'text' })],
  },
];

/** A look at the bottom cards or at the trick before, and the way to end a friend table, which stands last. */
export const bottomPanel: NodeData = {
  name: 'BottomPanel',
  anchor: [1, 0.5],
  size: [0, 52],
  align: { right: 24, bottom: 356 },
  components: [use(Layout, { spacingX: 12 })],
  children: [
    handTool('Button_di', '底牌', obey('底牌'), {}),
    handTool('Button_last', '上一轮', obey('上一轮'), {}),
    handTool('ButtonDiss', '解散', obey('disroom'), {}),
  ],
};

/** Lies over the hand while the server plays it. */
export const trustCover: NodeData = {
  name: 'Image_TrustBg',
  active: false,
  align: { left: 0, right: 0, bottom: 0 },
  size: [1280, 236],
  sprite: { picture: handVeil() },
  components: [use(BlockInput)],
  children: [textButton('gold', '取消托管', { name: 'cancel', size: [240, 76], click: obey('取消托管') })],
};

/** Words and figures that come and go over the table. */
export const moments: NodeData[] = [
  { name: 'Image_bizhuang', pos: [0, 41], sprite: { picture: playBand('必须亮主') } },
  { name: 'Image_shuai_lost', pos: [0, 41], sprite: { picture: playBand('甩牌失败') } },
  { name: 'Image_po', pos: [0, 60], sprite: { picture: playBand('破八十分') } },
  { name: 'BMFontTurnScore', pos: [0, 30], components: [use(DigitLabel, { digits: digits('gain') })] },
  { name: 'Image_End_Flag', pos: [0, -240], sprite: { fit: true } },
  { name: 'Image_meng_ani', sprite: { picture: markAtlas('partner') } },
].map((moment) => ({ ...moment, active: false }) as NodeData);
