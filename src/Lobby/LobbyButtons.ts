import { PLAZA_DIAMOND, PLAZA_GOLD } from '../base/class_global_data';
import type { struct_room_data } from '../base/lobby_define';
import { settings } from '../base/settings';
import { Button, call, moveTo, type Node, sequence, stage } from '../engine';
import { LobbyAudioUtils } from '../Public/LobbyAudioUtils';
import { isAndroid, isWeChatGame } from '../platform/profile';
import type { LobbyBar } from './bars/LobbyBar';
import { LobbyPlazas } from './LobbyPlazas';
import { barEntries, headEntries, hiddenEntries, isApproved, quitEntry } from './lobbyEntries';
import type { OpenRoomPanel } from './panels';

export const ROOM_LAYER_MAIN = 0;
export const ROOM_LAYER_SHOP = 1;
export const ROOM_LAYER_USERINFO = 2;
export const ROOM_LAYER_RANK = 3;
export const ROOM_LAYER_SELL = 4;
export const ROOM_LAYER_MISSION = 5;
export const ROOM_LAYER_BILL = 6;
export const ROOM_LAYER_MATCH_REC = 7;
export const ROOM_LAYER_ROOMS = 100;
/** From `ROOM_LAYER_ROOMS` up to here an id means a game. */
const LAST_GAME = 999;

/** Answers the lobby's buttons, and shows only those that lead somewhere. */
export abstract class LobbyButtons extends LobbyPlazas {
  bar!: LobbyBar;
  /** Between the tabs and the bar: tiles and doors stand in its middle. */
  middle!: Node;
  m_pBtnShop!: Node;
  /** Holds the buttons at the upper right, the safe box among them. */
  head!: Node;
  /** Opens the profile. */
  portrait!: Button;

  /** Where the user still has a seat: the join door leads back there. */
  protected ownFriendRoom?: struct_room_data;

  private readonly answers: Record<string, () => void> = {
    好友: () => this.m_pFriendLayer?.ShowLayer(true),
    充值: () => this.SwitchLayer(ROOM_LAYER_SHOP),
    设置: () => this.m_pSetLayer?.ShowLayer(true),
    保险箱: () => this.m_pBankLayer?.setVisible(true),
    每日必做: () => this.m_pDayLayer?.ShowLayer(true),
    公告: () => this.canRead && this.m_pNoticeLayer?.setVisible(!this.m_pNoticeLayer.node.active),
    个人信息: () => this.canRead && this.openProfile(),
    礼券夺宝: () => this.openGifts(),
    推广有奖: () => this.m_pPromoteLayer?.show(),
    更多: () => this.m_pMoreLayer.Show(),
    创建房间: () => this.friendPanel<OpenRoomPanel>('OpenRoomLayer')?.ShowLayerEx(),
    加入游戏: () => this.joinFriends(),
    返回金币场: () => this.OnEventPlaza(null, '金币场'),
    查询账单: () => this.m_pBillLayer?.ShowLayer(true, PLAZA_DIAMOND),
    金币账单: () => this.m_pBillLayer?.ShowLayer(true, PLAZA_GOLD),
    OnBtnRoomListSort: () => this.OnBtnRoomListSort(),
    OnClickActive: () => this.OnClickActive(),
    扭蛋机: () => this.OnClickEventGashapon(),
    ClickBroad: () => this.m_pBroadcastLayer.ShowLayer(true),
    退出: () => this.askToQuit(),
  };

  /** Every button without a handler of its own is known by its caption. */
  onClickBtn(_sender: unknown, caption: string) {
    LobbyAudioUtils.playMusic('button');
    if (Object.hasOwn(this.answers, caption)) this.answers[caption]();
  }

  OnClickActive() {
    this.m_pActiveLayer?.ShowLayer(true);
  }

  OnBtnRoomListSort() {
    this.m_pRoomListSortLayer.ShowLayer(true);
  }

  /** Opens a panel or the page of a game, for other panels. */
  SwitchLayer(id: number, show = true) {
    if (id >= ROOM_LAYER_ROOMS && id <= LAST_GAME) this.ShowRooms(id);
    else if (id === ROOM_LAYER_SHOP) {
      this.m_pShopLayer?.show();
      this.m_pShopLayer?.Update();
    } else if (id === ROOM_LAYER_MISSION) this.slideExchange(show);
    else if (id === ROOM_LAYER_BILL) this.m_pBillLayer?.ShowLayer(show);
  }

  protected abstract askToQuit(): void;

  /** Hides what leads nowhere, and what this user must not see. */
  protected showButtons() {
    const hidden = hiddenEntries();
    const isOffered = (name: string) => Boolean(this.goals[name]) && !hidden.includes(name);
    for (const { name } of headEntries) this.head.child(name).active = isOffered(name);
    const entries = barEntries.filter(({ name }) => isOffered(name));
    const rest = this.bar.offer(entries.map(({ name }) => name));
    // A bar is too much for the way out alone, which then stands among the buttons above.
    this.bar.node.active = entries.length > 1 || isOffered('ButtonShop');
    this.head.child(quitEntry.name).active = !this.bar.node.active;
    this.middle.align = { ...this.middle.align, bottom: this.bar.node.active ? this.bar.node.height : 0 };
    this.middle.realign();
    this.m_pMoreLayer.offer(entries.filter(({ name }) => rest.includes(name)).map(({ caption }) => caption));
    this.m_pBtnShop.active = isOffered('ButtonShop');
    for (const pill of [this.m_pImgGoldLogo, this.m_pImgDiamondLogo]) {
      pill.child('ButtonAddGold').active = isOffered('ButtonAddGold');
      pill.getComponent(Button)!.interactable = isOffered('ButtonAddGold');
    }
    this.portrait.interactable = this.m_pUserInfoLayer !== null;
  }

  protected override get canSort(): boolean {
    return isApproved();
  }

  private get goals(): Record<string, unknown> {
    return {
      ButtonDaylist: this.m_pDayLayer,
      ButtonNotice: this.m_pNoticeLayer,
      ButtonFriend: this.m_pFriendLayer,
      ButtonHuiFang: this.m_pBillLayer,
      ButtonSet: this.m_pSetLayer,
      ButtonActive: this.m_pActiveLayer,
      ButtonND: this.capsuleMachine,
      ButtonQuit: true,
      ButtonBank: this.m_pBankLayer,
      ButtonMission: !isWeChatGame() || settings.giftProgramId,
      Button_Promote: this.m_pPromoteLayer,
      ButtonShop: this.m_pShopLayer,
      ButtonAddGold: this.m_pShopLayer,
    };
  }

  private get canRead(): boolean {
    return isApproved() || !(isWeChatGame() || isAndroid());
  }

  private openProfile() {
    this.m_pUserInfoLayer?.show();
    this.m_pUserInfoLayer?.Update();
  }

  private openGifts() {
    if (isWeChatGame()) this.jumpToMiniProgram('exchange');
    else this.m_pToastLayer.ShowMsg(`关注微信公众号“${settings.maker}游戏”兑换礼品`, 3);
  }

  private joinFriends() {
    if (this.ownFriendRoom) this.enter_room_for_recon(this.ownFriendRoom);
    else this.m_pKeyboardLayer.ShowLayer(true);
  }

  /** The gift exchange comes from above. */
  private slideExchange(show: boolean) {
    const layer = this.m_pMissionLayer;
    if (!layer) return;
    const { node } = layer;
    node.stopAllActions();
    if (show) {
      node.active = true;
      node.runAction(
        sequence(
          moveTo(0.5, 0, 0),
          call(() => layer.OnMissionActionCallBack()),
        ),
      );
      layer.UpdateExchangeHisLayer();
    } else
      node.runAction(
        sequence(
          moveTo(0.5, 0, stage.height),
          call(() => (node.active = false)),
        ),
      );
  }
}
