import { g_the_global_data } from '../src/base/class_global_data';
import { HEAD_SIZE, tagUserData, US_READY, US_SIT } from '../src/base/GlobalDef';
import { sizeof, writeBuffer } from '../src/base/lobby_define';
import type { WireRecord } from '../src/base/record';
import { fill } from '../src/base/record';
import { g_the_game_room } from '../src/base/room/class_game_room';
import { tagUserDataEx } from '../src/base/room/People';
import { toGbk } from '../src/base/tools/encodings';
import { type ComponentClass, type Node, stage } from '../src/engine';
import type { TableScene } from '../src/table/TableScene';

export interface Sitter {
  name: string;
  gold?: number;
  status?: number;
}

const faces = [1, 2, 7, 5, 9];

/** A game table in the state in which the server's messages leave it. */
export class Pose<Scene extends TableScene = TableScene> {
  readonly scene: Scene;

  /** The viewer sits on chair 1. */
  constructor(node: Node, type: ComponentClass<Scene>, sitters: readonly Sitter[], isFriendTable = false) {
    this.scene = node.getComponent(type)!;
    const { _the_room_data: room, _the_table_info2: table } = g_the_game_room;
    Object.assign(room, {
      _int_station: isFriendTable ? 5 : 1,
      _int_room_mode: 0,
      _str_name: toGbk('初级场'),
    });
    Object.assign(table, { pass: '612345', nFeeType: 1, wTablePlayRanderTimes: 3 });
    this.scene._int_user_id = g_the_global_data._the_user_data._int_user_id = 2;
    this.scene._the_server_info!.wChairCount = sitters.length;
    for (const [chair, sitter] of sitters.entries()) this.seat(chair, sitter);
    // The scene was created before the kind of room was set, so the part reads it again.
    if (isFriendTable) this.scene.gettingReady.load();
  }

  /** Sends the scene a message of the game. */
  say<R extends WireRecord>(sub: number, type: new () => R, values: Partial<R>) {
    return this.hear(sub, fill(type, values));
  }

  hear(sub: number, record: WireRecord) {
    const view = viewOf(record);
    this.scene.on_game_message(sub, view, view.byteLength - HEAD_SIZE);
    return this;
  }

  /** Sends the scene the snapshot that a player gets on entering the table. */
  enter<R extends WireRecord>(status: number, type: new () => R, values: Partial<R>) {
    const view = viewOf(fill(type, values));
    this.scene.on_game_scene_message(status, false, view, view.byteLength - HEAD_SIZE);
    return this;
  }

  /** The hand is over; the players on these chairs are ready for the next one. */
  awaits(...ready: number[]) {
    for (const [chair, user] of this.scene._ptr_user_data.entries()) {
      if (user) user.cbUserStatus = ready.includes(chair) ? US_READY : US_SIT;
    }
    this.scene.UpdateUser();
    this.scene.UpdateButton();
    return this;
  }

  /** Presses the middle of the node. */
  press(path: string) {
    const { x, y, width, height } = this.scene.child(path).worldBox;
    stage.input.down(1, x + width / 2, y + height / 2);
    stage.input.up(1, x + width / 2, y + height / 2);
    return this;
  }

  private seat(wChairID: number, { name, gold = 98000, status = 5 }: Sitter) {
    const dwUserID = wChairID + 1;
    const user = fill(tagUserData, {
      dwUserID,
      wChairID,
      wTableID: 1,
      wFaceID: faces[wChairID],
      lGold: gold,
      lScore: gold,
      cbUserStatus: status,
    });
    g_the_game_room._map_user_data_ex.add(dwUserID, fill(tagUserDataEx, { utf8nick: name }));
    this.scene.insert_user_data(user);
    if (dwUserID === 2) this.scene.data.SetMyChair(wChairID);
  }
}

function viewOf(record: WireRecord) {
  const view = new DataView(new ArrayBuffer(HEAD_SIZE + sizeof(record)));
  writeBuffer(record, HEAD_SIZE, view);
  return view;
}
