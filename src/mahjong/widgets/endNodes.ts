/*
 * Builds the node data for the panel of results: endNode describes one player's row, and
 * settlementLayer the panel around the rows. Both return plain data in which components are bound
 * to their parts by node paths, so a node's name and the path to it must change together.
 * settlementLayer does not place the row itself but hands it to the Settlement component as data.
 * The marks for that component pass through twiceAsLarge, and feePanel adds the plate with the
 * cost.
 */
import { text, textButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { markAtlas } from '../../art/marks/atlas';
import { gem } from '../../art/parts/money';
import { plain, veil } from '../../art/parts/notices';
import { panel } from '../../art/parts/panel';
import { feltPlate } from '../../art/parts/plates';
import { closeButton, closeLooks } from '../../art/parts/roundButton';
import { listRow } from '../../art/parts/rows';
import { resultHills } from '../../art/scenery/result';
import { openTileAtlases } from '../../art/tiles/atlas';
import {
  Button,
  type ComponentClass,
  Label,
  type LabelData,
  Layout,
  type NodeData,
  node,
  type PictureSource,
  part,
  type Receivers,
  Sprite,
  use,
} from '../../engine';
import { popup } from '../../Public/popupNodes';
import { ViewDirection } from '../views';
import { EndNode } from './EndNode';
import { headNode } from './headNodes';
import type { SeatHead } from './SeatHead';
import type { Settlement } from './Settlement';
import type { SeatPlaces } from './seatLayout';

/**
 * Leaves 26 on each side within the panel, which is 1200 wide.
 */
const rowWidth = 1148;
/**
 * The height of the panel in settlementLayer is reckoned from this too.
 */
const rowHeight = 112;
/**
 * The step from one tile of the hand to the next and also their width, so that they touch. A meld
 * takes three steps, as much room as three tiles of the hand.
 */
const pitch = 37;
/**
 * Positions count from the middle of the row, so this lies 116 from its left edge: 116 - 574 =
 * -458.
 */
const tilesLeft = 116 - rowWidth / 2;

/** A player's row: picture, all tiles, and what the hand or the whole table came to. */
export function endNode(
  headType: ComponentClass<SeatHead>,
  places: SeatPlaces & { horses?: number },
): NodeData {
  // Without horses the count is 0, which drops their nodes and sets m_pMaMahNode and m_pImgMaiMa
  // to null. laidOut does the same for m_pTanMahNode. Nodes and bindings test the same value, so
  // that no path leads to a node that was not built.
  const { hand, melds, laidOut, horses = 0 } = places;
  // Makes a run of tile sprites that have no picture yet. The height follows from the width: 37
  // gives 54, and 24 gives 35. Unless `name` is passed, the tiles are called MingMah2_0,
  // MingMah2_1 and so on, even among the laid-out tiles and the horses.
  const tiles = (
    count: number,
    width: number,
    at: (i: number) => [x: number, y: number],
    name = (i: number) => `MingMah2_${i}`,
  ) =>
    Array.from(
      { length: count },
      (_, i): NodeData => ({
        name: name(i),
        pos: at(i),
        size: [width, Math.round(width * 1.46)],
        sprite: {},
      }),
    );
  // Places tile i of all melds, with four places for each meld. The fourth lies on the middle one,
  // raised by 10. Tile 7 is the fourth of set 1: x = 17 + 111 + 35 = 163 and y = 10. Three tiles
  // of 35 fill 105 of the 111, which leaves a gap of 6 before the next meld.
  const meld = (i: number): [number, number] => {
    const [set, tile] = [Math.floor(i / 4), i % 4];
    return [17 + 3 * pitch * set + 35 * (tile === 3 ? 1 : tile), tile === 3 ? 10 : 0];
  };
  // The text starts empty. `style` is laid over the bold default, while `more` can replace the
  // name and position but not the style, which is written after it.
  const label = (
    name: string,
    x: number,
    y: number,
    fontSize: number,
    style: LabelData = {},
    more: NodeData = {},
  ) =>
    text('', fontSize, textOn.paperSecond, { name, pos: [x, y], ...more, style: { bold: true, ...style } });
  // TextWinLose and TextEndWinLose share this place and size, so showing both would lay one over
  // the other. The anchor is at the right edge, and a long number shrinks to 176 instead of
  // running over the texts to its left.
  const total = { anchor: [1, 0.5], size: [176, 60] } as const;
  const sum = { align: 'right', overflow: 'shrink' } as const;
  // The last place of the hand stands 8 further to the right. With a hand of 14, tile 12 is at
  // 462.5 and tile 13 at 507.5, a step of 45 instead of 37.
  return {
    name: 'EndNode',
    size: [rowWidth, rowHeight],
    components: [
      use(EndNode, {
        m_pHeadNodeUI: part(headType, 'HeadNodeUI'),
        m_pBackNode: node('back'),
        m_pCombNode: node('tiles/ComboMah2Node'),
        m_pMingNode: node('tiles/MingMah2Node'),
        m_pTanMahNode: laidOut ? node('TanMah2Node') : null,
        m_pMaMahNode: horses ? node('back/MaMah2Node') : null,
        m_pImgMaiMa: horses ? node('back/ImageMaiMa') : null,
        m_pMingAtlas: openTileAtlases[ViewDirection.enDirectionSouth],
      }),
    ],
    children: [
      {
        name: 'back',
        size: [rowWidth, rowHeight],
        sprite: { picture: listRow() },
        children: [
          { name: 'ImageLogo', pos: [rowWidth / 2 - 250, 22], sprite: { fit: true } },
          label('TextFanType', tilesLeft, 40, 20, {}, { anchor: [0, 0.5] }),
          label('TextFanNum', rowWidth / 2 - 250, -26, 22),
          label('TextWinLose', rowWidth / 2 - 26, 0, 46, sum, total),
          label('TextEndWinLose', rowWidth / 2 - 26, 0, 46, sum, total),
          ...(horses
            ? [
                label('ImageMaiMa', tilesLeft + 480, 40, 20, { text: '买马' }),
                {
                  name: 'MaMah2Node',
                  pos: [tilesLeft + 510, 38],
                  children: tiles(horses, 22, (i) => [11 + 23 * i, 0]),
                } satisfies NodeData,
              ]
            : []),
        ],
      },
      ...(laidOut
        ? [
            {
              name: 'TanMah2Node',
              pos: [tilesLeft, 37],
              children: tiles(laidOut, 24, (i) => [12 + 24 * i, 0]),
            } satisfies NodeData,
          ]
        : []),
      {
        name: 'tiles',
        pos: [tilesLeft, 0],
        children: [
          {
            name: 'ComboMah2Node',
            children: tiles(melds * 4, 35, meld, (i) => `ComboMah2_${Math.floor(i / 4)}_${i % 4}`),
          },
          {
            name: 'MingMah2Node',
            children: tiles(hand, pitch, (i) => [pitch / 2 + pitch * i + (i === hand - 1 ? 8 : 0), 0]),
          },
        ],
      },
      headNode(
        headType,
        {
          view: ViewDirection.enDirectionSouth,
          size: 56,
          words: { side: 'below', width: 108 },
          ground: 'paper',
          // Gives the picture no receivers for clicks.
          click: () => null,
        },
        { pos: [56 - rowWidth / 2, 23] },
      ),
    ],
  };
}

/** Some marks are shown at half their size, others whole. */
const twiceAsLarge: PictureSource = (frame) => {
  const picture = markAtlas(frame);
  // Only 'cz' and frames that begin with 're', such as 'rehu', are doubled. A missing picture is
  // returned as it is, because it could not be taken apart below.
  if (!picture || (!frame.startsWith('re') && frame !== 'cz')) return picture;
  const { name, width, height, margin = 0, paint } = picture;
  return {
    name: `${name}, twice as large`,
    width: 2 * width,
    height: 2 * height,
    margin: 2 * margin,
    paint(c) {
      // The scale does the enlarging, so paint still gets the single size. A mark of 40 by 30 is
      // declared as 80 by 60 but painted as 40 by 30; doubled numbers here would enlarge it twice.
      c.scale(2, 2);
      paint(c, width, height);
    },
  };
};

/** The panel of results; `click` gives whom a button tells. */
export function settlementLayer(
  type: ComponentClass<Settlement>,
  row: NodeData,
  players: number,
  click: (command: string) => Receivers,
): NodeData {
  // Each row counts with the gap of 12 after it, the last gap is taken off, and 60 is left for the
  // edges. Four players give 60 + 496 - 12 = 544. The 12 must match spacingY in EndNodePanel, or
  // the rows will not fit the paper.
  const height = 60 + players * (rowHeight + 12) - 12;
  // The middle line of buttons, TextInfo and fee, under the panel. At a height of 544 it is -340,
  // so a row 76 high begins 30 below the paper.
  const below = -height / 2 - 68;
  // Only ButtonShare starts hidden. The two copy buttons send the same command, so a receiver
  // cannot tell them apart by it.
  const buttons: NodeData[] = [
    textButton('paper', '分享', {
      name: 'ButtonShare',
      active: false,
      size: [210, 76],
      icon: 'share-fat-fill',
      click: click('分享'),
    }),
    textButton('jade', '查看账单', { name: 'ButtonBill', click: click('查看账单') }),
    textButton('paper', '复制账单', { name: 'ButtonCopyBill', click: click('复制账单') }),
    textButton('paper', '复制账单', { name: 'ButtonCopyBillH5', click: click('复制账单') }),
    textButton('gold', '准备', { name: 'ButtonReady', size: [210, 76], click: click('准备') }),
    textButton('gold', '解散房间', { name: 'ButtonDiss', click: click('解散房间') }),
  ];
  // Paths start at the layer, not at ImageBack, so this puts the common beginning in front.
  const inBack = (name: string) => node(`ImageBack/${name}`);
  // EndNodePanel starts empty, and `row` goes to the component as m_pEndNode. The hills start as
  // 'won', with both sceneries handed over for a change. feePanel is a const further down, so this
  // function can run only after the whole module has been evaluated.
  const layer = popup(
    'EndLayer',
    {
      name: 'ImageBack',
      pos: [0, -8],
      size: [1200, height],
      children: [
        { name: 'hills', pos: [0, height / 2 + 56], sprite: { picture: resultHills('won') } },
        { name: 'paper', size: [1200, height], sprite: { picture: panel('plain') } },
        { name: 'ImageLogo', pos: [0, height / 2 + 58], sprite: { fit: true } },
        { name: 'EndNodePanel', components: [use(Layout, { type: 'vertical', spacingY: 12 })] },
        {
          name: 'buttons',
          pos: [0, below],
          size: [0, 76],
          components: [use(Layout, { spacingX: 20 })],
          children: buttons,
        },
        text('', 20, textOn.dark, {
          name: 'TextInfo',
          pos: [-590, below],
          anchor: [0, 0.5],
          style: { bold: true },
        }),
        feePanel(560, below),
        {
          name: 'ButtonClose',
          align: { right: -13, top: -13 },
          sprite: { picture: closeButton() },
          button: { click: click('Close'), looks: closeLooks },
        },
        { name: 'erweima', active: false, pos: [500, height / 2 + 60], sprite: {} },
        text('Torvan麻将战绩：', 26, textOn.dark, {
          name: 'gamename',
          active: false,
          pos: [-590, height / 2 + 40],
          anchor: [0, 0.5],
          style: { bold: true },
        }),
      ],
    },
    [
      use(type, {
        m_pImgBack: node('ImageBack'),
        m_pEndNode: row,
        m_pWinLosAtlas: twiceAsLarge,
        m_pImgLogo: inBack('ImageLogo'),
        m_pBtnShare: inBack('buttons/ButtonShare'),
        m_pBtnReady: inBack('buttons/ButtonReady'),
        m_pBtnClose: inBack('ButtonClose'),
        m_pBtnDiss: inBack('buttons/ButtonDiss'),
        m_pBtnBill: inBack('buttons/ButtonBill'),
        m_pBtnCopyBill: inBack('buttons/ButtonCopyBill'),
        m_pBtnCopyBillH5: inBack('buttons/ButtonCopyBillH5'),
        m_pTxtInfo: part(Label, 'ImageBack/TextInfo'),
        m_pImgDiamondFee: inBack('Image_black'),
        m_pBMFFee: part(Label, 'ImageBack/Image_black/BitmapFontLabel_number1'),
        m_pBMFOrig: part(Label, 'ImageBack/Image_black/BitmapFontLabel_number2'),
        m_pImgRedline: inBack('Image_black/Image_redline'),
        m_pEndNodePanel: inBack('EndNodePanel'),
        scenery: part(Sprite, 'ImageBack/hills'),
        sceneries: { won: resultHills('won'), lost: resultHills('lost') },
      }),
    ],
    { back: [part(Button, 'ImageBack/ButtonClose')] },
  );
  // The veil stands after the spread, so it takes precedence over a sprite set by popup, while the
  // rest of the layer is kept.
  return { ...layer, sprite: { picture: veil('settlement') } };
}

/** What the table cost, and the full price when it cost less. */
const feePanel = (right: number, y: number): NodeData => ({
  name: 'Image_black',
  pos: [right - 90, y],
  size: [196, 52],
  sprite: { picture: feltPlate() },
  children: [
    { name: 'gem', pos: [-70, 0], sprite: { picture: gem() } },
    text('', 28, textOn.darkNumber, {
      name: 'BitmapFontLabel_number1',
      pos: [-42, 0],
      anchor: [0, 0.5],
      style: { bold: true },
    }),
    text('', 24, textOn.dark, { name: 'BitmapFontLabel_number2', pos: [50, 0], style: { bold: true } }),
    { name: 'Image_redline', pos: [50, 0], size: [56, 3], sprite: { picture: plain(colour.red400) } },
  ],
});
