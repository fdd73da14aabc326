import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { hosts } from '../../platform/hosts';
import { isAndroid, isWeChatGame } from '../../platform/profile';
import { g_the_global_data } from '../class_global_data';
import { settings } from '../settings';
import { open_url } from './hostServices';

const chat = () => settings.editions[g_the_global_data.get_kind_id()]?.supportChat ?? '';

/** Whether this edition has a customer service on this platform. */
export function hasCustomerService() {
  if (isWeChatGame()) return true;
  return isAndroid() ? settings.supportCompany !== '' : g_the_global_data._str_feedback_url !== '';
}

/** `leave` is told how to go on before the page of the service could take the place of the game. */
export function openCustomerService(leave?: (goOn: () => void) => void) {
  const { _str_feedback_url: link } = g_the_global_data;
  if (isWeChatGame()) hosts.miniGame.openSupport().catch(() => {});
  else if (isAndroid()) AndroidHostBridge.wxOpenCustomerServiceChatJNI(settings.supportCompany, chat());
  else open_url(link, leave);
}
