/** Message when the connection to a server fails. */
export const NO_CONNECTION = '网络连接异常，请重试';
/** Message when a request can't be sent for lack of a connection. */
export const NOT_SENT = '网络连接异常，请稍后重试';
/** The same while the gate is still signing the player in. */
export const NOT_YET_SENT = '正在连接，请稍候再试';
/** Message when a request goes out by itself as soon as the gate has done that. */
export const GOES_OUT_SOON = '正在连接，请稍候…';
/** Message when a server refuses something without a reason. */
export const REFUSED = '操作没有成功，请稍后重试';
/** Message when a request can't be sent before the outcome of the last one is known. */
export const LAST_IS_OPEN = '上一次操作的结果还没有确认，请稍候';
