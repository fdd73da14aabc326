/*
 * Turns global notifications into calls on the table, which does the showing: broadcasts run
 * across it, a click opens their panel, and the friends' point follows a shared global value.
 */
import {
  g_the_global_data,
  MSG_ON_SCROLL_ITEM_CLICK,
  MSG_UPDATE_FRIEND_RED_FLAG,
  MSG_UPDATE_NEW_BROADCAST,
  type NotifyData,
} from '../../base/class_global_data';
import type { struct_broadcast_data } from '../../base/lobby_define';
import { inOneLine } from '../../Public/broadcasts/inOneLine';
import type { Concern } from '../Concern';
import type { Table } from '../Table';

/** News from outside the table: broadcasts, and messages of friends. */
export class News implements Concern {
  constructor(private readonly table: Table) {}

  /**
   * These methods are not bound, so the caller must supply this object as `this`.
   */
  readonly hears = {
    [MSG_UPDATE_NEW_BROADCAST]: this.OnBroadcastNotify,
    [MSG_ON_SCROLL_ITEM_CLICK]: this.OnScrollItemClickNotify,
    [MSG_UPDATE_FRIEND_RED_FLAG]: this.OnFriendRedFlag,
  };
  readonly obeys = { friend: () => this.table.m_pFriendLayer.ShowLayer(true) };

  /**
   * The value may have changed before the player came, so it is read once without waiting for a
   * message.
   */
  enter() {
    this.OnFriendRedFlag();
  }

  OnBroadcastNotify(news?: NotifyData<struct_broadcast_data>) {
    const said = news?.GetData();
    if (said) this.table.runNews(...inOneLine(said));
  }

  OnScrollItemClickNotify() {
    this.table.m_pBroadcastLayer.ShowLayer(true);
  }

  /**
   * Zero hides the point; any other value shows it.
   */
  OnFriendRedFlag() {
    this.table.show('friendsPoint', g_the_global_data.m_iNewMessageType !== 0);
  }
}
