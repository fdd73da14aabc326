import { random_shuffle } from '../lobby_define';
import { class_game_socket } from './class_game_socket';
import { class_game_socket_callback } from './class_game_socket_callback';

/**
 * A conversation that may find its server under several addresses: it tries one after another until a line
 * stands. There is one line at a time; the one before is let go first, so its late events reach nobody.
 */
export abstract class AddressWalker extends class_game_socket_callback {
  _the_game_socket = new class_game_socket();
  _str_address = '';
  _int_port = 0;
  _m_vec_srslist: string[] = [];
  /** The address being tried; −1 before the first, the list's length after the last. */
  _int_curr_conn_index = -1;
  /** Calls of `update` since the attempt began; −1 while none waits for its outcome. */
  _int_count_time = -1;
  /** Calls of `update` after which an address that says nothing is given up. */
  protected patience = Infinity;

  /** A line stands: time to log on. */
  protected abstract on_line(): void;

  /** No address is left. The code is that of the last attempt, 0 when it just said nothing. */
  protected abstract on_no_address_left(code: number): void;

  /** Takes new addresses, in any order, and tries the first. False when there is none. */
  protected try_addresses(addresses: string[], port = this._int_port) {
    this._m_vec_srslist = random_shuffle([...addresses]);
    this._int_curr_conn_index = -1;
    this._int_port = port;
    return this.start_srs_conn();
  }

  /** Tries the next address. False when the list is used up. */
  start_srs_conn() {
    this.drop_line();
    this._int_curr_conn_index = Math.min(this._int_curr_conn_index + 1, this._m_vec_srslist.length);
    if (this._int_curr_conn_index === this._m_vec_srslist.length) return false;
    this._str_address = this._m_vec_srslist[this._int_curr_conn_index];
    this._int_count_time = 0;
    this._the_game_socket.set_socket_callback(this);
    return this._the_game_socket.connect(this._str_address, this._int_port);
  }

  /** Ends the line or the attempt without a report. */
  protected drop_line() {
    this._int_count_time = -1;
    this._the_game_socket.socket_close();
    this._the_game_socket = new class_game_socket();
  }

  /** An attempt waits for its outcome. Others may have closed its socket: then there won't be any. */
  protected get is_trying() {
    return this._int_count_time >= 0 && this._the_game_socket.websock !== undefined;
  }

  /** The address gave no line: the next one gets its turn. */
  protected attempt_failed(code: number) {
    if (!this.start_srs_conn()) this.on_no_address_left(code);
  }

  override update(_dt = 0) {
    this._the_game_socket.update();
    if (this.is_trying && ++this._int_count_time >= this.patience) this.attempt_failed(0);
  }

  on_socket_connect(code: number) {
    this._int_count_time = -1;
    if (code === 0) this.on_line();
    else this.attempt_failed(code);
  }
}
