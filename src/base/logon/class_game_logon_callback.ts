import { class_game_socket_callback } from '../socket/class_game_socket_callback';

/** Gets the events of a log-on, and all its packets. */
export abstract class class_game_logon_callback extends class_game_socket_callback {
  /** The client is too old for the server. The connection is already closed. */
  on_check_version(_minimum: number, _newest: number) {}
}
