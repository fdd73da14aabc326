import { g_the_global_data } from '../base/class_global_data';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { tell } from './words';

/** What trades are made in, besides gold, which comes and goes by other ways, too. */
export type Purse = '_int_gift' | '_int_ticket' | '_int_diamond';

/** Under it the device remembers what the player had when a trade went out, until its answer has come. */
const KEY = 'open_trade';

const amountIn = (purse: string) => String(g_the_global_data._the_user_data[purse as Purse]);
const remembered = () => g_the_global_data.get_config_value(KEY);

/** The trade will change at least one of these. */
export function expectTrade(purses: readonly Purse[]): void {
  g_the_global_data.set_config_value(KEY, purses.map((purse) => `${purse}=${amountIn(purse)}`).join());
}

export const forgetTrade = () => g_the_global_data.set_config_value(KEY, '');

/** Tells by the balances, which have just come, what has become of a trade whose answer got lost. */
export function tellTrade(): void {
  const purses = remembered().split(',');
  const isDone = purses.some((one) => amountIn(one.split('=')[0]!) !== one.split('=')[1]);
  forgetTrade();
  tell(isDone ? '刚才的操作已经完成' : '刚才的操作没有完成，您可以重试');
}

/** The client may have begun anew before an answer came. */
export function tellTradeOfBefore(): void {
  const listener = {
    OnWSMessage() {
      g_the_web_socket.DelCallback('userdata', listener);
      if (remembered()) tellTrade();
    },
  };
  if (remembered()) g_the_web_socket.AddCallback('userdata', listener);
}
