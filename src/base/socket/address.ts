import { isAndroid } from '../../platform/profile';
import { PORT_GATE_SERVER, PORT_LOGON_SERVER } from '../GlobalDef';

/** The path of each server behind a shared host name. */
export const pathOfPort: Record<number, string> = {
  [PORT_LOGON_SERVER]: 'login',
  [PORT_LOGON_SERVER + 1]: 'aux',
  [PORT_GATE_SERVER]: 'gate',
};

/**
 * The address to connect to. Android's host gets the port separately; elsewhere the address ends with "/" and
 * the path follows.
 */
export function connectionAddress(address: string, port: number) {
  if (isAndroid()) return address;
  const scheme = /^wss?:\/\//.test(address) ? '' : 'wss://';
  return `${scheme}${address}${pathOfPort[port] ?? port}`;
}
