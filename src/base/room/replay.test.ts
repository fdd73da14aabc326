/*
 * Plays a recorded round of six packets through the room, without a server. The setup puts the
 * packets into the shared record buffer and starts the playback; each `room.update()` is then one
 * frame of its clock. Packets that build the table play at once, but the hand waits until a scene
 * is attached and has said that it shows the table.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CMD_GR_ServerInfo, CMD_Record_Buffer } from '../CMD_Game';
import { g_the_global_data } from '../class_global_data';
import { ListeningScene } from '../frame/testing';
import { tagUserInfoHead, US_SIT } from '../GlobalDef';
import { g_the_web_socket } from '../gateChannel/class_web_socket';
import { sizeof, writeBuffer } from '../lobby_define';
import { fill, type WireRecord } from '../record';
import { g_the_class_record } from '../replay/class_record';
import { g_the_game_room as room } from './class_game_room';
import { ME, signIn } from './testing';

let scene: ListeningScene;
let games: number;

/**
 * `size` goes into the header apart from the body, so a packet can claim more bytes than it holds.
 */
const recorded = (main: number, sub: number, body?: WireRecord, size = body ? sizeof(body) : 0) => {
  const packet = new CMD_Record_Buffer();
  packet.Head.CommandInfo.wMainCmdID = main;
  packet.Head.CommandInfo.wSubCmdID = sub;
  packet.Head.CmdInfo.wDataSize = size;
  if (body) {
    const bytes = new Uint8Array(sizeof(body));
    writeBuffer(body, 0, new DataView(bytes.buffer));
    bytes.forEach((byte, at) => {
      packet.cbBuffer[at] = byte;
    });
  }
  return packet;
};

const seated = (dwUserID: number, wChairID: number) =>
  fill(tagUserInfoHead, { dwUserID, wTableID: 0, wChairID, cbUserStatus: US_SIT });

/** A round at a table for two, and a scene that attaches itself when the game starts. */
beforeEach(() => {
  signIn();
  scene = new ListeningScene();
  games = 0;
  // `StartGame` only counts here; a test attaches the scene itself, at the moment it needs.
  room.set_game_room_callback({
    on_enter_room_start() {},
    on_enter_room_finish() {},
    StartGame: () => games++,
  });
  g_the_class_record._records_all_buff = [
    recorded(3, 100, fill(CMD_GR_ServerInfo, { wTableCount: 1, wChairCount: 2 })),
    recorded(2, 100, seated(ME, 0)),
    recorded(2, 100, seated(8, 1)),
    recorded(4, 102),
    recorded(100, 5, undefined, 3000),
    recorded(2, 100, seated(9, 1)),
  ];
  room._int_total_byte = 6;
  room._bool_start_play_record_tag = true;
  room._int_record_speed = 2;
  // Stored as 0 packets played, because this number counts from 1.
  room._int_cur_byte = 1;
});

const frames = (count: number) => {
  for (let i = 0; i < count; i++) room.update();
};

test('a round plays at its pace, and its hand waits until a scene shows the table', () => {
  // At two frames a packet, 7 frames play three packets, so number 4 is next.
  frames(7);
  expect([room._int_cur_byte, games]).toEqual([4, 0]);
  // Left over from the table before, whose scene has gone.
  room._bool_in_gamescene = true;
  frames(20);
  expect([room._int_cur_byte, games, room._bool_in_gamescene]).toEqual([5, 1, false]);

  // The flag set above is still stored, though it reads false without a scene. Left so, it would
  // release the hand as soon as a scene is attached.
  room._bool_in_gamescene = false;
  room.set_game_frame_callback(scene);
  expect(scene.take().map((heard) => (heard as unknown[])[1])).toEqual([ME, ME, 8]);
  frames(20);
  expect(scene.take()).toEqual([]);
  room._bool_in_gamescene = true;
  frames(2);
  // The size in a packet's header does not exceed the recorded bytes.
  expect(scene.take()).toEqual([['game', 5, 1024, 0]]);
  // Played packets leave the buffer: five of six are gone, while the total stays 6.
  expect([room._int_cur_byte, room._int_total_byte, g_the_class_record._records_all_buff.length]).toEqual([
    6, 6, 1,
  ]);
});

// The own user's record names table 0 and chair 0, but `hasSeat` is false for users of a replay.
test('who watches has no seat: the gate tells whether one is kept elsewhere', () => {
  const said = vi.spyOn(g_the_web_socket, 'send').mockReturnValue(true);
  // Not zero, so that the 0 expected below must come from the gate's message.
  g_the_global_data.m_nIsInGame = 205_005;
  frames(27);
  g_the_web_socket.m_qData.push_back('{"cmd":"userdata","userdata":{"IsInGame":0}}');
  g_the_web_socket.update(0);
  expect(g_the_global_data.m_nIsInGame).toBe(0);
  expect(said.mock.calls).toEqual([['{"cmd":"reportpos","isingame":0}']]);
  said.mockRestore();
});

test('faster, slower, a pause, and the end', () => {
  const speeds = (control: 'set_fast' | 'set_back') =>
    [1, 2, 3, 4].map(() => {
      room[control]();
      return room.playback.speed;
    });
  room.playback.speed = 10;
  // The speed is the number of frames per packet, so faster means smaller. It is halved and
  // rounded down, but stays at 2 or more: 10, 5, 2, 2.
  expect(speeds('set_fast')).toEqual([5, 2, 2, 2]);
  expect(speeds('set_back')).toEqual([4, 8, 16, 40]);
  room.set_pause_and_play();
  frames(100);
  expect(room.playback.played).toBe(0);
  room.set_pause_and_play();
  // At 40 frames a packet this is just enough for one; the 100 frames of the pause have added
  // nothing.
  frames(40);
  expect(room.playback.played).toBe(1);
  room.stop_play_socket();
  frames(100);
  expect(room.playback.played).toBe(1);
});
