/*
 * Fills a row of the history from a broadcast and remembers who spoke. The id 0 stands for the
 * system, which gets a name, colours and a picture of its own. `SetChat` stores the id, and both a
 * tap on the row and a picture url that comes later rely on it, so a row has to be filled before
 * either can work.
 */
import { numeric } from '../../art';
import { colour, textOn } from '../../art/colours';
import { g_the_face_manager } from '../../base/class_face_manager';
import {
  g_the_global_data,
  HeadData,
  MSG_REVIEW_USER_INFORMATION,
  MSG_UPDATE_FACE_URL,
  NotifyData,
  NotifyType,
} from '../../base/class_global_data';
import type { struct_broadcast_data } from '../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import { loadTexture } from '../../base/screen';
import { Component, type Label, type Node, type Sprite } from '../../engine';

/** One line of the broadcast history, with the picture of who said it. */
export class BroadcastNodeEx extends Component {
  static override id = 'BroadcastNodeEx';
  m_pImgBack!: Node;
  m_pTextMsg!: Label;
  m_pTextName!: Label;
  m_pImgHead!: Sprite;
  m_iNumid = 0;
  m_strSystemName = '[系统消息]';
  m_strSystIconPath = 'textures/lobby/wx_share';

  SetChat(chat: struct_broadcast_data) {
    this.m_iNumid = chat._int_numid;
    this.m_pTextMsg.text = chat._str_msg;
    if (chat._int_numid === 0) this.showSystem();
    else this.showSender(chat);
    // A text of more than one line makes the row higher.
    this.node.height = Math.max(this.node.height, this.m_pTextMsg.node.height + 54);
  }

  /**
   * A system line sends its id too, so observers have to expect 0.
   */
  OnClickItem() {
    g_the_global_data.playMusic('button');
    const sender = new NotifyData(NotifyType.NONE, this.m_iNumid);
    NotificationCenter.postNotification(MSG_REVIEW_USER_INFORMATION, sender);
  }

  OnFaceUrl(userId: number, url: string) {
    // The notification isn't meant for one row: the comparison picks those of this user, which may
    // be several.
    if (userId === this.m_iNumid) g_the_face_manager.loadHeadImg(this.m_pImgHead, url, false, userId);
  }

  /**
   * A row listens only while it is enabled, so a url that comes while the history is hidden passes
   * it by.
   */
  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_FACE_URL, this, this.OnFaceUrl);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_FACE_URL, this);
  }

  private showSystem() {
    this.m_pTextName.set({ text: this.m_strSystemName, color: 0x2fb32f });
    this.m_pTextMsg.color = numeric(colour.red500);
    loadTexture(this.m_pImgHead, true, this.m_strSystIconPath);
  }

  /** Shows the sender. A player who never chose a picture gets one of two at random. */
  private showSender({ _int_numid, _int_faceid, _int_right, _str_nickname }: struct_broadcast_data) {
    this.m_pTextName.set({ text: _str_nickname, color: numeric(colour.ink700) });
    this.m_pTextMsg.color = numeric(textOn.paper);
    // Drawn anew for each row, so two rows of the same player can differ.
    const sex = Math.random() < 0.5 ? 0 : 1;
    const head = fill(HeadData, {
      userid: _int_numid,
      faceid: _int_faceid,
      right: _int_right,
      sex,
    });
    g_the_global_data.loadHeadImg(this.m_pImgHead, head);
  }
}
