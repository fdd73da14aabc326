import { struct_match_req_data } from '../lobby_define';
import type { class_match_callback } from './callbacks';

/** The session for matches. This client brings no game that is played in them, so it has no server and only keeps data. */
export class class_match {
  _ptr_match_callback: class_match_callback | null = null;
  private readonly current = new struct_match_req_data();

  set_match_callback(callback: class_match_callback | null) {
    this._ptr_match_callback = callback;
  }

  /** The match being played. It is kept when the connection is lost. */
  get_match_data() {
    return this.current;
  }

  close_match() {}
}

export const g_the_class_match = new class_match();
