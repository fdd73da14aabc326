import { guard, reportError } from '../../engine';
import { isWeChatGame } from '../../platform/profile';
import {
  HEAD_SIZE,
  MAX_BUFFERSIZE,
  MDM_KN_COMMAND,
  SOCKET_BUFFER,
  SOCKET_PACKAGE,
  SOCKET_VER,
  SUB_KN_DETECT_SOCKET,
} from '../GlobalDef';
import { writeBuffer } from '../lobby_define';
import type { WireRecord } from '../record';
import { gettimestamp as now } from '../tools/time';
import { connectionAddress } from './address';
import type { class_game_socket_callback } from './class_game_socket_callback';
import { GameWebSocket } from './GameWebSocket';
import { PacketCipher } from './PacketCipher';
import { PacketViews } from './PacketViews';

/** Close reason of a connection with unreadable data. */
export const BAD_DATA = 1002;

/**
 * A connection to a server: enciphers outgoing packets, splits and deciphers incoming data, and answers
 * heartbeats. Each attempt to connect uses a new object.
 */
export class class_game_socket extends PacketCipher {
  websock?: GameWebSocket;
  readonly m_receive_buffer = new Uint8Array(MAX_BUFFERSIZE);
  m_int_receive_buffer_length = 0;
  /** Time of the last heartbeat, in whole seconds; 0 before the first. */
  m_nHeartTick = 0;
  /** Time of the last data from the server, in whole seconds; before any, that of the first packet sent. */
  private heardAt = 0;
  private hasAnswered = false;
  _ptr_socket_callback?: class_game_socket_callback;
  m_isConnected = false;

  private readonly waiting = new DataView(this.m_receive_buffer.buffer);
  private readonly views = new PacketViews(SOCKET_PACKAGE + HEAD_SIZE);
  private isDispatching = false;

  ResetData() {
    this.resetKeys();
    this.m_int_receive_buffer_length = 0;
    this.m_nHeartTick = 0;
    this.heardAt = 0;
    this.hasAnswered = false;
    this._ptr_socket_callback = undefined;
    this.m_isConnected = false;
  }

  get_connect_status() {
    return this.m_isConnected;
  }

  /** Seconds since the server last sent anything, or since it has been asked in vain. */
  get silentFor() {
    return this.heardAt ? now() - this.heardAt : 0;
  }

  set_socket_callback(owner?: class_game_socket_callback) {
    this._ptr_socket_callback = owner;
  }

  /** Connects. The owner gets the outcome later. */
  connect(address: string, port: number) {
    this.websock = new GameWebSocket(connectionAddress(address, port), port, this);
    this.websock.connect();
    return true;
  }

  /** Closes the connection without telling the owner. */
  socket_close() {
    this.ResetData();
    this.websock?.close();
    this.websock = undefined;
  }

  /** Closes a connection that can't continue, and tells the owner as if the server had closed it. */
  break_off(reason = BAD_DATA) {
    const owner = this._ptr_socket_callback;
    this.socket_close();
    owner?.on_socket_close(reason);
  }

  send_data(main: number, sub: number) {
    return this.send_data2(main, sub, undefined, 0);
  }

  /**
   * Sends the first `size` bytes of a body. Returns false if the connection does not stand; then nothing is
   * enciphered, because the keys depend on every packet sent.
   */
  send_data2(main: number, sub: number, body: WireRecord | undefined, size: number) {
    const packet = this.m_isConnected && this.package_data(main, sub, body, size);
    if (!packet) return false;
    this.websock?.Send(packet);
    this.heardAt ||= now();
    return true;
  }

  /** The packet in the form in which it is sent; undefined if the body is too large. */
  package_data(main: number, sub: number, body: WireRecord | undefined, size: number) {
    if (size > SOCKET_PACKAGE) return undefined;
    const packet = new DataView(new ArrayBuffer(SOCKET_BUFFER));
    if (body && size > 0) writeBuffer(body, HEAD_SIZE, packet);
    return this.seal(packet, main, sub, size);
  }

  on_socket_connect(code: number) {
    // The socket was closed in the meantime, so its owner expects no more calls.
    if (!this.websock) return;
    this.m_isConnected = code === 0;
    this._ptr_socket_callback?.on_socket_connect(code);
  }

  /** Takes received bytes in portions that fit the buffer. It only stays full after an invalid header. */
  on_socket_receive(chunk: Uint8Array) {
    this.heardAt = now();
    this.hasAnswered = true;
    while (this.m_isConnected && chunk.length > 0) {
      const portion = chunk.subarray(0, MAX_BUFFERSIZE - this.m_int_receive_buffer_length);
      if (portion.length === 0) return;
      this.m_receive_buffer.set(portion, this.m_int_receive_buffer_length);
      this.m_int_receive_buffer_length += portion.length;
      this.update();
      chunk = chunk.subarray(portion.length);
    }
  }

  /** Tells the owner of the end of the connection once, although a transport may report it twice. */
  on_socket_close(reason: number) {
    const owner = this._ptr_socket_callback;
    this._ptr_socket_callback = undefined;
    this.m_isConnected = false;
    owner?.on_socket_close(reason);
  }

  /** Checks the heartbeat and hands on all complete packets. */
  update() {
    // Called by the owner while it handles a packet: the next packet waits until that is done.
    if (this.isDispatching) return;
    this.isDispatching = true;
    if (this.isSilent()) guard(() => this._ptr_socket_callback?.on_socket_timeout(0));
    while (this.dispatchNext());
    this.isDispatching = false;
  }

  /** Whether heartbeats are missing, or any answer at all. A server that sends no heartbeats may be silent. */
  private isSilent() {
    const limit = isWeChatGame() ? 10 : 20;
    const silence = this.m_nHeartTick ? now() - this.m_nHeartTick : this.hasAnswered ? 0 : this.silentFor;
    return silence > limit;
  }

  /**
   * Handles the next packet. Returns false if none is complete. After an invalid header it stays false,
   * because the bytes behind it have no known start.
   */
  private dispatchNext() {
    const available = this.m_int_receive_buffer_length;
    if (available < HEAD_SIZE) return false;
    const size = this.waiting.getUint16(0, true);
    if (this.waiting.getUint8(3) !== SOCKET_VER) return false;
    if (size < HEAD_SIZE || size > SOCKET_PACKAGE + HEAD_SIZE || size > available) return false;

    const packet = this.views.take(this.m_receive_buffer, size);
    this.m_receive_buffer.copyWithin(0, size, available);
    this.m_int_receive_buffer_length = available - size;
    try {
      if (this.CrevasseBuffer(packet, size)) this.handle(packet, size);
      else this.refuse(size);
    } catch (error) {
      // An error in one packet must not stop the next ones.
      reportError(error);
    }
    return true;
  }

  private handle(packet: DataView, size: number) {
    const main = packet.getUint16(4, true);
    const sub = packet.getUint16(6, true);
    const bodySize = size - HEAD_SIZE;
    if (main !== MDM_KN_COMMAND) this._ptr_socket_callback?.on_socket_receive(main, sub, packet, bodySize);
    else if (sub === SUB_KN_DETECT_SOCKET) this.answerHeartbeat(packet, bodySize);
  }

  private refuse(size: number) {
    console.error(`A packet of ${size} bytes arrived damaged`);
    this.break_off();
  }

  /** Returns the heartbeat unchanged: the server reads its own time from it. */
  private answerHeartbeat(packet: DataView, size: number) {
    this.m_nHeartTick = now();
    if (!this.m_isConnected) return;
    const answer = new Uint8Array(SOCKET_BUFFER);
    answer.set(new Uint8Array(packet.buffer, 0, HEAD_SIZE + size));
    this.websock?.Send(this.seal(new DataView(answer.buffer), MDM_KN_COMMAND, SUB_KN_DETECT_SOCKET, size));
  }

  private seal(packet: DataView<ArrayBuffer>, main: number, sub: number, size: number) {
    packet.setUint16(4, main, true);
    packet.setUint16(6, sub, true);
    return new Uint8Array(packet.buffer, 0, this.EncryptBuffer(packet, HEAD_SIZE + size));
  }

  // Scripts may call these names; the client itself needs none of them.
  set_connect_status(isConnected: boolean) {
    this.m_isConnected = isConnected;
  }
}
