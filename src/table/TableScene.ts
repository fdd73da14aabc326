import {
  CMD_GF_DiamondFee,
  CMD_GF_PlayerDismissState,
  CMD_GF_ReqDissTableInfo,
  CMD_GF_RespDissTable,
  CMD_GF_SendGift,
  CMD_GF_Voice,
  GS_FREE,
  SUB_GF_APPLYLOOK,
  SUB_GF_DIAMOND_FEE,
  SUB_GF_PLAYER_DISMISS_STATE,
  SUB_GF_REQ_DISSTABLE_INFO,
  SUB_GF_RESP_DISS_TABLE,
  SUB_GF_SENDGIFT,
  SUB_GF_VOICE,
} from '../base/CMD_Frame';
import { g_the_face_manager } from '../base/class_face_manager';
import * as notifications from '../base/class_global_data';
import { g_the_global_data, SCENE_GAME } from '../base/class_global_data';
import { ROOMMODE_MATCH } from '../base/GlobalDef';
import { NotificationCenter } from '../base/NotificationCenter';
import { g_the_game_room } from '../base/room/class_game_room';
import { type Component, stage, type Toggle } from '../engine';
import { RECORDERRORMESSAGE, RECORDINFOMESSAGE } from './panels';
import { TablePulse } from './TablePulse';

/** Enough for the address that a voice message ends in. */
const SHORTEST_VOICE = 17;

/**
 * Base of every card and mahjong table. Its layers, from the ground up: what the table is made of, popups,
 * talk, voice, onlookers, news, seats, invitations, the vote to dissolve it, the ways out, the way back, and
 * what goes on all the time. A game says what is its own through `TableTraits` and the abstract members, and
 * calls `super` in the hooks that it overrides.
 */
export abstract class TableScene extends TablePulse {
  override onLoad() {
    super.onLoad();
    stage.frameRate = this.traits.frameRate;
    this.sounds.init();
    this.makeSpeakOverlay();
    this.makeBubbles();
    this.makePopups();
    this.m_pGameChatLayer?.SetSourcePtr(this, this.talkKind);
    this.m_pLookLayer?.SetSourcePtr(this);
    if (this.m_pLookLayer) this.m_pLookLayer.node.active = false;
    this.show('chat', this.m_pGameChatLayer !== null);
    this.show('onlookers', this.m_pLookLayer !== null);
    this.show('friends', this.m_pFriendLayer !== null);
  }

  /** The room session tells everything that happened so far as soon as the scene has attached itself. */
  override onEnable() {
    g_the_game_room._bool_in_gamescene = true;
    g_the_global_data.set_curr_scene(SCENE_GAME);
    g_the_game_room.set_game_frame_callback(this);
    for (const [name, handler] of this.observers) NotificationCenter.addObserver(name, this, handler);
    this.fitRoom();
    this.startLabels();
    this.OnFriendRedFlag();
    if (this.isReplay && this.m_pReplayLayer) {
      this.m_pReplayLayer.node.active = true;
      this.m_pReplayLayer.StartCount();
    }
    const { _str_invite_users: invited } = g_the_game_room;
    if (invited) this.InviteFriend(invited);
  }

  override onDisable() {
    g_the_game_room._bool_in_gamescene = false;
    for (const [name] of this.observers) NotificationCenter.removeObserver(name, this);
    this.sounds.stopBgMusic();
  }

  override onDestroy() {
    super.onDestroy();
    this.sounds.freeAudios();
    g_the_face_manager.clearAllImg();
  }

  /** Nothing in such a packet ends the line, whether the table understands it or not. */
  override on_frame_message(sub: number, view: DataView, size: number) {
    super.on_frame_message(sub, view, size);
    switch (sub) {
      case SUB_GF_SENDGIFT:
        return this.take(CMD_GF_SendGift, view, size, ({ from, to, gift }) => this.PlayGift(from, to, gift));
      case SUB_GF_VOICE:
        return this.take(CMD_GF_Voice, view, size, this.hearVoice, SHORTEST_VOICE);
      case SUB_GF_RESP_DISS_TABLE:
        return this.take(CMD_GF_RespDissTable, view, size, this.hearAnswer);
      case SUB_GF_REQ_DISSTABLE_INFO:
        return this.take(CMD_GF_ReqDissTableInfo, view, size, (info) =>
          this.m_pDissRoomLayer.SetDissInfo(info),
        );
      case SUB_GF_PLAYER_DISMISS_STATE:
        return this.take(CMD_GF_PlayerDismissState, view, size, this.OnDissState);
      case SUB_GF_DIAMOND_FEE:
        return this.take(CMD_GF_DiamondFee, view, size, this.showFee);
      case SUB_GF_APPLYLOOK:
        this.show('onlookersPoint', true);
    }
    return true;
  }

  /** What the friend table cost, where the game has a place for it. */
  protected showFee(_fee: CMD_GF_DiamondFee) {}

  /** Click handler of the table's buttons. */
  OnClickEvent(sender: Component | null, command: string) {
    this.playClick();
    this.obey(command, sender);
  }

  /** Does what a button says. Games override it for buttons of their own. */
  protected obey(command: string, sender: Component | null) {
    switch (command) {
      case '准备':
      case 'ready':
        return this.getReady();
      case '换桌':
      case 'change':
        return this.changeTable();
      case 'disroom':
        return this.askToDissolve();
      case 'dismatch':
        return this.askToDissolve('小组赛');
      case 'lookon':
      case 'look':
        return this.openOnlookers();
      case 'LookCard':
        return this.askForCards(sender as Toggle);
      case 'talk':
      case 'message':
        return this.openChat();
      case 'friend':
        return this.openFriends();
    }
  }

  protected getReady() {
    this.Clear();
    if (this.isNoCheatRoom) this.sit_and_ready();
    else this.send_ready_data();
  }

  protected changeTable() {
    if (this.get_game_status() !== GS_FREE) return;
    this.Clear();
    this.re_sit_down();
    this.playBgMusic();
  }

  /** Friends stay at their table, until they dissolve it. */
  private fitRoom() {
    const ready = this.nodeOf('ready');
    const isMatch = g_the_game_room._the_room_data._int_room_mode === ROOMMODE_MATCH;
    if (ready && this.isFriendTable) ready.x = 0;
    this.show('dissolve', this.isFriendTable);
    this.show('dissolveMatch', isMatch && !this.isFriendTable);
    if (!this.isFriendTable || this.isReplay) this.m_pGameRankLayer?.showRankBtnNode(false);
  }

  // biome-ignore lint/suspicious/noExplicitAny: each notification has arguments of its own
  private get observers(): [name: string, handler: (...args: any[]) => void][] {
    return [
      [notifications.MSG_MUSIC_VOLUME_UPDATE, this.playBgMusic],
      [notifications.MSG_UPDATE_FRIEND_RED_FLAG, this.OnFriendRedFlag],
      [notifications.MSG_UPDATE_NEW_BROADCAST, this.OnBroadcastNotify],
      [notifications.MSG_ON_SCROLL_ITEM_CLICK, this.OnScrollItemClickNotify],
      [notifications.INVITEMESSAGE, this.OnInviteNotify],
      [notifications.COPYROOMNUMMESSAGE, this.OnCopyRoomNumNotify],
      [notifications.ONBTNCOPYINVITEFRIEND, this.OnCopyInviteFriendNotify],
      [notifications.LOOKONMESSAGE, this.OnLookOnNotify],
      [notifications.GAMEPROPSEND, this.OnSendGiftNotify],
      [notifications.GAMEPROPSENDALL, this.OnSendGiftTableNotify],
      [notifications.MSG_CLICK_VOICE, this.OnClickVoiceMsg],
      [notifications.MSG_CLICK_VOICE2, this.OnClickVoiceMsg2],
      [notifications.MSG_START_AUDIO_RECORD, this.OnRecordStart],
      [notifications.MSG_CANCEL_AUDIO_RECORD, this.OnRecordCancel],
      [notifications.MSG_FINISH_AUDIO_RECORD, this.OnRecordEnd],
      [RECORDINFOMESSAGE, this.OnRecordInfo],
      [RECORDERRORMESSAGE, this.OnRecordErrorMessage],
      [notifications.MSG_CANCEL_DISSMISS_TABLE, this.OnCancelDissNotify],
      [notifications.MSG_AGREE_DISSMISS_TABLE, this.OnAgreeDissNotify],
    ];
  }
}
