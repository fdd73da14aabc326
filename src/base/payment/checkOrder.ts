import { g_the_global_data, HTTP_GET_MIDAS } from '../class_global_data';
import { mapOf } from '../containers';
import { gate, type WebHandler } from '../gate/gate';

interface Check {
  orderid: string;
  /** The code of the messenger's log-on. */
  code: string;
  /** 1 for an order from an earlier run. */
  reissue?: number;
}

/** Has the servers ask the messenger whether an order is paid, and deliver it in that case. */
export function checkOrder(order: Check, target: object, answer: WebHandler, tag: string) {
  const url = g_the_global_data.make_url3(HTTP_GET_MIDAS, mapOf({ ...order }), 'GET', 'v3');
  gate.channel.sendWeb(url, target, answer, undefined, tag);
}
