/*
 * Animates a gift on nodes that are used again for the next one, so each run first resets what the
 * last one left.
 */
import {
  Component,
  call,
  type DigitLabel,
  delay,
  easeOut,
  fadeIn,
  fadeOut,
  type Node,
  rotateBy,
  scaleTo,
  sequence,
} from '../../../engine';

/** Shows the gift of a player at the table for a moment. */
export abstract class GiftPopup extends Component {
  m_pImgLight!: Node;
  m_pImgGift!: Node;
  m_pBMFontGift!: DigitLabel;

  ShowGetGift(amount: number) {
    if (amount <= 0) return;
    const { node, m_pImgLight: light, m_pImgGift: gift, m_pBMFontGift: label } = this;
    const leave = call(() => {
      node.active = false;
    });
    // Otherwise the `leave` of an earlier gift could hide this one too soon.
    for (const one of [node, light, gift, label.node]) one.stopAllActions();
    label.text = `+${amount}`;
    node.active = true;
    node.opacity = 255;
    gift.scale = label.node.opacity = 0;
    light.runAction(rotateBy(5, 360));
    gift.runAction(scaleTo(1, 1).eased(easeOut));
    label.node.runAction(fadeIn(2));
    // Gone after 3 + 1 seconds, while the light's turn of 5 is still under way.
    node.runAction(sequence(delay(3), fadeOut(1), leave));
  }
}
