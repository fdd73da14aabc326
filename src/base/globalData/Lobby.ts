import { Deque, Map as OrderedMap, Set as OrderedSet } from '../containers';
import { games } from '../games';
import type {
  struct_active_info,
  struct_broadcast_data,
  struct_friend_info,
  struct_history_msg,
} from './lobbyRecords';
import { Session } from './Session';

const MOST_BROADCASTS = 50;

/**
 * Data that the lobby shows besides the user: games, friends, activities, broadcasts, and settings from the
 * server.
 */
export class Lobby extends Session {
  /** Game names by kind. The server's list replaces them. */
  readonly m_MapGameName = new OrderedMap<string>();
  /** By kind, the experience that a user needs to see the game. */
  readonly m_MapHideList = new OrderedMap<number>();
  /** By kind, the two digits of the fee for gold-paid friend rooms. */
  readonly m_MapGameDiamondFee = new OrderedMap<string>();
  /** The diamonds that a friend room costs, and the gold for each point of base score in a gold-paid one. */
  m_nShowOpenRoomDiamondNum = 6;
  m_nBaseMul = 2000;
  /** Whether uploaded pictures of players are shown: 0 hides them. */
  m_nShowUrlFace = 1;

  readonly m_MapFriendInfo = new OrderedMap<struct_friend_info>();
  readonly m_MapNoticeAddFriend = new OrderedMap<struct_friend_info>();
  readonly m_sNoticeConv = new OrderedSet<number>();
  readonly m_MapHistoryMsg = new OrderedMap<struct_history_msg[]>();
  /** The reason for the red point at the friend button: 1 an unread conversation, 2 a new request. */
  m_iNewMessageType = 0;
  m_bIsFirstOpenFriendLayer = true;
  readonly m_MapActiveInfo = new OrderedMap<struct_active_info>();
  readonly m_qBCData = new Deque<struct_broadcast_data>();
  /** The newest broadcast, also once a list has taken it. */
  lastBroadcast: struct_broadcast_data | null = null;

  m_bHasNewVersion = false;
  m_bMustUpdate = false;
  _str_app_server_version = '';
  _str_loading_server_version = '';
  _str_loading_local_version = '';
  _str_share_server_version = '';
  _str_share_local_version = '';

  // Folders and files below the app's writable folder.
  _str_loading_local_path = 'download/startup.jpg';
  _str_apk_local_path = 'download/new.apk';
  _str_share_local_path = 'download/share.jpg';
  _str_face_local_path = 'face/';
  _str_voice_local_path = 'voice/';
  _str_record_local_path = 'record/';
  _str_active_local_path = 'active/';

  /** Seconds to hold the button that switches to the test server. */
  _int_switch_time = 10;

  constructor() {
    super();
    for (const [kind, game] of Object.entries(games)) this.m_MapGameName.add(kind, game!.name);
  }

  /** Keeps the newest broadcasts, for the next list that shows them. */
  add_broadcast_data(broadcast: struct_broadcast_data) {
    if (this.m_qBCData.Size() >= MOST_BROADCASTS) this.m_qBCData.pop_front();
    this.m_qBCData.push_back(broadcast);
    this.lastBroadcast = broadcast;
  }

  /** Removes and returns the oldest broadcast. */
  get_broadcast_data() {
    return this.m_qBCData.pop_front();
  }

  // Scripts may call these names; the client itself needs none of them.
  remove_broadcast_data() {
    this.m_qBCData.pop_front();
  }
}
