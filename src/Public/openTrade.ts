import { g_the_global_data } from '../base/class_global_data';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { tell } from './words';

/** Under it the device remembers what the player had when a trade went out, until its answer has come. */
const KEY = 'open_trade';

/** Each trade changes one of them, and in the lobby nothing else does. */
function holdings(): string {
  const { _int_gift, _int_ticket } = g_the_global_data._the_user_data;
  return `${_int_gift} ${_int_ticket}`;
}

const remembered = () => g_the_global_data.get_config_value(KEY);

export const expectTrade = () => g_the_global_data.set_config_value(KEY, holdings());
export const forgetTrade = () => g_the_global_data.set_config_value(KEY, '');

/** Tells by the balances, which have just come, what has become of a trade whose answer got lost. */
export function tellTrade(): void {
  const isDone = remembered() !== holdings();
  forgetTrade();
  tell(isDone ? '刚才的交易已经完成' : '刚才的交易没有完成，您可以重试');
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
