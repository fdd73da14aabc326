import { g_the_global_data } from '../class_global_data';
import { CLIENT_MOBILE, type tagUserLogonInfo } from '../GlobalDef';

/** Fills in the client's kind, version and origin, which every server asks for. */
export function introduce(info: tagUserLogonInfo) {
  info.clienttype = CLIENT_MOBILE;
  info.areaid = g_the_global_data.get_area_id();
  info.channel = g_the_global_data.get_channel_id();
  info.kindid = g_the_global_data.get_kind_id();
  info.version = g_the_global_data.get_version();
}
