import { g_the_global_data } from '../class_global_data';

/**
 * Sets the version that is approved for the shops, from the log-on server or the configuration. The device
 * keeps it for the next start.
 */
export function takeBusinessVersion(version: string) {
  g_the_global_data.set_config_value('business_version', version);
  g_the_global_data._str_release_server_version = version;
}
