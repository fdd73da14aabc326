/** What a user reads when a conversation with a server breaks off. */
export const NO_CONNECTION = '网络连接异常，请重试';
