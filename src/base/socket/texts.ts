/** Message when the connection to a server fails. */
export const NO_CONNECTION = '网络连接异常，请重试';
/** Message when a request can't be sent for lack of a connection. */
export const NOT_SENT = '网络连接异常，请稍后重试';
