/*
 * Shows a positive amount by growing and fading in while the light turns, then fades out and
 * deactivates its node after 2.5 seconds.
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
  repeatForever,
  rotateBy,
  scaleTo,
  sequence,
  spawn,
} from '../../engine';

/** Tells the table what a player has been given, and leaves again. */
export abstract class GiftPopup extends Component {
  m_pImgLight!: Node;
  m_pImgGift!: Node;
  m_pBMFontGift!: DigitLabel;

  ShowGetGift(amount: number): void {
    // Zero or less changes nothing, even if an earlier gift is still showing.
    if (amount <= 0) return;
    const { node, m_pImgLight: light } = this;
    const leave = call(() => {
      node.active = false;
    });
    this.m_pBMFontGift.text = `+${amount}`;
    node.active = true;
    // Otherwise the `leave` of an earlier gift would hide this one too soon.
    node.stopAllActions();
    light.stopAllActions();
    node.opacity = 0;
    node.scale = 0.6;
    light.runAction(repeatForever(rotateBy(6, 360)));
    const come = spawn(fadeIn(0.2), scaleTo(0.2, 1).eased(easeOut));
    node.runAction(sequence(come, delay(2), fadeOut(0.3), leave));
  }
}
