import { g_the_global_data } from '../../base/class_global_data';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { tell } from '../speech';

/**
 * Balances by which trades are recognised. Gold is none of them, because it changes for other reasons, too.
 */
export type Purse = '_int_gift' | '_int_ticket' | '_int_diamond';

/** Name under which the device keeps the balances before a trade, until its answer has come. */
const KEY = 'open_trade';

const amountIn = (purse: string) => String(g_the_global_data._the_user_data[purse as Purse]);
const remembered = () => g_the_global_data.get_config_value(KEY);

/** Notes the balances before a trade that will change at least one of them. */
export function expectTrade(purses: readonly Purse[]) {
  g_the_global_data.set_config_value(KEY, purses.map((purse) => `${purse}=${amountIn(purse)}`).join());
}

export const forgetTrade = () => g_the_global_data.set_config_value(KEY, '');

/**
 * Compares the balances, which have just come, with the noted ones, and tells the player whether
 * the trade was made.
 */
export function tellTrade() {
  const purses = remembered().split(',');
  const isDone = purses.some((one) => amountIn(one.split('=')[0]!) !== one.split('=')[1]);
  forgetTrade();
  tell(isDone ? '刚才的操作已经完成' : '刚才的操作没有完成，您可以重试');
}

/** Does the same at the start of the client, for a trade without an answer from before. */
export function tellTradeOfBefore() {
  const listener = {
    OnWSMessage() {
      g_the_web_socket.DelCallback('userdata', listener);
      if (remembered()) tellTrade();
    },
  };
  if (remembered()) g_the_web_socket.AddCallback('userdata', listener);
}
