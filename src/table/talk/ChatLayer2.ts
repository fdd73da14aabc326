import { g_the_global_data } from '../../base/class_global_data';
import type { Component, Node, Toggle } from '../../engine';
import { Popup } from '../../Public/Popup';
import { PagedLayer } from '../../Public/panels/PagedLayer';
import { PageTabs } from '../../Public/panels/PageTabs';
import { tell } from '../../Public/speech';
import { isWeChatGame } from '../../platform/profile';
import type { ChatLayer } from './ChatLayer';

/** The table's methods for sending chat. */
export interface TalkSource extends Component {
  SendEmotion(index: number): void;
  SendChat(phrase: number): void;
  /** Sends a text with one character per GBK byte. Returns false if that failed. */
  send_user_chat(text: string): boolean;
}

const CHATPAGE_EMOTION = 1;
const CHATPAGE_TALK = 2;
const CHATPAGE_CHAT = 3;

const pages: Readonly<Record<string, number>> = {
  OnEventEmotion: CHATPAGE_EMOTION,
  OnEventTalk: CHATPAGE_TALK,
  OnEventChat: CHATPAGE_CHAT,
};

/** The drawer for chat, phrases and emotions. It opens at the last open page. */
export class ChatLayer2 extends PagedLayer {
  static override id = 'ChatLayer2';
  m_pEmotionLayer!: Node;
  m_pTalkLayer!: Node;
  m_pChatLayer!: ChatLayer;
  m_iKindID = 0;
  m_pSourcePtr: TalkSource | null = null;

  ShowLayer(show: boolean, kindId = 0, source: TalkSource | null = null) {
    this.m_iKindID = kindId;
    this.m_pSourcePtr = source;
    if (show) this.part(Popup).open();
    else this.part(Popup).close();
  }

  onClickBtn(_sender: unknown, data: string) {
    if (data !== 'OnlickSpace') return;
    g_the_global_data.playMusic('click');
    this.ShowLayer(false);
  }

  onEventSelect(tab: Toggle, data: string) {
    g_the_global_data.playMusic('click');
    if (this.part(PageTabs, 'panel/tabs').choose(tab)) this.SwitchPage(pages[data] ?? 0);
  }

  /** Opens a page. The mini game has no typed chat, and shows a message instead. */
  override SwitchPage(id: number) {
    const isSilent = id === CHATPAGE_CHAT && isWeChatGame();
    if (isSilent) tell('小游戏版本不允许发送文字聊天');
    return super.SwitchPage(isSilent ? 0 : id);
  }

  override onLoad() {
    this.AddPage(CHATPAGE_EMOTION, this.m_pEmotionLayer);
    this.AddPage(CHATPAGE_TALK, this.m_pTalkLayer);
    this.AddPage(CHATPAGE_CHAT, this.m_pChatLayer.node);
    this.SwitchPage(CHATPAGE_EMOTION);
  }
}
