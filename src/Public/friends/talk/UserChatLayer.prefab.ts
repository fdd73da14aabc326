/*
 * Lays out the talk panel, on which two components work together: UserChatLayer has the list, the
 * text field and sending, ChatVoice has the recording. The writing controls and the speaking
 * controls overlap at the bottom edge, and ChatVoice.show() activates one set and hides the other.
 * The panel starts inactive, and messages appear as rows made from the `saidRow` template.
 */
import { text, textButton, toolButton } from '../../../art';
import { colour, textOn } from '../../../art/colours';
import { textField } from '../../../art/controlNodes';
import { icon } from '../../../art/icons';
import { inset } from '../../../art/panels/papers';
import { divider } from '../../../art/parts/panel';
import {
  BlockInput,
  Button,
  EditBox,
  Label,
  type NodeData,
  node,
  part,
  prefab,
  Sprite,
  to,
  use,
} from '../../../engine';
import { Z_ORDER } from '../../overlays/zOrders';
import { Popup } from '../../Popup';
import { PlayerPicture, playerPicture } from '../../panels/PlayerPicture';
import { RowList, rowList } from '../../panels/RowList';
import { recordLayer } from '../../voice/RecordLayer.prefab';
import { ChatVoice } from './ChatVoice';
import { SaidRow } from './SaidRow';
import { talkSize } from './talkSize';
import { UserChatLayer } from './UserChatLayer';

/**
 * The list starts 76 below the top and is height - 156 high, so 80 stay free below it for the
 * controls, which reach up to 70 at most (8 + 62). The speak button is width - 98 wide and ends 14
 * from the right, so it begins at 84, clear of the 56 wide mode button that ends at 70. The
 * field's place is not final: ChatVoice.onLoad takes 56 + 8 = 64 off its width and moves its left
 * edge from 14 to 78.
 */
const [width, height] = talkSize;
/** Characters of a message. The gate has room for them even where each takes three bytes. */
const LONGEST_TEXT = 300;

/** The buttons that switch between writing and speaking share a place. */
const mode = { active: false, size: [56, 56], align: { left: 14, bottom: 11 } } as const;

/**
 * The children have no positions because SaidRow.place() sets them for each message, along with
 * the row's height: a bubble of 52 gives 58 with its shadow, or 94 with a time above. The bubble
 * must stay a direct child of the row, since ChatVoice.OnClickSaid looks for SaidRow on the
 * bubble's parent. `again` stays hidden until SaidRow.tell('failed').
 */
const saidRow: NodeData = {
  size: [width - 28, 52],
  components: [
    use(SaidRow, {
      picture: part(PlayerPicture, 'picture'),
      bubble: part(Sprite, 'bubble'),
      text: part(Label, 'bubble/text'),
      speaker: node('bubble/speaker'),
      time: part(Label, 'time'),
      again: node('again'),
    }),
  ],
  children: [
    text('', 20, textOn.paperHint, { name: 'time' }),
    playerPicture(50, { name: 'picture' }),
    {
      name: 'bubble',
      size: [100, 52],
      sprite: {},
      button: { click: to(ChatVoice, 'OnClickSaid') },
      children: [
        { name: 'speaker', sprite: { picture: icon('speaker-high-fill', colour.jade600, 26) } },
        text('', 24, textOn.paper, { name: 'text', style: { align: 'left', lineHeight: 34 } }),
      ],
    },
    {
      name: 'again',
      active: false,
      size: [36, 36],
      touchMargin: 8,
      sprite: { picture: icon('warning-circle-fill', colour.red500, 36) },
      button: { click: to(UserChatLayer, 'OnClickAgain') },
    },
  ],
};

/**
 * Spread straight into the panel, so the paths are 'panel/name' and 'panel/where' with no node
 * between. `where` is anchored at its right end and grows to the left; the close button takes 16 +
 * 44 = 60 from the right edge, which leaves a gap of 16.
 */
const head: NodeData[] = [
  text('', 26, textOn.paper, {
    name: 'name',
    align: { left: 24, top: 15 },
    size: [230, 38],
    style: { bold: true, overflow: 'clip', align: 'left' },
  }),
  text('', 20, colour.jade600, {
    name: 'where',
    align: { right: 76, top: 20 },
    anchor: [1, 0.5],
    style: { bold: true },
  }),
  toolButton('x-bold', 'silk', {
    name: 'close',
    size: [44, 44],
    align: { right: 16, top: 12 },
    click: to(UserChatLayer, 'OnClickSpace'),
  }),
  { size: [width - 32, 2], align: { centerX: 0, top: 66 }, sprite: { picture: divider() } },
];

/** Stands over the friend panel, beside its list. */
export const userChatLayer = prefab({
  name: 'UserChatLayer',
  active: false,
  z: Z_ORDER.panel,
  size: talkSize,
  align: { centerX: 293, centerY: -24 },
  components: [
    use(Popup, { panel: node('panel') }),
    use(UserChatLayer, {
      m_pTxtName: part(Label, 'panel/name'),
      m_pTxtWhere: part(Label, 'panel/where'),
      m_pLVChat: part(RowList, 'panel/list'),
      m_pTFChat: part(EditBox, 'panel/field'),
      m_pChatRow: saidRow,
    }),
    use(ChatVoice, {
      m_pRecordLayer: recordLayer,
      microphone: node('panel/voice'),
      field: node('panel/field'),
      send: node('panel/send'),
      speakButton: part(Button, 'panel/speak'),
      pen: node('panel/write'),
    }),
  ],
  children: [
    {
      name: 'panel',
      size: talkSize,
      sprite: { picture: inset() },
      components: [use(BlockInput)],
      children: [
        ...head,
        rowList([width - 28, height - 156], { name: 'list', align: { centerX: 0, top: 76 }, gap: 8 }),
        textField(336, {
          name: 'field',
          align: { left: 14, bottom: 10 },
          hint: '说点什么…',
          isTalk: true,
          maxLength: LONGEST_TEXT,
        }),
        textButton('jade', '发送', {
          name: 'send',
          size: [96, 62],
          align: { right: 14, bottom: 8 },
          click: to(UserChatLayer, 'OnClickSend'),
        }),
        toolButton('microphone-fill', 'felt', {
          name: 'voice',
          ...mode,
          click: to(ChatVoice, 'OnBtnVoice'),
        }),
        toolButton('chat-teardrop-text-fill', 'felt', {
          name: 'write',
          ...mode,
          click: to(ChatVoice, 'OnBtnChat'),
        }),
        textButton('paper', '按住说话', {
          name: 'speak',
          active: false,
          size: [width - 98, 62],
          align: { right: 14, bottom: 8 },
        }),
      ],
    },
  ],
});
