import { g_the_global_data, HTTP_CHANGE_NICK, MSG_CLOSE_GAME } from '../../base/class_global_data';
import { RENAMING } from '../../base/facts/prices';
import type { IWSCallBack, WebReply } from '../../base/gate/gate';
import { sendCommand } from '../../base/gate/sendCommand';
import { failuresOf } from '../../base/gate/webReply';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { USER_RIGHT_BINDMOBILE } from '../../base/lobby_define';
import { returnToLogon } from '../../base/logon/returnToLogon';
import { NotificationCenter } from '../../base/NotificationCenter';
import { base64_encode } from '../../base/tools/base64';
import { have_special_characters } from '../../base/tools/characters';
import { UrlEncodeString } from '../../base/UrlEncode2';
import { Component, type EditBox, type Node, type Toggle } from '../../engine';
import { WebDeal } from '../deals/WebDeal';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { Popup } from '../Popup';
import { ask, tell } from '../speech';
import { WebService } from '../WebService';
import { askOwnCard } from './ownCard';
import { SettingAudioUtils } from './SettingAudioUtils';

const SIGNATURE = 'reqsig';
const failures = failuresOf('修改回馈', { unreadable: '解析回馈失败...' });

/** Edits what other players read: nickname, signature and gender. Closing the panel saves the changes. */
export class InfoEditLayer extends Component implements IWSCallBack {
  static override id = 'InfoEditLayer';
  m_pTxtNick!: EditBox;
  m_pTxtWord!: EditBox;
  m_pCBMan!: Toggle;
  m_pCBWoman!: Toggle;
  /** The button for a new password, which needs a bound phone. */
  m_pImgBindPhoneBack!: Node;
  m_pLoadingLayer!: LoadingLayer;

  // The values that the server has.
  m_strNickName = '';
  m_strWord = '';
  m_iLastSex = -1;
  /** Chosen here: 1 for a man, 0 for a woman. */
  m_iSex = -1;
  /** Set after a change that the server tells only at the next log-on. */
  m_bNeedReLogon = false;
  /** Set until the signature has come. */
  m_bIsFirestOpenInfoEdit = true;
  /** Set when the last change did not reach the server. */
  private isUnsaved = false;
  private readonly service = new WebService(this, { overlay: () => this.m_pLoadingLayer });
  private readonly saving = new WebDeal(this, this.service, {
    path: HTTP_CHANGE_NICK,
    failures,
    known: () => this.m_strNickName,
    ask: () => this.askName(),
    done: () => {
      tell(this.m_bNeedReLogon ? '修改信息成功,点击确定重新登录' : '修改信息成功', () =>
        this.on_success_ok(),
      );
      this.ShowLayer(false);
    },
  });

  override onEnable() {
    g_the_web_socket.AddCallback(SIGNATURE, this);
    if (!this.m_bIsFirestOpenInfoEdit) return;
    this.UpdateWord(this.m_strWord);
    this.SendSettingWSMessage(SIGNATURE);
  }

  override onDisable() {
    g_the_web_socket.DelCallback(SIGNATURE, this);
  }

  ShowLayer(show: boolean) {
    if (!show) {
      this.part(Popup).close();
      return;
    }
    const { _int_user_right } = g_the_global_data._the_user_data;
    this.isUnsaved = false;
    this.m_pImgBindPhoneBack.active = (_int_user_right & USER_RIGHT_BINDMOBILE) !== 0;
    this.part(Popup).open();
  }

  /** Sends a command. False when the gate is not ready. */
  SendSettingWSMessage(cmd: string) {
    return sendCommand(cmd, 'friend');
  }

  OnWSMessage(_command: string, answer: { rescode: number; resmsg?: string; sig?: string }) {
    if (Number(answer.rescode) !== 0) return tell(String(answer.resmsg ?? ''));
    this.m_bIsFirestOpenInfoEdit = false;
    this.UpdateWord(String(answer.sig ?? ''));
  }

  /** Shows the server's values. If they come late, the player's changes stay. */
  UpdateWord(signature: string) {
    const { _str_nick_name_utf8: nickname, _int_sex: sex } = g_the_global_data._the_user_data;
    if (this.m_pTxtNick.text === this.m_strNickName) this.m_pTxtNick.text = nickname;
    if (this.m_pTxtWord.text === this.m_strWord) this.m_pTxtWord.text = signature;
    if (this.m_iSex === this.m_iLastSex) {
      this.m_iSex = sex;
      (sex === 0 ? this.m_pCBWoman : this.m_pCBMan).isChecked = true;
    }
    this.m_strNickName = nickname;
    this.m_strWord = signature;
    this.m_iLastSex = sex;
  }

  OnEventToggSex() {
    SettingAudioUtils.playMusic('click');
    this.m_iSex = this.m_pCBMan.isChecked ? 1 : 0;
  }

  /** Saves and closes. If saving has just failed, asks whether to leave without it. */
  OnClickSpace() {
    const leave = () => this.ShowLayer(false);
    // The player reads how it ended wherever they are.
    if (this.saving.isOpen) leave();
    else if (this.isUnsaved && this.hasChanged) ask('修改还没有保存，是否直接离开？', leave);
    else this.OnClickSave();
  }

  OnClickSave() {
    if (this.hasNewName) {
      ask(
        `是否确定修改昵称？修改成功将扣除${RENAMING}金币`,
        () => this.on_edit_ok(),
        () => this.on_edit_cancel(),
      );
    } else this.save();
  }

  on_edit_ok() {
    if (have_special_characters(this.m_pTxtNick.text)) tell('昵称包含特殊字符，请重新填写');
    else this.save();
  }

  on_edit_cancel() {
    this.ShowLayer(false);
  }

  HttpChangeUserNickWordSex(nickname: string, signature: string, sex: number) {
    const name = this.hasNewName && {
      nickname: UrlEncodeString(nickname),
      utf8nick: UrlEncodeString(base64_encode(nickname)),
    };
    const gender = sex !== this.m_iLastSex && { gender: sex };
    const words = signature !== this.m_strWord && { signature: UrlEncodeString(signature) };
    const changes = { ...name, ...gender, ...words };
    const cost = name ? { gold: -RENAMING } : {};
    if (!this.saving.send(changes, this.on_http_change_user_nick_word_sex, cost)) return;
    this.m_bNeedReLogon = Boolean(name || gender);
  }

  on_http_change_user_nick_word_sex(_sender: unknown, reply: WebReply) {
    const failure = this.saving.take(reply);
    if (failure?.rescode) this.ShowLayer(false);
    // If the answer got lost, the panel stays open, so that the player can save again.
    else this.isUnsaved = failure !== undefined;
  }

  /** Asks for the name that others read. Other changes cost nothing, so that they can be saved again at once. */
  private askName() {
    if (!this.m_bNeedReLogon) return this.saving.told();
    askOwnCard(this, ({ nick = this.m_strNickName }) => {
      this.m_strNickName = String(nick);
      this.saving.told();
    });
  }

  on_success_ok() {
    this.m_strWord = this.m_pTxtWord.text;
    if (!this.m_bNeedReLogon) return;
    g_the_global_data.save();
    NotificationCenter.postNotification(MSG_CLOSE_GAME, 0);
    returnToLogon(false);
  }

  /** Whether the nickname was changed. An empty field keeps the old one. */
  private get hasNewName() {
    const { text } = this.m_pTxtNick;
    return text !== '' && text !== this.m_strNickName;
  }

  private get hasChanged() {
    const { m_pTxtWord, m_strWord, m_iSex, m_iLastSex } = this;
    return this.hasNewName || m_pTxtWord.text !== m_strWord || m_iSex !== m_iLastSex;
  }

  private save() {
    const { m_pTxtNick, m_pTxtWord, m_iSex } = this;
    if (this.hasChanged) this.HttpChangeUserNickWordSex(m_pTxtNick.text, m_pTxtWord.text, m_iSex);
    else this.ShowLayer(false);
  }
}
