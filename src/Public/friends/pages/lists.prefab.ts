/*
 * Builds two pages that each have a list of people at the left: friends and talks. Both lists come
 * from the same `people` helper, and the pages share one set of bindings.
 */
import { textButton } from '../../../art';
import { Label, type NodeData, node, part, to, use } from '../../../engine';
import { pageSize, purse } from '../../panels/frames';
import { PageState } from '../../panels/PageState';
import { pageState } from '../../panels/pageStateNode';
import { RowList, rowList } from '../../panels/RowList';
import { userItemNode } from '../rows/userItem.prefab';
import { CardFriendLayer } from './CardFriendLayer';
import { ConversationLayer } from './ConversationLayer';

const width = 392;

/** A list at the left of a page; what it says while it is empty stands in its middle. */
const people = (height: number, nothing: readonly [string, string]): NodeData =>
  rowList([width, height], {
    name: 'list',
    align: { left: 0, top: 0 },
    children: [pageState({ nothing })],
  });

/**
 * These paths rest on `people` naming its node `list` and on that node standing directly under the
 * page.
 */
const parts = {
  list: part(RowList, 'list'),
  state: part(PageState, 'list/state'),
  row: userItemNode(width),
};

/**
 * m_pBtnOpenRoom is tied to the whole foot, not to the button named `open`, so CardFriendLayer
 * hides the diamonds along with the button.
 */
export const cardFriendLayer: NodeData = {
  name: 'CardFriendLayer',
  active: false,
  size: pageSize,
  components: [
    use(CardFriendLayer, {
      ...parts,
      m_pBtnOpenRoom: node('foot'),
      m_pTxtDiamond: part(Label, 'foot/gems/amount'),
    }),
  ],
  children: [
    people(440, ['还没有牌友', '到“加牌友”里找几位吧']),
    {
      name: 'foot',
      size: [width, 76],
      align: { left: 0, bottom: 0 },
      children: [
        textButton('gold', '创建房间', {
          name: 'open',
          size: [220, 72],
          align: { left: 0, bottom: 2 },
          click: to(CardFriendLayer, 'OnBtnOpenRoom'),
        }),
        purse('gems', { align: { right: 0, bottom: 18 } }),
      ],
    },
  ],
};

/**
 * There is no foot here, so the list takes the full height of the page.
 */
export const conversationLayer: NodeData = {
  name: 'ConversationLayer',
  active: false,
  size: pageSize,
  components: [use(ConversationLayer, parts)],
  children: [people(pageSize[1], ['还没有消息', '和牌友说过的话都在这里'])],
};
