/*
 * Drives the client's session objects without a screen and turns their callbacks into lines of
 * text in `heard`. A test calls `open`, then `logOn`, then `enter` or `replay`, and waits with
 * `hears` or `until` for the outcome. Those two waits are what runs frames: without them none of
 * the sessions is updated. Log-on events come through a separate callback object, while room and
 * table events reach the player itself, and both write to the same list.
 */
import { WebSocket } from 'ws';
import { SUB_GP_LOGON_ERROR, SUB_GP_LOGON_FINISH } from '../../src/base/CMD_Plaza';
import { g_config } from '../../src/base/class_config';
import {
  g_the_global_data,
  MSG_GET_CONFIG_FINISH,
  MSG_RECORD_PLAY_GAME,
} from '../../src/base/class_global_data';
import { Map as OrderedMap } from '../../src/base/containers';
import { class_game_frame } from '../../src/base/frame/class_game_frame';
import type { tagUserData } from '../../src/base/GlobalDef';
import type { WebReply } from '../../src/base/gate/gate';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { g_the_game_lobby } from '../../src/base/logon/class_game_lobby';
import { class_game_logon_callback } from '../../src/base/logon/class_game_logon_callback';
import { NotificationCenter } from '../../src/base/NotificationCenter';
import { g_the_class_record } from '../../src/base/replay/class_record';
import { CODE_NOCONNECT, CODE_SUCCESS } from '../../src/base/room/callbacks';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { settings } from '../../src/base/settings';
import { GBK2UTF8, toGbk } from '../../src/base/tools/encodings';
import { sockets } from '../../src/platform/sockets';

/** Seconds that pass for the client in one frame, so that long waits end quickly. */
const FRAME = 0.1;
/** Milliseconds before a player gives up; a busy machine needs long. */
const PATIENCE = 60_000;

/**
 * Writes log-on events into the player's own list, which it holds by reference. That is why
 * `hears` shortens the list in place: a new array would leave this object writing to the old one.
 */
class LogonScreen extends class_game_logon_callback {
  constructor(private readonly heard: string[]) {
    super();
  }

  on_socket_connect() {}
  on_socket_close(reason: number) {
    this.heard.push(`log-on closed ${reason}`);
  }
  on_socket_receive(_main: number, sub: number) {
    if (sub === SUB_GP_LOGON_FINISH) this.heard.push('logged on');
    if (sub === SUB_GP_LOGON_ERROR) this.heard.push('refused');
    return true;
  }
}

/**
 * A client without a screen: the real sessions, and a scene that writes down what happens. There is only one
 * of each session, so every player has to import the modules anew.
 */
export class Player extends class_game_frame {
  /**
   * Has to stand before `logonScreen`, because fields are initialised in order and that one is
   * handed this array.
   */
  readonly heard: string[] = [];
  readonly gate = g_the_web_socket;
  readonly data = g_the_global_data;
  private readonly logonScreen = new LogonScreen(this.heard);

  /** Starts the client, up to the remote configuration. */
  async open(port: number) {
    const origin = `127.0.0.1:${port}`;
    // The socket factory, the addresses and the observer are all in place before `init` is called
    // below, so the connection goes to the test's server and the configuration event finds its
    // listener.
    sockets.openWebSocket = (url) => new WebSocket(url) as unknown as globalThis.WebSocket;
    settings.editions[205].server = `ws://${origin}`;
    settings.hosts.config = `http://${origin}`;
    g_config.init_parameter(205);
    g_the_global_data.init();
    NotificationCenter.addObserver(MSG_GET_CONFIG_FINISH, this, () => this.heard.push('configured'));
    g_the_web_socket.m_bGetConfig = true;
    g_the_web_socket.init();
    await this.hears('configured');
    return this;
  }

  /**
   * Takes two stages: the lobby session logs on first, and only then is the gate connected. The
   * gate's success adds nothing to `heard`, so it is read from a flag.
   */
  async logOn(kind: number, account = '', password = '') {
    const { _str_login_addr, _int_login_port } = g_the_global_data;
    g_the_game_lobby.init_game_lobby(
      _str_login_addr,
      _int_login_port,
      account,
      password,
      kind,
      this.logonScreen,
    );
    await this.hears('logged on');
    g_the_web_socket.ConnectWS();
    await this.until(() => g_the_web_socket.m_bIsAuthSuccess, 'the gate knows the user');
  }

  /**
   * Resolves with the reply, but runs no frames itself while it is pending.
   */
  web(path: string, query: Record<string, string>) {
    const pairs = new OrderedMap<string>();
    for (const [name, value] of Object.entries(query)) pairs.add(name, value);
    const url = g_the_global_data.make_url3(path, pairs);
    return new Promise<WebReply>((resolve) => {
      g_the_web_socket.sendWeb(url, this, (_, reply) => resolve(reply));
    });
  }

  /**
   * Returns without waiting for the room. The outcome arrives in `on_enter_room_finish`, as "in
   * the room" or as the text of the refusal. The station has to be in the room list that the
   * client already holds.
   */
  enter(station: number) {
    const rooms = g_the_global_data._vector_room_data;
    const room = rooms.find(({ _int_station }) => _int_station === station)!;
    g_the_game_room.set_game_room_callback(this);
    return g_the_game_room.init_game_room2(g_the_global_data._the_game_data, room);
  }

  say(text: string) {
    this.send_user_chat(toGbk(text));
  }

  /** Starts a replay, like the list of played rounds does. */
  replay(kind: number, pass: number, key: number) {
    NotificationCenter.addObserver(MSG_RECORD_PLAY_GAME, this, () => {
      g_the_game_room.set_game_room_callback(this);
      g_the_game_room.playback.play();
    });
    g_the_global_data._bool_replay = true;
    const { _str_login_addr, _the_user_data } = g_the_global_data;
    g_the_class_record.set_record_data(_the_user_data._int_user_id, pass, kind, key);
    g_the_class_record.init_record(_str_login_addr, 9009);
  }

  /** Runs frames until this has happened, and forgets it with all that came before. */
  async hears(text: string) {
    // With "scene", "game 100" and "5 comes" in the list, hearing "game 100" leaves only "5
    // comes". Events therefore have to be awaited in the order in which they happen, since a
    // skipped one is gone.
    await this.until(() => this.heard.includes(text), text);
    this.heard.splice(0, this.heard.indexOf(text) + 1);
  }

  /**
   * Checks before the first frame, so a condition that already holds costs no time. Each turn
   * gives the gate session 0.1 seconds but takes about 2 milliseconds, so ten game seconds pass in
   * roughly 100 turns. The limit counts real time, and the error lists what was heard and not yet
   * consumed.
   */
  async until(isSo: () => boolean, what: string) {
    for (const end = Date.now() + PATIENCE; !isSo(); ) {
      if (Date.now() > end) throw new Error(`Waited in vain for "${what}"; heard ${this.heard.join(', ')}`);
      this.frame();
      // Gives way to the event loop; without this pause no socket message or timer could get
      // through while the loop runs.
      await new Promise((resolve) => setTimeout(resolve, 2));
    }
  }

  close() {
    this.close_game();
    for (const session of [g_the_web_socket, g_the_class_record]) {
      session._the_game_socket.socket_close();
    }
  }

  private frame() {
    g_the_game_lobby.update();
    g_the_game_room.update();
    g_the_class_record.update();
    g_the_web_socket.update(FRAME);
  }

  /**
   * Any other failure puts its text into `heard`, so a test can wait for a refusal by its wording.
   */
  override on_enter_room_finish(code: number, text: string) {
    if (code === CODE_SUCCESS) this.heard.push('in the room');
    // A player who reads that the server can't be reached tries again.
    else if (code === CODE_NOCONNECT) setTimeout(() => this.re_enter_game(this), 20);
    else this.heard.push(text);
  }

  override StartGame() {
    g_the_game_room.set_game_frame_callback(this);
    g_the_game_room._bool_in_gamescene = true;
    this.heard.push('at a table');
  }

  override on_game_scene_message() {
    this.heard.push('scene');
    return true;
  }

  override on_game_message(sub: number) {
    this.heard.push(`game ${sub}`);
    return true;
  }

  override on_game_user_enter({ dwUserID }: tagUserData) {
    this.heard.push(`${dwUserID} comes`);
  }

  override on_game_user_left({ dwUserID }: tagUserData) {
    this.heard.push(`${dwUserID} goes`);
  }

  override on_game_user_status({ dwUserID, cbUserStatus }: tagUserData) {
    this.heard.push(`${dwUserID} is ${cbUserStatus}`);
  }

  /**
   * The chat arrives as GBK bytes, the counterpart of `toGbk` in `say`, and is decoded so that
   * tests can compare readable text.
   */
  override on_game_user_chat({ dwUserID }: tagUserData, bytes: string) {
    this.heard.push(`${dwUserID}: ${GBK2UTF8(bytes)}`);
    return true;
  }

  /**
   * Notes the loss before entering again, so that a test can wait for "line lost" first and for
   * the return after it.
   */
  override on_socket_close() {
    this.heard.push('line lost');
    this.re_enter_game(this);
  }
}
