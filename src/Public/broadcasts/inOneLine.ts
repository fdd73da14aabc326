import type { struct_broadcast_data } from '../../base/globalData/lobbyRecords';

/** A broadcast as it runs over the screen, and whether the system says it. */
export function inOneLine({ _int_numid, _str_nickname, _str_msg }: struct_broadcast_data) {
  const isSystems = _int_numid === 0;
  return [isSystems ? `【系统消息】${_str_msg}` : `${_str_nickname} 说：${_str_msg}`, isSystems] as const;
}
