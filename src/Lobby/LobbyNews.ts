/*
 * Listens to the notification centre while the component is enabled, and carries each piece of
 * news into the labels, pictures and doors of the lobby. News of gold, diamonds and position
 * serves only as a signal: the handlers read the current value from `g_the_global_data`. Others
 * use what comes with the notice, such as an invitation, which leads on into the friend rooms.
 * `onEnable` registers before it draws the user, and `onDisable` takes the same names off again.
 */
import { g_the_face_manager } from '../base/class_face_manager';
import {
  DIALOGMESSAGE,
  g_the_global_data,
  HeadData,
  HINTKICKUSERMESSAGE,
  MSG_RETURN_TO_PLAZA,
  MSG_UPDATE_FACE_URL,
  MSG_UPDATE_FRIEND_RED_FLAG,
  MSG_UPDATE_FRIEND_SEE,
  MSG_UPDATE_KEYBOARD_FINISH,
  MSG_UPDATE_NEW_BROADCAST,
  MSG_UPDATE_SELF_DIAMOND,
  MSG_UPDATE_SELF_FACE,
  MSG_UPDATE_SELF_GOLD,
  MSG_UPDATE_SELF_POSITION,
  type NotifyData,
  NotifyType,
  OPENROOMMESSAGE,
  PLAZA_DIAMOND,
} from '../base/class_global_data';
import { class_tools } from '../base/class_tools';
import { FRIEND_STATION, type struct_broadcast_data, struct_room_data } from '../base/lobby_define';
import { NotificationCenter } from '../base/NotificationCenter';
import { Label, type PictureSource, Sprite } from '../engine';
import type { Method } from '../Public/Constant';
import { Broadcast } from './bars/Broadcast';
import { LobbyButtons } from './LobbyButtons';
import { captionOf } from './LobbyPlazas';

/** A friend has asked the user to their table. */
interface Invitation {
  m_iKindID: number;
  m_iServerID: number;
  /**
   * Handed on as the `joinText` of `enter_room_for_invite`.
   */
  m_strPwd: string;
}

/**
 * Widest that the nickname's node may get; anything longer is cut.
 */
const longestName = 320;

/** Keeps what the lobby shows true to what the services tell. */
export abstract class LobbyNews extends LobbyButtons {
  m_pTextId!: Label;
  /** Names of doors that change. */
  m_pLobbyAtlas!: PictureSource;
  /**
   * The methods are listed unbound, so `addObserver` gets the instance along with each. Both
   * `onEnable` and `onDisable` walk this list, which keeps adding and removing in step.
   */
  private readonly observed: readonly [name: string, handler: Method][] = [
    [MSG_UPDATE_SELF_GOLD, this.OnGoldChange],
    [MSG_UPDATE_SELF_DIAMOND, this.OnDiamondChange],
    [MSG_UPDATE_SELF_FACE, this.OnFaceChange],
    [MSG_UPDATE_FACE_URL, this.OnFaceUrl],
    [OPENROOMMESSAGE, this.OnFriendOpenRoom],
    [MSG_UPDATE_KEYBOARD_FINISH, this.OnFriendJoinRoom],
    [MSG_UPDATE_SELF_POSITION, this.OnPositionChange],
    [MSG_UPDATE_NEW_BROADCAST, this.OnBroadcastNotify],
    [MSG_UPDATE_FRIEND_RED_FLAG, this.OnFriendRedFlag],
    [MSG_RETURN_TO_PLAZA, this.OnReturnPlazaNotify],
    [MSG_UPDATE_FRIEND_SEE, this.OnFriendLook],
    [DIALOGMESSAGE, this.OnDialogNotify],
    [HINTKICKUSERMESSAGE, this.OnShowGameHint],
  ];

  override onEnable() {
    for (const [name, handler] of this.observed) NotificationCenter.addObserver(name, this, handler);
    // Runs each time the lobby is enabled, so gold, diamonds, name and face that changed while
    // nobody listened are caught up here.
    this.init();
  }

  override onDisable() {
    for (const [name] of this.observed) NotificationCenter.removeObserver(name, this);
  }

  /** Shows the signed-in user. */
  init() {
    const { _the_user_data: user } = g_the_global_data;
    const { _int_user_id: userid, _int_face_id: faceid, _int_sex: sex, _int_user_right: right } = user;
    this.showName(user._str_nick_name_utf8, userid);
    this.SetGold(user._long_gold);
    this.SetDiamond(user._int_diamond);
    g_the_face_manager.loadHeadImg(
      this.m_pImgFace,
      Object.assign(new HeadData(), { userid, faceid, sex, right }),
    );
  }

  /** A long name ends in "…"; what the user owns stands behind it. */
  private showName(name: string, userId: number) {
    const { m_pTextNick: nick, m_pTextId: id } = this;
    id.text = `ID ${userId}`;
    // The order matters: without overflow the node takes the width of the whole text, which the
    // next line measures and caps, and only then is clipping turned on. A name 410 wide ends at
    // 320, one of 150 stays at 150.
    nick.set({ text: name, overflow: 'none' });
    nick.node.width = Math.min(longestName, nick.node.width);
    nick.set({ overflow: 'clip' });
    // The wider of the two lines decides: a name of 320 over an id of 120 makes the parent 344
    // wide.
    nick.node.parent!.width = Math.max(nick.node.width, id.node.width) + 24;
  }

  SetGold(gold: number) {
    this.m_pTextGold.text = class_tools.convert_gold_tostring2(gold);
  }

  SetDiamond(count: number) {
    this.m_pTextDiamond.text = count;
  }

  OnGoldChange() {
    this.SetGold(g_the_global_data.get_self_gold());
  }

  /** What the friend plaza offers depends on them. */
  OnDiamondChange() {
    this.SetDiamond(g_the_global_data.get_self_diamond());
    // Doors out of sight are not rebuilt.
    if (this.firendFieldNode.active) this.showFriendDoors();
  }

  OnFaceChange() {
    const { _int_face_id: faceid, _int_sex: sex } = g_the_global_data._the_user_data;
    g_the_global_data.loadHeadImg(this.m_pImgFace, Object.assign(new HeadData(), { faceid, sex }));
  }

  OnFaceUrl(userId: number, url: string) {
    // The notice names the user whose picture it is, so those of others must not replace the own
    // face.
    if (userId !== g_the_global_data._the_user_data._int_user_id) return;
    g_the_face_manager.loadHeadImg(this.m_pImgFace, url, false, userId);
  }

  /** The user has come to a game or left one, here or on another device. */
  OnPositionChange() {
    const position = g_the_global_data.m_nIsInGame;
    // The position packs game and room as `StartGame` does, game × 1000 + room id: 102005 gives
    // game 102 and room 5.
    const room = this.findRoom(Math.floor(position / 1000), position % 1000);
    // Where no room is found, an empty one clears what the session held, unless `holdRoom` sees
    // that a room is being entered.
    this.holdRoom(room ?? new struct_room_data());
    // Only a seat at a friend station is kept; with undefined, the join door asks for a number
    // again.
    this.ownFriendRoom = room?._int_station === FRIEND_STATION ? room : undefined;
    const isWithFriends = this.ownFriendRoom !== undefined;
    // Skipped when that plaza is already open.
    if (isWithFriends && g_the_global_data._int_curr_plaza !== PLAZA_DIAMOND) {
      this.OnEventPlaza(null, captionOf(PLAZA_DIAMOND));
    }
    // Picture and words are set in both cases, so that the door changes back once the user has
    // left the table.
    const door = this.firendFieldNode.child('ButtonFJoin');
    const frame = isWithFriends ? 'logo_return_game' : 'logo_join_game';
    door.child('ImageFJoinLogo').getComponent(Sprite)!.picture = this.m_pLobbyAtlas(frame);
    door.child('about').getComponent(Label)!.text = isWithFriends ? '牌局还在等您' : '输入 6 位房间号';
  }

  OnBroadcastNotify(news?: NotifyData<struct_broadcast_data>) {
    const said = news?.GetData();
    if (!said) return;
    const { _int_numid, _str_nickname, _str_msg } = said;
    // Sender number 0 marks a message of the system, which is shown without a nickname.
    if (_int_numid === 0) Broadcast.show(`【系统消息】${_str_msg}`, true);
    else Broadcast.show(`${_str_nickname} 说：${_str_msg}`, false);
  }

  OnFriendRedFlag() {
    this.firendHint1.active = g_the_global_data.m_iNewMessageType !== 0;
  }

  OnReturnPlazaNotify() {
    // `OnEventPlaza` knows plazas by caption, so the stored id is translated first.
    this.OnEventPlaza(null, captionOf(g_the_global_data.get_room_default()));
  }

  /** The user has answered a friend's invitation. */
  OnDialogNotify(answer?: NotifyData<Invitation>) {
    const invitation = answer?.GetData();
    // Other answers of the dialog arrive under the same notice; only its yes button leads to the
    // table.
    if (answer?.GetNotifyID() !== NotifyType.DIALOGLAYERONBTNYES || !invitation) return;
    const room = this.findRoom(invitation.m_iKindID, invitation.m_iServerID);
    // An invitation to a room that the lobby does not list is dropped silently.
    if (room) this.enter_room_for_invite(room, invitation.m_strPwd);
  }

  OnShowGameHint(text: string) {
    this.say(text);
  }
}
