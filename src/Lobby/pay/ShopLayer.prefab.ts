/*
 * Lays out the shop: a sliding panel with a page of gold and a page of diamonds, and above it the
 * exchange form and the choice of how to pay. Tabs, links and the close button all report to
 * ShopLayer.onClick with a word that picks the action. The component finds its nodes by path, so
 * the names given here and in the shelves must match those paths.
 */
import { coin, gem } from '../../art/parts/money';
import { Label, type NodeData, node, part, prefab, Toggle, to, use } from '../../engine';
import { footLink, pagedPanel, pageSize, purse } from '../../Public/panels/frames';
import { slidePanel } from '../../Public/panels/slides';
import { PayTypeNode } from '../../Public/pay/PayTypeNode';
import { payTypeNode } from '../../Public/pay/PayTypeNode.prefab';
import { Diamond2GoldLayer } from './Diamond2GoldLayer';
import { diamond2GoldLayer } from './Diamond2GoldLayer.prefab';
import { PackTile } from './PackTile';
import { ShopLayer } from './ShopLayer';
import { diamondShelf, goldShelf } from './shelves';

/**
 * The data has to be a key of acts in ShopLayer; other words do nothing there beyond the click
 * sound.
 */
const click = (data: string) => to(ShopLayer, 'onClick', data);
const page = (name: string, children: NodeData[]): NodeData => ({ name, size: pageSize, children });

const panel = pagedPanel('商城', {
  tabs: [
    { name: 'gold', icon: coin(32), words: '金币', check: click('gold') },
    { name: 'diamond', icon: gem(32), words: '钻石', check: click('diamond') },
  ],
  close: click('return'),
  foot: [
    footLink('headset-fill', '客服', { name: 'ButtonService', click: click('service') }),
    purse('gold'),
    purse('gems'),
  ],
  pages: [page('gold', goldShelf), page('diamond', diamondShelf)],
});

/**
 * packs follows the rows of g_vGoldProducts, since goldTile names each tile by its row. The
 * exchange tile is no PackTile and is reached through D2GoldNode.
 */
const layer = slidePanel('ShopLayer', panel, {
  beside: click('return'),
  from: 'top',
  components: [
    use(ShopLayer, {
      m_pTxtGoldCount: part(Label, 'panel/foot/gold/amount'),
      m_pTxtDiamondCount: part(Label, 'panel/foot/gems/amount'),
      goldContentNode: node('panel/pages/gold'),
      diamondContentNode: node('panel/pages/diamond'),
      m_pCBGold: part(Toggle, 'panel/tabs/gold'),
      m_pCBDiamond: part(Toggle, 'panel/tabs/diamond'),
      checkBoxNode: node('panel/tabs'),
      D2GoldNode: node('panel/pages/gold/diamond2Gold'),
      ButtonService: node('panel/foot/ButtonService'),
      packs: [0, 1, 2, 3, 4].map((row) => part(PackTile, `panel/pages/gold/${row}`)),
      m_pPayTypeNode: part(PayTypeNode, 'PayTypeNode'),
      m_pD2GLayer: part(Diamond2GoldLayer, 'Diamond2GoldLayer'),
    }),
  ],
});

/**
 * ShopLayer looks up PayTypeNode and Diamond2GoldLayer by name from the root, so both have to be
 * direct children here, beside those of the sliding panel.
 */
export const shopLayer = prefab({
  ...layer,
  children: [...layer.children!, diamond2GoldLayer, payTypeNode(ShopLayer)],
});
