import { g_the_global_data } from '../../base/class_global_data';
import { UTF82GBK } from '../../base/class_tools';
import { ROOMMODE_NOCHEAT, type tagUserData } from '../../base/GlobalDef';
import { isQuickClicked } from '../../base/lobby_define';
import { g_the_game_room } from '../../base/room/class_game_room';
import { NOT_SENT } from '../../base/socket/texts';
import { fromGbk } from '../../base/tools/encodings';
import { Component, type EditBox, instantiate, type NodeData } from '../../engine';
import type { PageState } from '../../Public/panels/PageState';
import type { RowList } from '../../Public/panels/RowList';
import { tell, toast } from '../../Public/words';
import type { ChatLayer2 } from './ChatLayer2';
import { ChatNode2 } from './ChatNode2';

const mostRows = 20;
/** Seconds after which the table will hardly say any more what the player has typed. */
const longestWait = 10;

/** What has been said at the table, and a line to say more. */
export class ChatLayer extends Component {
  static override id = 'ChatLayer';
  panel!: ChatLayer2;
  m_pSVChat!: RowList;
  m_pTFChat!: EditBox;
  m_pChatNode2!: NodeData;
  /** Stands in the place of rows while there are none. */
  nothing!: PageState;
  /** Typed texts that the table has not said yet, each with the end of its wait. */
  private readonly onTheirWay: { text: string; stop: () => void }[] = [];

  AddChat(user: tagUserData, text: string): void {
    this.add((row) => row.SetChat(user, text));
    if (user.dwUserID === g_the_global_data._the_user_data._int_user_id) this.settle(text);
  }

  AddVoice(user: tagUserData, url: string, seconds: number): void {
    this.add((row) => row.SetVoice(user, url, seconds));
  }

  onClickBtn(_sender: unknown, data: string): void {
    if (data === 'OnClickSend') this.OnClickSend();
  }

  /** What cannot be sent stays in the field. */
  OnClickSend(): void {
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

  override onLoad(): void {
    this.m_pTFChat.node.on('enter', this.OnClickSend, this);
    if (this.m_pSVChat.rows.length === 0) this.nothing.beEmpty();
  }

  /** When the line has ended on its way, the text comes back. */
  private expect(text: string): void {
    const giveBack = () => {
      this.settle(text);
      this.m_pTFChat.text = text + this.m_pTFChat.text;
      toast('消息没有发出去，请重新发送');
    };
    this.onTheirWay.push({ text, stop: this.after(longestWait, giveBack) });
  }

  /** The table may have changed a word that nobody should read: then it was the oldest text. */
  private settle(text: string): void {
    const index = this.onTheirWay.findIndex((said) => said.text === text);
    const [said] = this.onTheirWay.splice(Math.max(0, index), 1);
    said?.stop();
  }

  /** The oldest row becomes the newest. Whoever reads the last words goes on reading them. */
  private add(fill: (row: ChatNode2) => void): void {
    const { m_pSVChat: list } = this;
    this.nothing.clear();
    const isAtEnd = list.below < 1;
    const row = list.rows.length < mostRows ? instantiate(this.m_pChatNode2) : list.rows.shift()!;
    fill(row.getComponent(ChatNode2)!);
    list.add([row]);
    if (isAtEnd) list.view.scrollTo(1);
  }
}
