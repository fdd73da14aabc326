/*
 * Builds the panel in which a player picks one of two ways to pay for the product in hand. Both
 * buttons, the closing cross and a touch beside the panel reach the same handler of PayTypeNode
 * and differ only in the string they send along. The picture and both texts start empty and get
 * their content when PayTypeNode is shown.
 */
import { text, textButton, titledPanel } from '../../art';
import { colour, textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { type ComponentClass, Label, part, prefab, Sprite, to, use } from '../../engine';
import { slidePanel } from '../panels/slides';
import type { PayScreen } from './PayScreen';
import { PayTypeNode } from './PayTypeNode';

const click = (data: string) => to(PayTypeNode, 'onClickBtn', data);

/**
 * Anchored at its left edge, so a longer text grows to the right, away from the picture.
 */
const line = (name: string, y: number, paint: string) =>
  text('', 28, paint, { name, pos: [-18, y], anchor: [0, 0.5], style: { bold: true } });

/**
 * The words serve as caption, node name and the string sent on a touch. PayTypeNode looks that
 * string up in its table, so a caption changed here alone would make the button close the panel
 * instead of ordering.
 */
const way = (kind: 'jade' | 'blue', words: string, icon: IconName, y: number) =>
  textButton(kind, words, { name: words, icon, pos: [0, y], size: [400, 80], click: click(words) });

const panel = titledPanel('充值方式', {
  name: 'panel',
  pos: [0, -12],
  size: [560, 380],
  close: click('关闭'),
  children: [
    { name: 'picture', pos: [-80, 86], scale: 0.64, sprite: {} },
    line('content', 102, textOn.paper),
    line('price', 66, colour.red500),
    way('jade', '微信支付', 'chat-circle-dots-fill', -16),
    way('blue', '支付宝支付', 'wallet-fill', -112),
  ],
});

/** A child of the screen that sells. */
export const payTypeNode = (screen: ComponentClass<PayScreen>) =>
  prefab(
    slidePanel('PayTypeNode', panel, {
      beside: click('关闭'),
      isSecond: true,
      from: 'place',
      components: [
        use(PayTypeNode, {
          picture: part(Sprite, 'panel/picture'),
          content: part(Label, 'panel/content'),
          price: part(Label, 'panel/price'),
          screen: part(screen, '..'),
        }),
      ],
    }),
  );
