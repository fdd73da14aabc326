/*
 * Compares finished addresses and posted link commands with texts written out in full. For signed
 * addresses the digest is computed again from the expected text, so a changed order or a missing
 * pair fails. The tests share one global data object, so user values set in one are reset at its
 * end.
 */
import { createHash } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import { g_config } from '../class_config';
import {
  g_the_global_data as data,
  HTTP_DO_SIGN,
  HTTP_GET_NOTICE,
  HTTP_GET_REALIP,
  HTTP_GET_SIGNDATA,
  HTTP_WX_SHARE_URL,
  MSG_JS_CALLBACK,
  type NotifyData,
} from '../class_global_data';
import { Map as OrderedMap } from '../containers';
import { NotificationCenter } from '../NotificationCenter';
import type { struct_url_info } from './lobbyRecords';

/**
 * Must equal `_str_app_sign`, which stands between the method and the pairs in the signed text.
 */
const KEY = '0123456789abcdef0123456789abcdef';
const md5 = (text: string) => createHash('md5').update(text).digest('hex');

beforeEach(() => g_config.init_parameter(205));

/**
 * Keeps the order of the entries, which the sent query follows; only the signature sorts.
 */
function pairs(entries: Record<string, string>) {
  const map = new OrderedMap<string>();
  for (const [name, value] of Object.entries(entries)) map.add(name, value);
  return map;
}

test('a signed request to the letter', () => {
  const query = 'areaid=4&kindid=205&channel=1&version=300&keyword=TELU&app_key=0-205';
  const signed = `v2&/game/notice&GET&${KEY}areaid4channel1keywordTELUkindid205version300`;
  expect(data.make_url(HTTP_GET_NOTICE)).toBe(`v2/game/notice?${query}&_signature=${md5(signed)}`);
});

// "Z" (90) sorts before "g" (103), and "getCnf" before "getSubscribe" because "C" precedes "S".
// `{OTHER}` is no known mark, so it stays in the address and out of the signature.
test('names sort by their codes; a receipt is signed but not sent; the version label leads both', () => {
  const path = '/pay/x?{GETCNF}&{OTHER}';
  const url = data.make_url3(path, pairs({ receipt: 'r', getSubscribe: '1', Zone: 'a b' }), 'POST', 'v3');
  const signed = `v3&/pay/x&POST&${KEY}Zonea bgetCnf1getSubscribe1receiptr`;
  const query = 'getCnf=1&{OTHER}&getSubscribe=1&Zone=a b&app_key=0-205';
  expect(url).toBe(`v3/pay/x?${query}&_signature=${md5(signed)}`);
  expect(data._str_ver).toBe('v3');
});

// In a replacement string "$&" would insert the matched mark; `fill` passes a function instead, so
// it arrives as %24%26. The second case needs an empty UTF-8 name, or the fallback to
// `_str_nick_name` isn't reached.
test.each([
  ['as it is written', { _str_nick_name: '\xd6\xd0$&', _str_nick_name_utf8: '中$&' }, '%E4%B8%AD%24%26'],
  ['also without its second form', { _str_nick_name: '$& Anna' }, '%24%26%20Anna'],
])('names of users travel as query values, and their text is never a pattern: %s', (_, names, nickname) => {
  Object.assign(data._the_user_data, { _int_user_id: 7, _str_account: 'a&b=中', ...names });
  const query = `numid=7&userid=a%26b%3D%E4%B8%AD&nickname=${nickname}`;
  expect(data.make_url(HTTP_DO_SIGN)).toContain(`&${query}&app_key`);
  data._the_user_data.reset();
});

test('unsigned paths get their host, and keep the marks that only signed ones fill', () => {
  const query = 'kindid=205&areaid=4&channel=1&version=300&keyword=TELU';
  expect(data.make_url2(HTTP_GET_REALIP)).toBe(`http://127.0.0.1/mobile/getip.php?${query}`);
  expect(data.make_url2(HTTP_GET_SIGNDATA)).toContain('{GETCNF}');
  data._str_share_domain = 'https://share.example';
  expect(data.make_url2(HTTP_WX_SHARE_URL)).toBe(`https://share.example/Weixin/share/?${query}`);
});

// An undefined id means that nothing is posted, while 0 is posted for an ordinary address. Only
// the first "=" separates, so "share=a=b" gives "a=b". "constructor" must fail although objects
// inherit that name.
test.each<[string, boolean, number, number | undefined, string]>([
  ['app://pay=12', true, 2, 33, '12'],
  ['app://share=a=b', true, 2, 36, 'a=b'],
  ['app://exchange', true, 2, 32, ''],
  ['app://constructor', true, 0, undefined, ''],
  ['pay', true, 0, undefined, ''],
  ['', true, 0, undefined, ''],
  ['promote', false, 1, 35, ''],
  ['https://page/pay', false, 3, 0, ''],
  ['', false, 0, undefined, ''],
])('link %j (called by a page: %s) counts as %i', (link, hasScheme, flag, id, arg) => {
  const posted: [number, string][] = [];
  const observer = {
    hear: (notice: NotifyData<struct_url_info>) => posted.push([notice.GetNotifyID(), notice.GetData()!.arg]),
  };
  NotificationCenter.addObserver(MSG_JS_CALLBACK, observer, observer.hear);
  expect(data.process_url(link, hasScheme)).toBe(flag);
  NotificationCenter.removeObserver(MSG_JS_CALLBACK, observer);
  expect(posted).toEqual(id === undefined ? [] : [[id, arg]]);
});
