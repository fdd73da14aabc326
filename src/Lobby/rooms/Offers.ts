import {
  SHOW_BANK,
  SHOW_DIAMOND2GOLD,
  SHOW_FASTPAY,
  SHOW_FASTPAY_30,
  SHOW_SHOP,
} from '../../base/lobby_define';
import { ask, tell } from '../../Public/speech';
import { hosts } from '../../platform/hosts';
import { isWeChatGame } from '../../platform/profile';
import type { LobbyScene } from '../LobbyScene';

/** A message, with a question if OK leads to an offer: one of the `SHOW_` values. */
export interface Notice {
  text: string;
  question?: string;
  offer?: number;
}

/** Leads a user who lacks gold or diamonds to a purchase. */
export class Offers {
  constructor(private readonly lobby: LobbyScene) {}

  /** Shows a message. It becomes a question only if the offered panel exists. */
  make({ text, question = '', offer }: Notice) {
    if (offer === undefined || !this.canLeadTo(offer)) tell(text);
    else ask(text + question, () => this.on_recharge_ok(offer));
  }

  /** Opens the offered panel. */
  on_recharge_ok(offer: number) {
    const { m_pShopLayer: shop } = this.lobby;
    if (offer === SHOW_BANK) this.lobby.m_pBankLayer?.setVisible(true);
    else if (isWeChatGame() && hosts.miniGame.isOnApple) return;
    else if (offer === SHOW_SHOP) shop?.show();
    else if (offer === SHOW_DIAMOND2GOLD) shop?.show(true);
    else if (offer >= SHOW_FASTPAY && offer <= SHOW_FASTPAY_30)
      this.lobby.m_pFastPayLayer?.ShowLayer(true, offer);
  }

  private canLeadTo(offer: number) {
    const { m_pBankLayer, m_pShopLayer, m_pFastPayLayer } = this.lobby;
    if (offer === 0) return true;
    if (offer === SHOW_BANK) return m_pBankLayer !== null;
    const isInShop = offer === SHOW_SHOP || offer === SHOW_DIAMOND2GOLD;
    return (isInShop ? m_pShopLayer : m_pFastPayLayer) !== null;
  }
}
