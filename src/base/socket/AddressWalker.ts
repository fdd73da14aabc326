import { random_shuffle } from '../lobby_define';
import { class_game_socket } from './class_game_socket';
import { class_game_socket_callback } from './class_game_socket_callback';

/** Calls of `update` after which the last address is given up: more than for others, as none follows. */
const LAST_PATIENCE = 600;

/**
 * A session with a server that may have several addresses: it tries one after another until a connection
 * stands. There is one connection at a time; the one before is dropped, so that its late events are not
 * handled.
 */
export abstract class AddressWalker extends class_game_socket_callback {
  _the_game_socket = new class_game_socket();
  _str_address = '';
  _int_port = 0;
  _m_vec_srslist: string[] = [];
  /** Index of the address being tried; −1 before the first, the list's length after the last. */
  _int_curr_conn_index = -1;
  /** Calls of `update` since the attempt began; −1 if none is under way. */
  _int_count_time = -1;
  /** Calls of `update` after which an address without an answer is given up for the next one. */
  protected patience = Infinity;

  /** Called when a connection stands, to log on. */
  protected abstract on_line(): void;

  /** Called when all addresses have failed. `code` is that of the last attempt, 0 if it got no answer. */
  protected abstract on_no_address_left(code: number): void;

  /** Sets new addresses, shuffles them and tries the first. Returns false if there is none. */
  protected try_addresses(addresses: string[], port = this._int_port) {
    this._m_vec_srslist = random_shuffle([...addresses]);
    this._int_curr_conn_index = -1;
    this._int_port = port;
    return this.start_srs_conn();
  }

  /** Tries the next address. Returns false after the last one. */
  start_srs_conn() {
    this.drop_line();
    this._int_curr_conn_index = Math.min(this._int_curr_conn_index + 1, this._m_vec_srslist.length);
    if (this._int_curr_conn_index === this._m_vec_srslist.length) return false;
    this._str_address = this._m_vec_srslist[this._int_curr_conn_index];
    this._int_count_time = 0;
    this._the_game_socket.set_socket_callback(this);
    return this._the_game_socket.connect(this._str_address, this._int_port);
  }

  /** Ends the connection or the attempt without calling back. */
  protected drop_line() {
    this._int_count_time = -1;
    this._the_game_socket.socket_close();
    this._the_game_socket = new class_game_socket();
  }

  /** Whether an attempt is under way. If its socket was closed elsewhere, it has no outcome. */
  protected get is_trying() {
    return this._int_count_time >= 0 && this._the_game_socket.websock !== undefined;
  }

  protected get is_at_last_address() {
    return this._int_curr_conn_index + 1 >= this._m_vec_srslist.length;
  }

  /** Tries the next address after a failure. */
  protected attempt_failed(code: number) {
    if (!this.start_srs_conn()) this.on_no_address_left(code);
  }

  override update(_dt = 0) {
    this._the_game_socket.update();
    const patience = this.is_at_last_address ? Math.max(this.patience, LAST_PATIENCE) : this.patience;
    if (this.is_trying && ++this._int_count_time >= patience) this.attempt_failed(0);
  }

  on_socket_connect(code: number) {
    this._int_count_time = -1;
    if (code === 0) this.on_line();
    else this.attempt_failed(code);
  }
}
