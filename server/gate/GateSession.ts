/*
 * Speaks the gate's protocol over one line. Packets from the client arrive either as JSON
 * commands, which hear looks up in the table of commands, or as web requests, which relay passes
 * to answerWeb. Answers and news go out through push, which cuts long texts into several packets.
 * The session starts without a user; signIn sets one, starts the heartbeat and runs what was
 * waiting for it.
 */
import {
  AT_CONNECT,
  AT_ERROR,
  AT_MSG,
  AT_MSG_BLOCK,
  AT_MSG_END,
  AT_MSG_START,
  CMD_GATE_Web,
  CMD_GATE_WebResp,
  CMD_GATE_WS,
  CMD_GATE_WSResp,
  MDM_GG_GATE,
  SUB_GG_GATE_WEB,
  SUB_GG_GATE_WEB_RESP,
  SUB_GG_GATE_WS,
  SUB_GG_GATE_WS_RESP,
} from '../../src/base/CMD_Gate';
import { fill } from '../../src/base/record';
import { parseObject } from '../../src/base/storage/TableStore';
import { fromUtf8, toUtf8 } from '../../src/base/tools/encodings';
import type { User } from '../users/User';
import type { World } from '../World';
import type { Line } from '../wire/Line';
import { message, type Packet } from '../wire/packet';
import { commands } from './commands';
import type { Gate } from './Gate';
import { answerWeb } from './web';

const HEART_SECONDS = 10;
/** Sizes of the two answers: bytes before the text, and the most bytes of text. */
const WS_HEAD = 16;
const WEB_HEAD = 12;
const WS_TEXT = 2032;
const WEB_TEXT = 2036;
const NO_ANSWER = 1;

/**
 * A client at the gate. It relays web requests at any time, and takes JSON commands once the user has signed
 * in.
 */
export class GateSession {
  user?: User;
  /** Milliseconds from the last heartbeat to its answer. */
  private delay = 0;
  private heartSentAt = 0;
  /**
   * Filled only while there is no user, and emptied by signIn.
   */
  private waiting: ((user: User) => void)[] = [];

  constructor(
    readonly world: World,
    readonly gate: Gate,
    readonly line: Line,
  ) {
    line.handlers = {
      [MDM_GG_GATE]: {
        [SUB_GG_GATE_WS]: (packet) => this.hear(packet.read(CMD_GATE_WS)),
        [SUB_GG_GATE_WEB]: (packet) => this.relay(packet),
      },
    };
    // The gate ignores this if another session has taken the user over, so an old line that closes
    // late doesn't sign out the new client.
    line.onClose = () => gate.forget(this);
  }

  signIn(user: User) {
    // Must come before the user is set: a second sign-in on this line would otherwise start a
    // second heartbeat.
    if (!this.user) this.beat();
    this.user = user;
    for (const act of this.waiting.splice(0)) act(user);
  }

  /**
   * Calls `act` with the user, at once or after the sign-in: the lobby may ask for the user's data a moment
   * before.
   */
  whenSignedIn(act: (user: User) => void) {
    if (this.user) act(this.user);
    else this.waiting.push(act);
  }

  push(content: object) {
    const text = this.write(content);
    if (text.length <= WS_TEXT) return this.say(AT_MSG, text);
    // A text of 5000 bytes goes out as 2032 with the start mark, 2032 as a block and 936 with the
    // end mark. A text that gets here needs at least two packets, so the first is never also the
    // last. The cuts go by bytes and may split a character, so the parts have to be joined before
    // they are decoded.
    for (let start = 0; start < text.length; start += WS_TEXT) {
      const isLast = start + WS_TEXT >= text.length;
      const action = start === 0 ? AT_MSG_START : isLast ? AT_MSG_END : AT_MSG_BLOCK;
      this.say(action, text.slice(start, start + WS_TEXT));
    }
  }

  private write(content: object) {
    return toUtf8(this.world.options.write(content));
  }

  refuse() {
    this.say(AT_ERROR, '');
  }

  heartReturned() {
    this.delay = Math.round((this.world.clock.now() - this.heartSentAt) * 1000);
  }

  private beat() {
    this.line.timers.every(HEART_SECONDS, () => {
      // The heartbeat carries the delay measured on an earlier one, and 0 the first time.
      this.heartSentAt = this.world.clock.now();
      this.push({ cmd: 'heart', delay: this.delay });
    });
  }

  private hear({ nActionType, szMsg }: CMD_GATE_WS) {
    if (nActionType === AT_CONNECT) return this.say(AT_CONNECT, '');
    if (nActionType !== AT_MSG) return;
    const request = parseObject(fromUtf8(szMsg)) ?? {};
    const name = String(request['cmd']);
    // Only the table's own entries count, so a name such as "toString", or a request without a
    // name, is dropped without an answer.
    if (!Object.hasOwn(commands, name)) return;
    const { act, needsUser } = commands[name];
    // Commands made with `own` rely on this check, since they take the user as given.
    if (this.user || !needsUser) act(this, request);
  }

  private say(nActionType: number, szMsg: string) {
    const nUserID = this.user?.id ?? 0;
    const record = fill(CMD_GATE_WSResp, { nActionType, nUserID, nLen: szMsg.length, szMsg });
    this.line.send(message(MDM_GG_GATE, SUB_GG_GATE_WS_RESP, record, WS_HEAD + szMsg.length));
  }

  private relay(packet: Packet) {
    const { nAskid, nWebType, szUrl } = packet.read(CMD_GATE_Web);
    answerWeb(this, nWebType, szUrl, (reply) => {
      const text = this.write(reply);
      const isTooLong = text.length > WEB_TEXT;
      // The client still gets an answer under its nAskid, with the flag set and no text, while the
      // fault is reported here.
      if (isTooLong)
        this.world.options.onFault(new Error(`A web reply of ${text.length} bytes fits no packet`));
      const szMsg = isTooLong ? '' : text;
      const nFlag = isTooLong ? NO_ANSWER : 0;
      const record = fill(CMD_GATE_WebResp, { nFlag, nAskid, nLen: szMsg.length, szMsg });
      this.line.send(message(MDM_GG_GATE, SUB_GG_GATE_WEB_RESP, record, WEB_HEAD + szMsg.length));
    });
  }
}
