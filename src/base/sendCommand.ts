import { gate } from './gate';

/** Says something to the gate's JSON side. False when that is not ready: nothing has gone out then. */
export function sendCommand(cmd: string, type: string, fields: object = {}): boolean {
  const { channel } = gate;
  return channel.m_bIsAuthSuccess && channel.send(JSON.stringify({ cmd, type, ...fields })) === true;
}
