import { g_the_global_data, MSG_UPDATE_FRIEND_RED_FLAG } from '../../base/class_global_data';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { NotificationCenter } from '../../base/NotificationCenter';

/** Reasons for the red point on friend buttons: an unread message, or a request without an answer. */
export const NEW_MSG_CHAT = 1;
export const NEW_MSG_FRIEND_REQUEST = 2;

export const hasNews = (kind: number) => (g_the_global_data.m_iNewMessageType & kind) !== 0;

/** Adds or removes a reason, and has all red points updated. */
export function tellNews(kind: number, isNew = true) {
  const { m_iNewMessageType: before } = g_the_global_data;
  g_the_global_data.m_iNewMessageType = isNew ? before | kind : before & ~kind;
  NotificationCenter.postNotification(MSG_UPDATE_FRIEND_RED_FLAG, 0);
}

/** Messages that came while the user was away. The red point can't tell of them: it goes when nothing here is unread. */
export const letters = {
  /** Whether they have still to be fetched. */
  areWaiting: false,
  /** The connection that brings them. */
  line: null as unknown,
  get areMissing() {
    return this.areWaiting || this.line === g_the_web_socket.line;
  },
};

/** Takes the red point for messages away, unless some have still to be fetched. */
export function allAreRead() {
  if (!letters.areWaiting) tellNews(NEW_MSG_CHAT, false);
}

/** Marks a friend's messages as read. The red point goes when nothing else is unread. */
export function markRead(friend: number) {
  const { m_sNoticeConv: unread } = g_the_global_data;
  unread.remove(friend);
  if (unread.size() === 0) allAreRead();
}
