/*
 * Shows and hides the doors of the friend plaza according to what the player can do there. open
 * works out an offer for each door, hides those without one and fades in the rest; close hides
 * them all.
 */
import { g_the_global_data } from '../../base/class_global_data';
import { GOLD_FOR_DIAMOND } from '../../base/facts/prices';
import { isWeChatGame } from '../../platform/profile';
import type { LobbyScene } from '../LobbyScene';
import { comeIn } from './fading';

/** The doors of the friend plaza. */
export class FriendDoors {
  constructor(private readonly lobby: LobbyScene) {}

  close() {
    for (const door of this.lobby.firendFieldNode.children) door.active = false;
  }

  /** Opens the friend plaza. Doors that are shown already stay as they are. */
  open() {
    const { hosting, firendFieldNode, m_pBillLayer } = this.lobby;
    // The keys are the names of the child nodes that the loop looks up.
    const isOffered: Record<string, boolean> = {
      ButtonFCreate: hosting.isPossible && !(isWeChatGame() && isTooPoorToHost()),
      ButtonFJoin: true,
      ButtonFBill: m_pBillLayer !== null,
    };
    for (const [name, isShown] of Object.entries(isOffered)) {
      const door = firendFieldNode.child(name);
      if (!isShown) door.active = false;
      else if (!door.active) comeIn(door, 0.5);
    }
  }
}

function isTooPoorToHost() {
  const { m_nShowOpenRoomDiamondNum: price, m_nSelfBankGold } = g_the_global_data;
  const gold = g_the_global_data.get_self_gold() + m_nSelfBankGold;
  // Either currency is enough by itself, and banked gold counts. At a price of 4 diamonds and 5000
  // gold each, 3 diamonds with 19999 gold are too little, while 20000 gold will do.
  return g_the_global_data.get_self_diamond() < price && gold < GOLD_FOR_DIAMOND * price;
}
