import { isAndroid, isIOS, isWeChatGame } from '../../platform/profile';
import { Set as OrderedSet } from '../containers';
import { AREA_ANDROID, AREA_IOS, AREA_IOS_H5, AREA_WECHAT_GAME } from '../GlobalDef';
import { settings } from '../settings';

const DAY = 86_400_000;

/** From this version on a client is a developer's, and shows no version. */
export const GLOBAL_MAX_GAME_VERSION = 999;

/**
 * The edition of this client and the addresses of its servers, as `init_parameter` of the configuration sets
 * them.
 */
export class Identity {
  _int_kindid = 0;
  _str_game_name = '';
  _str_app_key = '';
  /** The key that signs web requests. Everybody may know it. */
  _str_app_sign = '';
  _str_app_name = '';
  _str_app_name_android = '';
  _str_pruduct_name = '';
  _int_game_version = 0;
  _str_game_sub_version = '';
  /** The version approved by the shop. A newer client hides the features that wait for approval. */
  _str_release_server_version = '';
  m_MarkectType = 0;
  _bool_IsOfflinePackage = false;
  _vector_replay_gameid = new OrderedSet<number>();
  _str_default_room_list = '';

  _str_login_addr = '';
  _int_login_port = 0;
  _str_login_addr_test = '';
  _str_record_addr = '';
  _int_login_port_test = 0;
  _bool_TestLogin = false;
  /** Whether to connect through the address list instead of the log-on server's name. */
  _bool_OpenAntiAttack = false;
  _str_default_ip_list = '';
  _str_ip_list = '';
  _str_ws_addr = '';

  /** Version label of the web services. */
  _str_ver = '';
  _str_config_url = '';
  _str_req_openid_path = '';
  _str_face_upload_url = '';
  _str_feedback_url = '';
  HTTP_H5_SHARE_URL = '';

  // Web addresses of the operator. The remote configuration may replace the one for shares.
  _str_mapi_url = '';
  _str_mapi_ex_url = '';
  _str_h5pay_url = '';
  _str_space_url = '';
  _str_file_url = '';
  _str_share_domain = '';

  // Folders on the file servers.
  _str_loading_server_path = '';
  _str_voice_server_path = '';
  _str_face_server_path = '';
  _str_share_server_path = '';
  _str_record_server_path = '';
  _str_apk_server_path = '';

  _int_channelid = 1;
  _int_client_mobile = 2;
  _str_client_serial = '';
  /** Battery level, 0 to 1. */
  m_fDL = 0;
  /** The client's address as servers see it, first part in the lowest byte. */
  _dw_real_ip = 0;

  m_bool_look_replay = false;
  m_nLook_userid = 0;
  m_nLook_password = 0;
  m_nLook_gameid = 0;
  m_nLook_dwRoundKey = 0;

  get_kind_id() {
    return this._int_kindid;
  }

  /** The edition's code, as web requests carry it. */
  get_keyword() {
    return this._str_game_name;
  }

  get_game_version() {
    return this._int_game_version;
  }

  get_game_sub_version() {
    return this._str_game_sub_version;
  }

  get_version() {
    return this._int_game_version;
  }

  get_channel_id() {
    return this._int_channelid;
  }

  get_area_id() {
    if (isAndroid()) return AREA_ANDROID;
    if (isWeChatGame()) return AREA_WECHAT_GAME;
    return isIOS() ? AREA_IOS : AREA_IOS_H5;
  }

  /** The edition's name at the event service. */
  getAppid() {
    return settings.editions[this._int_kindid]?.eventAppId ?? '';
  }

  /** Whole days since 1 January 1970, UTC. */
  get_day() {
    return Math.floor(Date.now() / DAY);
  }

  // Scripts may call these names; the client itself needs none of them.
  get_app_key() {
    return this._str_app_key;
  }
  get_app_sign() {
    return this._str_app_sign;
  }
  get_app_name() {
    return this._str_app_name;
  }
  get_app_name_android() {
    return this._str_app_name_android;
  }
  set_channel_id(channel: number) {
    this._int_channelid = channel;
  }
  get_client_mobile() {
    return this._int_client_mobile;
  }
}
