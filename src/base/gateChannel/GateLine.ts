import { isAndroid, isIOS } from '../../platform/profile';
import { PORT_GATE_SERVER } from '../GlobalDef';
import { AddressWalker } from '../socket/AddressWalker';
import { addressList, hasAddressList, serverAddresses } from '../socket/serverAddresses';
import { LONGEST_FRAME } from './PendingRequests';

/** Seconds between attempts, and from the last address to `OnGetConfigTimeout`. */
const PAUSE = 3;
/** Seconds until an address that does not answer is given up. */
const PATIENCE = 10;
/** Seconds in which a page that wakes up reads what has come by its connection. */
const WAKING = 1;

/** The connection to the gate. It is opened again by itself for as long as the client runs. */
export abstract class GateLine extends AddressWalker {
  /** Seconds since the connection was last checked. */
  _m_sfGateSvr = 0;
  /** Whether `_m_ftime_count` runs: no address is left to try. */
  _m_bstart_count = false;
  _m_ftime_count = 0;
  readonly _int_timeout = PAUSE;
  private isRestartDue = false;
  /** Seconds since a closed connection was last replaced at once. */
  private sinceRestart = Infinity;
  /** Seconds until a connection that was silent for too long is replaced. */
  private trustedFor = Infinity;
  /** Seconds since the current attempt began. */
  private tryingFor = 0;

  get m_bIsConnecting() {
    return this.is_trying;
  }

  /** Whether the configuration is still to be fetched. */
  abstract m_bGetConfig: boolean;

  /** Called after the connection is lost, to end what depended on it. */
  protected abstract on_line_lost(): void;

  /** Called when no address has answered for a while. */
  abstract OnGetConfigTimeout(count: number): void;

  /** Tries all addresses from the start, unless the connection stands or is being opened. */
  init() {
    this.isRestartDue = false;
    if (this.isBusy) return true;
    const isOnList = isAndroid() && hasAddressList();
    return this.try_addresses(isOnList ? addressList() : serverAddresses(), PORT_GATE_SERVER);
  }

  /** Tries the next address. */
  override start_srs_conn() {
    if (this.isBusy) return true;
    if (this._int_curr_conn_index === -1) this._m_sfGateSvr = 0;
    this._m_ftime_count = 0;
    this.tryingFor = 0;
    this.trustedFor = Infinity;
    this._m_bstart_count = !super.start_srs_conn();
    return !this._m_bstart_count;
  }

  private get isBusy() {
    return this.m_bIsConnecting || this._the_game_socket.get_connect_status();
  }

  override update(seconds = 0) {
    this._m_sfGateSvr += seconds;
    this._m_ftime_count += seconds;
    this.sinceRestart += seconds;
    this.tryingFor += Math.min(seconds, LONGEST_FRAME);
    if (this.m_bIsConnecting && this.tryingFor >= PATIENCE) this.giveUpAttempt();
    this.trustedFor -= Math.min(seconds, LONGEST_FRAME);
    if (this.trustedFor <= 0) this.reopen();
    this._the_game_socket.update();
    if (this._m_bstart_count) {
      if (this._m_ftime_count < this._int_timeout) return;
      this.OnGetConfigTimeout(this._m_ftime_count);
      this._int_curr_conn_index = -1;
    } else if (this._m_sfGateSvr >= PAUSE) {
      this._m_sfGateSvr = 0;
      if (this.isRestartDue) this.init();
      else this.start_srs_conn();
    }
  }

  /**
   * Replaces at once a connection that the gate has closed, except in the apps. Otherwise leaves a pause before the next
   * attempt, so that a server that is down or closes every connection is not asked in every frame.
   */
  on_socket_close(_reason: number) {
    const isApp = isAndroid() || isIOS();
    // An attempt has no connection yet, and what the client has ended has none any more.
    const isClosedByGate = !this.is_trying && this._the_game_socket.websock !== undefined;
    this._int_count_time = -1;
    this._m_sfGateSvr = 0;
    this.on_line_lost();
    // The apps go on with the next address of their list. After the last one, they wait for `OnGetConfigTimeout`
    // only while the start needs the configuration.
    this.isRestartDue = !isApp || (this.is_at_last_address && !this.m_bGetConfig);
    if (isApp || !isClosedByGate || this.sinceRestart < PAUSE) return;
    this.sinceRestart = 0;
    this.init();
  }

  /** Gives up an address that accepted the connection but sends nothing, as if it had refused. */
  private giveUpAttempt() {
    this.drop_line();
    this.on_socket_close(0);
  }

  /** Replaces an attempt to connect that hangs, because the player waits for an answer. */
  hurry() {
    if (!this.m_bIsConnecting) return this.checkLine();
    this.drop_line();
    this.init();
  }

  /** Replaces a connection that has died unseen. What is asked on it would be lost. */
  checkLine() {
    this._the_game_socket.update();
    const isRead = this._the_game_socket.m_int_receive_buffer_length === 0;
    if (isRead && this.trustedFor < Infinity) this.reopen();
  }

  /**
   * The server may have forgotten a connection that still stands here. But what came while the phone slept is read
   * first: the server counts it as heard.
   */
  override on_socket_timeout() {
    this.trustedFor = Math.min(this.trustedFor, WAKING);
  }

  /** Connects again, even if the connection stands. */
  protected reopen() {
    this.drop_line();
    this.on_line_lost();
    return this.init();
  }

  protected on_no_address_left() {
    // `update` counts the seconds from here.
  }
}
