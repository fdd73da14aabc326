import { g_the_global_data, MSG_UPDATE_FRIEND_RED_FLAG } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';

/** Why friend buttons have a red point: an unread message, a request without an answer. */
export const NEW_MSG_CHAT = 1;
export const NEW_MSG_FRIEND_REQUEST = 2;

export const hasNews = (kind: number) => (g_the_global_data.m_iNewMessageType & kind) !== 0;

/** Whoever shows a red point looks anew. */
export function tellNews(kind: number, isNew = true): void {
  const { m_iNewMessageType: before } = g_the_global_data;
  g_the_global_data.m_iNewMessageType = isNew ? before | kind : before & ~kind;
  NotificationCenter.postNotification(MSG_UPDATE_FRIEND_RED_FLAG, 0);
}

/** The red point goes when nothing is left to read. */
export function markRead(friend: number): void {
  const { m_sNoticeConv: unread } = g_the_global_data;
  unread.remove(friend);
  if (unread.size() === 0) tellNews(NEW_MSG_CHAT, false);
}
