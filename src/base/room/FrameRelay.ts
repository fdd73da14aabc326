import { CMD_Command, IPC_PACKAGE } from '../GlobalDef';
import { IPC_MAIN_SOCKET, IPC_SocketPackage, IPC_SUB_SOCKET_RECV } from '../GlobalFrame';
import { sizeof } from '../lobby_define';
import { fill } from '../record';
import { AddressWalker } from '../socket/AddressWalker';
import type { class_game_frame_callback } from './callbacks';

const command = (main: number, sub: number) => fill(CMD_Command, { wMainCmdID: main, wSubCmdID: sub });

/** The session's channel to the scene at the table. Every message has been handled when its call returns. */
export abstract class FrameRelay extends AddressWalker {
  _ptr_game_frame_callback: class_game_frame_callback | null = null;
  // Packets come in crowds, so these two serve them all.
  private readonly arrival = command(IPC_MAIN_SOCKET, IPC_SUB_SOCKET_RECV);
  private readonly arrived = new IPC_SocketPackage();

  send_data_to_client(main: number, sub: number) {
    return this.send_data_to_client2(main, sub, undefined, 0);
  }

  /** False when nobody took it. */
  send_data_to_client2(main: number, sub: number, data: unknown, size: number) {
    return size <= IPC_PACKAGE && this.tellFrame(command(main, sub), data, size);
  }

  /** A packet for which no scene is there yet. */
  protected abstract missed(main: number, sub: number, view: DataView, size: number): void;

  /** Packets of game and frame go on as they came, whatever the scene makes of them. */
  on_socket_main_game_frame(main: number, sub: number, view: DataView, size: number) {
    this.arrived.Command.wMainCmdID = main;
    this.arrived.Command.wSubCmdID = sub;
    this.arrived.dataview = size > 0 ? view : undefined;
    const isTaken = this.tellFrame(this.arrival, this.arrived, sizeof(this.arrived) + size);
    if (!isTaken) this.missed(main, sub, view, size);
    return true;
  }

  private tellFrame(what: CMD_Command, data: unknown, size: number) {
    const frame = this._ptr_game_frame_callback;
    return frame?.isValid ? frame.on_channel_message(what, data, size) : false;
  }
}
