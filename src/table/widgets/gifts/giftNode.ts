import { digits } from '../../../art/digits';
import { valuePaper } from '../../../art/lobby/goods';
import { glow } from '../../../art/parts/plates';
import { type ComponentClass, DigitLabel, type NodeData, node, part, use } from '../../../engine';
import type { GiftPopup } from './GiftPopup';

/** Gift vouchers in a turning light. The scene puts the node at the seat of the player who gets them. */
export const giftNode = (type: ComponentClass<GiftPopup>, name: string): NodeData => ({
  name,
  components: [
    use(type, {
      m_pImgLight: node('light'),
      m_pImgGift: node('gift'),
      m_pBMFontGift: part(DigitLabel, 'amount'),
    }),
  ],
  children: [
    { name: 'light', size: [84, 84], sprite: { picture: glow('turn') } },
    { name: 'gift', sprite: { picture: valuePaper('voucher') } },
    { name: 'amount', pos: [0, -62], components: [use(DigitLabel, { digits: digits('gain') })] },
  ],
});
