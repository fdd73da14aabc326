/** What a user reads when a conversation with a server breaks off. */
export const NO_CONNECTION = '网络连接异常，请重试';
/** … and when there is no line for what they have just asked for. */
export const NOT_SENT = '网络连接异常，请稍后重试';
