import { mapcopy, Map as OrderedMap } from '../containers';
import { NotificationCenter } from '../NotificationCenter';
import { fill } from '../record';
import { settings, webAddress } from '../settings';
import { signature, UrlEncodeString } from '../tools/signature';
import { struct_url_info } from './lobbyRecords';
import { MSG_JS_CALLBACK, NotifyData, NotifyType } from './notifications';
import type { Orders } from './Orders';
import type { Session } from './Session';
import { HTTP_WX_INVITE_URL, HTTP_WX_SHARE_URL } from './webPaths';

type Value = string | number;
type Mark = [mark: string, name: string, value: (data: Session, orders: Orders) => Value];

/** Marks in paths, and the query pairs that replace them. */
const marks: Mark[] = [
  ['{KINDID}', 'kindid', (data) => data.get_kind_id()],
  ['{AREAID}', 'areaid', (data) => data.get_area_id()],
  ['{CHANNELID}', 'channel', (data) => data.get_channel_id()],
  ['{KEYWORD}', 'keyword', (data) => data.get_keyword()],
  ['{VERSION}', 'version', (data) => data.get_version()],
  ['{USERID}', 'numid', ({ _the_user_data }) => _the_user_data._int_user_id],
  ['{ACCOUNTS}', 'userid', ({ _the_user_data }) => UrlEncodeString(_the_user_data._str_account)],
  [
    '{NICKNAME}',
    'nickname',
    ({ _the_user_data: { _str_nick_name_utf8, _str_nick_name } }) =>
      UrlEncodeString(_str_nick_name_utf8 || _str_nick_name),
  ],
  ['{PASSWORDMD5}', 'password', ({ _the_user_data }) => _the_user_data._str_password_md5],
];
const signedMarks: Mark[] = [
  ...marks,
  ['{GETCNF}', 'getCnf', () => 1],
  ['{OPENID}', 'openid', (_, orders) => orders.get_openid_value('openid')],
];

/** Result of reading the link of an activity page. */
export const URL_FLAG_NULL = 0;
export const URL_FLAG_FIRST_INDEX = 1;
export const URL_FLAG_SECOND_INDEX = 2;
export const URL_FLAG_THIRD_INDEX = 3;

/** Commands that an activity page can give the client. */
const commands: Record<string, NotifyType> = {
  close: NotifyType.JSCALLBACKCLOSE,
  exchange: NotifyType.JSCALLBACKEXCHANGE,
  pay: NotifyType.JSCALLBACKPAY,
  openroom: NotifyType.JSCALLBACKOPENROOM,
  promote: NotifyType.JSCALLBACKPROMOTE,
  share: NotifyType.JSCALLBACKSHARE,
  gashapon: NotifyType.JSCALLBACKGASHAPON,
};
const isCommand = (word: string) => Object.hasOwn(commands, word);

/** Builds the addresses of web services, and reads the links of their pages. */
export class WebRequests {
  constructor(
    private readonly data: Session,
    private readonly orders: Orders,
  ) {}

  make_url(path: string) {
    return this.make_url3(path, new OrderedMap<Value>());
  }

  /** Replaces the marks in a path. */
  make_url2(path: string) {
    const isShare = path === HTTP_WX_SHARE_URL || path === HTTP_WX_INVITE_URL;
    return this.fill(isShare ? this.data._str_share_domain + path : path, marks);
  }

  /**
   * Replaces the marks, adds the pairs, and signs both. A receipt is part of the signature but isn't sent.
   */
  make_url3(path: string, pairs: OrderedMap<Value>, method = 'GET', version = 'v2') {
    const signed = new OrderedMap<Value>();
    mapcopy(signed, pairs);
    const filled = this.fill(path, signedMarks, signed);
    if (version) this.data._str_ver = version;
    const digest = signature(version, path.split('?')[0], method, this.data._str_app_sign, signed);
    const sent = pairs.keys().filter((name) => name !== 'receipt');
    const query = sent.map((name) => `&${name}=${pairs.find(name)}`).join('');
    return `${version}${filled}${query}&app_key=${this.data._str_app_key}&_signature=${digest}`;
  }

  /**
   * Turns a link into a command and posts it. With `hasScheme` a page has opened the link, as in
   * "scheme://pay=12". Otherwise it is the link of an activity, which may also be an ordinary address.
   */
  process_url(link: string, hasScheme = true) {
    const info = hasScheme ? calledByPage(link) : ownLink(link);
    if (info.url) {
      const id = isCommand(info.url) ? commands[info.url] : 0;
      NotificationCenter.postNotification(MSG_JS_CALLBACK, new NotifyData(id, info));
    }
    return info.flag;
  }

  private fill(path: string, allowed: Mark[], used?: OrderedMap<Value>) {
    let filled = path
      .replace('{CONFIG}', () => webAddress(settings.hosts.config))
      .replace('{MATCH}', () => webAddress(settings.hosts.match));
    for (const [mark, name, value] of allowed) {
      if (!path.includes(mark)) continue;
      const text = value(this.data, this.orders);
      used?.add(name, text);
      filled = filled.replaceAll(mark, () => `${name}=${text}`);
    }
    return filled;
  }
}

const urlInfo = (url: string, flag: number, arg = '') => fill(struct_url_info, { url, arg, flag });

function ownLink(link: string) {
  if (!link) return urlInfo('', URL_FLAG_NULL);
  return urlInfo(link, isCommand(link) ? URL_FLAG_FIRST_INDEX : URL_FLAG_THIRD_INDEX);
}

function calledByPage(link: string) {
  const colon = link.indexOf(':');
  const [word, ...rest] = colon < 0 ? [''] : link.slice(colon + 3).split('=');
  return isCommand(word) ? urlInfo(word, URL_FLAG_SECOND_INDEX, rest.join('=')) : urlInfo('', URL_FLAG_NULL);
}
