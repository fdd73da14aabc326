import { isAndroid, isIOS } from '../../platform/profile';
import { PORT_GATE_SERVER } from '../GlobalDef';
import { AddressWalker } from '../socket/AddressWalker';
import { addressList, hasAddressList, serverAddresses } from '../socket/serverAddresses';

/** Seconds between attempts, and those that pass after the last address before another way is taken. */
const PAUSE = 3;
/** Seconds that an address gets to answer at all. */
const PATIENCE = 10;
/** Seconds of a frame that count as waiting: in longer ones the page was away, or busy. */
const LONGEST_FRAME = 1;

/** The line to the gate: it comes back by itself for as long as the client runs. */
export abstract class GateLine extends AddressWalker {
  /** Seconds since the last look whether the line stands. */
  _m_sfGateSvr = 0;
  /** Runs while no address is left to try. */
  _m_bstart_count = false;
  _m_ftime_count = 0;
  readonly _int_timeout = PAUSE;
  private isRestartDue = false;
  /** Seconds since the present attempt began. */
  private tryingFor = 0;

  get m_bIsConnecting() {
    return this.is_trying;
  }

  /** What the line carried has ended with it. */
  protected abstract on_line_lost(): void;

  /** No address has answered for a while. */
  abstract OnGetConfigTimeout(count: number): void;

  /** Tries all addresses from the start. A line that stands, or is about to, stays. */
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
    this._m_bstart_count = !super.start_srs_conn();
    return !this._m_bstart_count;
  }

  private get isBusy() {
    return this.m_bIsConnecting || this._the_game_socket.get_connect_status();
  }

  override update(seconds = 0) {
    this._m_sfGateSvr += seconds;
    this._m_ftime_count += seconds;
    this.tryingFor += Math.min(seconds, LONGEST_FRAME);
    if (this.m_bIsConnecting && this.tryingFor >= PATIENCE) this.giveUpAttempt();
    if (this._the_game_socket.isMute) this.checkLine();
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

  /** The next attempt follows after a pause: a server that is down must not be asked in every frame. */
  on_socket_close(_reason: number) {
    this._int_count_time = -1;
    this._m_sfGateSvr = 0;
    // The apps go on with the next address of their list.
    this.isRestartDue = !isAndroid() && !isIOS();
    this.on_line_lost();
  }

  /** An address that took the call and says nothing is as good as one that refuses it. */
  private giveUpAttempt() {
    this.drop_line();
    this.on_socket_close(0);
  }

  /** The player wants an answer now: an attempt that hangs makes way for a new one. */
  hurry() {
    if (!this.m_bIsConnecting) return this.checkLine();
    this.drop_line();
    this.init();
  }

  /**
   * An answer is overdue: perhaps the line is dead, though it seems to stand. Data that comes brings the heartbeat up
   * by itself; without any, nothing else asks for it.
   */
  checkLine() {
    this._the_game_socket.update();
  }

  /** A server that fell silent may have forgotten the line, even if it still stands here. */
  override on_socket_timeout() {
    this.reopen();
  }

  /** Begins anew, also when the line stands. */
  protected reopen() {
    this.drop_line();
    this.on_line_lost();
    return this.init();
  }

  protected on_no_address_left() {
    // `update` counts the seconds from here.
  }
}
