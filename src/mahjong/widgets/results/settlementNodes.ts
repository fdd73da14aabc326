import { text, textButton } from '../../../art';
import { colour, textOn } from '../../../art/colours';
import { markAtlas } from '../../../art/marks/atlas';
import { gem } from '../../../art/parts/money';
import { plain } from '../../../art/parts/notices';
import { feltPlate } from '../../../art/parts/plates';
import {
  type ComponentClass,
  Label,
  Layout,
  type NodeData,
  node,
  type PictureSource,
  part,
  type Receivers,
  use,
} from '../../../engine';
import { readyClock } from '../../../table/widgets/clocks/ReadyClock';
import { note } from '../../../table/widgets/results/note';
import { resultPanel, titleScenery } from '../../../table/widgets/results/resultPanel';
import type { Settlement } from './Settlement';

/** Doubles some marks, which the result shows at half their size. */
const twiceAsLarge: PictureSource = (frame) => {
  const picture = markAtlas(frame);
  if (!picture || (!frame.startsWith('re') && frame !== 'cz')) return picture;
  const { name, width, height, margin = 0, paint } = picture;
  return {
    name: `${name}, twice as large`,
    width: 2 * width,
    height: 2 * height,
    margin: 2 * margin,
    paint(c) {
      c.scale(2, 2);
      paint(c, width, height);
    },
  };
};

const inBack = (name: string) => node(`ImageBack/${name}`);
const textInBack = (name: string) => part(Label, `ImageBack/${name}`);

const bound = {
  m_pImgBack: node('ImageBack'),
  m_pWinLosAtlas: twiceAsLarge,
  m_pImgLogo: inBack('title/ImageLogo'),
  m_pBtnShare: inBack('foot/buttons/ButtonShare'),
  m_pBtnReady: inBack('foot/buttons/ButtonReady'),
  m_pBtnClose: inBack('ButtonClose'),
  m_pBtnDiss: inBack('foot/buttons/ButtonDiss'),
  m_pBtnBill: inBack('foot/buttons/ButtonBill'),
  m_pBtnCopyBill: inBack('foot/buttons/ButtonCopyBill'),
  m_pBtnCopyBillH5: inBack('foot/buttons/ButtonCopyBillH5'),
  m_pTxtInfo: textInBack('foot/TextInfo/words'),
  m_pImgDiamondFee: inBack('foot/Image_black'),
  m_pBMFFee: textInBack('foot/Image_black/BitmapFontLabel_number1'),
  m_pBMFOrig: textInBack('foot/Image_black/BitmapFontLabel_number2'),
  m_pImgRedline: inBack('foot/Image_black/Image_redline'),
  m_pEndNodePanel: inBack('EndNodePanel'),
  ...titleScenery,
};

interface SettlementLook {
  /** What a player's row is made from, and how many there can be. */
  row: NodeData;
  players: number;
  /** The title on the saved picture of the bill. */
  caption: string;
  /** The handler of a button. */
  click(command: string): Receivers;
}

/** The panel of results, with sun or moon behind it and the buttons below. */
export function settlementLayer(
  type: ComponentClass<Settlement>,
  { row, players, caption, click }: SettlementLook,
): NodeData {
  // With fewer players the panel is lower.
  return resultPanel('EndLayer', {
    height: 60 + players * (row.size![1] + 12) - 12,
    components: [use(type, { ...bound, m_pEndNode: row })],
    caption,
    close: { name: 'ButtonClose', click: click('Close') },
    onward: ['ButtonBill', 'ButtonDiss'],
    children: [
      { name: 'EndNodePanel', components: [use(Layout, { type: 'vertical', spacingY: 12 })] },
      {
        name: 'foot',
        align: { bottom: 0 },
        children: [{ ...buttons(click), pos: [0, -68] }, tableNumbers, { ...feePanel, pos: [470, -68] }],
      },
    ],
  });
}

/**
 * The numbers of room and game, which come as one text with a line break. They stand beside the buttons,
 * because below a low panel the user's name is farther out.
 */
const tableNumbers = note(
  'TextInfo',
  { pos: [-414, -68] },
  { size: [138, 0], style: { align: 'left', overflow: 'wrap' } },
);

/**
 * The buttons below the panel. Hidden ones leave no gap. The share button stays hidden, because nothing can
 * be shared from here yet.
 */
function buttons(click: SettlementLook['click']): NodeData {
  const button = (kind: 'gold' | 'jade' | 'paper', words: string, name: string, more: NodeData = {}) =>
    textButton(kind, words, { name, size: [220, 76], click: click(words), ...more });
  return {
    name: 'buttons',
    size: [0, 76],
    components: [use(Layout, { spacingX: 20 })],
    children: [
      button('paper', '分享', 'ButtonShare', { active: false }),
      button('jade', '查看账单', 'ButtonBill'),
      button('paper', '复制账单', 'ButtonCopyBill'),
      button('paper', '复制账单', 'ButtonCopyBillH5'),
      button('gold', '准备', 'ButtonReady', { children: [readyClock(220)] }),
      button('gold', '解散房间', 'ButtonDiss'),
    ],
  };
}

/** The fee of the table, and the full price if it was reduced. */
const feePanel: NodeData = {
  name: 'Image_black',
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
};
