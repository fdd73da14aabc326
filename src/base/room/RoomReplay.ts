import { HEAD_SIZE } from '../GlobalDef';
import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_OPTION, SUB_GF_SCENE } from '../GlobalFrame';
import { g_the_class_record } from '../replay/class_record';
import { RoomRequests } from './RoomRequests';

/** `update` calls from one packet to the next. */
export const FASTEST = 2;
export const SLOWEST = 40;

/** Plays a downloaded round: its packets take the road of live ones, one every so many frames. */
export abstract class RoomReplay extends RoomRequests {
  static _play_record_count = 0;
  _bool_start_play_record_tag = false;
  _int_record_speed = 10;
  /** How far the replay is, counted from 1, and how many packets it has. */
  _int_cur_byte = 0;
  _int_total_byte = 0;
  /** A game scene is there to see what was played. Each one says so itself. */
  _bool_in_gamescene = false;

  override update() {
    super.update();
    if (!this._bool_start_play_record_tag) return;
    if (++RoomReplay._play_record_count < this._int_record_speed) return;
    RoomReplay._play_record_count = 0;
    this.record_update();
  }

  record_update(_step = 0) {
    const [next] = g_the_class_record._records_all_buff;
    if (!next) return;
    const { wMainCmdID: main, wSubCmdID: sub } = next.Head.CommandInfo;
    if (!this._bool_in_gamescene && isForScene(main, sub)) return;

    g_the_class_record._records_all_buff.shift();
    this._int_cur_byte++;
    // No room server has said yet who looks at this.
    this._int_user_id ||= this.viewerId;
    const packet = new Uint8Array(HEAD_SIZE + next.cbBuffer.length);
    const size = Math.min(next.Head.CmdInfo.wDataSize, next.cbBuffer.length);
    if (size > 0) packet.set(next.cbBuffer, HEAD_SIZE);
    this.on_socket_receive(main, sub, new DataView(packet.buffer), size);
  }

  set_fast() {
    this._int_record_speed = Math.max(FASTEST, Math.floor(this._int_record_speed / 2));
  }

  set_back() {
    const slower = this._int_record_speed * 2;
    this._int_record_speed = slower < 32 ? slower : SLOWEST;
  }

  set_pause_and_play() {
    this._bool_start_play_record_tag = !this._bool_start_play_record_tag;
  }

  /** Ends the replay, and the download if that still runs. */
  stop_play_socket() {
    this._bool_in_gamescene = false;
    this._ptr_game_frame_callback = null;
    this._bool_start_play_record_tag = false;
    g_the_class_record._records_all_buff_length = 0;
    g_the_class_record.Close_socket();
  }

  // Older names of the controls. They have nothing to do: the download looks after itself.
  start_record_socket() {}
  start_record_socket2(_flag: boolean) {}
  stop_record_socket() {}
  finish_record_socket() {}
  delete_record_socket() {
    return true;
  }
}

/** The hand itself, and what a scene needs before it. */
const isForScene = (main: number, sub: number) =>
  main === MDM_GF_GAME || (main === MDM_GF_FRAME && (sub === SUB_GF_OPTION || sub === SUB_GF_SCENE));
