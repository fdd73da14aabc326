import { Component } from '../../engine';

/** The owner of a packet socket: base class of every session with a server. */
export abstract class class_game_socket_callback extends Component {
  /** The outcome of connecting; 0 means that the connection stands. */
  abstract on_socket_connect(code: number): void;

  /**
   * Handles a packet that is not a heartbeat. The view holds the whole deciphered packet with its header, and
   * is only valid during the call. `size` is the length of the body.
   */
  abstract on_socket_receive(main: number, sub: number, view: DataView, size: number): boolean;

  /** The connection has ended or could not be made. Called once. */
  abstract on_socket_close(reason: number): void;

  /** The server has been silent for too long. Called at each `update` until the connection is closed. */
  on_socket_timeout(_code = 0) {}
}
