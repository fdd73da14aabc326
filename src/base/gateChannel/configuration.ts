import { g_the_global_data } from '../class_global_data';
import { readAnswer } from '../gate/readAnswer';
import type { FailureTexts } from '../gate/webReply';
import { scrambledAddresses } from '../globalData/addressList';
import type { Row } from '../storage/TableStore';
import { takeBusinessVersion } from './businessVersion';

export const configurationFailures: FailureTexts = {
  transport: '获取配置数据失败{0}',
  unreadable: '获取配置数据失败(parse)',
  fields: '解析配置信息时发生错误...',
};

/**
 * Takes over the servers' changes to this edition. `statements` were SQL for the tables of old apps: a
 * configuration must contain them, but text from outside is never run.
 */
export function takeConfiguration(statements: unknown, reply: Row) {
  if (statements === undefined) throw new TypeError('The configuration has no resdata');
  const { bv, mv, config, extrainfo, spv, wsaddr, iplist } = reply;
  const version = g_the_global_data.get_version();
  if (bv !== undefined) takeBusinessVersion(String(bv));
  if (mv && version < Number.parseInt(mv, 10)) g_the_global_data.m_bMustUpdate = true;
  if (config?.lv !== undefined) g_the_global_data._str_loading_server_version = String(config.lv);
  if (config?.av !== undefined) g_the_global_data._str_app_server_version = String(config.av);
  if (typeof extrainfo === 'string') takeExtras(readAnswer(extrainfo) ?? {});
  if (spv !== undefined) g_the_global_data._str_share_server_version = String(spv);
  if (wsaddr) g_the_global_data._str_ws_addr = String(wsaddr);
  if (iplist) takeAddresses(String(iplist));
  if (version < Number.parseInt(g_the_global_data._str_app_server_version, 10)) {
    g_the_global_data.m_bHasNewVersion = true;
  }
  // It comes before the log-on, and games and addresses are kept for each user.
  g_the_global_data.startUp.onNextUser = () => takeConfiguration(statements, reply);
}

/** Keeps a new address list, which is used from the next start of the channel. */
function takeAddresses(list: string) {
  if (list === g_the_global_data._str_ip_list) return;
  g_the_global_data._str_ip_list = list;
  g_the_global_data.set_config_value('iplist', scrambledAddresses(list));
}

const numbers = { ld: 'm_nShowOpenRoomDiamondNum', bm: 'm_nBaseMul', face: 'm_nShowUrlFace' } as const;

function takeExtras(extras: Row) {
  if (Array.isArray(extras.hlist)) extras.hlist.forEach(hideGame);
  if (extras.delroomlist) dropRooms(String(extras.delroomlist));
  if (extras.roomlist) g_the_global_data.set_room_list(String(extras.roomlist));
  if (extras.popuplocation !== undefined) g_the_global_data.set_pop_up_location(Number(extras.popuplocation));
  if (extras.domain !== undefined) g_the_global_data._str_share_domain = String(extras.domain);
  for (const [name, field] of Object.entries(numbers)) {
    const value = Number(extras[name] ?? Number.NaN);
    if (Number.isFinite(value)) g_the_global_data[field] = value;
  }
}

/**
 * Hides a game from users with less than some experience. Two decimals of that number are the fee of its
 * gold-paid friend rooms.
 */
function hideGame(entry: Row | null) {
  const { kindid = 0, exp = 0, exp2 } = entry ?? {};
  g_the_global_data.m_MapHideList.add(kindid, Number(exp2 ?? exp));
  const [, fee] = /\.(\d\d)$/.exec(String(Number(exp))) ?? [];
  if (fee) g_the_global_data.m_MapGameDiamondFee.add(kindid, fee);
}

function dropRooms(list: string) {
  const order = g_the_global_data._str_room_list.split(',');
  for (const kind of list.split(',')) {
    const at = order.findIndex((id) => Number.parseInt(id, 10) === Number.parseInt(kind, 10));
    if (at >= 0) order.splice(at, 1);
  }
  g_the_global_data.set_room_list(order.join());
}
