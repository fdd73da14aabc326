import type { LobbyScene } from '../LobbyScene';

export const ROOM_LAYER_MAIN = 0;
export const ROOM_LAYER_SHOP = 1;
export const ROOM_LAYER_USERINFO = 2;
export const ROOM_LAYER_RANK = 3;
export const ROOM_LAYER_SELL = 4;
export const ROOM_LAYER_MISSION = 5;
export const ROOM_LAYER_BILL = 6;
export const ROOM_LAYER_MATCH_REC = 7;
export const ROOM_LAYER_ROOMS = 100;
/** Ids from `ROOM_LAYER_ROOMS` to this one are games. */
const LAST_GAME = 999;

/** Opens panels and the pages of games by a number, which other panels use. */
export class Layers {
  constructor(private readonly lobby: LobbyScene) {}

  SwitchLayer(id: number, show = true) {
    const { lobby } = this;
    if (id >= ROOM_LAYER_ROOMS && id <= LAST_GAME) lobby.ShowRooms(id);
    else if (id === ROOM_LAYER_SHOP) {
      lobby.m_pShopLayer?.show();
      lobby.m_pShopLayer?.Update();
    } else if (id === ROOM_LAYER_MISSION) lobby.m_pMissionLayer?.ShowLayer(show);
    else if (id === ROOM_LAYER_BILL) lobby.m_pBillLayer?.ShowLayer(show);
  }
}
