import { guard, isAlive } from '../../engine';
import { Map as OrderedMap } from '../containers';
import type { WebHandler } from '../gate/gate';
import { struct_receive_web_msg } from '../lobby_define';
import { fill } from '../record';

/** Seconds that a web server may take. */
const PATIENCE = 15;

/** Seconds that a request waits for a lost line: twice the pause between attempts. */
const PATIENCE_WITHOUT_LINE = 6;

/** Seconds of a frame that count as waiting. In longer ones the player was away, or the request not even made. */
export const LONGEST_FRAME = 1;

/** Flag of a request that got no answer. */
export const NO_ANSWER = 1;

/** A web request on its way, and who wants its reply. */
export interface WebCallBack {
  pTarget: object | null;
  selector: WebHandler;
  tag: string;
  /** Seconds that are left for the reply. */
  patience: number;
  /** Until there is a line for it. */
  send?: () => boolean;
  /** Of a request that may go out a second time, should its line break. */
  repeat?: () => boolean;
}

/** Web requests that wait for their reply. Everybody gets one, if only to hear that there is none. */
export class PendingRequests {
  readonly pending = new OrderedMap<WebCallBack>();
  private nextId = 0;

  /** The id under which the reply will come. */
  add(pTarget: object | null, selector: WebHandler, tag: string) {
    const id = this.GetAskID();
    this.pending.add(id, { pTarget, selector, tag, patience: PATIENCE });
    return id;
  }

  GetAskID() {
    return this.nextId++;
  }

  /** For a request that changes nothing: it would do no harm if the server had already got it. */
  allowRepeat(id: number, repeat: () => boolean) {
    const request = this.pending.find(id);
    if (request) request.repeat = repeat;
  }

  /** A line that broke is soon back, and what was asked meanwhile goes out then. */
  keepForLine(id: number | string, send: () => boolean) {
    const request = this.pending.find(id);
    if (request) Object.assign(request, { send, patience: PATIENCE_WITHOUT_LINE });
  }

  sendKept() {
    for (const id of this.pending.keys()) {
      const request = this.pending.find(id);
      if (!request?.send) continue;
      request.patience = request.send() ? PATIENCE : 0;
      request.send = undefined;
    }
  }

  answer(id: number | string, flag: number, result: string) {
    const request = this.pending.find(id);
    if (!request) return;
    this.pending.remove(id);
    const { pTarget, selector, tag } = request;
    if (!pTarget || !isAlive(pTarget)) return;
    const reply = fill(struct_receive_web_msg, { flag, result, tag });
    guard(() => selector.call(pTarget, null, reply));
  }

  /** No reply will come: the requester hears it in the next update, when it expects one. */
  giveUp(id: number | string) {
    const request = this.pending.find(id);
    if (request) request.patience = 0;
  }

  /** The line broke, and with it what was on its way. Some of it may be asked once more. */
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

  /** Gives whether somebody has waited in vain. */
  update(seconds: number) {
    let isOverdue = false;
    const waited = Math.min(seconds, LONGEST_FRAME);
    for (const id of this.pending.keys()) {
      const request = this.pending.find(id);
      if (!request || (request.patience -= waited) > 0) continue;
      isOverdue = true;
      this.answer(id, NO_ANSWER, '');
    }
    return isOverdue;
  }
}
