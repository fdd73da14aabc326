import { stage } from '../../engine';
import { isH5 } from '../../platform/profile';
import { g_the_global_data } from '../class_global_data';
import { g_the_web_socket } from '../gateChannel/class_web_socket';
import { leaveTab } from '../storage/tabUser';

/**
 * Goes back to the log-on scene. With `isSwitching` the user chooses an account there; otherwise the last one
 * logs on again.
 */
export function returnToLogon(isSwitching = g_the_global_data.m_bIsSwitching) {
  // Closes an unfinished connection as well, because the log-on scene needs a new one.
  g_the_web_socket._the_game_socket.socket_close();
  g_the_global_data.m_bIsSwitching = isSwitching;
  // An account that was left stays so until somebody signs in, however often the scene begins anew.
  g_the_web_socket.hasLeft ||= isSwitching;
  stage.loadScene('LogonScene');
}

/** The same for another account or password: the remembered one is not tried, even if the page loads anew. */
export function changeAccount() {
  if (isH5()) leaveTab();
  returnToLogon(true);
}
