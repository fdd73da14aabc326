import { g_config } from '../../base/class_config';
import {
  GLOBAL_MAX_GAME_VERSION,
  g_the_global_data,
  MSG_MUSIC_VOLUME_UPDATE,
  SCENE_GAME,
} from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import { USER_RIGHT_BINDMOBILE } from '../../base/lobby_define';
import { changeAccount } from '../../base/logon/returnToLogon';
import { NotificationCenter } from '../../base/NotificationCenter';
import { hasCustomerService, openCustomerService } from '../../base/tools/customerService';
import {
  Button,
  Component,
  type Label,
  type Layout,
  type Node,
  type Slider,
  type Toggle,
} from '../../engine';
import { isAndroid, isWeChatGame } from '../../platform/profile';
import { Popup } from '../Popup';
import { ask, tell } from '../speech';
import type { ContentServiceLayer } from '../terms/ContentServiceLayer';
import type { SoftwareCopyrightLayer } from '../terms/SoftwareCopyrightLayer';
import type { BindMobileLayer } from './BindMobileLayer';
import type { FindPwdLayer } from './FindPwdLayer';
import type { InfoEditLayer } from './InfoEditLayer';
import { MessengerBinding } from './MessengerBinding';
import { SettingAudioUtils } from './SettingAudioUtils';

/** What the panel has above and below its buttons. */
const above = 412;
/** Seconds until a phone form that must be filled in covers the settings. */
const MOMENT = 0.5;

/** The settings of lobby and tables: volumes, speech, and everything about the account. */
export class SettingLayer extends Component {
  static override id = 'SettingLayer';
  m_pImgInfoBack!: Node;
  /** The buttons that are offered here. */
  actions!: Layout;
  m_pSlMusic!: Slider;
  m_pSlEffect!: Slider;
  music!: Label;
  effects!: Label;
  m_pCBNormal!: Toggle;
  m_pCBSiChuan!: Toggle;
  TextSiChuan!: Label;
  Text_Version!: Label;
  /** Edits the profile; in the mini game it sets the password. */
  Button_changeinfo!: Node;
  TextNormal!: Label;
  m_pBtnBindMobile!: Node;
  m_pTxtBindMobile!: Label;
  /** Shows that binding a phone brings a reward. */
  m_pImgAward!: Node;
  m_pBtnKefu!: Node;
  m_pTouchSwitchBtn!: Node;
  m_pInfoEditLayer!: InfoEditLayer;
  m_pBindMobileLayer!: BindMobileLayer;
  m_pFindPwdComponent!: FindPwdLayer;
  m_pContentServiceLayer!: ContentServiceLayer;
  m_pSoftwareCopyrightLayer!: SoftwareCopyrightLayer;
  /** Decides whether a web page may take the place of the game; by default it may. */
  beforePage?: (goOn: () => void) => void;
  /** When the button for another account was touched last, in milliseconds. */
  m_nTouchBtnOKTick = 0;

  private readonly acts: Readonly<Record<string, () => void>> = {
    Space: () => this.leave(),
    SwitchAccount: () => this.switchAccount(),
    EditInfo: () => this.editInfo(),
    SetPass: () => this.m_pFindPwdComponent.ShowLayer(),
    BindMobile: () => this.OnBtnBindMobile(),
    BindWeixin: () => this.part(MessengerBinding).OnBtnBindWeixin(),
    kefu: () => openCustomerService(this.beforePage),
    SoftVersion: () => this.m_pSoftwareCopyrightLayer.ShowLayer(true),
    SoftService: () => this.m_pContentServiceLayer.ShowLayer(true, 1),
    SoftPrivacy: () => this.m_pContentServiceLayer.ShowLayer(true, 2),
  };

  override onLoad() {
    const isUnderReview = g_the_global_data.get_version() > g_the_global_data.get_business_version();
    this.m_pTouchSwitchBtn.active = !(isUnderReview && isAndroid());
    this.m_pBtnKefu.active = hasCustomerService();
    this.m_pTouchSwitchBtn.on('touchstart', this.noteTouch, this);
    this.m_pBindMobileLayer.node.on('bound', this.showPhone, this);
    this.TextSiChuan.text = g_config.m_strLocal;
    this.TextNormal.text = isWeChatGame() ? '设置密码' : '编辑资料';
    this.UpdateVolume();
  }

  override onEnable() {
    this.showPhone();
  }

  /**
   * Opens or closes the settings. With `toBindPhone` they lead to the phone form, which
   * cannot be closed then.
   */
  ShowLayer(show: boolean, toBindPhone = false) {
    if (!show) {
      this.part(Popup).close();
      NotificationCenter.postNotification(MSG_MUSIC_VOLUME_UPDATE);
      return;
    }
    this.part(Popup).open();
    if (g_the_global_data.get_curr_scene() === SCENE_GAME) this.keepToTable();
    this.actions.updateLayout();
    this.m_pImgInfoBack.height = above + this.actions.node.height;
    if (toBindPhone) this.after(MOMENT, () => this.m_pBindMobileLayer.ShowLayer(true));
  }

  OnClickEvent(_button: unknown, data: string) {
    SettingAudioUtils.playMusic('click');
    this.acts[data]?.();
  }

  // Sound

  UpdateVolume() {
    const { m_pSlMusic, m_pSlEffect, m_pCBNormal, m_pCBSiChuan } = this;
    m_pSlMusic.progress = g_the_global_data.get_music_volume();
    m_pSlEffect.progress = g_the_global_data.get_effects_volume();
    (g_the_global_data.get_dub() === 0 ? m_pCBNormal : m_pCBSiChuan).isChecked = true;
    this.showShares();
    const version = g_the_global_data.get_version();
    this.Text_Version.text = `版本:${version}${g_the_global_data.get_game_sub_version()}`;
    this.Text_Version.node.active = version < GLOBAL_MAX_GAME_VERSION;
  }

  /** Tables go on playing at the new volume. */
  OnEventSliderMusic({ progress }: Slider) {
    g_the_global_data.set_music_volume(progress);
    this.showShares();
    NotificationCenter.postNotification(MSG_MUSIC_VOLUME_UPDATE);
  }

  OnEventSliderEffect({ progress }: Slider) {
    g_the_global_data.set_effects_volume(progress);
    this.showShares();
  }

  OnEventToggleVoice() {
    g_the_global_data.set_dub(this.m_pCBNormal.isChecked ? 0 : 1);
    SettingAudioUtils.playMusic('click');
  }

  private showShares() {
    this.music.text = `${Math.round(this.m_pSlMusic.progress * 100)}%`;
    this.effects.text = `${Math.round(this.m_pSlEffect.progress * 100)}%`;
  }

  private leave() {
    this.ShowLayer(false);
    g_the_global_data.save();
  }

  /** Keeps what was chosen in open settings as if they had been closed. Called when the player is led away from them. */
  keep() {
    if (this.part(Popup).isOpen) g_the_global_data.save();
  }

  // The account

  OnBtnBindMobile() {
    this.m_pBindMobileLayer.ShowLayer();
  }

  OnBtnSwitchUser() {
    changeAccount();
  }

  private get hasPhone() {
    return (g_the_global_data._the_user_data._int_user_right & USER_RIGHT_BINDMOBILE) !== 0;
  }

  private showPhone() {
    const { hasPhone, m_pBtnBindMobile: button, m_pTxtBindMobile: words } = this;
    words.text = hasPhone ? '已绑定' : '绑定手机';
    if (hasPhone) words.node.x = 0;
    button.child('icon').active = this.m_pImgAward.active = !hasPhone;
    button.getComponent(Button)!.interactable = !hasPhone;
  }

  /** Hides the buttons that would lead away from a table. */
  private keepToTable() {
    this.m_pBtnBindMobile.active = this.m_pTouchSwitchBtn.active = false;
    if (isWeChatGame()) this.Button_changeinfo.active = this.hasPhone;
  }

  private editInfo() {
    if (!isWeChatGame()) this.m_pInfoEditLayer.ShowLayer(true);
    else if (this.hasPhone) this.m_pFindPwdComponent.ShowLayer();
    else ask('您还未绑定手机号，是否立即绑定？', () => this.OnBtnBindMobile());
  }

  private noteTouch() {
    this.m_nTouchBtnOKTick = class_tools.get_current_time();
  }

  /**
   * Asks for another account. If the button was held long enough, a tester's client changes
   * to the test servers.
   */
  private switchAccount() {
    const held = class_tools.get_current_time() - this.m_nTouchBtnOKTick;
    if (held < g_the_global_data._int_switch_time * 1000) {
      this.OnBtnSwitchUser();
      return;
    }
    const isTest = !g_the_global_data._bool_TestLogin;
    g_config.m_bIsTestLogin = isTest;
    g_the_global_data._vector_room_data = [];
    tell(`切换到${isTest ? '测试' : '正式'}环境成功`, () => this.OnBtnSwitchUser());
  }
}
