import { g_the_global_data } from '../class_global_data';

/** Address and port of the log-on server, or of the test server. */
export function logonServer(): [address: string, port: number] {
  const { _bool_TestLogin, _str_login_addr, _int_login_port } = g_the_global_data;
  if (!_bool_TestLogin) return [_str_login_addr, _int_login_port];
  return [g_the_global_data._str_login_addr_test, g_the_global_data._int_login_port_test];
}

/** Address and port of the server that keeps played rounds. */
export function recordServer(): [address: string, port: number] {
  const { _bool_TestLogin, _str_login_addr_test, _str_record_addr } = g_the_global_data;
  return [_bool_TestLogin ? _str_login_addr_test : _str_record_addr, 9009];
}

/**
 * Whether servers are reached through the address list: only in the Android app, and not on the test server.
 */
export const usesAddressList = () => hasAddressList() && !g_the_global_data._bool_TestLogin;

export const hasAddressList = () => g_the_global_data._bool_OpenAntiAttack && addressList().length > 0;

export const addressList = () => g_the_global_data._str_ip_list.split(',').filter(Boolean);

/** The addresses that a session tries. `named` is the server's single address, for use without a list. */
export function serverAddresses(named = logonServer()[0]) {
  return usesAddressList() ? addressList() : [named];
}
