/*
 * Fetches the notice of the day, stores it and shows it in a panel beside fixed texts. A reply is
 * checked in on_http_notice and goes on to take, which opens the panel, lights the red point or
 * refreshes the text. Opening the panel shows what is stored and asks again if today's notice has
 * not been settled. The stored day and the last notice are kept in the global data, which decides
 * whether a request or a reply still matters.
 */
import { g_the_global_data, HTTP_GET_NOTICE, SCENE_ROOM } from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf } from '../../base/gate/webReply';
import type { struct_notice_data } from '../../base/lobby_define';
import type { Row } from '../../base/storage/TableStore';
import { Component, type Label, type Node, type ScrollView, type Toggle } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import type { PageState } from '../../Public/panels/PageState';
import { PageTabs } from '../../Public/panels/PageTabs';
import { WebService } from '../../Public/WebService';
import { lobbyAbove } from '../lobbyAbove';
import { standing } from './standing';

/**
 * Both the caption of the first tab and the value by which onClick recognises it.
 */
export const NEWEST = '最新公告';
/**
 * The key under which the hide list holds the experience needed for the fish tab.
 */
const fishGame = 311;
const failures = failuresOf('公告信息', { transport: '获取公告信息失败...{0}' });

/** The operator's notices. They are fetched once a day and kept on the device. */
export class NoticeLayer extends Component {
  static override id = 'NoticeLayer';
  m_pScrollDetailNotcie!: ScrollView;
  m_pDetailTitleLable!: Label;
  m_pDetailContentLable!: Label;
  m_pTipNode!: PageState;
  m_pNoticeToggle!: Toggle;
  m_pFishToggleNode!: Node;
  m_vecNotice: struct_notice_data[] = [];
  private readonly service = new WebService(this);

  /** Asks at the start of the lobby, and again whenever the panel opens without the notice of the day. */
  HttpGetNotice() {
    if (g_the_global_data.get_day() !== g_the_global_data.get_notice_day()) {
      this.service.ask(HTTP_GET_NOTICE, {}, this.on_http_notice);
    }
  }

  on_http_notice(_sender: unknown, reply: WebReply) {
    // A reply that arrives after the player has left this scene is dropped, and the day stays open
    // for another request.
    if (g_the_global_data.get_curr_scene() !== SCENE_ROOM) return;
    this.service.read(reply, failures, (notice) => {
      // There may be none today.
      const isOne = notice !== null && Object.keys(notice).length > 0;
      // The negated comparison also catches NaN: a missing id gives NaN >= 0, which is false, and
      // so it throws. This happens before the day is stored, so a broken notice does not count as
      // today's.
      if (isOne && (!(Number(notice.id) >= 0) || typeof notice.content !== 'string'))
        throw new TypeError('The notice is missing');
      // The day is stored before take runs, because take may open the panel and so call
      // HttpGetNotice again; that call must find the day settled. A day without a notice is
      // settled too.
      g_the_global_data.set_notice_day(g_the_global_data.get_day());
      if (isOne) this.take(notice);
    });
  }

  /** Opens the panel when a new notice is important; otherwise lights the lobby's red point, unless it is open. */
  private take({ id, type, title, content }: Row) {
    // The notice already stored last is not announced a second time.
    if (Number(id) === g_the_global_data.get_last_notice()._int_id) return;
    const words = String(title ?? '');
    g_the_global_data.set_last_notice(Number(id), Number(type), words, content);
    if (Number(type) !== 0) this.ShowNoticeDetail(words, content);
    else if (!this.part(Popup).isOpen) this.showHint(true);
    else if (this.m_pNoticeToggle.isChecked) this.UpdateNotice();
  }

  setVisible(show: boolean) {
    if (!show) {
      this.part(Popup).close();
      return;
    }
    this.part(Popup).open();
    this.showHint(false);
    const needed = g_the_global_data.m_MapHideList.find(fishGame);
    const { _int_experience } = g_the_global_data._the_user_data;
    // Without an entry the tab stays as it is. Otherwise experience equal to the needed amount is
    // enough to show it.
    if (needed !== null) this.m_pFishToggleNode.active = _int_experience >= needed;
    this.m_pNoticeToggle.isChecked = true;
    this.UpdateNotice();
    // Comes last, so the stored notice is on screen while the request runs.
    this.HttpGetNotice();
  }

  UpdateNotice() {
    this.m_vecNotice = g_the_global_data.get_all_notice();
    // The list is read with the newest notice at its end.
    const newest = this.m_vecNotice.at(-1);
    this.SetNotice(newest?._str_title ?? '', newest?._str_content ?? '');
    // Has to follow SetNotice, which clears the tip.
    if (!newest) this.m_pTipNode.beEmpty();
  }

  SetNotice(title: string, content: string) {
    this.m_pDetailTitleLable.text = title;
    this.m_pDetailContentLable.text = content;
    // Keeps a new text from opening at the place where the last one was scrolled to.
    this.m_pScrollDetailNotcie.scrollTo(0);
    this.m_pTipNode.clear();
  }

  ShowNoticeDetail(title: string, content: string) {
    // setVisible sets the text once more, from the newest stored notice.
    this.SetNotice(title, content);
    this.setVisible(true);
  }

  onClick(tab: Toggle, words: string) {
    LobbyAudioUtils.playMusic('button');
    // When the tabs do not accept the choice, the text stays. The same goes for words without an
    // entry in standing.
    if (!tab.node.parent!.getComponent(PageTabs)!.choose(tab)) return;
    if (words === NEWEST) this.UpdateNotice();
    else if (standing[words]) this.SetNotice(...standing[words]);
  }

  OnClickButtonClose() {
    LobbyAudioUtils.playMusic('button');
    this.setVisible(false);
  }

  OnClickSpace() {
    this.setVisible(false);
  }

  /** Switches the red point of the lobby's button. Without a lobby it does nothing. */
  private showHint(show: boolean) {
    const hint = lobbyAbove(this)?.noticeHint;
    if (hint) hint.active = show;
  }
}
