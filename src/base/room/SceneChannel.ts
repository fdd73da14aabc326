import { guard } from '../../engine';
import { CMD_Command, IPC_PACKAGE, type tagUserData } from '../GlobalDef';
import {
  CMD_GF_Message,
  IPC_GF_ServerInfo,
  IPC_MAIN_CONCTROL,
  IPC_MAIN_CONFIG,
  IPC_MAIN_SOCKET,
  IPC_MAIN_USER,
  IPC_SocketPackage,
  IPC_SUB_CLOSE_FRAME,
  IPC_SUB_SERVER_INFO,
  IPC_SUB_SOCKET_RECV,
  IPC_SUB_START_FINISH,
  IPC_SUB_USER_COME,
  MDM_GF_FRAME,
  SMT_CLOSE_GAME,
  SUB_GF_MESSAGE,
} from '../GlobalFrame';
import { sizeof, type struct_game_data, type struct_room_data } from '../lobby_define';
import { fill } from '../record';
import { readBody } from '../socket/bodies';
import { fromGbk } from '../tools/encodings';
import type { class_game_frame_callback } from './callbacks';
import { isAtTable, type People } from './People';
import { userView } from './userView';

/** Size of a message with a text of one byte. */
const SHORTEST_MESSAGE = 5;

const command = (main: number, sub: number) => fill(CMD_Command, { wMainCmdID: main, wSubCmdID: sub });

/** Sends messages to the scene at the table. The scene has handled a message when the call returns. */
export class SceneChannel {
  scene: class_game_frame_callback | null = null;
  /** The end of the stay, kept for a scene that is still loading. */
  private untold: [sub: number, text: string] | null = null;
  // These two are reused for all packets, because there are many.
  private readonly arrival = command(IPC_MAIN_SOCKET, IPC_SUB_SOCKET_RECV);
  private readonly arrived = new IPC_SocketPackage();

  /**
   * `isEntering` tells whether the user is still entering the room. The session's owner then gets the end of
   * the stay instead of a scene.
   */
  constructor(
    private readonly people: People,
    private readonly isEntering: () => boolean,
  ) {}

  /** Attaches the scene, and sends it the table and its users. */
  attach(scene: class_game_frame_callback, game: struct_game_data, room: struct_room_data) {
    this.scene = scene;
    this.tellTable(game, room);
    this.tellUsers();
    this.tell(IPC_MAIN_CONCTROL, IPC_SUB_START_FINISH);
  }

  /** Sends a message. Returns false if no scene handled it. */
  tell(main: number, sub: number, data?: unknown, size = 0) {
    return size <= IPC_PACKAGE && this.pass(command(main, sub), data, size);
  }

  /** Hands a packet of the game or the frame to the scene unchanged. */
  relay(main: number, sub: number, view: DataView, size: number) {
    this.arrived.Command.wMainCmdID = main;
    this.arrived.Command.wSubCmdID = sub;
    this.arrived.dataview = size > 0 ? view : undefined;
    const isTaken = this.pass(this.arrival, this.arrived, sizeof(this.arrived) + size);
    if (!isTaken && main === MDM_GF_FRAME && sub === SUB_GF_MESSAGE) this.missed(view, size);
    return true;
  }

  /** Sends the users at the own table, players first. */
  tellUsers() {
    const { own } = this.people;
    if (!own || !isAtTable(own)) return;
    for (const user of this.people.table(own.wTableID).everybody()) this.tellUser(user);
  }

  tellUser(user: tagUserData) {
    this.tell(IPC_MAIN_USER, IPC_SUB_USER_COME, ...userView(user));
  }

  /**
   * Reports the end of the stay or of the connection. Returns false if there is no scene; one that is still
   * loading gets it later. An error in the scene counts as handled.
   */
  tellEnd(sub: number, text: string) {
    let isTaken = true;
    guard(() => {
      isTaken = this.tell(IPC_MAIN_CONCTROL, sub, text, text.length);
    });
    if (!isTaken) this.keep(sub, text);
    return isTaken;
  }

  /** Called in each frame. */
  update() {
    const { untold } = this;
    if (!untold || !this.scene) return;
    this.untold = null;
    this.tellEnd(...untold);
  }

  /** Drops a kept message, which is outdated with a new connection. */
  forgetUntold() {
    this.untold = null;
  }

  private tellTable(game: struct_game_data, room: struct_room_data) {
    const { own, ownId: dwUserID, room: told } = this.people;
    if (!own) return;
    const { wKindID, wGameGenre, wChairCount } = told;
    const info = fill(IPC_GF_ServerInfo, {
      dwUserID,
      wTableID: own.wTableID,
      wChairID: own.wChairID,
      wServerID: room._int_room_id,
      szKindName: game._str_name,
      szServerName: room._str_name,
      wKindID,
      wGameGenre,
      wChairCount,
    });
    this.tell(IPC_MAIN_CONFIG, IPC_SUB_SERVER_INFO, info, sizeof(info));
  }

  private pass(what: CMD_Command, data: unknown, size: number) {
    return this.scene?.isValid ? this.scene.on_channel_message(what, data, size) : false;
  }

  /**
   * Keeps a message that ends the stay for a scene that is not there yet. Everything else is sent again when
   * it attaches.
   */
  private missed(view: DataView, size: number) {
    const message = readBody(CMD_GF_Message, view, size, SHORTEST_MESSAGE);
    if (message && message.wMessageType & SMT_CLOSE_GAME) {
      this.keep(IPC_SUB_CLOSE_FRAME, fromGbk(message.szContent));
    }
  }

  /** Keeps the end of the stay. A lost connection does not replace its reason. */
  private keep(sub: number, text: string) {
    if (!this.isEntering() && this.untold?.[0] !== IPC_SUB_CLOSE_FRAME) this.untold = [sub, text];
  }
}
