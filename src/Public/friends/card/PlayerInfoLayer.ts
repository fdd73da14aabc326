/*
 * Shows one player's data on the card and passes what the user does there to the centre. SetValue
 * fills the whole page and records whose data it is; later updates name a user and are dropped if
 * that is someone else. A judgement takes two steps: judge remembers and sends it, and UpdateCharm
 * changes the number shown once it has been accepted.
 */
import { NotifyType } from '../../../base/class_global_data';
import { OP_DISLIKE, OP_LIKE } from '../../../base/facts/friendCodes';
import { presents } from '../../../base/facts/presents';
import { loadTexture } from '../../../base/screen';
import {
  type Button,
  Component,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
} from '../../../engine';
import type { PlayerPicture } from '../../panels/PlayerPicture';
import { writeClipped } from '../../panels/writeClipped';
import { click, tellCentre, wish } from '../centre';
import { isOwnId } from '../friendBook';

/** No present has been given yet. */
const NONE = -1;

/**
 * The part of the card that enlarge needs. FriendInfoLayer passes itself in from its onLoad.
 */
interface CardOwner {
  m_pImgTouMingBack: Node;
}

/** The first page of a player's card: name, money, and the buttons for presents and judgements. */
export class PlayerInfoLayer extends Component {
  static override id = 'PlayerInfoLayer';
  m_pImgHeadSmall!: PlayerPicture;
  /** The picture once more, enlarged over the whole screen. */
  m_pImgHeadBig!: Node;
  enlarged!: PlayerPicture;
  m_pLBLevel!: ProgressBar;
  /** The present that was given last. */
  m_pImgPresent!: Sprite;
  m_pTxtPresent!: Label;
  m_pBtnAddFriend!: Button;
  m_pTxtName!: Label;
  m_pTxtPlayerWords!: Label;
  m_pTxtExp!: Label;
  m_pTxtGoldLevel!: Label;
  m_pTxtGold!: Label;
  m_pTxtDiamond!: Label;
  m_pTxtIP!: Label;
  m_pTxtCharm!: Label;

  /**
   * Stays 0 until the first SetValue. FriendInfoLayer compares it with the player it asked for, to
   * decide whether the data on this page may be shown.
   */
  m_iNumid = 0;
  m_strUserName = '';
  m_iFaceid = 0;
  m_iPresentID = NONE;
  /** The last judgement that was sent about the player on the card. */
  m_iOpcode = -1;
  m_iUright = 0;
  m_iPay = 0;
  m_iGold = 0;
  m_iGift = 0;
  m_iDiamond = 0;
  m_strCity = '';
  m_pSrc: CardOwner | null = null;

  SetSourcePtr(owner: CardOwner) {
    this.m_pSrc = owner;
  }

  SetValue(
    user: number,
    nickname: string,
    signature: string,
    face: number,
    rights: number,
    pay: number,
    gold: number,
    gifts: number,
    charm: number,
    level: number,
    isFriend: boolean,
    goldLevel: number,
    progress: number,
    present: number,
    diamonds: number,
    address: string,
    city: string,
  ) {
    // Has to come before tellFriendship below, which ignores any user but this one.
    this.m_iNumid = user;
    this.m_strUserName = nickname;
    this.m_iFaceid = face;
    this.m_iUright = rights;
    this.m_iPay = pay;
    this.m_iGold = gold;
    this.m_iGift = gifts;
    this.m_strCity = city;
    // Forgets a judgement about the previous player, so that UpdateCharm does not add it to the
    // new player's charm.
    this.m_iOpcode = -1;
    for (const picture of [this.m_pImgHeadSmall, this.enlarged]) {
      picture.show({ userid: user, faceid: face, right: rights, pay });
    }
    writeClipped(this.m_pTxtName, nickname, 170);
    this.m_pTxtPlayerWords.text = signature || ' ';
    this.m_pTxtExp.text = `LV${level}`;
    this.m_pTxtGoldLevel.text = `${goldLevel}级`;
    this.m_pLBLevel.progress = progress;
    this.m_pTxtGold.text = gold;
    this.m_pTxtCharm.text = charm;
    this.m_pTxtIP.text = address;
    // Hides the whole line, caption included, when the address is empty.
    this.m_pTxtIP.node.parent!.active = address !== '';
    this.tellFriendship(user, isFriend);
    this.m_iPresentID = NONE;
    this.showPresent(present);
    this.showDiamonds(diamonds);
  }

  /** Counts the judgement that the server has taken. */
  UpdateCharm() {
    // An opcode that is neither of the two, such as the -1 set by SetValue, counts as 0 and leaves
    // the charm as it is.
    const change = { [OP_LIKE]: 1, [OP_DISLIKE]: -1 }[this.m_iOpcode] ?? 0;
    // The charm is kept nowhere but in the label, so it is read back from there. Without Number, a
    // like on '12' would give '121' instead of 13.
    this.m_pTxtCharm.text = Number(this.m_pTxtCharm.text) + change;
  }

  UpdatePresent(user: number, present: number, diamonds: number) {
    if (user !== this.m_iNumid) return;
    // Here NONE means that the present stays as shown and the diamonds alone change. SetValue, in
    // contrast, hands NONE on to showPresent to clear the picture of an earlier player.
    if (present !== NONE) this.showPresent(present);
    this.showDiamonds(diamonds);
  }

  /** Follows a friendship that begins or ends while the card is open. */
  tellFriendship(user: number, isFriend: boolean) {
    // The button is hidden for friends and on the user's own card.
    if (user === this.m_iNumid) this.m_pBtnAddFriend.node.active = !isFriend && !isOwnId(user);
  }

  onClickBtn(_sender: unknown, data: string) {
    click();
    const acts: Record<string, () => void> = {
      OnBtnAddFriend: () => tellCentre(NotifyType.FRIENDINFOLAYERONBTNADDFRIEND, this),
      OnBtnNeedPay: () => tellCentre(NotifyType.FRIENDINFOLAYERONBTNNEEDPAY, this),
      OnBtnLike: () => this.judge(OP_LIKE, NotifyType.FRIENDINFOLAYERONBTNLIKE),
      OnBtnDislike: () => this.judge(OP_DISLIKE, NotifyType.FRIENDINFOLAYERONBTNDISLIKE),
      OnBtnClickHead: () => this.enlarge(),
      // Scripts may pass these; the card has no such buttons.
      OnBtnChat: () => tellCentre(NotifyType.FRIENDINFOLAYERONBTNCHAT, this),
      OnBtnSearchPay: () => tellCentre(NotifyType.FRIENDINFOLAYERONBTNNEEDPAY, this),
    };
    acts[data]?.();
  }

  /**
   * The opcode is stored before sending, because UpdateCharm gets no argument and reads it from
   * the field.
   */
  private judge(opcode: number, action: NotifyType) {
    this.m_iOpcode = opcode;
    tellCentre(action, wish({ userid: this.m_iNumid, opcode }));
  }

  /**
   * Closing is done by the owner: its onClickBtn hides the picture and the ground again.
   */
  private enlarge() {
    this.m_pImgHeadBig.active = true;
    if (this.m_pSrc) this.m_pSrc.m_pImgTouMingBack.active = true;
  }

  /**
   * The picture is chosen by id, so 3 loads 'textures/lobby/friend/3', and NONE has a picture of
   * its own. The name comes from a table; NONE, or an id without an entry, gets the words for no
   * present.
   */
  private showPresent(present: number) {
    this.m_iPresentID = present;
    loadTexture(this.m_pImgPresent, true, `textures/lobby/friend/${present === NONE ? 'hdnoliwu' : present}`);
    this.m_pTxtPresent.text = presents[present]?.name ?? '还没有礼物';
  }

  private showDiamonds(diamonds: number) {
    this.m_iDiamond = diamonds;
    this.m_pTxtDiamond.text = diamonds;
  }
}
