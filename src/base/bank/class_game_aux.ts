/*
 * Asks the bank server for the gold that a user carries or has in the bank, and moves gold between
 * the two. A request drops the old line, notes its action and connects; once the line stands,
 * `on_line` sends the record that the action calls for. Replies pass through `on_socket_receive`
 * to the callback, which `init_game_aux` must have set for anyone to be told. `isAnswerDue` spans
 * the time between request and reply: a failure within it is reported once, a close after it is
 * silent.
 */
import {
  CMD_GP_AskGold,
  CMD_GP_LogonError,
  CMD_GP_TranGameGold,
  CMD_GP_TranGameGoldR,
  MDM_GP_AUXI,
  MDM_GP_LOGON,
  SUB_GP_ASK_GOLD,
  SUB_GP_MESSAGEBOX,
  SUB_GP_TRAN_GAMEGOLD,
} from '../CMD_Plaza';
import { g_the_global_data, ownId } from '../class_global_data';
import { sizeof } from '../lobby_define';
import { fill } from '../record';
import { AddressWalker } from '../socket/AddressWalker';
import { heldGold, readBody } from '../socket/bodies';
import { serverAddresses } from '../socket/serverAddresses';
import { NO_CONNECTION } from '../socket/texts';
import { fromGbk } from '../tools/encodings';
import type { class_game_aux_callback } from './class_game_aux_callback';

/**
 * These numbers choose a record in `request`; they are not sent themselves.
 */
export const ID_ACTION_NULL = 0;
export const ID_ACTION_ASK_GOLD = 1;
export const ID_ACTION_ASK_BANK_GOLD = 2;
export const ID_ACTION_SAVE_GOLD = 3;
export const ID_ACTION_TAKE_GOLD = 4;

/** The server's numbers for the two stores of gold. */
const BANK = 0;
const CARRIED = 1;

/** The largest amount that fits into a request. */
const MOST_GOLD = 0xffffffff;

/** The session with the bank server. Each request opens a connection of its own. */
export class class_game_aux extends AddressWalker {
  _ptr_callback?: class_game_aux_callback;
  /** The request that goes out as soon as the connection stands. */
  _int_curr_action = ID_ACTION_NULL;
  /**
   * The amount for the next transfer, read when the connection stands and not when it is asked
   * for.
   */
  _long_tran_gold = 0;
  protected override patience = 60;
  private isAnswerDue = false;

  /**
   * Opens no connection, and forgets an action that has not gone out yet.
   */
  init_game_aux(address: string, port: number, callback: class_game_aux_callback) {
    this._str_address = address;
    this._int_port = port;
    this._ptr_callback = callback;
    this._int_curr_action = ID_ACTION_NULL;
    return true;
  }

  ask_body_gold() {
    this.ask(ID_ACTION_ASK_GOLD);
  }

  ask_bank_gold() {
    this.ask(ID_ACTION_ASK_BANK_GOLD);
  }

  save_gold(amount: number) {
    this.move(ID_ACTION_SAVE_GOLD, amount);
  }

  get_gold(amount: number) {
    this.move(ID_ACTION_TAKE_GOLD, amount);
  }

  set_action(action: number) {
    this._int_curr_action = action;
  }

  set_tran_gold(amount: number) {
    this._long_tran_gold = amount;
  }

  connect() {
    return this.try_addresses(serverAddresses(this._str_address));
  }

  close() {
    this.drop_line();
    return true;
  }

  private ask(action: number) {
    // Ends the previous request first, so that its reply cannot be taken for the answer to this
    // one.
    this.close();
    this.set_action(action);
    // Set before connecting, so that a failure during `connect` is already reported.
    this.isAnswerDue = true;
    this.connect();
  }

  private move(action: number, amount: number) {
    // NaN fails both comparisons and is refused like 0. Turned round into `amount < 1 || amount >
    // MOST_GOLD`, the test would let it through.
    if (amount >= 1 && amount <= MOST_GOLD) {
      this.set_tran_gold(amount);
      this.ask(action);
    } else this._ptr_callback?.on_notice_error(`每次只能存取1到${MOST_GOLD}金币`);
  }

  protected on_line() {
    const request = this.request();
    // Cleared before sending, so that a request, above all a transfer, does not go out a second
    // time on a later connection.
    this._int_curr_action = ID_ACTION_NULL;
    if (!request) return;
    const [sub, record] = request;
    this._the_game_socket.send_data2(MDM_GP_AUXI, sub, record, sizeof(record));
  }

  /**
   * Builds the record only now, with the user's data as they are when the line stands. Without an
   * action it gives undefined, and nothing is sent.
   */
  private request() {
    switch (this._int_curr_action) {
      case ID_ACTION_ASK_GOLD:
        return [SUB_GP_ASK_GOLD, question(CARRIED)] as const;
      case ID_ACTION_ASK_BANK_GOLD:
        return [SUB_GP_ASK_GOLD, question(BANK)] as const;
      case ID_ACTION_SAVE_GOLD:
        return [SUB_GP_TRAN_GAMEGOLD, transfer(CARRIED, BANK, this._long_tran_gold)] as const;
      case ID_ACTION_TAKE_GOLD:
        return [SUB_GP_TRAN_GAMEGOLD, transfer(BANK, CARRIED, this._long_tran_gold)] as const;
    }
  }

  protected on_no_address_left() {
    this.fail();
  }

  on_socket_close(_reason: number) {
    this._int_count_time = -1;
    this.fail();
  }

  /** Tells the caller that the answer it waits for won't come. */
  private fail() {
    if (!this.isAnswerDue) return;
    // Cleared before the callback, which may ask again at once and set it anew.
    this.isAnswerDue = false;
    this._ptr_callback?.on_notice_error(NO_CONNECTION);
  }

  /**
   * Requests go out under MDM_GP_AUXI, but replies count only under MDM_GP_LOGON. A body that
   * cannot be read costs the connection, and with the answer still due the caller hears of a
   * failure.
   */
  on_socket_receive(main: number, sub: number, view: DataView, size: number) {
    const line = this._the_game_socket;
    if (main === MDM_GP_LOGON && !this.on_socket_aux(main, sub, view, size)) line.break_off();
    return true;
  }

  /**
   * Gives false just for gold or transfer bodies that cannot be read. Unknown ids and messages
   * without text pass as handled, so the line stays open for the answer.
   */
  on_socket_aux(_main: number, sub: number, view: DataView, size: number) {
    switch (sub) {
      case SUB_GP_ASK_GOLD:
        return this.tellGold(readBody(CMD_GP_AskGold, view, size));
      case SUB_GP_TRAN_GAMEGOLD:
        return this.tellMove(readBody(CMD_GP_TranGameGoldR, view, size));
      case SUB_GP_MESSAGEBOX:
        // The 5 admits a body shorter than the whole record, since the text varies in length: four
        // bytes come before it, and at least one must belong to it.
        return this.tellMessage(readBody(CMD_GP_LogonError, view, size, 5));
      default:
        return true;
    }
  }

  private tellGold(answer?: CMD_GP_AskGold) {
    if (!answer) return false;
    const gold = heldGold(answer.lGold);
    this.isAnswerDue = false;
    if (answer.wKindID === BANK) this._ptr_callback?.on_notice_bank_gold(gold);
    if (answer.wKindID === CARRIED) this._ptr_callback?.on_notice_gold(gold);
    return true;
  }

  private tellMove(answer?: CMD_GP_TranGameGoldR) {
    if (!answer) return false;
    const { wKindID: from, wToKindID: to } = answer;
    // The server names source and destination, the callback wants carried gold first. Taking gold
    // with lGold1 = 20 and lGold2 = 10 therefore reports 10 carried and 20 in the bank.
    const [source, destination] = [heldGold(answer.lGold1), heldGold(answer.lGold2)];
    this.isAnswerDue = false;
    if (from === BANK && to === CARRIED) this._ptr_callback?.on_notice_tran_gold(destination, source);
    if (from === CARRIED && to === BANK) this._ptr_callback?.on_notice_tran_gold(source, destination);
    return true;
  }

  /** Reports a message of the server. One without text is ignored: the answer is still to come. */
  private tellMessage(message?: CMD_GP_LogonError) {
    if (!message) return true;
    this.isAnswerDue = false;
    this._ptr_callback?.on_notice_error(fromGbk(message.szErrorDescribe));
    return true;
  }
}

/**
 * Leaves lGold out; the answer brings it in a record of the same type.
 */
function question(wKindID: number) {
  const dwUserID = ownId();
  return fill(CMD_GP_AskGold, { dwUserID, wKindID });
}

/**
 * Both password fields take the one digest kept with the user's data.
 */
function transfer(wKindID: number, wToKindID: number, lGold: number) {
  const { _int_user_id: dwUserID, _str_password_md5: digest } = g_the_global_data._the_user_data;
  const passwords = { szPassWord1: digest, szPassWord2: digest };
  return fill(CMD_GP_TranGameGold, { dwUserID, wKindID, wToKindID, lGold, ...passwords });
}

/**
 * Shared by its callers, so a new request from one replaces the pending request of another.
 */
export const g_the_game_aux = new class_game_aux();
