import { MSG_GATE_LOGON } from '../base/class_global_data';
import { gate } from '../base/gate/gate';
import { sendCommand } from '../base/gate/sendCommand';
import { NotificationCenter } from '../base/NotificationCenter';
import { GOES_OUT_SOON, NOT_SENT, NOT_YET_SENT, REFUSED } from '../base/socket/texts';
import type { Row } from '../base/storage/TableStore';
import type { Component } from '../engine';
import { toast } from './speech';

/** Seconds after which something that the gate has not taken counts as failed. */
export const LONGEST_WAIT = 10;

/** Sends what the player wants to the gate. If it can't go out, they read why. */
export function sendWish(...command: Parameters<typeof sendCommand>) {
  const isSent = sendCommand(...command);
  // When the gate is ready, only a text that is too long fails, and the channel tells that itself.
  if (!isSent && !gate.channel.m_bIsAuthSuccess) toast(gate.channel.isOpening ? NOT_YET_SENT : NOT_SENT, 3);
  return isSent;
}

/** What players want while the gate still signs them in, and the screens on which they asked for it. */
const early = new Map<() => boolean, Component>();

NotificationCenter.addObserver(MSG_GATE_LOGON, early, () => {
  for (const [send, screen] of early) if (screen.isValid) send();
  early.clear();
});

/**
 * Sends what the player wants, or keeps it while the gate signs them in. It is not sent any more when that takes too
 * long, or when the screen has gone. False if it can't go out; whatever delays it, the player reads so.
 */
export function sendOrKeep(screen: Component, send: () => boolean, say: (text: string) => void = toast) {
  if (send()) return true;
  const { isOpening } = gate.channel;
  say(isOpening ? GOES_OUT_SOON : NOT_SENT);
  if (!isOpening) return false;
  early.set(send, screen);
  screen.after(LONGEST_WAIT, () => early.delete(send) && say(NOT_SENT));
  return true;
}

/** Whether the gate reports success. */
export const isDone = ({ rescode }: Row) => Number(rescode ?? Number.NaN) === 0;

/** Runs `act` when the gate reports success; otherwise shows the gate's reason to the player. */
export function whenDone(reply: Row, act: () => void) {
  if (isDone(reply)) act();
  else toast(String(reply.resmsg || REFUSED), 3);
}
