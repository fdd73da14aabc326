/*
 * Describes the row of one offer: what is sold, the price, the seller, the number, and at the
 * right end either a mark or a button. The component gets its labels by the names of the children,
 * so a renamed child needs the same change in the part and node calls.
 */
import { text, textButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { coin } from '../../art/parts/money';
import { listRow } from '../../art/parts/rows';
import { Label, node, part, prefab, to, use } from '../../engine';
import { pageSize } from '../../Public/panels/frames';
import { PurchaseNode } from './PurchaseNode';

/**
 * The anchor puts the left edge of the text at x, so values of different length line up. Sizes
 * above 24 get the main text colour; the columns of size 22 get the second one.
 */
const column = (name: string, x: number, size = 26) =>
  text('', size, size > 24 ? textOn.paper : textOn.paperSecond, {
    name,
    pos: [x, 0],
    anchor: [0, 0.5],
    style: { bold: true },
  });

export const purchaseNode = prefab({
  name: 'PurchaseNode',
  size: [pageSize[0], 72],
  sprite: { picture: listRow() },
  components: [
    use(PurchaseNode, {
      m_pTextID: part(Label, 'id'),
      m_pTextNick: part(Label, 'nick'),
      m_pTextitem: part(Label, 'item'),
      m_pTextCount: part(Label, 'count'),
      m_pTextgold: part(Label, 'gold'),
      m_pTextoprator: node('own'),
      m_pBtnpurchase: node('buy'),
    }),
  ],
  children: [
    column('item', -412),
    column('count', -346),
    { name: 'coin', pos: [-198, 0], sprite: { picture: coin(28) } },
    column('gold', -176),
    column('nick', 10, 22),
    column('id', 116, 22),
    text('我的', 26, colour.jade600, { name: 'own', pos: [358, 0], style: { bold: true } }),
    textButton('gold', '购买', {
      name: 'buy',
      pos: [358, 0],
      size: [130, 56],
      fontSize: 26,
      click: to(PurchaseNode, 'OnButtonPurchase'),
    }),
  ],
});
