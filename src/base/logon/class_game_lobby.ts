/*
 * Runs a log-on over a connection of its own. The entered data is stored before the first address
 * is tried, because the request is built from it once a line opens. Each packet then goes to the
 * callback first and afterwards to the handler of its main id, where false means that the body
 * doesn't fit and ends the line. The welcome must come before the room list, since it empties the
 * list that later packets fill.
 */
import { guard } from '../../engine';
import {
  CMD_GP_RespVersion,
  MDM_GP_LOGON,
  MDM_GP_SERVER_LIST,
  MDM_GP_SYSTEM,
  SUB_GP_LIST_KIND,
  SUB_GP_LIST_KINDEX,
  SUB_GP_LIST_SERVER,
  SUB_GP_LIST_SERVER_APPEND,
  SUB_GP_LIST_SERVEREX,
  SUB_GP_LOGON_ERROR,
  SUB_GP_LOGON_FINISH,
  SUB_GP_LOGON_SUCCESS,
  SUB_GP_RESPVERSION,
} from '../CMD_Plaza';
import { g_the_global_data } from '../class_global_data';
import { LOGON_TYPE, sizeof } from '../lobby_define';
import { AddressWalker } from '../socket/AddressWalker';
import { readBody } from '../socket/bodies';
import { logonServer, serverAddresses, usesAddressList } from '../socket/serverAddresses';
import type { class_game_logon_callback } from './class_game_logon_callback';
import { guestPassword, isVouched, logonRequest, passwordDigest } from './requests';
import { takeKinds, takeLimits, takeRooms, takeVersions } from './roomList';
import { readWelcome, takeDetails, takeWelcome } from './welcome';

type Handler = (view: DataView, size: number) => boolean;

const listHandlers: { readonly [sub: number]: Handler } = {
  [SUB_GP_LIST_KIND]: takeKinds,
  [SUB_GP_LIST_KINDEX]: takeVersions,
  [SUB_GP_LIST_SERVER]: takeRooms,
  [SUB_GP_LIST_SERVER_APPEND]: takeRooms,
  [SUB_GP_LIST_SERVEREX]: takeLimits,
};

/** The session with the log-on server. Each log-on opens a connection, which is closed at its end. */
export class class_game_lobby extends AddressWalker {
  _str_account = '';
  _str_password = '';
  _int_logon_type: number = LOGON_TYPE.LOGON_KIND_TEMP;
  /** Whether a client older than the newest version is refused as well. */
  _bool_check_version = true;
  _ptr_logon_callback?: class_game_logon_callback;
  /** The password digest that this log-on sent. */
  private sentDigest = '';

  /** Logs on. The port is only used with an address list; otherwise the configured server is. */
  init_game_lobby(
    _address: string,
    port: number,
    account: string,
    password: string,
    kind: number,
    callback: class_game_logon_callback,
    checkVersion = true,
  ) {
    this._str_account = account;
    this._str_password = password;
    this._int_logon_type = kind;
    this._ptr_logon_callback = callback;
    this._bool_check_version = checkVersion;
    // Counted in frames: with an address list, a silent address is given up after 60 and the next
    // one tried. A single server has no alternative, so the wait has no limit.
    this.patience = usesAddressList() ? 60 : Infinity;
    return this.try_addresses(serverAddresses(), usesAddressList() ? port : logonServer()[1]);
  }

  /** Ends a log-on that is still under way. */
  close() {
    this.drop_line();
  }

  protected on_line() {
    this._ptr_logon_callback?.on_socket_connect(0);
    if (this._int_logon_type === LOGON_TYPE.LOGON_KIND_TEMP) this._str_password = guestPassword();
    // Kept for takePassword, which falls back on it if the server sends no digest.
    this.sentDigest = passwordDigest(this._int_logon_type, this._str_password);
    const request = logonRequest(this._int_logon_type, this._str_account, this.sentDigest);
    if (!request) return;
    const [sub, record] = request;
    this._the_game_socket.send_data2(MDM_GP_LOGON, sub, record, sizeof(record));
  }

  /**
   * With an address list the callback hears of the failure as a close with reason 0, otherwise as
   * a connect with the failure's code. A connect with code 0 means success.
   */
  protected on_no_address_left(code: number) {
    if (usesAddressList()) this._ptr_logon_callback?.on_socket_close(0);
    else this._ptr_logon_callback?.on_socket_connect(code);
  }

  on_socket_close(reason: number) {
    this._ptr_logon_callback?.on_socket_close(reason);
  }

  on_socket_receive(main: number, sub: number, view: DataView, size: number) {
    // Held for the comparison below: a new log-on in the callback replaces the session's socket,
    // and this packet must not act on the new one.
    const line = this._the_game_socket;
    guard(() => this._ptr_logon_callback?.on_socket_receive(main, sub, view, size));
    // The callback may have begun another log-on.
    if (line === this._the_game_socket && !this.handle(main, sub, view, size)) line.break_off();
    return true;
  }

  private handle(main: number, sub: number, view: DataView, size: number) {
    switch (main) {
      case MDM_GP_LOGON:
        return this.on_socket_main_logon(main, sub, view, size);
      case MDM_GP_SERVER_LIST:
        return this.on_socket_main_server_list(main, sub, view, size);
      case MDM_GP_SYSTEM:
        return this.on_socket_main_system(main, sub, view, size);
      // Packets with other main ids are left to the callback and don't end the line.
      default:
        return true;
    }
  }

  on_socket_main_logon(_main: number, sub: number, view: DataView, size: number) {
    if (sub === SUB_GP_LOGON_SUCCESS) return this.welcome(view, size);
    // Both messages end the log-on, so the line is closed from this side. The result is still
    // true, because the packet itself was in order.
    if (sub === SUB_GP_LOGON_ERROR || sub === SUB_GP_LOGON_FINISH) this._the_game_socket.socket_close();
    return true;
  }

  on_socket_main_server_list(_main: number, sub: number, view: DataView, size: number) {
    // A sub id without a handler gives undefined, which becomes true, so the message is ignored. A
    // handler's false has to survive, which it would not with || in place of ??.
    return listHandlers[sub]?.(view, size) ?? true;
  }

  on_socket_main_system(_main: number, sub: number, view: DataView, size: number) {
    if (sub !== SUB_GP_RESPVERSION) return true;
    const versions = readBody(CMD_GP_RespVersion, view, size);
    if (!versions) return false;
    const { minver, maxver } = versions;
    // For versions 299 and 301, a client of version 300 is refused with the check and admitted
    // without it.
    const least = this._bool_check_version ? Math.max(minver, maxver) : minver;
    if (g_the_global_data.get_version() < least) {
      // Closed before the callback is told, so that a log-on begun there doesn't have its new line
      // closed.
      this._the_game_socket.socket_close();
      this._ptr_logon_callback?.on_check_version(minver, maxver);
    }
    return true;
  }

  /**
   * The order matters: takeWelcome resets the record, takeDetails fills in the optional fields,
   * takePassword looks whether these brought a digest, and remember stores the outcome.
   */
  private welcome(view: DataView, size: number) {
    const welcome = readWelcome(view, size);
    if (!welcome) return false;
    // Before the user's record changes: the tables are put away under the previous user's id.
    g_the_global_data.switch_db(welcome.dwUserID);
    takeWelcome(welcome);

    takeDetails(view, size);
    this.takePassword();
    this.remember();
    return true;
  }

  private takePassword() {
    const user = g_the_global_data._the_user_data;
    // A digest found here came with this welcome, because takeWelcome has cleared the previous
    // user's.
    if (user._str_password_md5) user._str_password = this._str_password;
    // Without a digest from the server, an account keeps its own. A messenger's token can't open the other
    // servers.
    else if (!isVouched(this._int_logon_type)) user._str_password_md5 = this.sentDigest;
  }

  private remember() {
    const user = g_the_global_data._the_user_data;
    // The server need not repeat the account's name.
    user._str_account ||= this._str_account;
    // A vouched log-on may have no digest at all; the account remembered on the device is then
    // left as it was.
    if (user._str_password_md5) {
      g_the_global_data.set_local_accout(user._str_account, user._str_password_md5);
    }
    g_the_global_data._str_loading_local_version = g_the_global_data.get_version_value(
      'loading_version',
      '0',
    );
    g_the_global_data._str_share_local_version = g_the_global_data.get_version_value('share_version', '0');
    user._str_faceurl = g_the_global_data.get_version_value('face_url', '');
    // The room messages that follow only append, so rooms of an earlier log-on would otherwise
    // stay listed.
    g_the_global_data._vector_room_data = [];
  }
}

export const g_the_game_lobby = new class_game_lobby();
