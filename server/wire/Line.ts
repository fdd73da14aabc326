/*
 * Carries packets between a WebSocket and the handlers of a connection. The client's first packet
 * brings the key, which creates the cipher and starts the heartbeat; after that, both directions
 * run through the same cipher object. Incoming bytes are checked, deciphered and handed to a
 * handler by main and sub id. A packet that breaks the rules closes the socket, and the close
 * event stops the timers and calls onClose.
 */
import type { WebSocket } from 'ws';
import {
  CMD_KN_DetectSocket,
  HEAD_SIZE,
  MDM_KN_COMMAND,
  SOCKET_PACKAGE,
  SOCKET_VER,
  SUB_KN_DETECT_SOCKET,
} from '../../src/base/GlobalDef';
import { fill } from '../../src/base/record';
import type { Clock } from '../clock';
import { Timers } from '../clock';
import { Cipher } from './Cipher';
import { type Message, message, Packet } from './packet';

const HEARTBEAT_SECONDS = 5;
const SILENCE_SECONDS = 30;
/** Place of the key in the client's first packet, between command and body. */
const KEY_AT = 8;

type Handler = (packet: Packet) => void;

/** The handlers of a connection's messages, by main id or by main and sub id. */
export type Handlers = { readonly [main: number]: Handler | { readonly [sub: number]: Handler } };

/**
 * One connection with a client. Sends and receives packets; a heartbeat ends it when the client is silent.
 */
export class Line {
  /**
   * Looked up anew for each packet, so a replacement takes effect with the next one.
   */
  handlers: Handlers = {};
  onClose = () => {};
  private cipher?: Cipher;
  private heardAt = 0;
  /**
   * They stop when the socket closes, so work that must outlast the connection can't be put here.
   */
  readonly timers: Timers;

  constructor(
    private readonly socket: WebSocket,
    readonly address: string,
    clock: Clock,
    private readonly onFault: (fault: unknown) => void,
  ) {
    this.timers = new Timers(clock);
    // Copies the data: the views below start at byte 0 of the underlying buffer, where a Node
    // Buffer need not begin, and deciphering overwrites the bytes.
    socket.on('message', (data: Buffer) => this.receive(Uint8Array.from(data)));
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      this.timers.stopAll();
      try {
        this.onClose();
      } catch (fault) {
        onFault(fault);
      }
    });
  }

  get isOpen() {
    return this.socket.readyState === this.socket.OPEN;
  }

  /** Sends a packet. Before the client's first packet there is no key, so nothing is sent. */
  send({ main, sub, body }: Message) {
    if (!this.cipher || !this.isOpen) return;
    const packet = new Uint8Array(HEAD_SIZE + body.length);
    const head = new DataView(packet.buffer);
    head.setUint16(0, packet.length, true);
    head.setUint8(3, SOCKET_VER);
    head.setUint16(4, main, true);
    head.setUint16(6, sub, true);
    packet.set(body, HEAD_SIZE);
    // Sealing moves the key on, so packets must be sent in the order in which they are sealed. It
    // also fills byte 2.
    this.cipher.seal(packet);
    this.socket.send(packet);
  }

  close() {
    this.socket.close();
  }

  private receive(bytes: Uint8Array) {
    if (!this.isOpen) return;
    const head = new DataView(bytes.buffer);
    // The length is tested first, so that a shorter packet is refused before its head is read.
    if (bytes.length < HEAD_SIZE || head.getUint16(0, true) !== bytes.length || bytes[3] !== SOCKET_VER) {
      return this.refuse('no packet');
    }
    let packet = bytes;
    if (!this.cipher) {
      if (bytes.length < KEY_AT + 4) return this.refuse('a first packet without a key');
      this.cipher = new Cipher(head.getUint32(KEY_AT, true));
      // Cuts out the four bytes of the key: a first packet of 20 bytes goes on as 16. The length
      // in its head still says 20 and is not compared again.
      packet = Uint8Array.from([...bytes.subarray(0, KEY_AT), ...bytes.subarray(KEY_AT + 4)]);
      // Must follow the creation of the cipher, or send() would drop the first heartbeat.
      this.beat();
    }
    // Sent on to the others at a table, it would stop their clients.
    if (packet.length > HEAD_SIZE + SOCKET_PACKAGE) return this.refuse('a packet that no client takes');
    if (!this.cipher.open(packet)) return this.refuse('a wrong check byte');
    this.heardAt = this.timers.now();
    const command = new DataView(packet.buffer);
    this.handle(
      new Packet(command.getUint16(4, true), command.getUint16(6, true), packet.subarray(HEAD_SIZE)),
    );
  }

  private handle(packet: Packet) {
    try {
      const known = this.handlers[packet.main];
      // A function under the main id takes all its sub ids. Messages without a handler are
      // ignored.
      const handler = typeof known === 'function' ? known : known?.[packet.sub];
      handler?.(packet);
    } catch (fault) {
      // DataView throws a RangeError when a record is read past its end, which is the client's
      // doing and not reported as a fault. The line ends either way.
      if (!(fault instanceof RangeError)) this.onFault(fault);
      this.refuse(`message ${packet.main}/${packet.sub}, ${packet.body.length} bytes: ${fault}`);
    }
  }

  private refuse(reason: string) {
    console.warn(`A line ends: ${reason}`);
    this.socket.close(1002);
  }

  private beat() {
    this.heardAt = this.timers.now();
    this.sendHeartbeat();
    this.timers.every(HEARTBEAT_SECONDS, () => {
      // With the last packet at second 0, the beat at 30 is still sent, and the one at 35 ends the
      // line. terminate() does not wait for an answer from the silent client.
      if (this.timers.now() - this.heardAt > SILENCE_SECONDS) this.socket.terminate();
      else this.sendHeartbeat();
    });
  }

  private sendHeartbeat() {
    const dwSendTickCount = Math.floor(this.timers.now() * 1000);
    this.send(message(MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, fill(CMD_KN_DetectSocket, { dwSendTickCount })));
  }
}
