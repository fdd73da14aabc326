/*
 * Describes the panels around the cards: the score, the bottom cards, the choice of trumps, the
 * answer buttons, the tools at the lower right, the cover for automatic play and the short
 * messages. It is plain data without state of its own. Clicks go to GameScene119, either through
 * obey to OnClickEvent or straight to onEventColor, each with a command as text. Panels and
 * messages that belong to one phase start inactive, and labels for changing values start empty or
 * with a zero.
 */
import { text, textButton } from '../../art';
import { textOn } from '../../art/colours';
import { digits } from '../../art/digits';
import { markAtlas } from '../../art/marks/atlas';
import { playBand } from '../../art/marks/bands';
import { word } from '../../art/marks/words';
import { feltPlate } from '../../art/parts/plates';
import { figure, handTool, middlePlate } from '../../cards/widgets/buttons/tableTools';
import { type TurnButton, turnButtons } from '../../cards/widgets/buttons/turnButtons';
import { cardSize } from '../../cards/widgets/hands/cardNodes';
import { handLines } from '../../cards/widgets/spots';
import { BlockInput, DigitLabel, Layout, type NodeData, to, use } from '../../engine';
import { wholeScreen } from '../../Public/popupNodes';
import { atlas119 } from '../art/atlas119';
import { handVeil, suitMark, trumpEdge } from '../art/marks';
import { MAX_BASECARD_COUNT } from '../common/GameDef119';
import { GameScene119 } from '../GameScene119';

import { list, obey } from './common';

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
        align: { left: 200, top: 56 },
      }),
    ],
  },
];

/**
 * The cards lie 64 apart, and the offset of 3.5 centres eight of them: index 0 is at -224 and
 * index 7 at 224. Another number of bottom cards needs another offset, or the row moves off the
 * middle. The nodes after the cards share the same space, so they can only be shown once the cards
 * are out of the way.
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
    // These tell how the hand ended. By then the places of the user's cards are free.
    { name: 'Image_shoudi_flag', pos: [-150, 0], sprite: { fit: true } },
    {
      name: 'Image_base_bg',
      pos: [60, 0],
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
    { name: 'image_base_mult', pos: [200, 0], sprite: { picture: word('双倍', 'call') } },
  ],
};

/** The buttons of the four suits, each with the number of cards that the user holds. */
const suits = [
  [3, 'checkHei'],
  [2, 'checkHong'],
  [1, 'checkMei'],
  [0, 'checkFang'],
] as const;

/**
 * The panel has no width, so its children are placed from its middle. The suit buttons stand at
 * -196, -78, 40 and 158; being 106 wide, they leave gaps of 12. The last one ends at 211, and the
 * button for not calling begins at 229, so a wider step or button would soon make them touch.
 */
export const trumpChoice: NodeData = {
  name: 'ImageChoseZhuBg',
  active: false,
  pos: [10, 0],
  size: [0, 72],
  align: { bottom: handLines.twoRows.buttons },
  children: [
    { name: 'Image_LiangZhu', pos: [-318, 0], sprite: { picture: atlas119('liangzhu') } },
    ...suits.map(([suit, command], i) => {
      // The suit number goes into the name and the command into the click, while the index only
      // sets the position. Reordering the suits therefore moves the buttons without changing what
      // they do. The caption 0 is the number of cards until a real one is set.
      const button = textButton('gold', '0', {
        name: `CheckBoxColor_${suit}`,
        pos: [i * 118 - 196, 0],
        size: [106, 72],
        click: to(GameScene119, 'onEventColor', command),
      });
      // Relies on textButton putting its caption first among the children. If another child came
      // first, that one would be moved as the number.
      const [count] = button.children!;
      const mark: NodeData = { name: 'suit', pos: [-20, 3], sprite: { picture: suitMark(suit) } };
      // Builds a new button instead of changing the one returned. Its list of children is replaced
      // as a whole: the caption moves 24 to the right, to make room for the suit mark on its left,
      // and any further child of textButton would be lost.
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

/**
 * Makes a hidden panel of answer buttons. The flag isShown is about the buttons inside: with true
 * they appear as soon as the panel does, with false each one has to be switched on as well.
 */
const answers = (name: string, buttons: readonly TurnButton[], isShown: boolean): NodeData => {
  const panel = turnButtons(obey, buttons, 'twoRows');
  // Copies the buttons with their own active flag; a panel without children stays without them.
  const children = panel.children?.map((child) => ({ ...child, active: isShown }));
  // The name and the flags come after the spread, so they replace whatever turnButtons has set.
  return { ...panel, name, active: false, children };
};

/**
 * The hint and play buttons come and go together, so showing their panel is enough. The three
 * buttons of AskPanel start hidden one by one, so that a question can offer just the answers that
 * fit. The last entry is no row of buttons but a plate with an empty text, which is why it is
 * written out without the helper.
 */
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

/** The buttons for a look at the bottom cards and at the last trick, and for ending a friend table. */
export const bottomPanel: NodeData = {
  name: 'BottomPanel',
  anchor: [1, 0.5],
  size: [0, 52],
  align: { right: 24, bottom: 338 },
  components: [use(Layout, { spacingX: 12 })],
  children: [
    handTool('Button_di', '底牌', obey('底牌'), {}),
    handTool('Button_last', '上一轮', obey('上一轮'), {}),
    handTool('ButtonDiss', '解散', obey('disroom'), {}),
  ],
};

/** Covers the hand while the server plays for the user. */
export const trustCover: NodeData = {
  name: 'Image_TrustBg',
  active: false,
  align: { left: 0, right: 0, bottom: 0 },
  size: [1280, 236],
  sprite: { picture: handVeil() },
  components: [use(BlockInput)],
  children: [textButton('gold', '取消托管', { name: 'cancel', size: [240, 76], click: obey('取消托管') })],
};

/** Words and numbers that appear over the table for a moment. */
export const moments: NodeData[] = [
  { name: 'Image_bizhuang', pos: [0, 41], sprite: { picture: playBand('必须亮主') } },
  // Placed beside the card that was played instead, as what stays for seconds would cover it.
  { name: 'Image_shuai_lost', pos: [-230, 10], sprite: { picture: playBand('甩牌失败') } },
  { name: 'Image_po', pos: [-270, 38], sprite: { picture: playBand('破八十分') } },
  { name: 'BMFontTurnScore', pos: [200, 41], components: [use(DigitLabel, { digits: digits('gain') })] },
  // How the hand ended, where the user's cards have lain.
  {
    name: 'Image_End_Flag',
    align: { centerX: 0, bottom: 120 },
    children: [{ name: 'words', sprite: { fit: true } }],
  },
  { name: 'Image_meng_ani', sprite: { picture: markAtlas('partner') } },
].map((moment) => ({ ...moment, active: false }) as NodeData);
