import { type GameRequest, usualNodes } from '../table/TableTraits';
import { usualTalk } from '../table/talkRecords';
import { ActionNode } from './ActionNode';
import { AudioUtils } from './AudioUtils';
import { HuType, PlayerAction } from './common/GameData';
import * as protocol from './common/GameMessage';
import type { EndLayer } from './EndLayer';
import type { GetGiftNode } from './GetGiftNode';
import type { MissionNode } from './MissionNode';
import { OpenHands } from './OpenHands';

const { EndTYPE } = protocol;
const { AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_QCHOW, AT_ZCHOW, AT_HCHOW, AT_SHAO, AT_TAN2 } =
  PlayerAction;
/** From so many fans on, a win has music of its own. */
const GREAT_WIN = 100;

/** The table of three-player mahjong. */
export class GameScene205 extends OpenHands {
  static override id = 'GameScene205';
  m_pEndLayer!: EndLayer;
  m_pMissionNode!: MissionNode;
  /** By view. */
  m_pGetGiftNode: GetGiftNode[] = [];

  override readonly sounds = AudioUtils;
  override readonly traits = {
    kind: protocol.KIND_ID,
    name: 'DuvikTorvan麻将',
    chairs: protocol.GAME_PLAYER,
    ownView: 2,
    rightViews: [0, 1],
    showsBroadcasts: false,
    linksOnApple: true,
    frameRate: 30,
    nodes: usualNodes,
    say: usualTalk,
    trustee: (_chair: number, isOn: boolean): GameRequest => [
      protocol.ASS_TUOGUAN,
      Object.assign(new protocol.CMD_C_TuoGuan(), { bTuoGuan: Number(isOn) }),
    ],
  };
  protected override readonly protocol = {
    bits: PlayerAction,
    play: protocol.ASS_PLAYING_MAH,
    action: protocol.ASS_ACTION,
    trustee: protocol.ASS_TUOGUAN,
    version: protocol.ASS_CLIENT_VERSION,
    readyClock: protocol.IDC_START,
    HandMah: protocol.CMD_S_HandMah,
    ComboMah: protocol.CMD_S_ComboMah,
    MingMah: protocol.CMD_S_MingMah,
    HuMah: protocol.CMD_S_HuMah,
    HuState: protocol.CMD_S_HuState,
    ActionType: protocol.CMD_S_ActionType,
    ActionPower: protocol.CMD_S_ActionPower,
  };
  protected override readonly messages = {
    [protocol.SUB_S_GAMESTART]: this.OnSubBegin,
    [protocol.SUB_S_GAMEEND]: this.OnSubGameEnd,
    [protocol.SUB_S_MESSAGE]: this.OnSubMessage,
    [protocol.SUB_S_CLOCK]: this.OnSubGameClock,
    [protocol.SUB_S_GAMEEND3]: this.OnSubRoundEnd,
    [protocol.ASS_DICE]: this.OnSubGameStart,
    [protocol.ASS_WALL_MAH]: this.OnSubWallMah,
    [protocol.ASS_HAND_MAH]: this.OnSubHandMah,
    [protocol.ASS_PLAYED_MAH]: this.OnSubPlayedMah,
    [protocol.ASS_COMBO_MAH]: this.OnSubComboMah,
    [protocol.ASS_BANKER]: this.OnSubBanker,
    [protocol.ASS_MING_MAH]: this.OnSubMingMah,
    [protocol.ASS_ACTION_TYPE]: this.OnSubActionType,
    [protocol.ASS_ACTION_POWER]: this.OnSubActionPower,
    [protocol.ASS_PLAYING_MAH]: this.OnSubPlayingMah,
    [protocol.ASS_BASE_POINT]: this.OnSubBasePoint,
    [protocol.ASS_TUOGUAN_STATE]: this.OnSubTuoGuanState,
    [protocol.ASS_HAND_MAH2]: this.OnSubHandMah2,
    [protocol.ASS_WIN_LOSE]: this.OnSubWinLose,
    [protocol.ASS_HU_STATE]: this.OnSubHuState,
    [protocol.ASS_HU_MAH]: this.OnSubHuMah,
    [protocol.ASS_PLAYING_MAH_ACTION]: this.OnSubPlayingMahAction,
    [protocol.ASS_GET_GIFT]: this.OnSubGetGift,
    [protocol.ASS_TAN_MAH]: this.OnSubTanMah,
    [protocol.ASS_USER_STATUS]: this.OnSubUserStatus,
    [protocol.ASS_WF_MAH]: this.OnSubWFMah,
    [protocol.ASS_MISSION_INFO2]: this.OnSubMissionInfo2,
    [protocol.ASS_MING_MAH2]: this.OnSubMingMah2,
    [protocol.ASS_COMBO_MAH2]: this.OnSubComboMah2,
    [protocol.ASS_WAIT_TAN_MAH]: this.OnSubWaitTanMah,
    [protocol.ASS_PLAY_STYLE]: this.OnSubPlayStyle,
    [protocol.ASS_PLAYTING_USER]: this.OnSubPlayingUser,
    [protocol.ASS_MISSION_INFO3]: this.OnSubMissionShowBtn,
    [protocol.ASS_JIAO_INFO2]: this.OnSubJiaoInfo2,
    [protocol.SUB_C_PLAY_EMOTION]: this.OnSubPlayEmotion,
    [protocol.SUB_C_PLAY_CHAT]: this.OnSubPlayChat,
    [protocol.SUB_C_SENDGIFT]: this.OnSubSendGift,
  };

  protected override readonly words = {
    [AT_PENG]: 'peng',
    [AT_MKONG]: 'gang',
    [AT_AKONG]: 'gang',
    [AT_BKONG]: 'gang',
    [AT_QCHOW]: 'chi',
    [AT_ZCHOW]: 'chi',
    [AT_HCHOW]: 'chi',
    [AT_SHAO]: 'shao',
    [AT_TAN2]: 'tan',
  };

  override onLoad() {
    super.onLoad();
    this.m_pGetGiftNode.forEach(({ node }, view) => {
      const { x, y } = this.m_vAnimPos[view];
      node.setPosition(x, y);
      node.active = false;
    });
    this.showMissions(false);
  }

  override start() {
    super.start();
    g_pGameScene = this;
  }

  override Clear() {
    super.Clear();
    this.showMissions(false);
  }

  /** The table has three of the four sides. The maker's name stands on the upper one while that is free. */
  override UpdateUser() {
    super.UpdateUser();
    this.child('watermark').active = this.chairs.every((chair) => this.viewOf(chair) !== 0);
  }

  /** A player for whom the server plays gets no hints. */
  override UpdateButton() {
    super.UpdateButton();
    if (this.data.m_bTuoGuan[this.data.GetMyChair()]) this.data.m_tJiaoInfo2.reset();
  }

  OnSubPlayStyle(view: DataView, size: number) {
    this.take(protocol.CMD_S_PlayStyle, view, size, ({ nPlayStyle }) => {
      this.data.m_nPlayStyle = nPlayStyle;
    });
  }

  OnSubPlayingUser(view: DataView, size: number) {
    this.take(protocol.CMD_S_PlayingUser, view, size, ({ bPlaying }) => {
      this.data.m_bPlayingUser = bPlaying.map(Boolean);
    });
  }

  OnSubWinLose(view: DataView, size: number) {
    this.take(protocol.CMD_S_WinLose, view, size, ({ type }) => this.hearPayment(type));
  }

  // What the hand's missions pay

  OnSubMissionInfo2(view: DataView, size: number) {
    this.takeMissions(view, size);
    this.m_pMissionNode.ShowLayer(true);
  }

  /** The player may look at them later. */
  OnSubMissionShowBtn(view: DataView, size: number) {
    this.takeMissions(view, size);
  }

  OnSubGetGift(view: DataView, size: number) {
    this.take(protocol.CMD_S_GetGift, view, size, ({ chair, gift }) => {
      if (this.seatAt(chair)) this.m_pGetGiftNode[this.viewOf(chair)]?.ShowGetGift(gift);
    });
  }

  private takeMissions(view: DataView, size: number) {
    this.take(protocol.CMD_S_MissionInfo2, view, size, ({ nTSJGift, nZAGGift, nTQXGift }) => {
      Object.assign(this.data.m_tMissionInfo2, { nTSJGift, nZAGGift, nTQXGift });
      this.showMissions(true);
      this.m_pMissionNode.SetMissionInfo2(this.data.m_tMissionInfo2);
    });
  }

  private showMissions(isShown: boolean) {
    this.child('ButtonMission').active = this.m_pMissionNode.node.active = isShown;
  }

  // The end

  OnSubGameEnd(view: DataView, size: number) {
    this.take(protocol.CMD_S_GameEnd, view, size, (end) => {
      this.data.m_bEnd = true;
      this.data.m_tEnd = end;
      this.endPlay();
      this.sounds.stopBgMusic();
      for (const chair of this.chairs) if (end.dwHuType[chair]) this.announceWin(chair, end.dwHuType[chair]);
      this.playResult(end);
      this.m_pEndLayer.ShowWinLoseDetail(end);
      if (this.isOnlooker) this.m_pEndLayer.m_pBtnReady.active = this.m_pEndLayer.m_pBtnShare.active = false;
    });
  }

  /** The friend table is over. The bill waits while the last hand's result is read. */
  OnSubRoundEnd(view: DataView, size: number) {
    this.take(protocol.CMD_S_GameEnd3, view, size, (bill) => {
      this.data.m_bDiss = true;
      this.endPlay();
      this.m_pDissRoomLayer.node.active = false;
      // Behind the bill there is no table any more.
      this.m_pEndLayer.m_pBtnClose.active = false;
      this.data.m_tEnd3 = bill;
      if (!this.data.m_bEnd) return this.m_pEndLayer.ShowRoundEnd(bill);
      this.m_pEndLayer.m_pBtnBill.active = true;
      this.m_pEndLayer.m_pBtnReady.active = false;
    });
  }

  PlayHuSound(chair: number, end: protocol.EndTYPE) {
    const user = this.get_user_data(chair);
    if (user) this.sounds.PlayHuEffect(user.cbGender, end);
  }

  PlayHuAnim(chair: number, end: protocol.EndTYPE) {
    const word = { [EndTYPE.FANGPAO]: 'hu', [EndTYPE.ZIMO]: 'zimo' }[end as number];
    if (word) this.m_pAniNode.PlayCommonAnimate(this.m_vAnimPos[this.viewOf(chair)], word);
  }

  protected override get playing() {
    return this.data.m_bPlayingUser;
  }

  protected override updateClaims() {
    if (this.data.m_dwWaitAction) this.endChoice();
    this.m_pActionNode.active = true;
    this.m_pActionNode.getComponent(ActionNode)!.UpdateAction();
  }

  protected readonly missions = this.own({ obeys: { 礼券: () => this.m_pMissionNode.ShowLayer(true) } });

  private announceWin(chair: number, type: number) {
    const end = type & HuType.HT_HU_ZIMO ? EndTYPE.ZIMO : EndTYPE.FANGPAO;
    this.PlayHuSound(chair, end);
    this.PlayHuAnim(chair, end);
  }

  private playResult({ nFanNum, dwHuType }: protocol.CMD_S_GameEnd) {
    const own = this.data.GetMyChair();
    if (nFanNum[own] >= GREAT_WIN) this.sounds.playMusic('special_win');
    else if (dwHuType[own] & HuType.HT_HU_ZIMO) this.sounds.playMusic('win_normal');
    else if (dwHuType[own]) this.sounds.playMusic('win_self');
  }
}

/** The scene on the stage; before it starts, one that stands nowhere. */
export let g_pGameScene = new GameScene205();
