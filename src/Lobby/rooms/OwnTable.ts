import { g_the_global_data, MSG_UPDATE_SELF_POSITION, PLAZA_DIAMOND } from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { FRIEND_STATION, struct_room_data } from '../../base/lobby_define';
import { Label, Sprite } from '../../engine';
import { roomAt } from '../../Public/roomList';
import type { LobbyScene } from '../LobbyScene';
import { captionOf } from '../plazas/Plazas';

/** Seconds between two requests whether the seat is still there. */
const PAUSE = 10;

/** The friend table where the user still has a seat. The door for joining others then leads back there. */
export class OwnTable implements SceneConcern {
  private room?: struct_room_data;
  private stopAsking = () => {};

  constructor(private readonly lobby: LobbyScene) {}

  readonly hears = { [MSG_UPDATE_SELF_POSITION]: this.OnPositionChange };
  readonly obeys = {
    加入游戏: () => {
      if (this.room) this.lobby.enter_room_for_recon(this.room);
      else this.lobby.m_pKeyboardLayer.ShowLayer(true);
    },
  };

  isIn(room: struct_room_data) {
    return room === this.room;
  }

  /**
   * Shows the way back at once after a lost line: until the gate's next connection no news say where the user plays.
   */
  recall() {
    if (g_the_global_data.m_nIsInGame && !g_the_web_socket.m_bIsAuthSuccess) this.OnPositionChange();
  }

  /** Called when the user has entered or left a game, here or on another device. */
  OnPositionChange() {
    const room = roomAt(g_the_global_data.m_nIsInGame);
    this.lobby.entry.hold(room ?? new struct_room_data());
    const before = this.room;
    this.room = room?._int_station === FRIEND_STATION ? room : undefined;
    if (this.room && this.room !== before && g_the_global_data._int_curr_plaza !== PLAZA_DIAMOND) {
      this.lobby.OnEventPlaza(null, captionOf(PLAZA_DIAMOND));
    }
    this.dressDoor(this.room !== undefined);
    this.askSoon();
  }

  /** Asks again later, because the others may end the table, and no message says so. */
  private askSoon() {
    this.stopAsking();
    if (this.room) this.stopAsking = this.lobby.after(PAUSE, () => g_the_web_socket.refreshUserData());
  }

  private dressDoor(leadsBack: boolean) {
    const door = this.lobby.firendFieldNode.child('ButtonFJoin');
    const frame = leadsBack ? 'logo_return_game' : 'logo_join_game';
    door.child('ImageFJoinLogo').getComponent(Sprite)!.picture = this.lobby.m_pLobbyAtlas(frame);
    door.child('about').getComponent(Label)!.text = leadsBack ? '牌局还在等您' : '输入 6 位房间号';
  }
}
