/*
 * Asks a web service for the client's public address and hands the raw body to a callback; a
 * separate function reads such a body and stores the address as a number in the global data.
 */
import { hosts } from '../../platform/hosts';
import { g_the_global_data } from '../class_global_data';
import { readWebReply } from '../gate/webReply';
import { HTTP_GET_REALIP } from '../globalData/webPaths';
import { inet_addr } from '../lobby_define';
import { show_messagebox } from '../tools/dialogs';
import { configurationFailures } from './configuration';

/** Milliseconds to wait for the reply. */
const PATIENCE = 2000;

/**
 * While a request runs, further calls return at once and their callback is never called.
 */
let isAsking = false;

/** Fetches the address under which servers see this client. If that fails, it stays unknown. */
export async function askPublicAddress(take: (body: string) => void) {
  if (isAsking) return;
  isAsking = true;
  try {
    const address = g_the_global_data.make_url2(HTTP_GET_REALIP);
    const { status, text } = await hosts.request(address, { patience: PATIENCE });
    // An error thrown by the callback also ends in the catch below.
    if (status === 200) take(text);
  } catch (error) {
    console.info('The public address stays unknown', error);
  } finally {
    isAsking = false;
  }
}

export function takePublicAddress(result: string) {
  const failure = readWebReply({ flag: 0, result }, configurationFailures, (_, { realip }) => {
    if (realip !== undefined) g_the_global_data._dw_real_ip = inet_addr(String(realip));
  });
  if (failure) show_messagebox(failure.text, '提示');
}
