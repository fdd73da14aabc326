/*
 * Describes the history page and the row it repeats. The page holds a scrolling list and a state
 * sign whose retry calls begin. The row is not a child of the page but is handed to
 * ExchangeHistoryLayer as data, which makes a new node from it for an exchange. Its labels start
 * empty or with a default text, and ExchangeHistoryNode fills them.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { valuePaper } from '../../art/lobby/goods';
import { listRow } from '../../art/parts/rows';
import { Label, type NodeData, part, prefab, Sprite, to, use } from '../../engine';
import { pageSize } from '../../Public/panels/frames';
import { PageState } from '../../Public/panels/PageState';
import { pageState } from '../../Public/panels/pageStateNode';
import { RowList, rowList } from '../../Public/panels/RowList';
import { ExchangeHistoryLayer } from './ExchangeHistoryLayer';
import { ExchangeHistoryNode } from './ExchangeHistoryNode';

const height = 97;
/**
 * Turns a distance from the left edge into one from the centre: 0 becomes minus half the page's
 * width.
 */
const x = (fromLeft: number) => fromLeft - pageSize[0] / 2;

/**
 * A label that starts empty, is anchored at its left end and so grows to the right. Its height is
 * measured from the middle of the row: the item at 16 stands above the date at -18.
 */
const words = (
  name: string,
  size: number,
  paint: string,
  [left, y]: readonly number[],
  bold = true,
): NodeData => text('', size, paint, { name, pos: [x(left), y], anchor: [0, 0.5], style: { bold } });

/**
 * The component finds its labels by the children's names, so a child and its part must be renamed
 * together. The voucher has no part, since its picture is the same in all rows.
 */
const exchangeHistoryNode = prefab({
  name: 'ExchangeHistoryNode',
  size: [pageSize[0], height],
  sprite: { picture: listRow() },
  components: [
    use(ExchangeHistoryNode, {
      picture: part(Sprite, 'picture'),
      item: part(Label, 'item'),
      date: part(Label, 'date'),
      cost: part(Label, 'cost'),
      mobile: part(Label, 'mobile'),
      delivery: part(Label, 'delivery'),
    }),
  ],
  children: [
    { name: 'picture', pos: [x(60), 0], scale: 0.48, sprite: {} },
    words('item', 26, textOn.paper, [118, 16]),
    words('date', 20, textOn.paperHint, [118, -18], false),
    { name: 'voucher', pos: [x(360), 0], scale: 0.5, sprite: { picture: valuePaper('voucher') } },
    words('cost', 26, textOn.paper, [400, 0]),
    words('mobile', 24, textOn.paperSecond, [520, 0], false),
    text('未发货', 26, textOn.paper, {
      name: 'delivery',
      pos: [x(852), 0],
      anchor: [1, 0.5],
      style: { bold: true },
    }),
  ],
});

export const exchangeHistoryLayer = prefab({
  name: 'ExchangeHistoryLayer',
  active: false,
  size: pageSize,
  components: [
    use(ExchangeHistoryLayer, {
      list: part(RowList, 'list'),
      state: part(PageState, 'state'),
      m_pExChangeHisNode: exchangeHistoryNode,
    }),
  ],
  children: [
    rowList(pageSize, { name: 'list', gap: 11 }),
    pageState({
      nothing: ['还没有兑换记录', '用礼券兑换的商品都在这里'],
      retry: to(ExchangeHistoryLayer, 'begin'),
    }),
  ],
});
