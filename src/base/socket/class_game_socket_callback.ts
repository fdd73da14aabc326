import { Component } from '../../engine';

/** The owner of a packet socket: base class of every conversation with a server. */
export abstract class class_game_socket_callback extends Component {
  /** 0: the line stands. */
  abstract on_socket_connect(code: number): void;

  /**
   * One packet that is not a heartbeat. The view holds the whole deciphered packet, header included, and is
   * only good during this call; `size` counts the bytes of the body.
   */
  abstract on_socket_receive(main: number, sub: number, view: DataView, size: number): boolean;

  /** The line is gone, or never came about. Told once. */
  abstract on_socket_close(reason: number): void;

  /** The server has been silent for too long; told again at every update until the line is closed. */
  on_socket_timeout(_code = 0): void {}
}
