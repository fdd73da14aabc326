import { g_the_global_data, ownId } from '../../base/class_global_data';
import { UTF82GBK } from '../../base/class_tools';
import { ROOMMODE_NOCHEAT, type tagUserData } from '../../base/GlobalDef';
import { isQuickClicked } from '../../base/lobby_define';
import { g_the_game_room } from '../../base/room/class_game_room';
import { NOT_SENT } from '../../base/socket/texts';
import { fromGbk } from '../../base/tools/encodings';
import { Component, type EditBox, instantiate, type NodeData } from '../../engine';
import type { PageState } from '../../Public/panels/PageState';
import type { RowList } from '../../Public/panels/RowList';
import { tell, toast } from '../../Public/speech';
import type { ChatLayer2 } from './ChatLayer2';
import { ChatNode2 } from './ChatNode2';

const mostRows = 20;
/** Seconds to wait for the table to return a typed text. */
const longestWait = 10;

/** The chat history of the table, with a field for typing. */
export class ChatLayer extends Component {
  static override id = 'ChatLayer';
  panel!: ChatLayer2;
  m_pSVChat!: RowList;
  m_pTFChat!: EditBox;
  m_pChatNode2!: NodeData;
  /** Shown while there are no rows. */
  nothing!: PageState;
  /** Sent texts that the table has not returned yet, each with a function that ends its wait. */
  private readonly onTheirWay: { text: string; stop: () => void }[] = [];

  AddChat(user: tagUserData, text: string) {
    this.add((row) => row.SetChat(user, text));
    if (user.dwUserID === ownId()) this.settle(text);
  }

  AddVoice(user: tagUserData, url: string, seconds: number) {
    this.add((row) => row.SetVoice(user, url, seconds));
  }

  onClickBtn(_sender: unknown, data: string) {
    if (data === 'OnClickSend') this.OnClickSend();
  }

  /** Sends the typed text. If that fails, it stays in the field. */
  OnClickSend() {
    g_the_global_data.playMusic('click');
    if (isQuickClicked()) return;
    const text = this.m_pTFChat.text.trim();
    const wireText = UTF82GBK(text);
    if (!wireText) return;
    if (g_the_game_room._the_room_data._int_room_mode === ROOMMODE_NOCHEAT) {
      tell('防作弊房间不允许发送文字聊天');
    } else if (fromGbk(wireText) !== text) toast('表情符号发不出去，请换成文字');
    else if (!this.panel.m_pSourcePtr?.send_user_chat(wireText)) toast(NOT_SENT);
    else {
      this.m_pTFChat.text = '';
      this.expect(text);
    }
  }

  override onLoad() {
    this.m_pTFChat.node.on('enter', this.OnClickSend, this);
    if (this.m_pSVChat.rows.length === 0) this.nothing.beEmpty();
  }

  /**
   * Waits for the table to return a text. If it does not, the connection was lost, and the text is put back
   * into the field.
   */
  private expect(text: string) {
    const giveBack = () => {
      this.settle(text);
      this.m_pTFChat.text = text + this.m_pTFChat.text;
      toast('消息没有发出去，请重新发送');
    };
    this.onTheirWay.push({ text, stop: this.after(longestWait, giveBack) });
  }

  /**
   * Ends the wait for a returned text. If none matches, the server has replaced a forbidden word, and the
   * oldest text is meant.
   */
  private settle(text: string) {
    const index = this.onTheirWay.findIndex((said) => said.text === text);
    const [said] = this.onTheirWay.splice(Math.max(0, index), 1);
    said?.stop();
  }

  /**
   * Adds a row, or uses the oldest one again. If the end of the list was visible, it scrolls to the new end.
   */
  private add(fill: (row: ChatNode2) => void) {
    const { m_pSVChat: list } = this;
    this.nothing.clear();
    const isAtEnd = list.below < 1;
    const row = list.rows.length < mostRows ? instantiate(this.m_pChatNode2) : list.rows.shift()!;
    fill(row.getComponent(ChatNode2)!);
    list.add([row]);
    if (isAtEnd) list.view.scrollTo(1);
  }
}
