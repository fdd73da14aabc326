/*
 * Joins captions to the handlers of the features and decides which buttons the lobby shows. A
 * refresh gathers the entries that are usable and not hidden, then sets the shop, the bar, the
 * menu for the rest and the head from them. Nothing is remembered between calls, so a change in
 * features or hiding rules shows only after another refresh.
 */
import type { SceneConcern } from '../../base/frame/Concern';
import { Button } from '../../engine';
import type { LobbyScene } from '../LobbyScene';
import type { Entry } from './Feature';
import { hiddenEntries } from './hidden';

/** The buttons of the lobby's features. Those without a feature are hidden. */
export class Menu implements SceneConcern {
  constructor(private readonly lobby: LobbyScene) {}

  /**
   * Of two features with the same caption the later one wins, and a feature could even replace the
   * handler of the menu itself.
   */
  get obeys(): SceneConcern['obeys'] {
    const { lobby } = this;
    const captions = lobby.features.flatMap(({ obeys }) => Object.entries(obeys));
    return {
      更多: () => lobby.m_pMoreLayer.Show(),
      ...Object.fromEntries(captions.map(([caption, answer]) => [caption, () => answer(lobby)])),
    };
  }

  refresh() {
    const { lobby } = this;
    const hidden = hiddenEntries();
    const offered = lobby.features
      .flatMap(({ entry, isThere }) => (entry && isThere(lobby) ? entry : []))
      .filter(({ name }) => !hidden.includes(name));
    // Must come before the bar is filled, which reads whether the shop's button is active.
    this.showShop(hidden);
    this.fillBar(offered);
    for (const button of lobby.head.children) {
      button.active = offered.some(({ name }) => name === button.name);
    }
    // The bar is hidden when only the way out is left; that button then stands at the upper right.
    lobby.head.child('ButtonQuit').active = !lobby.bar.node.active;
    lobby.portrait.interactable = lobby.m_pUserInfoLayer !== null;
  }

  /** Fills the bar, and the menu with the entries that do not fit. */
  private fillBar(offered: readonly Entry[]) {
    const { bar, middle, m_pBtnShop, m_pMoreLayer } = this.lobby;
    const entries = offered.filter(({ name }) => bar.entries.some((one) => one.name === name));
    const rest = bar.offer(entries.map(({ name }) => name));
    m_pMoreLayer.offer(entries.filter(({ name }) => rest.includes(name)).map(({ caption }) => caption));
    bar.node.active = entries.length > 1 || m_pBtnShop.active;
    // The middle ends above the bar, or reaches down to the edge when the bar is hidden.
    middle.align = { ...middle.align, bottom: bar.node.active ? bar.node.height : 0 };
    middle.realign();
  }

  private showShop(hidden: readonly string[]) {
    const { m_pShopLayer, m_pBtnShop, m_pImgGoldLogo, m_pImgDiamondLogo } = this.lobby;
    const isOffered = (name: string) => m_pShopLayer !== null && !hidden.includes(name);
    m_pBtnShop.active = isOffered('ButtonShop');
    for (const pill of [m_pImgGoldLogo, m_pImgDiamondLogo]) {
      pill.child('ButtonAddGold').active = isOffered('ButtonAddGold');
      pill.getComponent(Button)!.interactable = isOffered('ButtonAddGold');
    }
  }
}
