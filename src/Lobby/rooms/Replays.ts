import { g_the_global_data, MSG_RECORD_PLAY_GAME } from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import { struct_room_data } from '../../base/lobby_define';
import { fill } from '../../base/record';
import { g_the_class_record } from '../../base/replay/class_record';
import type { DownloadListener } from '../../base/replay/class_record_callback';
import type { RoomOwner } from '../../base/room/callbacks';
import { g_the_game_room } from '../../base/room/class_game_room';
import { recordServer } from '../../base/socket/serverAddresses';
import { NO_CONNECTION } from '../../base/socket/texts';
import { tell } from '../../Public/speech';
import type { LobbyScene } from '../LobbyScene';
import type { PlayedRound } from '../records/PaymentNode';

/** Seconds after which loading a replay is given up. */
const LONGEST_WAIT = 30;

/** Shows a past round. The record server sends its packets, and the game's own table plays them. */
export class Replays implements SceneConcern, RoomOwner, DownloadListener {
  private round!: PlayedRound;

  constructor(private readonly lobby: LobbyScene) {}

  readonly hears = { [MSG_RECORD_PLAY_GAME]: this.RecordPlayGame };

  download(round: PlayedRound) {
    this.round = round;
    this.lobby.wayIn.begin(this, LONGEST_WAIT);
    g_the_class_record.close_record();
    g_the_class_record.set_record_callback(this);
    g_the_class_record.set_record_data(...keyOf(round));
    g_the_class_record.init_record(...recordServer());
  }

  /** Plays the first packets, which lead to the table. The others wait for its scene. */
  RecordPlayGame() {
    g_the_game_room.close_room();
    g_the_game_room.set_game_room_callback(this);
    g_the_game_room.playback.play();
  }

  /** Loads the table's scene. The lobby gets the old station back when it returns. */
  StartGame() {
    const { _the_room_data: room } = g_the_game_room;
    const { station: _int_station, kindid } = this.round;
    g_the_global_data._bool_replay = true;
    g_the_global_data.m_nRecordStation = room._int_station;
    // A copy, because the room itself is in the lobby's list.
    const shown = { ...room, _int_station, _int_room_mode: 0 };
    g_the_game_room._the_room_data = fill(struct_room_data, shown);
    this.lobby.gameStart.load(kindid);
    this.lobby.wayIn.end(this);
  }

  /** Stays in the lobby, although the table is already loading. */
  leaveTable() {
    this.giveUp();
    this.lobby.gameStart.giveUp();
    this.lobby.startUp.restoreStation();
    g_the_global_data._bool_replay = false;
  }

  on_enter_room_start() {}
  on_enter_room_finish() {}
  on_notice_connect_success() {}
  on_notice_resprecord() {}

  /** If the table is open already, it shows the packets that have come. */
  on_notice_error(text: string) {
    if (this.lobby.wayIn.end(this)) this.giveUp();
    tell(text);
  }

  /** Called when the connection ends before the last packet. */
  on_notice_socket_close() {
    this.on_notice_error(NO_CONNECTION);
  }

  on_notice_socket_timeout() {
    this.lobby.m_pLoadingLayer.OnTimeout(this.lobby.wayIn);
  }

  giveUp() {
    g_the_class_record.close_record();
    g_the_game_room.stop_play_socket();
  }
}

/** The key of a round on the record server. Developers can ask for one of another player. */
function keyOf({
  password,
  kindid,
  time,
}: PlayedRound): [user: number, pass: number, kind: number, key: number] {
  const data = g_the_global_data;
  return data.m_bool_look_replay
    ? [data.m_nLook_userid, data.m_nLook_password, data.m_nLook_gameid, data.m_nLook_dwRoundKey]
    : [data._the_user_data._int_user_id, password, kindid, time];
}
