/*
 * Describes the two dialogs of the market, one for selling and one for buying. Each is a titled
 * panel inside a popup, with its component on the popup's root and its buttons calling onClickBtn
 * with a data string. The component finds labels, fields and pictures by paths that begin with
 * panel, so the names of the children are part of the wiring.
 */
import { text, textButton, titledPanel, toolButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { textField } from '../../art/controlNodes';
import { coin } from '../../art/parts/money';
import { veil } from '../../art/parts/notices';
import { EditBox, Label, type NodeData, node, part, prefab, Sprite, to, use } from '../../engine';
import { popup } from '../../Public/popupNodes';
import { PropPurchaseLayer } from './PropPurchaseLayer';
import { PropSellLayer } from './PropSellLayer';

/**
 * It is spread after the popup's own properties, so its sprite is the one that counts.
 */
const overPanel = { sprite: { picture: veil('second') } };
const bold = { bold: true } as const;
/**
 * Makes a bold text that begins at pos and grows to the right. Lines that a component fills need a
 * name; fixed captions do without.
 */
const line = (words: string, pos: readonly [number, number], name = '', paint: string = textOn.paper) =>
  text(words, 26, paint, { name, pos, anchor: [0, 0.5], style: bold });

/**
 * The data selects the action in PropSellLayer.onClickBtn. What matches none of its names, such as
 * 'max', sets the count to all that is owned.
 */
const sell = (data: string) => to(PropSellLayer, 'onClickBtn', data);

/**
 * The picture and the named lines start empty, and showLayer fills them before the popup opens. It
 * also hides the 'max' button for tickets. Count and price are fields of kind 'amount', whose
 * values the component reads as numbers.
 */
const sellPanel: NodeData = titledPanel('道具出售', {
  name: 'panel',
  size: [640, 440],
  // Above the keyboard of a phone.
  pos: [0, 70],
  close: sell('关闭'),
  children: [
    { name: 'picture', pos: [-225, 118], sprite: {} },
    line('', [-150, 118], 'type'),
    line('拥有', [-70, 118], '', textOn.paperHint),
    line('', [-8, 118], 'owned'),
    line('选择出售的数量:', [-280, 36]),
    toolButton('minus-bold', 'felt', { name: 'minus', pos: [-46, 36], click: sell('OnButtonMis') }),
    textField(130, { name: 'count', pos: [56, 36], kind: 'amount' }),
    toolButton('plus-bold', 'felt', { name: 'plus', pos: [158, 36], click: sell('OnButtonPuls') }),
    textButton('paper', '全部', {
      name: 'max',
      pos: [242, 36],
      size: [92, 56],
      fontSize: 24,
      click: sell('max'),
    }),
    line('输入出售的总价:', [-280, -46]),
    textField(230, { name: 'price', pos: [42, -46], kind: 'amount' }),
    { name: 'coin', pos: [184, -46], sprite: { picture: coin(34) } },
    textButton('gold', '出售', {
      name: 'sell',
      pos: [0, -144],
      size: [260, 76],
      click: sell('OnButtonSell'),
    }),
  ],
});

export const propSellLayer = prefab({
  ...popup('PropSellLayer', sellPanel, [
    use(PropSellLayer, {
      m_pUITextType: part(Label, 'panel/type'),
      m_pUITextCount: part(Label, 'panel/owned'),
      m_pUITextInputCount: part(EditBox, 'panel/count'),
      m_pUITextInputPrice: part(EditBox, 'panel/price'),
      picture: part(Sprite, 'panel/picture'),
      m_pUIButtonMax: node('panel/max'),
    }),
  ]),
  ...overPanel,
});

/**
 * Here 关闭 closes the dialog and any other data buys.
 */
const buy = (data: string) => to(PropPurchaseLayer, 'onClickBtn', data);

/**
 * There is no field for a count, because the whole offer is bought. showLayer writes name and
 * count into one line, for example 礼券*3.
 */
const buyPanel: NodeData = titledPanel('购买道具', {
  name: 'panel',
  size: [520, 340],
  close: buy('关闭'),
  children: [
    { name: 'picture', pos: [-150, 42], sprite: {} },
    line('', [-70, 68], 'count'),
    line('总价：', [-70, 18], '', textOn.paperSecond),
    { name: 'coin', pos: [24, 18], sprite: { picture: coin(30) } },
    line('', [46, 18], 'price', colour.red600),
    textButton('gold', '购买', {
      name: 'buy',
      pos: [0, -94],
      size: [240, 76],
      click: buy('OnButtonPurchase'),
    }),
  ],
});

export const propPurchaseLayer = prefab({
  ...popup('PropPurchaseLayer', buyPanel, [
    use(PropPurchaseLayer, {
      m_pUITextCount: part(Label, 'panel/count'),
      m_pUITextPrice: part(Label, 'panel/price'),
      picture: part(Sprite, 'panel/picture'),
    }),
  ]),
  ...overPanel,
});
