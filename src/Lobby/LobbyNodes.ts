import { class_game_frame } from '../base/frame/class_game_frame';
import type { Button, Label, Node, NodeData, PictureSource, ScrollView, Sprite } from '../engine';
import type { BroadcastLayer } from '../Public/broadcasts/BroadcastLayer';
import type { FriendLayer } from '../Public/friends/FriendLayer';
import type { LoadingLayer } from '../Public/overlays/LoadingLayer';
import type { TipNode } from '../Public/overlays/TipScript';
import type { ToastLayer } from '../Public/overlays/ToastLayer';
import type { FastPayLayer } from '../Public/pay/FastPayLayer';
import type { SettingLayer } from '../Public/settings/SettingLayer';
import type { ActiveLayer } from './Active/ActiveLayer';
import type { UserInfoLayer } from './account/UserInfoLayer';
import type { BankLayer } from './bank/BankLayer';
import type { LobbyBar } from './bars/LobbyBar';
import type { DayMissionLayer } from './Day/DayMissionLayer';
import type { MissionLayer } from './exchange/MissionLayer';
import type { Feature } from './features/Feature';
import type { HelpLayer } from './help/HelpLayer';
import type { FishLoadingLayer } from './loading/FishLoadingLayer';
import type { GameLoadingLayer } from './loading/GameLoadingLayer';
import type { SellLayer } from './market/SellLayer';
import type { NoticeLayer } from './notices/NoticeLayer';
import type { PromoteLayer } from './Promote/PromoteLayer';
import type { ShopLayer } from './pay/ShopLayer';
import type { RoomListSortLayer } from './plazas/RoomListSortLayer';
import type { KeyboardLayer } from './popups/KeyboardLayer';
import type { MoreLayer } from './popups/MoreLayer';
import type { UpdateLayer } from './popups/UpdateLayer';
import type { RankLayer } from './ranks/RankLayer';
import type { PaymentLayer } from './records/PaymentLayer';
import type { RuleLayer } from './rules/frame/RuleLayer';

/** The nodes and components that the lobby's layout sets. */
export abstract class LobbyNodes extends class_game_frame {
  // The head
  m_pTextGold!: Label;
  m_pTextDiamond!: Label;
  m_pTextNick!: Label;
  m_pTextId!: Label;
  m_pImgFace!: Sprite;
  /** Opens the profile. */
  portrait!: Button;
  /** Pills around the amounts. */
  m_pImgGoldLogo!: Node;
  m_pImgDiamondLogo!: Node;
  /** Holds the buttons at the upper right, the safe box among them. */
  head!: Node;

  // Red points. Those of the notices and of the daily panel have two names each.
  noticeHint!: Node;
  noticeHintH5!: Node;
  dayHint!: Node;
  dayHintH5!: Node;
  firendHint1!: Node;

  // Between head and bar
  /** The line with the tabs of the plazas. */
  m_pImgRoomTypeBack!: Node;
  /** The strip with the latest broadcast. */
  strip!: Node;
  m_pBtnRoomSort!: Node;
  /** The button that leads back from the friend plaza. */
  goldField!: Node;
  /** Holds tiles and doors in its middle. */
  middle!: Node;
  m_pSVRoom!: ScrollView;
  m_pGameNamePrefab!: NodeData;
  m_pRoomNodePrefab!: NodeData;
  /** Shown where there are no tiles. */
  nothing!: Node;
  firendFieldNode!: Node;
  matchFieldNode!: Node;
  /** Pictures for the names of doors that change. */
  m_pLobbyAtlas!: PictureSource;
  m_pNormalRoomLayer!: Node;

  // The bar
  bar!: LobbyBar;
  m_pBtnShop!: Node;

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
  m_pRoomListSortLayer!: RoomListSortLayer;

  /** The features that this lobby offers. The panels below may be missing. */
  features: Feature[] = [];
  m_pSetPrefab: NodeData | null = null;
  m_pSetLayer: SettingLayer | null = null;
  m_pDayLayer: DayMissionLayer | null = null;
  m_pBankLayer: BankLayer | null = null;
  m_pMissionLayer: MissionLayer | null = null;
  m_pNoticeLayer: NoticeLayer | null = null;
  m_pShopLayer: ShopLayer | null = null;
  m_pUserInfoLayer: UserInfoLayer | null = null;
  m_pFriendLayer: FriendLayer | null = null;
  m_pPromoteLayer: PromoteLayer | null = null;
  m_pBillLayer: PaymentLayer | null = null;
  m_pActiveLayer: ActiveLayer | null = null;
  m_pFastPayLayer: FastPayLayer | null = null;
  m_pRankLayer: RankLayer | null = null;
  m_pHelpLayer: HelpLayer | null = null;
  m_pSellLayer: SellLayer | null = null;

  // Rule dialogs of new friend rooms, by game
  m_pRuleSRDDZLayer: RuleLayer | null = null;
  m_pRule106Layer: RuleLayer | null = null;
  m_pRule108Layer: RuleLayer | null = null;
  m_pRule110Layer: RuleLayer | null = null;
  m_pRule115Layer: RuleLayer | null = null;
  m_pRule119Layer: RuleLayer | null = null;
  m_pRule121Layer: RuleLayer | null = null;
  m_pRule197Layer: RuleLayer | null = null;
  m_pRule199Layer: RuleLayer | null = null;
  m_pRule205Layer: RuleLayer | null = null;
  m_pRule212Layer: RuleLayer | null = null;
  m_pRule298Layer: RuleLayer | null = null;
  m_pRule299Layer: RuleLayer | null = null;
}
