import { g_the_global_data } from '../../base/class_global_data';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { tell } from '../speech';

/**
 * Balances by which trades are recognised. Gold is none of them, because it changes for other reasons, too.
 */
export type Purse = '_int_gift' | '_int_ticket' | '_int_diamond';

/** Name under which the device keeps the balances before a trade, until its end is known. */
const KEY = 'open_trade';
const remembered = () => g_the_global_data.get_config_value(KEY);
export const rememberTrade = (balances: string) => g_the_global_data.set_config_value(KEY, balances);

export const balancesIn = (purses: readonly Purse[]) =>
  purses.map((purse) => `${purse}=${g_the_global_data._the_user_data[purse]}`).join();

export const tellTrade = (isDone: boolean) =>
  tell(isDone ? '刚才的操作已经完成' : '刚才的操作没有完成，您可以重试');

/**
 * Tells how a trade has ended that a crash or a closed scene has left without an answer, as soon as the gate tells the
 * balances. False if there is none.
 */
export function tellTradeOfBefore() {
  const listener = {
    OnWSMessage() {
      g_the_web_socket.DelCallback('userdata', listener);
      const before = remembered();
      if (!before) return;
      rememberTrade('');
      tellTrade(balancesIn(before.split(',').map((one) => one.split('=')[0] as Purse)) !== before);
    },
  };
  const isOpen = Boolean(remembered());
  if (isOpen) g_the_web_socket.AddCallback('userdata', listener);
  return isOpen;
}
