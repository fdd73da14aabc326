import { g_the_global_data } from '../class_global_data';
import type { tagUserData } from '../GlobalDef';
import { class_game_frame_callback } from '../room/callbacks';

/**
 * What a scene can hear at its table; each overrides what it cares for. Chat and messages come as lists of
 * GBK bytes, for `GBK2UTF8`. A packet's body starts at `HEAD_SIZE` of its view, which is only good during
 * the call.
 */
export abstract class FrameHooks extends class_game_frame_callback {
  /** A packet of the game itself. */
  on_game_message(_sub: number, _view: DataView, _size: number): boolean {
    return true;
  }

  /** How the table stands, in the game's own record for that status: on entering, and after a lost line. */
  on_game_scene_message(_status: number, _isLookingOn: boolean, _view: DataView, _size: number): boolean {
    return true;
  }

  on_game_user_chat(_user: tagUserData, _gbkBytes: string): boolean {
    return true;
  }

  /** A message of the server, with its `SMT_` bits. */
  on_system_message(_type: number, _gbkBytes: string): boolean {
    return true;
  }

  /** Somebody took a seat or began to look on, maybe after the other. */
  on_game_user_enter(_user: tagUserData, _chair: number, _isOnlooker: boolean): void {}

  /** Somebody is about to go; they still stand in the table's lists. */
  on_game_user_left(_user: tagUserData, _chair: number, _isOnlooker: boolean): void {}

  on_game_user_status(_user: tagUserData, _chair: number, _isOnlooker: boolean): void {}

  /** Gold or score changed, or the own user has come. */
  on_game_user_data(user: tagUserData, _chair: number, _isOnlooker: boolean): void {
    const { _the_user_data, _bool_replay } = g_the_global_data;
    if (user.dwUserID === _the_user_data._int_user_id && !_bool_replay) {
      g_the_global_data.set_self_gold(user.lGold);
    }
  }

  /** The server ended the game; the text says why. */
  on_game_close(_text: string): void {}

  /** The line is gone. A scene that can come back does so here, with `re_enter_game`. */
  on_socket_close(text: string): void {
    this.on_game_close(text);
  }

  on_socket_timeout(text: string): void {
    this.on_game_close(text);
  }

  /** The back key, in a game and in the lobby. */
  LeaveGame(): void {}
  LeaveLobby(): void {}
}
