/*
 * Creates the panels that open over a table and gives the scene four ways to speak: a toast that
 * needs no answer, a box with one button, a box with two, and a dialog whose two buttons have
 * names of their own. makePopups has to run before tell and question, which use the message box it
 * creates.
 */
import { instantiate, type NodeData } from '../engine';
import { MB_TIP_OK, MB_TIP_OKCANCEL, TipNode } from '../LogonScene/TipScript';
import { tipNode } from '../LogonScene/TipScript.prefab';
import { BroadcastLayer } from '../Public/BroadcastLayer';
import { broadcastLayer } from '../Public/BroadcastLayer.prefab';
import type { Method } from '../Public/Constant';
import { GameBroadcast } from '../Public/GameBroadcast';
import { gameBroadcast } from '../Public/GameBroadcast.prefab';
import { placeOver, Z_ORDER } from '../Public/zOrders';
import type { QuickPay, SettingsPanel } from './panels';
import { TableParts } from './TableParts';

const title = '提示';

/** What opens over the table, and how the scene speaks to the player. */
export abstract class TablePopups extends TableParts {
  m_pTipNode: NodeData = tipNode;
  m_pGameBroadCastfab: NodeData = gameBroadcast;
  m_pbroadLayerPrefab: NodeData = broadcastLayer;
  m_pSetPrefab: NodeData | null = null;
  m_pFastPayPrefab: NodeData | null = null;

  m_pTIpNodeComponent!: TipNode;
  m_pGameBroadCast!: GameBroadcast;
  m_pBroadcastLayer!: BroadcastLayer;
  m_pSetLayer: SettingsPanel | null = null;
  m_pFastPayLayer: QuickPay | null = null;

  /**
   * The toast layer has to be set before this runs, since its node is used unchecked. The loading
   * layer may be absent, which is why it comes last, behind the return.
   */
  protected makePopups() {
    const { node } = this;
    this.m_pGameBroadCast = placeOver(node, this.m_pGameBroadCastfab, GameBroadcast, Z_ORDER.banner);
    this.m_pBroadcastLayer = placeOver(node, this.m_pbroadLayerPrefab, BroadcastLayer, Z_ORDER.history);
    this.m_pSetLayer = this.bound<SettingsPanel>(this.m_pSetPrefab, 'SettingLayer', Z_ORDER.settings);
    this.m_pTIpNodeComponent = placeOver(node, this.m_pTipNode, TipNode, Z_ORDER.messageBox);
    this.m_pFastPayLayer = this.bound<QuickPay>(this.m_pFastPayPrefab, 'FastPayLayer', Z_ORDER.quickPay);
    this.m_pFastPayLayer?.setParentComponent(this);
    this.m_pTastLayer.node.zIndex = Z_ORDER.toast;
    if (!this.m_pLoadingLayer) return;
    this.m_pLoadingLayer.node.zIndex = Z_ORDER.loading;
    this.m_pLoadingLayer.setParentCom(this);
  }

  /** Makes a hidden child that this module knows only by its component's name. */
  protected bound<T>(data: NodeData | null, component: string, zIndex = 0): T | null {
    // A scene without this prefab gets null, and so does one whose prefab lacks the component.
    if (!data) return null;
    const made = instantiate(data);
    made.active = false;
    this.node.addChild(made, zIndex);
    return made.getComponent(component) as T | null;
  }

  protected say(text: string) {
    this.m_pTastLayer.ShowMsg(text);
  }

  protected tell(text: string, then: Method | null = null) {
    this.m_pTIpNodeComponent.showTipeNode(title, text, MB_TIP_OK, true, this, then);
  }

  /**
   * The scene is handed over beside each callback, so callers can pass plain methods such as
   * this.on_btn_return_ok without binding them.
   */
  protected question(text: string, yes: Method, no: Method | null = null) {
    this.m_pTIpNodeComponent.showTipeNode(title, text, MB_TIP_OKCANCEL, true, this, yes, this, no);
  }

  /** Two ways on, each with its name. */
  protected choose(text: string, [one, first]: [string, Method], [other, second]: [string, Method]) {
    this.m_pDialogLayer.node.active = true;
    this.m_pDialogLayer.ShowDialogLayer(text, one, other, this, first, this, second);
  }
}
