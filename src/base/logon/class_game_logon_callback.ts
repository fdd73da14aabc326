import { class_game_socket_callback } from '../socket/class_game_socket_callback';

/** Hears how a log-on goes, every packet included. */
export abstract class class_game_logon_callback extends class_game_socket_callback {
  /** The server admits no client this old. The line is closed already. */
  on_check_version(_minimum: number, _newest: number): void {}
}
