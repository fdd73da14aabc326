import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { ConvertStringToByteArray, structCallback, Uint8ArrayToString } from '../lobby_define';
import { fill } from '../record';
import type { TransportOwner } from './GameWebSocket';

/** A socket of the Android host. */
export class GameNativeSocket {
  /** Ids are never used twice, so that a late event of an old connection does not reach a newer one. */
  static m_iIncreaseID = 0;
  readonly m_iSocketID = this.GetSocketID();

  constructor(
    readonly m_strIP: string,
    readonly m_intPort: number,
    readonly m_socket: TransportOwner,
  ) {}

  GetSocketID() {
    return GameNativeSocket.m_iIncreaseID++;
  }

  connect() {
    const { on_connect: fun, on_receive: fun2, on_close: fun3, m_iSocketID: id } = this;
    AndroidHostBridge.setSocketCallback(fill(structCallback, { id, ptr: this, fun, fun2, fun3 }));
    AndroidHostBridge.connect(this.m_strIP, this.m_intPort, this.m_iSocketID);
  }

  send(packet: Uint8Array) {
    AndroidHostBridge.send(btoa(Uint8ArrayToString(packet)), this.m_iSocketID);
  }

  close() {
    AndroidHostBridge.close(this.m_iSocketID);
    // Else the buffers of all closed connections would stay in memory.
    AndroidHostBridge.removeSocketCallback(this.m_iSocketID);
  }

  isConnected() {
    return AndroidHostBridge.isConnected(this.m_iSocketID);
  }

  on_connect(code: unknown, id: unknown) {
    if (this.isMine(id)) this.m_socket.on_socket_connect(whole(code));
  }

  on_receive(data: unknown, id: unknown) {
    if (!this.isMine(id) || typeof data !== 'string') return;
    this.m_socket.on_socket_receive(Uint8Array.from(ConvertStringToByteArray(atob(data))));
  }

  on_close(code: unknown, id: unknown) {
    if (this.isMine(id)) this.m_socket.on_socket_close(whole(code));
  }

  private isMine(id: unknown) {
    if (whole(id) === this.m_iSocketID) return true;
    console.warn(`Event of socket ${id} reached socket ${this.m_iSocketID}`);
    return false;
  }
}

/** A whole number from the host, which sends numbers also as texts. */
const whole = (value: unknown) => Math.trunc(Number(value));
