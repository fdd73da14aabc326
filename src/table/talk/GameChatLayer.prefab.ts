/*
 * Builds the chat drawer with its three pages: emotions, phrases, and the history with a field for
 * typing. The pages fill the same area below the tabs, and ChatLayer2 switches between them. Node
 * names serve as paths in the bindings, and the strings on buttons and tabs are compared or
 * converted in the components, so both must be changed together with their users.
 */
import { text, textButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { textField } from '../../art/controlNodes';
import { emotion, emotions } from '../../art/emotions/emotions';
import { icon } from '../../art/icons';
import { listRow } from '../../art/parts/rows';
import { darkens, EditBox, Label, type NodeData, node, part, prefab, shrinks, to, use } from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { drawerTabs } from '../../Public/panels/frames';
import { PageState } from '../../Public/panels/PageState';
import { pageState } from '../../Public/panels/pageStateNode';
import { RowList, rowList } from '../../Public/panels/RowList';
import { drawer, drawerWidth } from '../../Public/panels/slides';
import { wholeScreen } from '../../Public/popupNodes';
import { ChatLayer } from './ChatLayer';
import { ChatLayer2 } from './ChatLayer2';
import { chatRow } from './chatRow.prefab';
import { EmotionLayer } from './EmotionLayer';
import { GameChatLayer } from './GameChatLayer';
import { TalkLayer } from './TalkLayer';

/** Place of a page, below the tabs of the drawer. */
const page = { align: { left: 0, right: 0, top: 98, bottom: 32 }, size: [drawerWidth, 590] } as const;
/**
 * Leads from a page up through `pages` and `panel` to the drawer's root, where ChatLayer2 sits. It
 * holds only for nodes at exactly this depth.
 */
const panel = part(ChatLayer2, '../../..');
const phrases = 7;
/** Longest typed text, because a message has room for this many characters of two bytes. */
const longestText = 250;

/**
 * Four columns centred on the page, 112 apart, at -168, -56, 56 and 168. Emotion 5 is in column 1
 * of row 1, so it gets x -56 and top 100. The index travels as a string, and EmotionLayer turns it
 * back into a number.
 */
const emotionLayer: NodeData = {
  name: 'EmotionLayer',
  ...page,
  components: [use(EmotionLayer, { panel })],
  children: emotions.map((_, i) => ({
    name: `ImageEmotion_${i}`,
    size: [88, 88],
    align: { centerX: ((i % 4) - 1.5) * 112, top: Math.floor(i / 4) * 100 },
    sprite: { picture: emotion(i)! },
    button: { click: to(EmotionLayer, 'OnClickEmotion', String(i)), looks: shrinks },
  })),
};

/**
 * The numbers 0 to 6, which name the rows and their labels, place them and serve as click data.
 */
const numbers = Array.from({ length: phrases }, (_, i) => i);

/**
 * The labels are bound in the order of the rows, so the text at index i belongs to the row whose
 * click hands over i. Rows are 76 high and begin every 86, which leaves gaps of 10; row 3 begins
 * at 258. The labels are empty here.
 */
const talkLayer: NodeData = {
  name: 'TalkLayer',
  ...page,
  components: [
    use(TalkLayer, { panel, texts: numbers.map((i) => part(Label, `ImageChat_${i}/TextChat_${i}`)) }),
  ],
  children: numbers.map((i) => ({
    name: `ImageChat_${i}`,
    size: [drawerWidth, 76],
    align: { centerX: 0, top: i * 86 },
    sprite: { picture: listRow() },
    button: { click: to(TalkLayer, 'OnClickChat', String(i)), looks: darkens },
    children: [
      text('', 24, textOn.paper, {
        name: `TextChat_${i}`,
        pos: [-192, 0],
        anchor: [0, 0.5],
        size: [336, 36],
        style: { overflow: 'shrink', align: 'left' },
      }),
      { pos: [178, 0], sprite: { picture: icon('speaker-high-fill', colour.jade600, 28) } },
    ],
  })),
};

/**
 * The row prefab is handed over as data and not as a child: ChatLayer makes a row from it for each
 * message until the list has twenty. The list ends 78 above the bottom to leave room for the field
 * and the button, hence its height of 590 - 78 = 512.
 */
const chatLayer: NodeData = {
  name: 'ChatLayer',
  ...page,
  components: [
    use(ChatLayer, {
      panel,
      m_pSVChat: part(RowList, 'list'),
      m_pTFChat: part(EditBox, 'field'),
      m_pChatNode2: chatRow,
      nothing: part(PageState, 'state'),
    }),
  ],
  children: [
    rowList([drawerWidth, 512], { name: 'list', gap: 10, align: { left: 0, right: 0, top: 0, bottom: 78 } }),
    pageState({ nothing: ['还没有人说话', '打个招呼吧'], align: { centerX: 0, centerY: 30 } }),
    textField(308, {
      name: 'field',
      align: { left: 0, bottom: 0 },
      hint: '点击输入聊天',
      isTalk: true,
      maxLength: longestText,
    }),
    textButton('gold', '发送', {
      name: 'ButtonSend',
      size: [108, 64],
      align: { right: 0, bottom: -3 },
      click: to(ChatLayer, 'onClickBtn', 'OnClickSend'),
    }),
  ],
};

/**
 * `data` is the key by which ChatLayer2 looks up the page; an unknown key would give page 0. The
 * emotion tab starts checked because ChatLayer2 opens that page on loading.
 */
const tab = (name: string, words: string, data: string, isChecked = false) => ({
  name,
  words,
  isChecked,
  check: to(ChatLayer2, 'onEventSelect', data),
});

/**
 * A touch beside the drawer hands over 'OnlickSpace', and ChatLayer2 closes only on exactly this
 * spelling.
 */
const chatLayer2 = drawer(
  'ChatLayer2',
  [
    drawerTabs(
      [
        tab('CheckBox_Emotion', '表情', 'OnEventEmotion', true),
        tab('CheckBox_Talk', '短语', 'OnEventTalk'),
        tab('CheckBox_Chat', '聊天', 'OnEventChat'),
      ],
      { align: { centerX: 0, top: 20 } },
    ),
    {
      name: 'pages',
      size: [drawerWidth, 720],
      align: { left: 0, right: 0, top: 0, bottom: 0 },
      children: [emotionLayer, talkLayer, chatLayer],
    },
  ],
  {
    beside: to(ChatLayer2, 'onClickBtn', 'OnlickSpace'),
    keepsEdge: true,
    components: [
      use(ChatLayer2, {
        pages: node('panel/pages'),
        m_pEmotionLayer: node('panel/pages/EmotionLayer'),
        m_pTalkLayer: node('panel/pages/TalkLayer'),
        m_pChatLayer: part(ChatLayer, 'panel/pages/ChatLayer'),
      }),
    ],
  },
);

/** The chat drawer of a table. */
export const gameChatLayer = prefab({
  name: 'GameChatLayer',
  z: Z_ORDER.panel,
  align: wholeScreen,
  components: [use(GameChatLayer, { panel: part(ChatLayer2, 'ChatLayer2') })],
  children: [chatLayer2],
});
