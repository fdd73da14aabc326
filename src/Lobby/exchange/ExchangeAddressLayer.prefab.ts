/*
 * Lays out the address form: six labelled boxes in four rows, a hidden confirm button, and a strip
 * of notes below. Positions are written from the page's top left corner and converted to its
 * centre. Typing in a box calls OnEditeChangeText, which brings up the button, and the button
 * calls OnBtnConfirm.
 */
import { text, textButton } from '../../art';
import { textOn } from '../../art/colours';
import { textField } from '../../art/controlNodes';
import { listRow } from '../../art/parts/rows';
import { EditBox, type NodeData, node, part, prefab, to, use } from '../../engine';
import { pageSize } from '../../Public/panels/frames';
import { ExchangeAddressLayer } from './ExchangeAddressLayer';

const x = (fromLeft: number) => fromLeft - pageSize[0] / 2;
/**
 * The vertical axis points up from the centre, so a distance from the top is subtracted from half
 * the height.
 */
const y = (fromTop: number) => pageSize[1] / 2 - fromTop;
/**
 * Rows lie 78 apart: row 0 is 34 below the top, row 3 is 268.
 */
const line = (row: number) => y(34 + row * 78);

/**
 * The label ends at left + 84 and the box starts at left + 100. In the second column, 452, the
 * default box runs from 552 to 876; the address box, 776 wide from 100, ends at 876 too.
 */
const field = (name: string, words: string, left: number, row: number, width = 324): NodeData[] => [
  text(words, 26, textOn.paperSecond, {
    pos: [x(left + 84), line(row)],
    anchor: [1, 0.5],
    style: { bold: true },
  }),
  textField(width, {
    name,
    pos: [x(left + 100 + width / 2), line(row)],
    changed: to(ExchangeAddressLayer, 'OnEditeChangeText'),
  }),
];

const notes = [
  '1.商品收货地址以兑换时的为准，请兑换前确保地址正确。兑换2个工作日内发放。',
  '2.商品价格可能会随商家邮费政策调整而波动。',
  '3.如果商品缺货等不可控因素,平台有权更换同等价值商品,或者返现。',
];

export const exchangeAddressLayer = prefab({
  name: 'ExchangeAddressLayer',
  active: false,
  size: pageSize,
  components: [
    use(ExchangeAddressLayer, {
      m_pTextFieldSF: part(EditBox, 'sf'),
      m_pTextFieldCS: part(EditBox, 'cs'),
      m_pTextFieldDZ: part(EditBox, 'dz'),
      m_pTextFieldXM: part(EditBox, 'xm'),
      m_pTextFieldQQ: part(EditBox, 'qq'),
      m_pTextFieldSJ: part(EditBox, 'sj'),
      m_pBtnOK: node('ok'),
    }),
  ],
  children: [
    ...field('sf', '省份:', 0, 0),
    ...field('cs', '城市:', 452, 0),
    ...field('dz', '地址:', 0, 1, 776),
    ...field('xm', '姓名:', 0, 2),
    ...field('sj', '手机:', 452, 2),
    ...field('qq', 'QQ:', 0, 3),
    textButton('gold', '确定', {
      name: 'ok',
      active: false,
      pos: [x(714), y(270)],
      size: [324, 72],
      click: to(ExchangeAddressLayer, 'OnBtnConfirm'),
    }),
    {
      name: 'notes',
      pos: [0, y(427)],
      size: [pageSize[0], 202],
      sprite: { picture: listRow() },
      children: [
        text('兑换说明：', 22, textOn.paper, { pos: [-416, 69], anchor: [0, 0.5], style: { bold: true } }),
        ...notes.map((words, i) =>
          text(words, 22, textOn.paperSecond, { pos: [-416, 25 - i * 42], anchor: [0, 0.5] }),
        ),
      ],
    },
  ],
});
