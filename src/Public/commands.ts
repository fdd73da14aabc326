import { gate } from '../base/gate/gate';
import { sendCommand } from '../base/gate/sendCommand';
import { NOT_SENT, NOT_YET_SENT, REFUSED } from '../base/socket/texts';
import type { Row } from '../base/storage/TableStore';
import { toast } from './speech';

/** Sends what the player wants to the gate. If it can't go out, they read why. */
export function sendWish(...command: Parameters<typeof sendCommand>) {
  const isSent = sendCommand(...command);
  // When the gate is ready, only a text that is too long fails, and the channel tells that itself.
  if (!isSent && !gate.channel.m_bIsAuthSuccess) toast(gate.channel.isOpening ? NOT_YET_SENT : NOT_SENT, 3);
  return isSent;
}

/** Whether the gate reports success. */
export const isDone = ({ rescode }: Row) => Number(rescode ?? Number.NaN) === 0;

/** Runs `act` when the gate reports success; otherwise shows the gate's reason to the player. */
export function whenDone(reply: Row, act: () => void) {
  if (isDone(reply)) act();
  else toast(String(reply.resmsg || REFUSED), 3);
}
