import { g_the_global_data } from '../base/class_global_data';
import { class_game_frame } from '../base/frame/class_game_frame';
import { SHOW_BANK, SHOW_DIAMOND2GOLD, SHOW_SHOP, type struct_room_data } from '../base/lobby_define';
import type { Label, Node, NodeData, ScrollView, Sprite } from '../engine';
import type { BroadcastLayer } from '../Public/BroadcastLayer';
import type { LoadingLayer } from '../Public/LoadingLayer';
import { MB_TIP_OK, MB_TIP_OKCANCEL, type TipNode } from '../Public/TipScript';
import type { ToastLayer } from '../Public/ToastLayer';
import { hosts } from '../platform/hosts';
import { isWeChatGame } from '../platform/profile';
import type { FishLoadingLayer } from './loading/FishLoadingLayer';
import type { GameLoadingLayer } from './loading/GameLoadingLayer';
import type {
  Activities,
  DailyGifts,
  FriendCentre,
  GameRecords,
  GiftExchange,
  Notices,
  Profile,
  Promotion,
  QuickPay,
  RuleDialog,
  SafeBox,
  SettingsPanel,
  Shop,
} from './panels';
import type { RoomListSortLayer } from './plazas/RoomListSortLayer';
import type { KeyboardLayer } from './popups/KeyboardLayer';
import type { MoreLayer } from './popups/MoreLayer';
import type { UpdateLayer } from './popups/UpdateLayer';
import type { Notice } from './rooms/entryLimits';
import { sceneOf } from './rooms/gameScenes';

const title = '提示';

/** What the lobby's scene is made of, and how it speaks to the player. */
export abstract class LobbyParts extends class_game_frame {
  // The head
  m_pTextGold!: Label;
  m_pTextDiamond!: Label;
  m_pTextNick!: Label;
  m_pImgFace!: Sprite;
  /** Pills around the amounts. */
  m_pImgGoldLogo!: Node;
  m_pImgDiamondLogo!: Node;

  // Red points. The daily panel and the notices light one of their two, by platform.
  noticeHint!: Node;
  noticeHintH5!: Node;
  dayHint!: Node;
  dayHintH5!: Node;
  firendHint1!: Node;

  // Plazas and the pages of games
  m_pGameNamePrefab!: NodeData;
  m_pRoomNodePrefab!: NodeData;
  m_pSVRoom!: ScrollView;
  m_pNormalRoomLayer!: Node;
  firendFieldNode!: Node;
  matchFieldNode!: Node;
  /** The line with the tabs of the plazas. */
  m_pImgRoomTypeBack!: Node;
  m_pBtnRoomSort!: Node;
  m_pRoomListSortLayer!: RoomListSortLayer;

  // Popups
  m_pTipNode!: NodeData;
  m_pTIpNodeComponent!: TipNode;
  m_pbroadLayerPrefab!: NodeData;
  m_pBroadcastLayer!: BroadcastLayer;
  m_pToastLayer!: ToastLayer;
  m_pLoadingLayer!: LoadingLayer;
  m_pGameLoadingLayer!: GameLoadingLayer;
  m_pFishLoadingLayer!: FishLoadingLayer;
  m_pKeyboardLayer!: KeyboardLayer;
  m_pMoreLayer!: MoreLayer;
  m_pUpdateLayer!: UpdateLayer;

  // Features that a lobby may be without
  m_pSetPrefab: NodeData | null = null;
  m_pSetLayer: SettingsPanel | null = null;
  m_pDayLayer: DailyGifts | null = null;
  m_pBankLayer: SafeBox | null = null;
  m_pMissionLayer: GiftExchange | null = null;
  m_pNoticeLayer: Notices | null = null;
  m_pShopLayer: Shop | null = null;
  m_pUserInfoLayer: Profile | null = null;
  m_pFriendLayer: FriendCentre | null = null;
  m_pPromoteLayer: Promotion | null = null;
  m_pBillLayer: GameRecords | null = null;
  m_pActiveLayer: Activities | null = null;
  m_pFastPayLayer: QuickPay | null = null;
  /** Only hold their place for other panels, which find each other here. */
  m_pSellLayer: object | null = null;
  m_pRankLayer: object | null = null;

  // Rules of new friend rooms, by game
  m_pRuleSRDDZLayer: RuleDialog | null = null;
  m_pRule106Layer: RuleDialog | null = null;
  m_pRule108Layer: RuleDialog | null = null;
  m_pRule110Layer: RuleDialog | null = null;
  m_pRule115Layer: RuleDialog | null = null;
  m_pRule119Layer: RuleDialog | null = null;
  m_pRule121Layer: RuleDialog | null = null;
  m_pRule197Layer: RuleDialog | null = null;
  m_pRule199Layer: RuleDialog | null = null;
  m_pRule205Layer: RuleDialog | null = null;
  m_pRule212Layer: RuleDialog | null = null;
  m_pRule298Layer: RuleDialog | null = null;
  m_pRule299Layer: RuleDialog | null = null;

  /** Opens the panel that a notice has offered: one of the `SHOW_` values. */
  on_recharge_ok(offer: number) {
    if (offer === SHOW_BANK) this.m_pBankLayer?.setVisible(true);
    else if (isWeChatGame() && hosts.miniGame.isOnApple) return;
    else if (offer === SHOW_SHOP) this.m_pShopLayer?.show();
    else if (offer === SHOW_DIAMOND2GOLD) this.m_pShopLayer?.show(true);
    else if (offer) this.m_pFastPayLayer?.ShowLayer(true, offer);
  }

  on_recharge_cancel() {}

  protected say(text: string) {
    this.m_pTIpNodeComponent.showTipeNode(title, text, MB_TIP_OK, true);
  }

  protected question(text: string, yes: (data: number) => void, data = 0) {
    const no = this.on_recharge_cancel;
    this.m_pTIpNodeComponent.showTipeNode(title, text, MB_TIP_OKCANCEL, true, this, yes, this, no, data);
  }

  /** A question that leads to a panel is only asked where that panel is there. */
  protected tell({ text, question = '', offer }: Notice) {
    if (offer === undefined || !this.canOffer(offer)) this.say(text);
    else this.question(text + question, this.on_recharge_ok, offer);
  }

  /** The room as the log-on server listed it; only those whose game can be played here. */
  protected findRoom(kind: number, roomId: number): struct_room_data | undefined {
    return this.rooms.find((room) => room._int_game_id === kind && room._int_room_id === roomId);
  }

  protected get rooms(): struct_room_data[] {
    return g_the_global_data._vector_room_data.filter(({ _int_game_id }) => sceneOf(_int_game_id));
  }

  private canOffer(offer: number): boolean {
    if (offer === 0) return true;
    if (offer === SHOW_BANK) return this.m_pBankLayer !== null;
    const isInShop = offer === SHOW_SHOP || offer === SHOW_DIAMOND2GOLD;
    return (isInShop ? this.m_pShopLayer : this.m_pFastPayLayer) !== null;
  }
}
