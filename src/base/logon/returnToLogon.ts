import { stage } from '../../engine';
import { g_the_global_data } from '../class_global_data';
import { g_the_web_socket } from '../gateChannel/class_web_socket';

/** Begins anew with the first page. Who `isSwitching` chooses there who to be; else the last account logs on again. */
export function returnToLogon(isSwitching = g_the_global_data.m_bIsSwitching): void {
  // Also when it does not stand yet: the first page wants a new one at once.
  g_the_web_socket._the_game_socket.socket_close();
  g_the_global_data.m_bIsSwitching = isSwitching;
  stage.loadScene('LogonScene');
}
