/*
 * Lays out the safe box panel: gold at hand on the left, gold in the safe on the right, and the
 * slider with its step buttons below. Nothing is computed here. Every control names a `BankLayer`
 * handler, and the buttons and the text field add a data string by which that handler tells them
 * apart.
 */
import { text, textButton, titledPanel, toolButton } from '../../art';
import { textOn } from '../../art/colours';
import { slider, textField } from '../../art/controlNodes';
import { coinHeap } from '../../art/lobby/goods';
import { vault } from '../../art/panels/vault';
import { EditBox, Label, type NodeData, node, part, prefab, Slider, to, use } from '../../engine';
import { slidePanel } from '../../Public/panels/slides';
import { BankLayer } from './BankLayer';

const [width, height] = [820, 584];
/**
 * Turns a distance from the panel's left edge into a position from its centre: 220 becomes 220 -
 * 410 = -190.
 */
const x = (fromLeft: number) => fromLeft - width / 2;
/**
 * Measures from the top edge downwards, while positions grow upwards: 130 becomes 292 - 130 = 162.
 */
const y = (fromTop: number) => height / 2 - fromTop;

/**
 * The string must be a key of the `acts` table in `BankLayer`; an unknown one only plays the
 * button sound.
 */
const click = (data: string) => to(BankLayer, 'OnClickEvent', data);
const entry = (data: string) => to(BankLayer, 'OnBodyGoldEvent', data);

const hint = (words: string, fromLeft: number, fromTop: number) =>
  text(words, 20, textOn.paperHint, { pos: [x(fromLeft), y(fromTop)] });

/** The gold at hand can be typed; the gold in the safe follows from it. */
const atHand: NodeData[] = [
  { pos: [x(220), y(130)], scale: 1.13, sprite: { picture: coinHeap(6) } },
  text('现金:', 28, textOn.paper, { pos: [x(56), y(252)], anchor: [0, 0.5], style: { bold: true } }),
  textField(236, {
    name: 'TextBody',
    pos: [x(252), y(252)],
    kind: 'amount',
    began: entry('GoldBegan'),
    changed: entry('GoldChange'),
    ended: entry('GoldEnd'),
  }),
  hint('*点击数字可自定义输入金额*', 220, 304),
];

/**
 * This side is a plain label, so it cannot be typed into. Its text is replaced as soon as the
 * amounts are drawn, and the box behind it is widened when the number needs more room.
 */
const inSafe: NodeData[] = [
  { pos: [x(600), y(132)], sprite: { picture: vault() } },
  {
    name: 'ImageBankBack',
    pos: [x(600), y(252)],
    size: [280, 60],
    children: [text('存款:0', 28, textOn.paper, { name: 'TextBank', style: { bold: true } })],
  },
];

const panel = titledPanel('保险箱', {
  name: 'ImagePopBack',
  pos: [0, -12],
  size: [width, height],
  close: click('Close'),
  children: [
    ...atHand,
    ...inSafe,
    toolButton('minus-bold', 'silk', {
      name: 'Get',
      pos: [x(86), y(362)],
      size: [60, 60],
      click: click('Get'),
    }),
    slider(540, { name: 'slider', pos: [0, y(362)], slide: to(BankLayer, 'OnEventSlider') }),
    toolButton('plus-bold', 'silk', {
      name: 'Save',
      pos: [x(734), y(362)],
      size: [60, 60],
      click: click('Save'),
    }),
    hint('1.左滑动为取出，右滑动为存入；', 410, 416),
    hint('2.通过“+”，“-”可以以10000为单位进行调节；', 410, 444),
    textButton('paper', '重 置', {
      name: 'Reset',
      pos: [x(290), y(514)],
      size: [220, 76],
      click: click('Reset'),
    }),
    textButton('gold', '确 定', { name: 'OK', pos: [x(530), y(514)], size: [220, 76], click: click('OK') }),
  ],
});

/**
 * The paths below follow the `name` values above, so renaming a node means changing its path too.
 * A press beside the panel sends `Space`, which hides it and keeps the planned transfer, whereas
 * `Close` also resets the plan.
 */
export const bankLayer = prefab(
  slidePanel('BankLayer', panel, {
    beside: click('Space'),
    from: 'place',
    components: [
      use(BankLayer, {
        m_pBankSlider: part(Slider, 'ImagePopBack/slider'),
        m_pTxtBody: part(EditBox, 'ImagePopBack/TextBody'),
        m_pTxtBank: part(Label, 'ImagePopBack/ImageBankBack/TextBank'),
        ImageBankBack: node('ImagePopBack/ImageBankBack'),
      }),
    ],
  }),
);
