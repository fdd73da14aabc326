import { gate } from './gate';

/** Sends a command to the gate's JSON side, as `GateChannel.sendCommand` does. */
export const sendCommand = (cmd: string, type: string, fields: object = {}) =>
  gate.channel.sendCommand(cmd, JSON.stringify({ cmd, type, ...fields }));
