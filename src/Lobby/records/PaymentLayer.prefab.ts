/*
 * Lays out the panel of past rounds: two tabs, a page for each, and the row that the pages repeat.
 * `part` and `node` tie component fields to nodes by path, so renaming a node means changing its
 * paths too. Touches come back through `to`: tabs and closing reach PaymentLayer, retry reaches
 * PaymentPage, and the replay button reaches PaymentNode. Names, times and scores start empty
 * until PaymentNode.SetValue fills them.
 */
import { text, textButton } from '../../art';
import { textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { numberDisc } from '../../art/panels/ranks';
import { listRow } from '../../art/parts/rows';
import { FRIEND_STATION } from '../../base/lobby_define';
import { Label, type NodeData, node, part, prefab, Sprite, Toggle, to, use } from '../../engine';
import { type PageTab, pagedPanel, pageSize } from '../../Public/panels/frames';
import { PageState } from '../../Public/panels/PageState';
import { pageState } from '../../Public/panels/pageStateNode';
import { RowList, rowList } from '../../Public/panels/RowList';
import { slidePanel } from '../../Public/panels/slides';
import { PaymentLayer } from './PaymentLayer';
import { PastPlayer, PaymentNode } from './PaymentNode';
import { PaymentPage } from './PaymentPage';

const rowSize = [pageSize[0], 97] as const;
/**
 * Turns a distance from the row's left edge into a position counted from its centre: 0 becomes
 * minus half the width.
 */
const x = (fromLeft: number) => fromLeft - rowSize[0] / 2;
const seats = [0, 1, 2, 3];
/** From the table's name to the button. */
const playersRoom = { left: x(330), width: 408 };

/**
 * Anchored at its left edge, the text starts at 156 and is 172 wide, so it ends at 328, just
 * before the players' room at 330.
 */
const left = (name: string, y: number, fontSize: number, paint: string, bold = false): NodeData =>
  text('', fontSize, paint, {
    name,
    pos: [x(156), y],
    anchor: [0, 0.5],
    size: [172, fontSize * 1.5],
    style: { bold, overflow: 'shrink', align: 'left' },
  });

/**
 * PastPlayer.stand sets the position and replaces the widths of 0, as both depend on how many
 * played. A long name is clipped, but a score shrinks, since a clipped number would read as
 * another one.
 */
const player = (seat: number): NodeData => ({
  name: `Text_NickName_${seat}`,
  components: [use(PastPlayer, { nickname: part(Label, 'name'), score: part(Label, 'score') })],
  children: [
    text('', 20, textOn.paperSecond, {
      name: 'name',
      pos: [0, 17],
      size: [0, 30],
      style: { overflow: 'clip' },
    }),
    text('', 26, textOn.paper, {
      name: 'score',
      pos: [0, -16],
      size: [0, 38],
      style: { bold: true, overflow: 'shrink' },
    }),
  ],
});

/**
 * The players' room runs from 330 to 738, and the button, centred at 804 and 124 wide, begins at
 * 742. With four players each gets 102 of it.
 */
const paymentNode = prefab({
  name: 'PaymentNode',
  size: rowSize,
  sprite: { picture: listRow() },
  components: [
    use(PaymentNode, {
      m_pTxtIndex: part(Label, 'Image_IndexBG/Text_IndexNum'),
      picture: part(Sprite, 'picture'),
      m_pTxtGameName: part(Label, 'Text_GameName'),
      m_pTxtTime: part(Label, 'Text_Time'),
      players: seats.map((seat) => part(PastPlayer, `Text_NickName_${seat}`)),
      playersRoom,
      m_pBtnRecord: node('Button_record'),
    }),
  ],
  children: [
    {
      name: 'Image_IndexBG',
      pos: [x(34), 0],
      sprite: { picture: numberDisc() },
      children: [
        text('', 22, textOn.colour, {
          name: 'Text_IndexNum',
          size: [36, 34],
          style: { bold: true, overflow: 'shrink' },
        }),
      ],
    },
    { name: 'picture', pos: [x(104), 0], scale: 0.36, sprite: {} },
    left('Text_GameName', 16, 24, textOn.paper, true),
    left('Text_Time', -18, 20, textOn.paperHint),
    ...seats.map(player),
    textButton('jade', '回放', {
      name: 'Button_record',
      icon: 'play-fill',
      pos: [x(804), 0],
      size: [124, 62],
      fontSize: 26,
      click: to(PaymentNode, 'OnClickRecord'),
    }),
  ],
});

/**
 * `command` asks for the rounds and also leads the answer back to this page, so the two pages need
 * different ones.
 */
const page = (name: string, command: string, station: number, advice: string): NodeData => ({
  name,
  active: false,
  size: pageSize,
  components: [
    use(PaymentPage, {
      list: part(RowList, 'list'),
      state: part(PageState, 'state'),
      m_pPaymenNodeFab: paymentNode,
      command,
      station,
    }),
  ],
  children: [
    rowList(pageSize, { name: 'list', gap: 11 }),
    pageState({ nothing: ['还没有战绩', advice], retry: to(PaymentPage, 'begin') }),
  ],
});

/**
 * The name is also the data for onClick, where 'gold' picks the gold page and any other name the
 * friends' page.
 */
const tab = (name: string, icon: IconName, words: string): PageTab => ({
  name,
  icon,
  words,
  check: to(PaymentLayer, 'onClick', name),
});

const panel = pagedPanel('战绩', {
  tabs: [tab('diamond', 'users-three-fill', '好友房'), tab('gold', 'coins-fill', '金币场')],
  close: to(PaymentLayer, 'OnClickReturn'),
  pages: [
    page('friends', 'frecordlist', FRIEND_STATION, '和牌友开房打过的牌都在这里'),
    page('gold', 'get_goldroom_his', 1, '在金币场打过的牌都在这里'),
  ],
});

export const paymentLayer = prefab(
  slidePanel('PaymentLayer', panel, {
    beside: to(PaymentLayer, 'OnClickReturn'),
    components: [
      use(PaymentLayer, {
        pages: node('panel/pages'),
        m_pDiamondToggle: part(Toggle, 'panel/tabs/diamond'),
        m_pGodToggle: part(Toggle, 'panel/tabs/gold'),
        m_pPaymentScroll: part(PaymentPage, 'panel/pages/friends'),
        m_pPaymentScrollGold: part(PaymentPage, 'panel/pages/gold'),
      }),
    ],
  }),
);
