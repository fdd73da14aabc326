/*
 * Stands in for a game scene in tests: the overridden callbacks append what they were told to one
 * shared list, and the message, scene and chat handlers answer true. A test calls take() to drop
 * what came before its action, and again to compare what the action caused.
 */
import type { tagUserData } from '../GlobalDef';
import { class_game_frame } from './class_game_frame';

/** For tests: a scene that records its events. */
export class ListeningScene extends class_game_frame {
  heard: unknown[] = [];

  /** Returns the recorded events and empties the list. */
  take() {
    // Removes the entries in place, so a list handed out earlier doesn't grow with later events.
    return this.heard.splice(0);
  }

  override on_game_message(sub: number, view: DataView, size: number) {
    // Byte 8 exists only in a view of nine bytes or more; a shorter one is recorded as null, where
    // getUint8 would throw.
    this.heard.push(['game', sub, size, view.byteLength > 8 ? view.getUint8(8) : null]);
    return true;
  }
  override on_game_scene_message(status: number, isLookingOn: boolean, _view: DataView, size: number) {
    this.heard.push(['scene', status, isLookingOn, size]);
    return true;
  }
  override on_game_user_chat(user: tagUserData, gbkBytes: string) {
    this.heard.push(['chat', user.dwUserID, gbkBytes]);
    return true;
  }
  override on_system_message(type: number, gbkBytes: string) {
    this.heard.push(['message', type, gbkBytes]);
    return true;
  }
  override on_game_user_enter(user: tagUserData, chair: number, isOnlooker: boolean) {
    this.heard.push(['enter', user.dwUserID, chair, isOnlooker]);
  }
  override on_game_user_left(user: tagUserData, chair: number, isOnlooker: boolean) {
    this.heard.push(['left', user.dwUserID, chair, isOnlooker]);
  }
  override on_game_user_status(user: tagUserData, chair: number, isOnlooker: boolean) {
    this.heard.push(['status', user.dwUserID, chair, isOnlooker, user.cbUserStatus]);
  }
  override on_game_user_data(user: tagUserData, chair: number, isOnlooker: boolean) {
    // The base class handles the data first, so the gold is recorded as it stands afterwards.
    super.on_game_user_data(user, chair, isOnlooker);
    this.heard.push(['data', user.dwUserID, user.lGold]);
  }
  override on_game_close(text: string) {
    this.heard.push(['close', text]);
  }
  override LeaveGame() {
    this.heard.push('leave game');
  }
  override LeaveLobby() {
    this.heard.push('leave lobby');
  }
}
