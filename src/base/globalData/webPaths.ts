/*
 * Composes the path templates that `WebRequests` turns into addresses, and tells from a finished
 * address whether its request may be repeated. The order of the marks becomes the order of the
 * query, while a signature sorts the pairs by name. `make_url` and `make_url3` fill all marks used
 * here; `make_url2` leaves `{GETCNF}` and `{OPENID}` as they stand.
 */
import { HTTP_REPORT_PAY_STEP } from '../tools/ReportData';

// Paths of the web services. Marks in braces stand for query pairs or for a host.

const CLIENT = '{AREAID}&{KINDID}&{CHANNELID}&{VERSION}&{KEYWORD}';
/**
 * `{USERID}` becomes "numid", the user's number.
 */
const USER = `${CLIENT}&{USERID}`;
/**
 * `{ACCOUNTS}` becomes "userid", which holds the account text and not the number.
 */
const ACCOUNT = `${USER}&{ACCOUNTS}`;
const NICKNAME = `${ACCOUNT}&{NICKNAME}`;
/** The order that the older services need. */
const KIND_FIRST = '{KINDID}&{AREAID}&{CHANNELID}&{VERSION}&{KEYWORD}';

export { HTTP_REPORT_PAY_STEP };
/**
 * Differs from `HTTP_DO_SIGN` only by getCnf=1, which also makes `onlyAsks` true for the filled
 * address.
 */
export const HTTP_GET_SIGNDATA = `/game/signup?${NICKNAME}&{GETCNF}`;
export const HTTP_DO_SIGN = `/game/signup?${NICKNAME}`;
export const HTTP_GET_COMMENT = `/game/comment?${NICKNAME}&{GETCNF}`;
export const HTTP_DO_COMMENT = `/game/comment?${NICKNAME}`;
export const HTTP_GET_NOTICE = `/game/notice?${CLIENT}`;
export const HTTP_GET_MSG = `/game/message?${CLIENT}`;
export const HTTP_GET_GAMELOADING_MSG = `/game/gameloadingmsg?${CLIENT}`;
export const HTTP_COPY_RIGHT = `/game/copyright?${ACCOUNT}`;
export const HTTP_CERTIFICATION = `/game/realname?${ACCOUNT}`;
export const HTTP_GET_DOWNLOAD_URL = `/game/downloadUrl?${ACCOUNT}`;
export const HTTP_GET_ACTIVE_LIST = `/active/activelist?${ACCOUNT}`;
export const HTTP_GET_ACTIVE_VERSION = `/active/getActivesVersion?${ACCOUNT}`;
export const HTTP_CHANGE_INFO = `/game/usermodify?${USER}`;
export const HTTP_TEST_LOGIN = `/game/userlogin?${CLIENT}`;
export const HTTP_GET_GOLD = `/pay/appstore?${CLIENT}`;
export const HTTP_QUERY_GOLD = `/pay/getUserBodyGold?${ACCOUNT}`;
/**
 * Begins with a host, so it suits `make_url2`; `make_url` would put "v2" in front of the host.
 */
export const HTTP_GET_SQL = `{CONFIG}/mobile/config.php?${KIND_FIRST}`;
export const HTTP_GET_REALIP = `{CONFIG}/mobile/getip.php?${KIND_FIRST}`;
export const HTTP_CREATEORDER = `/pay/createorder?${ACCOUNT}`;
/** Reports the delivery of a purchase from the phone's own store. */
export const HTTP_HWPAY_DELIVERY = `/pay/hwdelivery?${ACCOUNT}`;
export const HTTP_GET_CODE = `/game/shortmessage?${USER}`;
export const HTTP_GET_MIDAS = '/pay/midas?{AREAID}';
export const HTTP_BIND_MOBILE = `/game/phonebinding?${USER}`;
export const HTTP_CHANGE_PWD = `/game/userresetpwd?${USER}`;
/**
 * The openid comes from `Orders` and is filled in signed requests only.
 */
export const HTTP_CHANGE_NICK = `/game/editnickname?${USER}&{OPENID}`;
export const HTTP_ALI_TOKEN = `/game/alitoken?${USER}`;
export const HTTP_ALI_TOKEN_UPLOAD = `/game/aliOssPolicy?${USER}`;
export const HTTP_DIAMOND_2_GOLD = `/exchange/diamondToGold?${USER}`;
export const HTTP_GET_PROMOTE_AWARD = `/api/sendPromoterAward?${USER}`;
export const HTTP_GET_PROMOTE_INFO = `/api/getPromoterAward?${USER}`;
export const HTTP_PROMOTE_VERIFY = `/api/bindPromoter?${USER}`;
export const HTTP_LOGON_3RD = `/login/login?${USER}`;
export const HTTP_BIND_3RD = `/login/binding?${USER}`;
export const HTTP_LOGON_GETFACE = `/login/uploadhead?${USER}`;
/**
 * `make_url2` compares the whole path with this constant before it prepends the share domain, so
 * an altered copy would get no host.
 */
export const HTTP_WX_SHARE_URL = `/Weixin/share/?${KIND_FIRST}`;
export const HTTP_WX_INVITE_URL = `/Weixin/invite/?${KIND_FIRST}`;
export const HTTP_Get_GAMELIST = `/recommend/getGameList?${USER}`;
export const HTTP_UP_GAMETASK = `/recommend/upGameTask?${USER}`;
export const HTTP_GET_DIBAODATA = `/operate/guarantee?${NICKNAME}`;
export const HTTP_RANK_URL = `{MATCH}/game_rank/?${USER}`;
export const HTTP_SELL_INFO_URL = `{MATCH}/assets/?${NICKNAME}&{PASSWORDMD5}`;
/**
 * "a=mygift" is no mark: it passes through unchanged, and `make_url` would not include it in the
 * signed pairs.
 */
export const HTTP_SELL_SELL_URL = `{MATCH}/assets/index.php?a=mygift&${NICKNAME}&{PASSWORDMD5}`;
export const HTTP_SELL_HIS_URL = `{MATCH}/assets/index.php?a=mygiftlist&${NICKNAME}&{PASSWORDMD5}`;

/**
 * Keeps each path up to its "?", as in "/game/notice?", so that a longer path with the same
 * beginning doesn't match. An entry needs a "?": without one the slice is empty, every address
 * contains it, and `onlyAsks` would let all requests be repeated. An entry that starts with a host
 * mark would never match, because finished addresses have the mark replaced.
 */
const questions = [
  HTTP_GET_NOTICE,
  HTTP_GET_GAMELOADING_MSG,
  HTTP_Get_GAMELIST,
  HTTP_GET_ACTIVE_VERSION,
  HTTP_GET_ACTIVE_LIST,
].map((path) => path.slice(0, path.indexOf('?') + 1));

/** Whether a request changes nothing, so that it may be repeated. With "getCnf" services only return data. */
export const onlyAsks = (url: string) =>
  /[?&]getCnf=1(&|$)/.test(url) || questions.some((path) => url.includes(path));
