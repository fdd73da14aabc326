/*
 * Turns an edition, the deployment's settings and the current platform into values for fields of
 * the global data. The functions change nothing themselves: each returns a new partial object for
 * its caller to take over. `addresses` and `watchedReplay` read `settings` when they are called,
 * so the settings file has to be read before; a later change doesn't reach an object already
 * returned.
 */
import { isAndroid, platformName } from '../../platform/profile';
import type { class_global_data } from '../class_global_data';
import { Set as OrderedSet } from '../containers';
import { hostName } from '../deployment/writtenAddress';
import { pageAddress, settings, socketAddress, webAddress } from '../settings';
import type { Edition } from './Edition';

/**
 * What a deployment can set for one edition, derived from `settings` so that the two stay in step.
 */
type Given = (typeof settings.editions)[string];
/** Fields of the global data. */
type Filled = Partial<class_global_data>;

/**
 * On Android, edition 205 gets the number 221 with an empty suffix, and "221" as its release
 * version.
 */
export function identity(kind: number, edition: Edition, given: Given): Filled {
  const { number, suffix } = edition.versions[platformName()];
  return {
    _int_kindid: kind,
    _str_game_name: edition.code,
    _str_app_key: `0-${kind}`,
    _str_app_sign: given.signingKey,
    _str_app_name: `com.vostel.${edition.code}`,
    _str_app_name_android: `com.marbek.${edition.code}`,
    _str_pruduct_name: edition.product,
    _int_game_version: number,
    _str_game_sub_version: suffix,
    _str_release_server_version: String(number),
    m_MarkectType: edition.market,
    _bool_IsOfflinePackage: true,
    _str_default_room_list: edition.lobby.join(),
    _vector_replay_gameid: setOf(edition.replays),
  };
}

/**
 * Empty settings have a meaning here: without `records` the game server's address is used, without
 * `downloadPage` the page's own, and an empty `pushHost` or `openId` stays empty instead of
 * becoming half an address. On Android a server is cut to its bare name, so a port or path written
 * in the setting doesn't get through.
 */
export function addresses(kind: number, edition: Edition, given: Given): Filled {
  const { hosts, testServer } = settings;
  // The words in braces stay in the text as they are; nothing here fills them in.
  const query = '{AREAID}&{KINDID}&{CHANNELID}&{VERSION}&{KEYWORD}';
  return {
    _str_ver: 'v2',
    _str_login_addr: serverAddress(given.server),
    _str_login_addr_test: serverAddress(testServer),
    _str_record_addr: serverAddress(given.records || given.server),
    _int_login_port: 9002,
    _int_login_port_test: isAndroid() ? 9004 : 9002,
    _str_default_ip_list: given.addressList.split(',').map(hostName).join(),
    _str_ws_addr: given.pushHost && `ws://${hostName(given.pushHost)}:${edition.pushPort}`,
    _str_config_url: 'mobile/config.php?{KINDID}&{AREAID}&{CHANNELID}&{VERSION}&{KEYWORD}',
    _str_face_upload_url: `${webAddress(hosts.api)}/v2/game/uploadhead?${query}`,
    _str_req_openid_path:
      hosts.openId && `${hosts.openId}/pcommom/api/wechat/api?appid=${given.openIdAppId}&cid=1&debug=1&code=`,
    _str_feedback_url: given.supportLink,
    HTTP_H5_SHARE_URL: given.downloadPage || pageAddress(),
    _str_mapi_url: webAddress(hosts.api),
    _str_mapi_ex_url: webAddress(hosts.apiExtra),
    _str_h5pay_url: webAddress(hosts.pay),
    _str_space_url: `${webAddress(hosts.files)}/`,
    _str_file_url: `${webAddress(hosts.voices)}/`,
    _str_share_domain: hosts.share,
    _str_loading_server_path: `LOADING/${kind}/startup`,
    _str_apk_server_path: `APK/${kind}/${edition.code}`,
    _str_face_server_path: `FACE/${kind}/`,
    _str_voice_server_path: `VOICE/${kind}/`,
    _str_share_server_path: `SHARE/${kind}/share`,
    _str_record_server_path: `RECORD/${kind}/`,
  };
}

/**
 * The address for the platform's socket: a bare host name on Android, elsewhere an address up to the path.
 */
const serverAddress = (server: string) =>
  isAndroid() ? hostName(socketAddress(server)) : socketAddress(server);

export function watchedReplay(): Filled {
  const { userId, password, gameId, roundKey } = settings.replay;
  return {
    m_bool_look_replay: false,
    m_nLook_userid: userId,
    m_nLook_password: password,
    m_nLook_gameid: gameId,
    m_nLook_dwRoundKey: roundKey,
  };
}

/**
 * The set puts whole numbers in ascending order: 205, 108, 212, 119, 121 come out as 108, 119,
 * 121, 205, 212.
 */
function setOf(kinds: readonly number[]) {
  const set = new OrderedSet<number>();
  for (const kind of kinds) set.add(kind);
  return set;
}
