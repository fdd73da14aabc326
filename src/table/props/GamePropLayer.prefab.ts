/*
 * Builds the page on which a player picks a thing to throw. Boxes, toggles and pictures all follow
 * the order of props, because GamePropLayer takes a toggle's index as the number of the chosen
 * thing. The advice and the two send buttons share the lower edge; the component shows one or the
 * other, beginning with the advice.
 */
import { text, textButton } from '../../art';
import { textOn } from '../../art/colours';
import { amount } from '../../art/panels/pieces';
import { listRow } from '../../art/parts/rows';
import { prop } from '../../art/props/props';
import { PROP_PRICE, props } from '../../base/facts/props';
import { type NodeData, node, part, prefab, Toggle, to, use } from '../../engine';
import { drawerWidth } from '../../Public/panels/slides';
import { GamePropLayer } from './GamePropLayer';

const boxSize = [208, 118] as const;
/**
 * The string must equal one that onClickBtn compares with; another would just play the click.
 */
const click = (data: string) => to(GamePropLayer, 'onClickBtn', data);

/**
 * Two columns, filled row by row: even numbers left, odd ones right. Number 5 stands right at 2 *
 * 126 = 252 from the top. Steps of 216 and 126 leave 8 between boxes of 208 by 118.
 */
const box = (name: string, i: number): NodeData => ({
  name: `CheckBoxGift_${i}`,
  size: boxSize,
  align: { centerX: i % 2 ? 108 : -108, top: Math.floor(i / 2) * 126 },
  sprite: { picture: listRow() },
  components: [use(Toggle, { check: to(GamePropLayer, 'OnEventGift'), checkMark: node('mark') })],
  children: [
    { name: 'mark', size: boxSize, sprite: { picture: listRow('gold') } },
    { name: 'picture', pos: [-52, 0], size: [88, 88], sprite: { picture: prop(i)! } },
    text(name, 26, textOn.paper, { name: 'name', pos: [4, 17], anchor: [0, 0.5], style: { bold: true } }),
    amount('gold', { name: 'price', pos: [4, -17] }, 20, String(PROP_PRICE)),
  ],
});

/** The page with things to throw, in the card of a player at a table. */
export const gamePropLayer = prefab({
  name: 'GamePropLayer',
  size: [drawerWidth, 588],
  align: { left: 0, right: 0, top: 98, bottom: 34 },
  components: [
    use(GamePropLayer, {
      m_pCBGift: props.map((_, i) => part(Toggle, `CheckBoxGift_${i}`)),
      m_pBtnSend: node('ButtonSend'),
      m_pBtnSendAll: node('ButtonSendAll'),
      advice: node('advice'),
    }),
  ],
  children: [
    ...props.map(({ name }, i) => box(name, i)),
    text('选一样扔过去，全桌都看得见', 22, textOn.paperHint, {
      name: 'advice',
      align: { centerX: 0, bottom: 26 },
    }),
    textButton('jade', '赠送本桌', {
      name: 'ButtonSendAll',
      size: [204, 76],
      align: { left: 0, bottom: 0 },
      click: click('OnClickSendAll'),
    }),
    textButton('gold', '赠送', {
      name: 'ButtonSend',
      size: [204, 76],
      align: { right: 0, bottom: 0 },
      click: click('OnClickSend'),
    }),
  ],
});
