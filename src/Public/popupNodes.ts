import { textButton, titledPanel } from '../art';
import { textOn } from '../art/colours';
import { text } from '../art/nodes';
import { veil } from '../art/parts/notices';
import {
  type Align,
  BlockInput,
  type Button,
  Label,
  type LabelData,
  type NodeData,
  node,
  part,
  type Receivers,
  ScrollView,
  type Use,
  use,
} from '../engine';
import { Z_ORDER } from './overlays/zOrders';
import { Popup } from './Popup';
import { TextPanel } from './TextPanel';

export const wholeScreen: Align = { left: 0, right: 0, top: 0, bottom: 0 };

interface Place {
  back?: ReturnType<typeof part<Button>>[];
  from?: Popup['from'];
  /** Its place in the order of what lies over scenes, for what is no panel. */
  z?: number;
}

/** A panel over the darkened screen, which takes no touches meanwhile; hidden at first. */
export function popup(
  name: string,
  panel: NodeData,
  components: readonly Use[],
  { z = Z_ORDER.panel, ...more }: Place = {},
): NodeData {
  return {
    name,
    active: false,
    z,
    align: wholeScreen,
    sprite: { picture: veil() },
    components: [use(BlockInput), use(Popup, { panel: node(panel.name!), ...more }), ...components],
    children: [panel],
  };
}

interface NoticeData {
  name: string;
  size?: readonly [number, number];
  /** How the text is written where that differs from a message's. */
  style?: LabelData;
  /** What stands below the text; the panel keeps it at its foot by their alignment. */
  foot: NodeData[];
}

/** Where the text of such a panel is, seen from the panel. */
export const noticeText = 'view/page/content';

/** What stays free above and below the text, for the title's plate and the buttons. */
const air = { top: 60, bottom: 128 };

/** A titled panel around a text, which it grows with. */
export function noticePanel(title: string, { name, size = [560, 312], style, foot }: NoticeData): NodeData {
  const width = size[0] - 80;
  const height = size[1] - air.top - air.bottom;
  return titledPanel(title, {
    name,
    size,
    components: [
      use(TextPanel, { text: part(Label, noticeText), view: node('view'), page: node('view/page') }),
    ],
    children: [
      {
        name: 'view',
        size: [width, height],
        align: { centerX: 0, ...air },
        components: [use(ScrollView, { content: node('page') })],
        children: [
          {
            name: 'page',
            size: [width, height],
            children: [
              text('', 28, textOn.paper, {
                name: 'content',
                size: [width, 0],
                style: { overflow: 'wrap', ...style },
              }),
            ],
          },
        ],
      },
      ...foot,
    ],
  });
}

interface Answer {
  name: string;
  words: string;
  click: Receivers;
}

/** The two buttons at the foot of a question: the quiet one on the left, the main one on the right. */
export const answers = (quiet: Answer, main: Answer): NodeData[] => [
  answer('paper', quiet, -125),
  answer('gold', main, 125),
];

const answer = (kind: 'paper' | 'gold', { words, ...rest }: Answer, centerX: number) =>
  textButton(kind, words, { ...rest, size: [210, 76], align: { centerX, bottom: 32 } });
