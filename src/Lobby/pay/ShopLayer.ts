/*
 * Drives the shop: which page is open, which balances it shows and which product a price button
 * orders. Buttons and tabs arrive in onClick and are looked up in acts, while prices go to
 * OnClickButtonBuy, which turns a row into a product and leaves the order to PayScreen. Balances
 * are read from the global data and follow its messages while the layer is enabled. In the mini
 * game diamonds, tabs and the exchange are withheld.
 */
import {
  g_the_global_data,
  MSG_UPDATE_SELF_DIAMOND,
  MSG_UPDATE_SELF_GOLD,
  PLAZA_DIAMOND,
  PLAZA_GOLD,
  PLAZA_NULL,
} from '../../base/class_global_data';
import { PAY_TYPE } from '../../base/facts/lobbyEnums';
import { NotificationCenter } from '../../base/NotificationCenter';
import { class_payment } from '../../base/payment/class_payment';
import { hasCustomerService, openCustomerService } from '../../base/tools/customerService';
import type { Label, Node, Toggle } from '../../engine';
import { Popup } from '../../Public/Popup';
import { PageTabs } from '../../Public/panels/PageTabs';
import { type PayScene, PayScreen } from '../../Public/pay/PayScreen';
import { toast } from '../../Public/speech';
import { isAndroid, isH5, isWeChatGame } from '../../platform/profile';
import { lobbyAbove } from '../lobbyAbove';
import type { Diamond2GoldLayer } from './Diamond2GoldLayer';
import type { PackTile } from './PackTile';
import { g_vDiamondProducts, g_vDiamondProductsWX, g_vGoldProducts, goldInMiniGame } from './products';

/** Rows from this one on are diamonds. */
const FIRST_DIAMONDS = 10;

/** The shop: gold and diamonds for money, and gold for diamonds. */
export class ShopLayer extends PayScreen {
  static override id = 'ShopLayer';
  m_pTxtGoldCount!: Label;
  m_pTxtDiamondCount!: Label;
  goldContentNode!: Node;
  diamondContentNode!: Node;
  m_pCBGold!: Toggle;
  m_pCBDiamond!: Toggle;
  checkBoxNode!: Node;
  D2GoldNode!: Node;
  ButtonService!: Node;
  packs: PackTile[] = [];
  m_pD2GLayer!: Diamond2GoldLayer;

  /**
   * Keyed by the data that the prefab gives its buttons and tabs.
   */
  private readonly acts: Readonly<Record<string, () => void>> = {
    return: () => {
      this.expectReturn(false);
      this.part(Popup).close();
    },
    gold: () => this.choose(this.m_pCBGold, PLAZA_GOLD),
    diamond: () => this.choose(this.m_pCBDiamond, PLAZA_DIAMOND),
    service: openCustomerService,
  };

  protected get scene(): PayScene | null {
    return lobbyAbove(this);
  }

  show(toExchangeDiamonds = false) {
    this.part(Popup).open();
    // Ordering sets canTouch to false, so each opening of the shop makes the prices usable again.
    class_payment.canTouch = true;
    if (toExchangeDiamonds && !isWeChatGame()) this.m_pD2GLayer.ShowLayer(true);
  }

  /** Shows a page; by default the one of the plaza that the lobby shows. */
  Update(page = PLAZA_NULL) {
    this.OnGoldChange();
    this.OnDiamondChange();
    // The fallback rests on PLAZA_NULL being falsy.
    this.ShowPage(page || g_the_global_data._int_curr_plaza);
  }

  override onLoad() {
    super.onLoad();
    this.Update();
    this.D2GoldNode.active = this.checkBoxNode.active = !isWeChatGame();
    this.ButtonService.active = hasCustomerService();
    // The tiles are built with the usual packs, so the mini game overwrites content and gift by
    // row: row 0 goes from 30万 to 18万 gold for the same price.
    if (isWeChatGame()) for (const [row, offer] of goldInMiniGame.entries()) this.packs[row]?.offer(...offer);
  }

  override onEnable() {
    // Messages that came while the layer was disabled were missed, so both balances are read
    // afresh before listening again.
    this.OnGoldChange();
    this.OnDiamondChange();
    NotificationCenter.addObserver(MSG_UPDATE_SELF_GOLD, this, this.OnGoldChange);
    NotificationCenter.addObserver(MSG_UPDATE_SELF_DIAMOND, this, this.OnDiamondChange);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_GOLD, this);
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_DIAMOND, this);
  }

  OnGoldChange() {
    this.m_pTxtGoldCount.text = g_the_global_data.get_self_gold();
  }

  OnDiamondChange() {
    this.m_pTxtDiamondCount.text = g_the_global_data.get_self_diamond();
  }

  /** Handles buttons and tabs. Without either, as scripts call it, a page opens all the same. */
  onClick(sender: unknown, data: string) {
    this.sound();
    // A real tap has already moved the toggle; a script has not, so the tab is opened for it
    // before the action runs.
    if (!sender) this.part(PageTabs, 'panel/tabs').open(data);
    this.acts[data]?.();
  }

  /** Opens the page of gold or diamonds. The messenger sells gold only. */
  ShowPage(page: number) {
    // A wish for diamonds in the mini game falls back to gold, whoever asks: Update, a script or
    // the lobby's current plaza.
    const isDiamonds = page === PLAZA_DIAMOND && !isWeChatGame();
    this.goldContentNode.active = !isDiamonds;
    this.diamondContentNode.active = isDiamonds;
    const tab = isDiamonds ? this.m_pCBDiamond : this.m_pCBGold;
    if (!tab.isChecked) tab.isChecked = true;
  }

  private choose(tab: Toggle, page: number) {
    if (this.part(PageTabs, 'panel/tabs').choose(tab)) this.ShowPage(page);
  }

  OnClickButtonBuy(_button: unknown, data: string) {
    this.sound();
    if (data === 'diamond2Gold') return this.m_pD2GLayer.ShowLayer(true);
    if (isH5()) this.expectReturn(true);
    const row = Number(data);
    // The two lists hold the same packs in the same order and differ in _int_gold. For row 10 the
    // order names product 1002 on Android, but the price of 50 in the browser or on iOS.
    const diamonds = isAndroid() || isWeChatGame() ? g_vDiamondProductsWX : g_vDiamondProducts;
    // Rows below 10 index the gold directly, so '3' is the pack for 12; '11' becomes index 1 of
    // the diamonds. Data that is no number gives NaN, finds no product and orders nothing.
    const product = row < FIRST_DIAMONDS ? g_vGoldProducts[row] : diamonds[row - FIRST_DIAMONDS];
    if (product && this.mayBuy) this.buy(product, this.payType);
  }

  /** The way to pay; undefined where the player chooses one. */
  private get payType(): number | undefined {
    // The first match wins. Where nothing matches, undefined makes the player pick a way in
    // PayTypeNode.
    if (isWeChatGame()) return PAY_TYPE.PT_WEIXIN;
    if (isH5()) return PAY_TYPE.PT_ZHIFUBAO;
    return g_the_global_data.sellsByStore ? PAY_TYPE.PT_HUAWEI : undefined;
  }

  override order_success() {
    toast('订单创建成功');
  }
}
