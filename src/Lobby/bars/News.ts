/*
 * Turns three notifications and one click into something the player sees: a broadcast goes to the
 * strip, the friend hint follows the global message type, and a server's hint is spoken as text.
 * It keeps no state but the lobby it was given.
 */
import {
  g_the_global_data,
  HINTKICKUSERMESSAGE,
  MSG_UPDATE_FRIEND_RED_FLAG,
  MSG_UPDATE_NEW_BROADCAST,
  type NotifyData,
} from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import type { struct_broadcast_data } from '../../base/lobby_define';
import { inOneLine } from '../../Public/broadcasts/inOneLine';
import { tell } from '../../Public/speech';
import type { LobbyScene } from '../LobbyScene';
import { Broadcast } from './Broadcast';

/** Messages from other players and from servers. */
export class News implements SceneConcern {
  constructor(private readonly lobby: LobbyScene) {}

  /**
   * The methods are listed unbound, so whoever calls them has to supply this object as `this`.
   */
  readonly hears = {
    [MSG_UPDATE_NEW_BROADCAST]: this.OnBroadcastNotify,
    [MSG_UPDATE_FRIEND_RED_FLAG]: this.OnFriendRedFlag,
    [HINTKICKUSERMESSAGE]: this.OnShowGameHint,
  };
  readonly obeys = { ClickBroad: () => this.lobby.m_pBroadcastLayer.ShowLayer(true) };

  OnBroadcastNotify(news?: NotifyData<struct_broadcast_data>) {
    const said = news?.GetData();
    if (said) Broadcast.show(...inOneLine(said));
  }

  OnFriendRedFlag() {
    // Type 0 hides the hint; all other values show it.
    this.lobby.firendHint1.active = g_the_global_data.m_iNewMessageType !== 0;
  }

  /** Tells why the server has closed the game that the user comes from. */
  OnShowGameHint(text: string) {
    tell(text);
  }
}
