/*
 * Fills the profile panel from the shared user record and sends its button presses to other
 * panels. `show` opens the popup without writing any text; the values are drawn by `Update`, which
 * runs on a gold message, on the certificate layer's `certified` event, or when called from
 * outside. A new face has a shorter path through `OnFaceChange`, which `Update` also ends with.
 * The two message observers last only while the component is enabled, so a change posted while it
 * is disabled does not redraw the panel.
 */
import { valuePaper } from '../../art/lobby/goods';
import { g_the_global_data, MSG_UPDATE_SELF_FACE, MSG_UPDATE_SELF_GOLD } from '../../base/class_global_data';
import { get_exp_level, get_gold_level, struct_level_data } from '../../base/facts/levels';
import { UR_REALNAME, USER_RIGHT_BINDMOBILE, USER_RIGHT_VISITOR } from '../../base/lobby_define';
import { NotificationCenter } from '../../base/NotificationCenter';
import { maskedPhone } from '../../base/tools/characters';
import { Component, type Label, type Node, type ProgressBar, type Sprite } from '../../engine';
import type { CertificateLayer } from '../../Public/identity/CertificateLayer';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import type { PlayerPicture } from '../../Public/panels/PlayerPicture';
import { isAndroid, isIOS } from '../../platform/profile';
import { lobbyAbove } from '../lobbyAbove';
import { PictureChoice } from './PictureChoice';

/** The user's profile: picture, level, gold, membership and account. */
export class UserInfoLayer extends Component {
  static override id = 'UserInfoLayer';
  m_pTxtID!: Label;
  m_pTxtAccount!: Label;
  m_pTxtNickName!: Label;
  m_pTxtGender!: Label;
  m_pTxtGold!: Label;
  m_pTxtExpName!: Label;
  m_pTxtMobile!: Label;
  m_pTxtVip!: Label;
  /** The button with which guests complete their account. */
  m_pBtnEditNick!: Node;
  m_pTxtLevel!: Label;
  m_pTxtLevelName!: Label;
  m_pLBLevel!: ProgressBar;
  m_pImgHead!: PlayerPicture;
  m_pImgVip!: Sprite;
  m_pBtnCertifitate!: Node;
  m_pImgPass!: Node;
  m_pCertificateLayer!: CertificateLayer;
  ButtonAddGold!: Node;
  ButtonVip!: Node;

  /**
   * The keys must match the data strings that the buttons send. The lobby's panels are looked up
   * at the press, not at construction, so a missing lobby or panel makes the press do nothing.
   */
  private readonly acts: Readonly<Record<string, () => void>> = {
    return: () => this.leave(),
    OnClickUpload: () => this.part(PictureChoice).open(),
    OnClickCertificate: () => this.m_pCertificateLayer.ShowLayer(true),
    shop: () => lobbyAbove(this)?.m_pShopLayer?.show(),
    edit: () => lobbyAbove(this)?.m_pSetLayer?.ShowLayer(true),
  };

  show() {
    // Both purchase buttons are hidden on hosts other than Android and iOS, such as the mini game.
    this.ButtonAddGold.active = this.ButtonVip.active = isAndroid() || isIOS();
    this.part(Popup).open();
  }

  onClick(_button: unknown, data: string) {
    LobbyAudioUtils.playMusic('button');
    this.acts[data]?.();
  }

  override onLoad() {
    // This listener is tied to loading, not to enabling, so it stays through disabling, unlike the
    // observers below.
    this.m_pCertificateLayer.node.on('certified', this.Update, this);
  }

  override onEnable() {
    const lobby = lobbyAbove(this);
    if (lobby) this.m_pCertificateLayer.setTipNode(lobby.m_pTIpNodeComponent);
    NotificationCenter.addObserver(MSG_UPDATE_SELF_FACE, this, this.OnFaceChange);
    NotificationCenter.addObserver(MSG_UPDATE_SELF_GOLD, this, this.Update);
  }

  override onDisable() {
    // Undoes `onEnable` message by message; without it, a disabled panel would still be called,
    // and enabling again would register it anew.
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_FACE, this);
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_GOLD, this);
  }

  Update() {
    const user = g_the_global_data._the_user_data;
    // Rights are bits in one number, so several can be held at once and each is tested by itself.
    const has = (right: number) => (user._int_user_right & right) !== 0;
    this.m_pTxtID.text = `编号：${user._int_user_id}`;
    this.m_pTxtAccount.text = user._str_account;
    this.m_pTxtNickName.text = user._str_nick_name_utf8;
    // Zero reads as female and every other value as male.
    this.m_pTxtGender.text = user._int_sex === 0 ? '女' : '男';
    // The number appears only if the right is held and the string is not empty; a stored number
    // without the right still reads as not bound.
    this.m_pTxtMobile.text =
      has(USER_RIGHT_BINDMOBILE) && user._str_mobile ? maskedPhone(user._str_mobile) : '未绑定';
    this.m_pBtnEditNick.active = has(USER_RIGHT_VISITOR);
    this.m_pImgPass.active = has(UR_REALNAME);
    this.m_pBtnCertifitate.active = !has(UR_REALNAME);
    this.showMembership(user._int_pay);
    this.showLevels(user._int_experience, user._long_gold);
    this.OnFaceChange();
  }

  OnFaceChange() {
    const user = g_the_global_data._the_user_data;
    this.m_pImgHead.show({
      userid: user._int_user_id,
      faceid: user._int_face_id,
      right: user._int_user_right,
      sex: user._int_sex,
    });
  }

  private showMembership(level: number) {
    const isMember = level > 0;
    // Level 0 draws the badge without a label and dims it to 120 of 255; level 3 gives `VIP3` at
    // full opacity.
    this.m_pImgVip.picture = valuePaper('member', isMember ? `VIP${level}` : undefined);
    this.m_pImgVip.node.opacity = isMember ? 255 : 120;
    this.m_pTxtVip.text = isMember ? `${level}级` : '充值任意金额开通';
  }

  private showLevels(experience: number, gold: number) {
    const [skill, wealth] = [new struct_level_data(), new struct_level_data()];
    // Both lookups write their result into the object passed in, so each needs an object of its
    // own.
    get_exp_level(experience, skill);
    get_gold_level(gold, wealth);
    const { min = 0, max = 0 } = wealth;
    this.m_pTxtGold.text = gold;
    this.m_pTxtExpName.text = `LV${skill.level}`;
    this.m_pTxtLevel.text = `${gold}/${max}`;
    this.m_pTxtLevelName.text = `${wealth.name}（${wealth.level}级）`;
    // With a range from 1000 to 5000, 2000 gold gives 1000 / 4000 = 0.25. A range without width,
    // as at a level whose limits are equal or absent, shows a full bar instead of dividing by
    // zero.
    this.m_pLBLevel.progress = max > min ? (gold - min) / (max - min) : 1;
  }

  private leave() {
    const lobby = lobbyAbove(this);
    // Choosing a picture can leave this flag at `STAY`; leaving the profile clears it, so the
    // lobby does not go on waiting.
    if (lobby) lobby.reloadFlag = 0;
    this.part(Popup).close();
  }
}
