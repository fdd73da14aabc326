import { g_the_global_data, MSG_UPDATE_NEW_BROADCAST, type NotifyData } from '../../base/class_global_data';
import { struct_broadcast_data } from '../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { Component, instantiate, type Node, type NodeData, type ScrollView } from '../../engine';
import { Popup } from '../Popup';
import type { PageState } from '../panels/PageState';
import { BroadcastNodeEx } from './BroadcastNodeEx';

/** Rows of the history. The client keeps as many broadcasts until it is opened. */
const most = 50;

/**
 * The history of broadcasts, the newest on top. Once opened, it also receives new ones while it is hidden.
 */
export class BroadcastLayer extends Component {
  static override id = 'BroadcastLayer';
  m_pLVBC!: ScrollView;
  m_pBroadPrefab!: NodeData;
  m_pBroadComp: BroadcastNodeEx | null = null;
  m_bIsFirstOpenLayer = true;
  /** The rows, oldest first. */
  m_qChatNode: Node[] = [];
  /** Shown instead of rows while there are none. */
  nothing!: PageState;
  private count = 0;

  ShowLayer(show: boolean) {
    const popup = this.part(Popup);
    if (!show) popup.close();
    else {
      popup.open();
      if (this.m_qChatNode.length === 0) this.nothing.beEmpty();
      if (this.m_bIsFirstOpenLayer) this.readAll();
      this.m_bIsFirstOpenLayer = false;
    }
  }

  AddMessage(chat: struct_broadcast_data) {
    if (this.m_qChatNode.length >= most) this.m_qChatNode.shift()!.destroy();
    const { content } = this.m_pLVBC;
    const row = instantiate(this.m_pBroadPrefab);
    row.width = content.width;
    content.addChild(row, -++this.count);
    this.m_qChatNode.push(row);
    this.m_pBroadComp = row.getComponent(BroadcastNodeEx)!;
    this.m_pBroadComp.SetChat(chat);
    this.nothing.clear();
  }

  OnBroadcastNotify(news?: NotifyData<struct_broadcast_data>) {
    this.AddMessage(news?.GetData() ?? new struct_broadcast_data());
  }

  OnClickEvent(_button: Component, data: string) {
    g_the_global_data.playMusic('button');
    if (data === 'Close') this.ShowLayer(false);
  }

  override onLoad() {
    NotificationCenter.addObserver(MSG_UPDATE_NEW_BROADCAST, this, this.OnBroadcastNotify);
  }

  override onDestroy() {
    NotificationCenter.removeObserver(MSG_UPDATE_NEW_BROADCAST, this);
  }

  /** Adds all broadcasts that came since the last history was opened. */
  private readAll() {
    const { m_qBCData } = g_the_global_data;
    if (m_qBCData.isEmpty()) return;
    for (const row of this.m_qChatNode.splice(0)) row.destroy();
    while (!m_qBCData.isEmpty()) this.AddMessage(g_the_global_data.get_broadcast_data()!);
  }
}
