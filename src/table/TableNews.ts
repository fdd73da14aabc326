import { g_the_global_data, type NotifyData } from '../base/class_global_data';
import type { struct_broadcast_data } from '../base/lobby_define';
import type { Component } from '../engine';
import { TableGuests } from './TableGuests';

/** Tables that play for gold say so in their rules. */
const GOLD = '金币';

/** Broadcasts, unread messages of friends, and who leads at a friend table. */
export abstract class TableNews extends TableGuests {
  OnBroadcastNotify(news?: NotifyData<struct_broadcast_data>) {
    const said = news?.GetData();
    if (!said) return;
    const { _int_numid, _str_nickname, _str_msg } = said;
    if (_int_numid === 0) this.m_pGameBroadCast.show(`【系统消息】${_str_msg}`, true);
    else this.m_pGameBroadCast.show(`${_str_nickname} 说：${_str_msg}`, false);
  }

  OnScrollItemClickNotify() {
    this.m_pBroadcastLayer.ShowLayer(true);
  }

  OnFriendRedFlag() {
    this.show('friendsPoint', g_the_global_data.m_iNewMessageType !== 0);
  }

  /** Only a friend table for gold has the button; its rules come with each snapshot. */
  protected offerRank(rules: string) {
    if (!this.isFriendTable) return;
    const isOffered = rules.includes(GOLD) && !this.isReplay;
    this.m_pGameRankLayer?.showRankBtnNode(isOffered);
    if (isOffered) this.refreshRank();
  }

  protected refreshRank() {
    const { m_pRankBg, m_pRankBtnNode } = this.m_pGameRankLayer ?? {};
    const isOpen = [m_pRankBg, m_pRankBtnNode].every(
      (node) => node && node.scale > 0 && node.opacity === 255,
    );
    if (this.isFriendTable && isOpen) this.onClickRank('noaction');
  }

  onClickRank(reason: Component | 'noaction') {
    this.playClick();
    this.m_pGameRankLayer?.showLayer(true, reason !== 'noaction');
    this.m_pGameRankLayer?.SetRankInfo(this.seatedUsers());
  }
}
