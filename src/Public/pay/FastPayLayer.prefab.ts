/*
 * Lays out the panel for a single pack of gold and ties its nodes to the fields of `FastPayLayer`.
 * That class writes picture, words, price and extra anew at each opening, so the paths below must
 * match the names inside `goods`.
 */
import { titledPanel } from '../../art';
import { pack } from '../../art/panels/goods';
import { goods } from '../../art/panels/pieces';
import { Label, node, part, prefab, Sprite, to, use } from '../../engine';
import { slidePanel } from '../panels/slides';
import { FastPayLayer } from './FastPayLayer';
import { PayTypeNode } from './PayTypeNode';
import { payTypeNode } from './PayTypeNode.prefab';

/**
 * Shared by the cross and a touch beside the panel; the argument 'close' makes `onClick` call
 * `leave`.
 */
const close = to(FastPayLayer, 'onClick', 'close');

const panel = titledPanel('快捷充值', {
  name: 'panel',
  pos: [0, -12],
  size: [440, 476],
  close,
  children: [
    goods({
      name: 'pack',
      pos: [0, -12],
      size: [300, 372],
      picture: { picture: pack('gold', 1, 'jade') },
      words: '1万金币',
      price: '￥1',
      extra: '送3万',
      isFirst: true,
      buy: to(FastPayLayer, 'OnClickButtonBuy'),
    }),
  ],
});

const layer = slidePanel('FastPayLayer', panel, {
  beside: close,
  from: 'place',
  components: [
    use(FastPayLayer, {
      picture: part(Sprite, 'panel/pack'),
      textContent1: part(Label, 'panel/pack/name'),
      price: part(Label, 'panel/pack/buy/text'),
      hintNode: node('panel/pack/extra'),
      hintText: part(Label, 'panel/pack/extra/text'),
      m_pPayTypeNode: part(PayTypeNode, 'PayTypeNode'),
    }),
  ],
});

/**
 * The choice of payment hangs on the layer itself, beside the panel, where the path `PayTypeNode`
 * finds it.
 */
export const fastPayLayer = prefab({ ...layer, children: [...layer.children!, payTypeNode(FastPayLayer)] });
