/*
 * Runs the lobby as a thin shell: life-cycle callbacks, the back key and the room session's calls
 * arrive here and are handed to part objects built in the field initialisers. Parts that go
 * through `own` are registered with one Concerns object, which listens from onEnable to onDisable
 * and also receives button captions; the others are reached by direct calls. onLoad makes the
 * popups and does the first loading, onEnable redoes what must be fresh whenever the scene is
 * shown, and start runs the opening steps in a fixed order. The bound fields near the end let
 * outside callers use part methods as if they were the scene's own.
 */
import { g_the_game_aux } from '../base/bank/class_game_aux';
import { g_the_face_manager } from '../base/class_face_manager';
import { g_the_global_data, MSG_UPDATE_FRIEND_RED_FLAG, SCENE_ROOM } from '../base/class_global_data';
import { Concerns, type SceneConcern } from '../base/frame/Concern';
import { g_the_web_socket } from '../base/gateChannel/class_web_socket';
import { returnToLogon } from '../base/logon/returnToLogon';
import { NotificationCenter } from '../base/NotificationCenter';
import { g_the_game_room } from '../base/room/class_game_room';
import type { Component } from '../engine';
import { BroadcastLayer } from '../Public/broadcasts/BroadcastLayer';
import { INTERCEPT_MODE } from '../Public/Constant';
import { tellTradeOfBefore } from '../Public/deals/openTrade';
import { LobbyAudioUtils } from '../Public/LobbyAudioUtils';
import { placeOver } from '../Public/overlays/zOrders';
import { PagePayments } from '../Public/pay/PagePayments';
import { SettingLayer } from '../Public/settings/SettingLayer';
import { ask, placeMessageBox } from '../Public/speech';
import { Record } from '../Public/voice/Record';
import { app } from '../platform/app';
import { isAndroid, isH5, isWeChatGame } from '../platform/profile';
import { News } from './bars/News';
import { Player } from './bars/Player';
import { Layers } from './features/Layers';
import { Menu } from './features/Menu';
import { LobbyNodes } from './LobbyNodes';
import { Plazas } from './plazas/Plazas';
import { Tiles } from './plazas/Tiles';
import { GameStart } from './rooms/GameStart';
import { Hosting } from './rooms/Hosting';
import { Joining } from './rooms/Joining';
import { Offers } from './rooms/Offers';
import { OwnTable } from './rooms/OwnTable';
import { Replays } from './rooms/Replays';
import { RoomEntry } from './rooms/RoomEntry';
import { WayIn } from './rooms/WayIn';
import { MiniGame } from './start/MiniGame';
import { OldCache } from './start/OldCache';
import { StartUp } from './start/StartUp';

export {
  ROOM_LAYER_BILL,
  ROOM_LAYER_MAIN,
  ROOM_LAYER_MATCH_REC,
  ROOM_LAYER_MISSION,
  ROOM_LAYER_RANK,
  ROOM_LAYER_ROOMS,
  ROOM_LAYER_SELL,
  ROOM_LAYER_SHOP,
  ROOM_LAYER_USERINFO,
} from './features/Layers';

/**
 * The scene between log-on and games. It owns its parts, each of which has all about one subject in a file of
 * its own, and passes them the messages and buttons they handle. Panels come in by `features/`.
 */
export class LobbyScene extends LobbyNodes {
  static override id = 'LobbyScene';
  /**
   * Must stay above the parts: field initialisers run from top to bottom, and `own` already needs
   * this object when `player` is built.
   */
  private readonly concerns = new Concerns(this);

  readonly player = this.own(new Player(this));
  readonly news = this.own(new News(this));
  readonly tiles = this.own(new Tiles(this));
  /**
   * Takes the tiles as an argument, so `tiles` has to be declared before it; swapped, the
   * constructor would receive undefined.
   */
  readonly plazas = this.own(new Plazas(this, this.tiles));
  readonly menu = this.own(new Menu(this));
  /**
   * Made without `own`, so it is not registered with the concerns here and works only when
   * something calls it directly. The same goes for the other parts below that are built with a
   * bare `new`.
   */
  readonly layers = new Layers(this);
  readonly offers = new Offers(this);
  readonly wayIn = new WayIn(this);
  readonly entry = new RoomEntry(this);
  readonly gameStart = new GameStart(this);
  readonly hosting = this.own(new Hosting(this));
  readonly joining = this.own(new Joining(this));
  readonly ownTable = this.own(new OwnTable(this));
  readonly replays = this.own(new Replays(this));
  readonly payments = this.own(new PagePayments(this));
  readonly startUp = new StartUp(this);
  readonly oldCache = new OldCache(this);
  /**
   * Built on every platform because fields further down bind its methods; only its start() and
   * end() calls in this class depend on WeChat.
   */
  readonly miniGame = new MiniGame(this);

  /** Set while a shared link leads to a table. */
  m_bGettingShareParm = false;

  /**
   * Registers the part and hands it back with its own type, so that a field can be declared and
   * registered in one expression.
   */
  private own<T extends SceneConcern>(part: T) {
    return this.concerns.own(part);
  }

  override onLoad() {
    super.onLoad();
    // Goes before the loading and the cache check, so that the message box, the broadcast layer
    // and the settings panel are already in their fields when those run.
    this.makePopups();
    this.plazas.load();
    this.oldCache.check();
    g_the_web_socket.refreshUserData();
  }

  /** Counts as the present scene even before `start`: the back key may be pressed while the lobby is being drawn. */
  override onEnable() {
    g_the_global_data.set_curr_scene(SCENE_ROOM);
    // Paired with stopListening() in onDisable. A step added here that must be undone when the
    // scene is hidden needs its counterpart there, not in onDestroy.
    this.concerns.listen();
    this.player.init();
    this.menu.refresh();
    // Comes after check() in onLoad, so the check has been made by the time anything is cleared.
    this.oldCache.clear();
    this.m_pFastPayLayer?.setParentComponent(this);
    g_the_global_data._bool_friend_gold = false;
  }

  override start() {
    LobbyAudioUtils.init();
    if (!isAndroid()) Record.init();
    // Importers of `g_pRoomScene` see this assignment, since exported `let` bindings are live.
    // Until start has run once they read null, and nothing here sets it back to null afterwards.
    g_pRoomScene = this;
    this.startUp.fetchNews();
    // Has the friend centre, which loads after the lobby, update its red points.
    NotificationCenter.postNotification(MSG_UPDATE_FRIEND_RED_FLAG, 0);
    // This is the bound field declared below, so the call ends in `plazas`.
    this.OnReturnPlazaNotify();
    this.ownTable.recall();
    if (isWeChatGame()) this.miniGame.start();
    // Comes after fetchNews() and the mini game's start, which therefore still run with the old
    // tick; whatever reads it from here on gets 0.
    g_the_global_data.m_nStartTick = 0;
    this.startUp.offerUpdate();
    this.startUp.wakeShop();
    // The field is already bound to `joining`, so the scheduler can call it later without knowing
    // the receiver.
    this.scheduleOnce(this.autoEnterFriendRoom, 1);
    this.startUp.restoreStation();
    this.startUp.askForPhone();
    tellTradeOfBefore();
  }

  /**
   * Drives four shared objects from this scene's frames. The room and the aux object take no time
   * step; the socket and the faces get `dt` as it came.
   */
  override update(dt: number) {
    g_the_game_room.update();
    g_the_game_aux.update();
    g_the_web_socket.update(dt);
    g_the_face_manager.update(dt);
  }

  override onDisable() {
    this.concerns.stopListening();
  }

  override onDestroy() {
    super.onDestroy();
    // The same platform test as in start(), so the two calls stay matched; change both together.
    if (isWeChatGame()) this.miniGame.end();
  }

  private makePopups() {
    const { node, m_pLoadingLayer } = this;
    this.m_pBroadcastLayer = placeOver(node, this.m_pbroadLayerPrefab, BroadcastLayer);
    // The settings prefab may be unset. Then `m_pSetLayer` is not filled here, which is why
    // `on_btn_bind` reaches it with `?.`.
    if (this.m_pSetPrefab) this.m_pSetLayer = placeOver(node, this.m_pSetPrefab, SettingLayer);
    m_pLoadingLayer.setParentCom(this);
    m_pLoadingLayer.setMode(INTERCEPT_MODE);
    this.m_pTIpNodeComponent = placeMessageBox(node, this.m_pTipNode);
  }

  /** Passes a pressed button on by its caption. */
  onClickBtn(button: Component | null, caption: string) {
    // Sounds before the caption is looked at, so a press is heard whether or not a part handles
    // it.
    LobbyAudioUtils.playMusic('button');
    // The order of the arguments turns round here: caption first, then the button, which may be
    // null.
    this.concerns.obey(caption, button);
  }

  // Leaving the lobby

  /** Handles the back key: closes what covers the lobby. */
  override LeaveLobby() {
    // One press closes one thing, the first match in the order shop, records, profile, room page;
    // only when none matches is the player asked about quitting.
    const { m_pShopLayer: shop, m_pBillLayer: records, m_pUserInfoLayer: profile } = this;
    // Being active is not enough, as the position must also be 0 or less. A shop at x = 0 is
    // closed, while an active one at x = 900 is passed over and the records are tested next. The
    // profile is judged by y instead of x.
    if (shop?.node.active && shop.node.x <= 0) shop.onClick(null, 'return');
    else if (records?.node.active && records.node.x <= 0) records.ShowLayer(false);
    else if (profile?.node.active && profile.node.y <= 0) profile.onClick(null, 'return');
    else if (this.m_pNormalRoomLayer.active) this.plazas.roomPage.OnClickButtonReturn();
    else this.askToQuit();
  }

  askToQuit() {
    // The arrow keeps `this` for the answer. Nothing is ended until the player confirms.
    ask('是否确定退出游戏？', () => this.on_btn_return_ok());
  }

  on_btn_return_ok() {
    app.end();
    // A page that the user opened cannot close itself, so it goes back to the log-on.
    if (!isH5()) return;
    returnToLogon(true);
  }

  // Called by the room session

  override on_enter_room_start() {
    this.entry.begins();
  }

  /**
   * Passes the session's three values on unchanged, so how a result is judged is decided in
   * `entry` alone.
   */
  override on_enter_room_finish(code: number, text: string, errCode: number) {
    this.entry.ends(code, text, errCode);
  }

  override StartGame() {
    // Runs before succeeds(); if it throws, the entry is not marked as succeeded.
    this.gameStart.run();
    this.entry.succeeds();
  }

  // Panels and buttons call these names; the parts do the work.
  enter_room = this.entry.enter_room.bind(this.entry);
  /**
   * Bound once for each scene object, so these can be handed over as callbacks without losing
   * their receiver. The parts must be declared above, because `bind` reads the method at
   * construction. As instance fields they also hide a method of the same name on a subclass
   * prototype.
   */
  enter_room_for_recon = this.entry.enter_room_for_recon.bind(this.entry);
  OnClickEventGashapon = this.entry.OnClickEventGashapon.bind(this.entry);
  OnFriendOpenRoom = this.hosting.OnFriendOpenRoom.bind(this.hosting);
  enter_friend_room = this.hosting.enter_friend_room.bind(this.hosting);
  enter_room_new_table = this.hosting.enter_room_new_table.bind(this.hosting);
  enter_room_for_invite = this.joining.enter_room_for_invite.bind(this.joining);
  doEnterRoomByParams = this.joining.doEnterRoomByParams.bind(this.joining);
  enter_room_look_user = this.joining.enter_room_look_user.bind(this.joining);
  autoEnterFriendRoom = this.joining.autoEnterFriendRoom.bind(this.joining);
  OnEventPlaza = this.plazas.OnEventPlaza.bind(this.plazas);
  ShowRooms = this.plazas.ShowRooms.bind(this.plazas);
  OnReturnPlazaNotify = this.plazas.OnReturnPlazaNotify.bind(this.plazas);
  OnBtnRoomListSort = this.tiles.OnBtnRoomListSort.bind(this.tiles);
  SwitchLayer = this.layers.SwitchLayer.bind(this.layers);
  /**
   * An arrow instead of `bind`, because the panel is looked up at the moment of the click. It may
   * be set long after construction, and while there is none the click does nothing.
   */
  OnClickActive = () => this.m_pActiveLayer?.ShowLayer(true);
  on_btn_bind = () => this.m_pSetLayer?.ShowLayer(true, true);
  jumpToMiniProgram = this.miniGame.jumpToMiniProgram.bind(this.miniGame);

  // Scripts may call these names; the client itself needs none of them.
  CheckRoomLimit = this.entry.CheckRoomLimit.bind(this.entry);
  on_btn_relink_ok = this.entry.on_btn_relink_ok.bind(this.entry);
  doShowFastPayLayer = this.entry.doShowFastPayLayer.bind(this.entry);
  on_recharge_ok = this.offers.on_recharge_ok.bind(this.offers);
  OnFriendJoinRoom = this.joining.OnFriendJoinRoom.bind(this.joining);
  OnDialogNotify = this.joining.OnDialogNotify.bind(this.joining);
  OnFriendLook = this.joining.OnFriendLook.bind(this.joining);
  OnPositionChange = this.ownTable.OnPositionChange.bind(this.ownTable);
  ShowRoomBackType = this.plazas.ShowRoomBackType.bind(this.plazas);
  find_room_list = this.tiles.find_room_list.bind(this.tiles);
  add_room_list = this.tiles.add_room_list.bind(this.tiles);
  /**
   * The same work that onEnable starts through `player`, so calling it by this name repeats that
   * step.
   */
  init = this.player.init.bind(this.player);
  SetGold = this.player.SetGold.bind(this.player);
  SetDiamond = this.player.SetDiamond.bind(this.player);
  OnGoldChange = this.player.OnGoldChange.bind(this.player);
  OnDiamondChange = this.player.OnDiamondChange.bind(this.player);
  OnFaceChange = this.player.OnFaceChange.bind(this.player);
  OnFaceUrl = this.player.OnFaceUrl.bind(this.player);
  OnBroadcastNotify = this.news.OnBroadcastNotify.bind(this.news);
  OnFriendRedFlag = this.news.OnFriendRedFlag.bind(this.news);
  OnShowGameHint = this.news.OnShowGameHint.bind(this.news);
  HttpGetGameloadingMsg = this.startUp.HttpGetGameloadingMsg.bind(this.startUp);
  on_http_gameloadingmsg = this.startUp.on_http_gameloadingmsg.bind(this.startUp);
  doWXOnShow = this.miniGame.doWXOnShow.bind(this.miniGame);
  on_http_reissue = this.miniGame.on_http_reissue.bind(this.miniGame);
  on_http_reissue_old = this.miniGame.on_http_reissue_old.bind(this.miniGame);
  /**
   * Empty on purpose as far as callers go: a cancel answer finds a function to call, and nothing
   * changes.
   */
  on_recharge_cancel() {}
  on_btn_relink_cancel() {}
  on_btn_return_cancel() {}
}

/** The running lobby, or the last one, for scripts that look for it here. */
export let g_pRoomScene: LobbyScene | null = null;
