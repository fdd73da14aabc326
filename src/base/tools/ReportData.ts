import { hosts } from '../../platform/hosts';
import { isWeChatGame } from '../../platform/profile';
import { settings } from '../settings';
import { UrlEncodeString } from './signature';

export const HTTP_REPORT_PAY_STEP = '/api-static-data/api/up/event_up_forwn';

/** Reports a step or an error in the mini game to the event service. A failure is ignored. */
export async function ReportData(
  appid: string | number,
  eventid: number,
  numid: number,
  arg1: unknown,
  arg2: unknown,
  arg3: unknown = '',
) {
  if (!isWeChatGame() || !settings.hosts.events) return;
  try {
    const fields = Object.entries({ appid, numid, eventid, arg1, arg2, arg3 });
    const body = fields.map(([name, value]) => `${name}=${UrlEncodeString(String(value))}`).join('&');
    await hosts.request(settings.hosts.events + HTTP_REPORT_PAY_STEP, {
      method: 'POST',
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body,
    });
  } catch {
    // The caller does not need the outcome.
  }
}
