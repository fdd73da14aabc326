import { MSG_MUSIC_VOLUME_UPDATE } from '../../base/class_global_data';
import { BroadcastLayer } from '../../Public/broadcasts/BroadcastLayer';
import { GameBroadcast } from '../../Public/broadcasts/GameBroadcast';
import { placeOver } from '../../Public/overlays/zOrders';
import { FastPayLayer } from '../../Public/pay/FastPayLayer';
import { SettingLayer } from '../../Public/settings/SettingLayer';
import { ask, placeMessageBox } from '../../Public/speech';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** Panels and messages over the table. */
export class Popups implements Concern {
  constructor(private readonly table: Table) {}

  readonly hears = { [MSG_MUSIC_VOLUME_UPDATE]: () => this.table.playBgMusic() };

  load() {
    const { table } = this;
    const { node } = table;
    table.m_pGameBroadCast = placeOver(node, table.m_pGameBroadCastfab, GameBroadcast);
    table.m_pBroadcastLayer = placeOver(node, table.m_pbroadLayerPrefab, BroadcastLayer);
    table.m_pSetLayer = placeOver(node, table.m_pSetPrefab, SettingLayer);
    table.m_pSetLayer.beforePage = (goOn) => {
      if (table.hasHand) ask('打开客服页面将暂时离开牌局，确定要打开吗？', goOn);
      else goOn();
    };
    table.m_pTIpNodeComponent = placeMessageBox(node, table.m_pTipNode);
    if (table.m_pFastPayPrefab) table.m_pFastPayLayer = placeOver(node, table.m_pFastPayPrefab, FastPayLayer);
    table.m_pFastPayLayer?.setParentComponent(table);
    // It only opens after the game has ended for lack of gold, so closing it leads to the lobby.
    table.m_pFastPayLayer?.node.on('closed', () => table.on_btn_return_ok(), table);
    table.m_pLoadingLayer?.setParentCom(table);
  }

  /** The room may end the stay while the settings are open. */
  leave() {
    this.table.m_pSetLayer?.keep();
  }
}
