/*
 * Fetches a recorded round over its own connection and buffers its packets. Once a connection
 * opens, the stored request is sent; the answers then go by sub id to the buffer, the batch
 * handling or the error handling. A batch start empties the buffer and announces playback, so
 * packets are consumed while more arrive, and a batch end closes quietly. Failures reach the
 * callback after the connection state has been reset.
 */
import { MDM_GR_RECORD } from '../CMD_Game';
import { MSG_RECORD_PLAY_GAME } from '../class_global_data';
import { sizeof } from '../lobby_define';
import { NotificationCenter } from '../NotificationCenter';
import { set } from '../record';
import { AddressWalker } from '../socket/AddressWalker';
import { readBody } from '../socket/bodies';
import { serverAddresses } from '../socket/serverAddresses';
import { NO_CONNECTION } from '../socket/texts';
import { fromGbk } from '../tools/encodings';
import {
  BatchType,
  CMD_GR_RecordBatch,
  CMD_GR_RecordError,
  CMD_GR_ReqRecord,
  CMD_GR_RespRecord,
  type CMD_Record_Buffer,
  Result,
  SubCmdRecord,
} from '../wire/replay';
import { class_record_callback, type DownloadListener } from './class_record_callback';

const { SUB_GR_REQ_RECORD, SUB_GR_RESP_RECORD, SUB_GR_RECORD_BATCH, SUB_GR_RECORD_ERROR } = SubCmdRecord;

/** Downloads the packets of a round, which the room session then plays. */
export class class_record extends AddressWalker {
  _ptr_callback?: DownloadListener = new class_record_callback();
  _bool_is_connected = false;
  /**
   * Stays true once connected; only `end` clears it, together with the flag above.
   */
  _bool_connecting = false;
  readonly _the_record_data = new CMD_GR_ReqRecord();
  /** Received packets, oldest first. The room session takes packets out while others still arrive. */
  _records_all_buff: CMD_Record_Buffer[] = [];
  /** The number of packets in the round. */
  _records_all_buff_length = 0;

  /**
   * Needed again after each `close_record`, which removes the callback; without one, events are
   * dropped silently.
   */
  set_record_callback(callback: DownloadListener) {
    this._ptr_callback = callback;
  }

  /**
   * Selects the round: the user who asks, the password and game kind of the room, and the time of the round.
   */
  set_record_data(nUserid: number, nPass: number, nKind: number, dwRoundKey: number) {
    set(this._the_record_data, { nUserid, nPass, nKind, dwRoundKey });
  }

  /**
   * During a running download this stores the new address and port but opens nothing, and still
   * returns true.
   */
  init_record(address: string, port: number) {
    this._str_address = address;
    this._int_port = port;
    return this.connect2matchsvr();
  }

  connect2matchsvr() {
    if (this._bool_is_connected || this._bool_connecting) return true;
    // Set before connecting, so that a failure reported during that call can clear it. Set
    // afterwards, it would stay true and block every later download.
    this._bool_connecting = true;
    this.connect();
    return true;
  }

  connect() {
    return this.try_addresses(serverAddresses(this._str_address));
  }

  /**
   * Returns false without a connection. Any sub id but the request's returns true with nothing
   * sent.
   */
  send(sub: number) {
    if (!this._bool_is_connected) return false;
    if (sub !== SUB_GR_REQ_RECORD) return true;
    const request = this._the_record_data;
    return this._the_game_socket.send_data2(MDM_GR_RECORD, sub, request, sizeof(request));
  }

  close_record() {
    this._ptr_callback = undefined;
    this.end();
    return true;
  }

  /** Closes the connection of a download, if there is one, without calling the callback. */
  Close_socket() {
    if (this._the_game_socket.get_connect_status()) this.close_record();
  }

  /**
   * Leaves the buffer alone, so packets already received can still be played.
   */
  private end() {
    this.drop_line();
    this._bool_is_connected = false;
    this._bool_connecting = false;
  }

  protected on_line() {
    // Must come first, because `send` refuses while this is false.
    this._bool_is_connected = true;
    this.send(SUB_GR_REQ_RECORD);
  }

  protected on_no_address_left() {
    this.end();
    this._ptr_callback?.on_notice_error(NO_CONNECTION);
  }

  /**
   * Resets the state before telling the callback, so a listener may start the next download from
   * inside its handler. The callback stays set, unlike after `close_record`.
   */
  on_socket_close(code: number) {
    this.end();
    this._ptr_callback?.on_notice_socket_close(code);
  }

  override on_socket_timeout(code = 0) {
    this.end();
    this._ptr_callback?.on_notice_socket_timeout(code);
  }

  on_socket_receive(main: number, sub: number, view: DataView, size: number) {
    const line = this._the_game_socket;
    if (main === MDM_GR_RECORD && !this.on_socket_record(main, sub, view, size)) line.break_off();
    return true;
  }

  on_socket_record(_main: number, sub: number, view: DataView, size: number) {
    switch (sub) {
      case SUB_GR_RESP_RECORD:
        // Only the 8 bytes of header are required: a packet of 11 bytes is kept with its 3 bytes
        // of body, and the rest of the buffer reads as zeros.
        return this.keep(readBody(CMD_GR_RespRecord, view, size, 8));
      case SUB_GR_RECORD_BATCH:
        return this.takeBatch(readBody(CMD_GR_RecordBatch, view, size));
      case SUB_GR_RECORD_ERROR:
        return this.takeError(readBody(CMD_GR_RecordError, view, size, 4));
      default:
        return true;
    }
  }

  /** Keeps a recorded packet, whose body may be cut short. */
  private keep(answer?: CMD_GR_RespRecord) {
    if (answer) this._records_all_buff.push(answer.data);
    return answer !== undefined;
  }

  /**
   * The count is what the server announces, not what has arrived: words 1 and 2 start a batch of
   * two packets. The array is replaced before the notification, so observers find it empty.
   */
  private takeBatch(batch?: CMD_GR_RecordBatch) {
    if (batch?.batchType === BatchType.START) {
      this._records_all_buff_length = batch.count;
      this._records_all_buff = [];
      NotificationCenter.postNotification(MSG_RECORD_PLAY_GAME);
    }
    if (batch?.batchType === BatchType.END) this.Close_socket();
    return batch !== undefined;
  }

  private takeError(error?: CMD_GR_RecordError) {
    if (error?.type === Result.FAILED) {
      // Comes before closing, which removes the callback and would lose the text.
      this._ptr_callback?.on_notice_error(fromGbk(error.errMsg));
      this.Close_socket();
    }
    return error !== undefined;
  }

  // Scripts may call these names; the client itself needs none of them.
  isconnected() {
    return this._bool_is_connected;
  }
  connecting() {
    return this._bool_connecting;
  }
}

export const g_the_class_record = new class_record();
