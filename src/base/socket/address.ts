import { isAndroid } from '../../platform/profile';
import { PORT_GATE_SERVER, PORT_LOGON_SERVER } from '../GlobalDef';

/** Behind one host name, each server has a path of its own. */
export const pathOfPort: Record<number, string> = {
  [PORT_LOGON_SERVER]: 'login',
  [PORT_LOGON_SERVER + 1]: 'aux',
  [PORT_GATE_SERVER]: 'gate',
};

/** Android's host connects to a port; everywhere else an address ends with "/" and the path follows. */
export function connectionAddress(address: string, port: number) {
  if (isAndroid()) return address;
  const scheme = /^wss?:\/\//.test(address) ? '' : 'wss://';
  return `${scheme}${address}${pathOfPort[port] ?? port}`;
}
