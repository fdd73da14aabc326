/*
 * Builds the popup that shows a prize large until the player confirms it. The picture and the
 * amount are left empty for GetAwardNode to fill in. Rays, sun, words and prize share one node, so
 * a single clip scales them together, while the button stands outside and keeps its size.
 */
import { textButton } from '../../art';
import { digits } from '../../art/digits';
import { word } from '../../art/marks/words';
import {
  AnimationPlayer,
  Button,
  DigitLabel,
  easeOut,
  type NodeData,
  node,
  part,
  Sprite,
  scaleTo,
  sequence,
  to,
  use,
} from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import { popup } from '../../Public/popupNodes';
import { prizeRays, prizeSun } from '../art/prizeSun';
import { GetAwardNode } from '../widgets';

const numbers = digits('gain');

/**
 * The clip begins by setting the scale to 0.6, so that a second prize grows from there too. The
 * rays come before the sun, to lie under it, and have the same centre.
 */
const prize: NodeData = {
  name: 'bg',
  components: [
    use(AnimationPlayer, {
      clips: { bgScale: () => sequence(scaleTo(0, 0.6), scaleTo(0.25, 1).eased(easeOut)) },
    }),
  ],
  children: [
    { name: 'rays', pos: [0, 20], sprite: { picture: prizeRays() } },
    { pos: [0, 20], sprite: { picture: prizeSun() } },
    { pos: [0, 196], scale: 0.8, sprite: { picture: word('恭喜获得', 'won') } },
    { name: 'picture', pos: [0, 50], scale: 1.7, sprite: { fit: true } },
    {
      name: 'amount',
      pos: [0, -88],
      scale: 1.5,
      // It also needs letters, because a membership is shown by its name.
      components: [use(DigitLabel, { digits: (sign) => numbers(sign) ?? word(sign, 'gain') })],
    },
  ],
};

/**
 * The paths start at the root of the popup, so renaming or moving a child means changing them as
 * well. The confirm button is also named as the way back.
 */
export const getAwardNode = popup(
  'GetAwardNode',
  {
    name: 'panel',
    align: { centerX: 0, centerY: 10 },
    children: [
      prize,
      textButton('gold', '确定', {
        name: 'Button_confirm',
        pos: [0, -226],
        size: [240, 76],
        click: to(GetAwardNode, 'OnClickConfirm'),
      }),
    ],
  },
  [
    use(GetAwardNode, {
      m_pAniBg: node('panel/bg'),
      rays: node('panel/bg/rays'),
      m_pImageAward: part(Sprite, 'panel/bg/picture'),
      m_pFontAward: part(DigitLabel, 'panel/bg/amount'),
    }),
  ],
  { z: Z_ORDER.result, back: [part(Button, 'panel/Button_confirm')] },
);
