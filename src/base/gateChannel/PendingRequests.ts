import { guard, isAlive } from '../../engine';
import { Map as OrderedMap } from '../containers';
import type { WebHandler } from '../gate/gate';
import { struct_receive_web_msg } from '../lobby_define';
import { fill } from '../record';

/**
 * Seconds from a request to its end, with or without a reply. Screens wait a little longer, so that a player reads
 * once how it ended.
 */
export const PATIENCE = 15;

/** Seconds that a request waits for a new connection: twice the pause between attempts. */
const PATIENCE_WITHOUT_LINE = 6;

/**
 * The most seconds of a frame that count as waiting. In a longer one the app was in the background, or the
 * request was made near its end.
 */
export const LONGEST_FRAME = 1;

/** Flag of a request that got no answer. */
export const NO_ANSWER = 1;

/** A web request under way, and the receiver of its reply. */
export interface WebCallBack {
  pTarget: object | null;
  selector: WebHandler;
  tag: string;
  /** Seconds since the request was made, and those after which it ends without a reply. */
  waited: number;
  limit: number;
  /** Sends the request; set while it waits for a connection. */
  send?: () => boolean;
  /** Sends the request again; set if it may be repeated after a lost connection. */
  repeat?: () => boolean;
}

/** Hands the outcome to the method that waits for it, unless its screen was closed. */
export function tellReply({ pTarget, selector, tag }: WebCallBack, flag: number, result = '') {
  if (!pTarget || !isAlive(pTarget)) return;
  const reply = fill(struct_receive_web_msg, { flag, result, tag });
  guard(() => selector.call(pTarget, null, reply));
}

/** Web requests that wait for their reply. */
export class PendingRequests {
  readonly pending = new OrderedMap<WebCallBack>();
  private nextId = 0;

  /** Adds a request and returns its id, which the reply will have. */
  add(pTarget: object | null, selector: WebHandler, tag: string) {
    const id = this.GetAskID();
    this.pending.add(id, { pTarget, selector, tag, waited: 0, limit: PATIENCE });
    return id;
  }

  GetAskID() {
    return this.nextId++;
  }

  /**
   * Lets a request be sent again after a lost connection. Only for requests that change nothing: the server
   * may already have got the first one.
   */
  allowRepeat(id: number, repeat: () => boolean) {
    const request = this.pending.find(id);
    if (request) request.repeat = repeat;
  }

  /** Keeps a request until the next connection, which usually stands soon. */
  keepForLine(id: number | string, send: () => boolean) {
    const request = this.pending.find(id);
    if (!request) return;
    request.send = send;
    request.limit = Math.min(PATIENCE, request.waited + PATIENCE_WITHOUT_LINE);
  }

  sendKept() {
    for (const id of this.pending.keys()) {
      const request = this.pending.find(id);
      if (!request?.send) continue;
      request.limit = request.send() ? PATIENCE : 0;
      request.send = undefined;
    }
  }

  answer(id: number | string, flag: number, result: string) {
    const request = this.pending.find(id);
    this.pending.remove(id);
    if (request) tellReply(request, flag, result);
  }

  /** Ends a request without reply, with the next `takeOverdue`. */
  giveUp(id: number | string) {
    const request = this.pending.find(id);
    if (request) request.limit = 0;
  }

  /** Handles a lost connection: requests under way are repeated where allowed, and given up otherwise. */
  loseSent() {
    for (const id of this.pending.keys()) {
      const request = this.pending.find(id);
      if (!request || request.send) continue;
      const { repeat } = request;
      request.repeat = undefined;
      if (repeat) this.keepForLine(id, repeat);
      else this.giveUp(id);
    }
  }

  /** Counts the time, and takes out the requests that get no reply any more. */
  takeOverdue(seconds: number) {
    const overdue: WebCallBack[] = [];
    for (const id of this.pending.keys()) {
      const request = this.pending.find(id);
      if (!request) continue;
      request.waited += Math.min(seconds, LONGEST_FRAME);
      if (request.waited < request.limit) continue;
      this.pending.remove(id);
      overdue.push(request);
    }
    return overdue;
  }
}
