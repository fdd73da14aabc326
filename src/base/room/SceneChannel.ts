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

/** Bytes of a message before its text, and one letter. */
const SHORTEST_MESSAGE = 5;

const command = (main: number, sub: number) => fill(CMD_Command, { wMainCmdID: main, wSubCmdID: sub });

/** All that the scene at the table is told. Every message has been handled when its call returns. */
export class SceneChannel {
  scene: class_game_frame_callback | null = null;
  /** What a scene that is still loading has yet to hear. */
  private untold: [sub: number, text: string] | null = null;
  // Packets come in crowds, so these two serve them all.
  private readonly arrival = command(IPC_MAIN_SOCKET, IPC_SUB_SOCKET_RECV);
  private readonly arrived = new IPC_SocketPackage();

  /** While the user is still entering, the session's owner hears how that ends, and no scene. */
  constructor(
    private readonly people: People,
    private readonly isEntering: () => boolean,
  ) {}

  /** Attaches the scene, and tells it what happened so far. */
  attach(scene: class_game_frame_callback, game: struct_game_data, room: struct_room_data) {
    this.scene = scene;
    this.tellTable(game, room);
    this.tellUsers();
    this.tell(IPC_MAIN_CONCTROL, IPC_SUB_START_FINISH);
  }

  /** False when no scene took it. */
  tell(main: number, sub: number, data?: unknown, size = 0) {
    return size <= IPC_PACKAGE && this.pass(command(main, sub), data, size);
  }

  /** Packets of game and frame go on as they came, whatever the scene makes of them. */
  relay(main: number, sub: number, view: DataView, size: number) {
    this.arrived.Command.wMainCmdID = main;
    this.arrived.Command.wSubCmdID = sub;
    this.arrived.dataview = size > 0 ? view : undefined;
    const isTaken = this.pass(this.arrival, this.arrived, sizeof(this.arrived) + size);
    if (!isTaken && main === MDM_GF_FRAME && sub === SUB_GF_MESSAGE) this.missed(view, size);
    return true;
  }

  /** The users at the own table, players first. */
  tellUsers() {
    const { own } = this.people;
    if (!own || !isAtTable(own)) return;
    for (const user of this.people.table(own.wTableID).everybody()) this.tellUser(user);
  }

  tellUser(user: tagUserData) {
    this.tell(IPC_MAIN_USER, IPC_SUB_USER_COME, ...userView(user));
  }

  /**
   * How the stay or its line ended. False when no scene is there; one that is on its way hears it when it comes. A
   * scene that stumbles over it has heard it all the same.
   */
  tellEnd(sub: number, text: string) {
    let isTaken = true;
    guard(() => {
      isTaken = this.tell(IPC_MAIN_CONCTROL, sub, text, text.length);
    });
    if (!isTaken) this.keep(sub, text);
    return isTaken;
  }

  /** For each frame. */
  update() {
    const { untold } = this;
    if (!untold || !this.scene) return;
    this.untold = null;
    this.tellEnd(...untold);
  }

  /** Another line begins: what was still to be told of the last one is outdated. */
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

  /** Of all that happens at the table before its scene is there, only its end can't be told again. */
  private missed(view: DataView, size: number) {
    const message = readBody(CMD_GF_Message, view, size, SHORTEST_MESSAGE);
    if (message && message.wMessageType & SMT_CLOSE_GAME) {
      this.keep(IPC_SUB_CLOSE_FRAME, fromGbk(message.szContent));
    }
  }

  /** Why the stay is over outranks that the line ends with it. */
  private keep(sub: number, text: string) {
    if (!this.isEntering() && this.untold?.[0] !== IPC_SUB_CLOSE_FRAME) this.untold = [sub, text];
  }
}
