/*
 * Holds the components behind the falling ball, the prize popup and the rows of past prizes. Twist
 * picks a colour and plays the ball's clip; Prizes fills the popup, makes it active and plays the
 * clip of its background. Both reach the animation through a clip getter, since the player sits on
 * the node of a part and is not a field here.
 */
import {
  AnimationPlayer,
  Component,
  type DigitLabel,
  type Label,
  type Node,
  repeatForever,
  rotateBy,
  type Sprite,
} from '../engine';
import { Popup } from '../Public/Popup';
import { AudioUtils314 } from './AudioUtils314';
import { ballPicture, prizePicture } from './art/atlas314';
import { AwardTypeEnum } from './common/GameMessage314';

/** The ball that falls into the door after a twist. Its colour is random. */
export class BallDownNode extends Component {
  static override id = 'BallDownNode';
  m_pAniBall!: Sprite;

  get clip() {
    return this.m_pAniBall.node.getComponent(AnimationPlayer)!;
  }

  changeBallColor(index: number) {
    // An index without a picture keeps the present ball.
    this.m_pAniBall.picture = ballPicture(index) ?? this.m_pAniBall.picture;
  }
}

/** Shows what was won, until the player has seen it. */
export class GetAwardNode extends Component {
  static override id = 'GetAwardNode';
  m_pFontAward!: DigitLabel;
  m_pImageAward!: Sprite;
  m_pAniBg!: Node;
  rays!: Node;

  get clip() {
    return this.m_pAniBg.getComponent(AnimationPlayer)!;
  }

  SetAwardInfo(type: number, amount: number) {
    const picture = prizePicture(type);
    // For a type without a picture the text is blank, so no number stands beside a picture left
    // from an earlier prize.
    if (picture) this.m_pImageAward.picture = picture;
    const sign = type === AwardTypeEnum.Award_Vip ? 'VIP' : 'x';
    this.m_pFontAward.text = picture ? `${sign}${amount}` : '';
  }

  OnClickConfirm() {
    AudioUtils314.playBtnClick();
    this.part(Popup).close();
  }

  override onEnable() {
    // One turn takes 24 s and repeats until onDisable stops it, so that a new opening does not add
    // a second rotation.
    this.rays.runAction(repeatForever(rotateBy(24, 360)));
  }

  override onDisable() {
    this.rays.stopAllActions();
  }
}

/** A prize of the past. */
export class RecordAwardNode extends Component {
  static override id = 'RecordAwardNode';
  m_pTextRecod!: Label;
  m_pTextRecodEx!: Label;

  SetTextRecod(time: string, description: string) {
    this.m_pTextRecod.text = time;
    this.m_pTextRecodEx.text = description;
  }
}
