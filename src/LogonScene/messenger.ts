import { g_config } from '../base/class_config';
import { g_the_global_data } from '../base/class_global_data';
import { class_tools } from '../base/class_tools';
import { arrivalLink } from '../platform/arrivalLink';
import { hosts } from '../platform/hosts';

/**
 * Prepares the messenger at the start of the mini game: its user, the link that opened it, and
 * the card for sharing.
 */
export function meetMessenger() {
  arrivalLink.listen();
  learnOpenId().catch((error) => console.info('The open id stays unknown', error));
  hosts.miniGame.offerShare(() => shareCard());
}

async function learnOpenId() {
  const { _str_req_openid_path: address } = g_the_global_data;
  const code = address && (await hosts.miniGame.logonCode());
  if (!code) return;
  const reply = await hosts.request(address + code, { headers: { 'content-type': 'application/json' } });
  const openId = JSON.parse(reply.text)?.data?.openid;
  if (typeof openId !== 'string' || !openId) return;
  g_the_global_data.set_uuid_value('uuid', class_tools.md5(openId));
  g_the_global_data.set_openid_value('openid', openId);
}

/** By edition, the texts that have a picture of their own. */
const pictures: Record<number, Record<number, number>> = { 205: { 3: 2, 4: 1 } };

export function shareCard(random = Math.random) {
  const { m_strShare: texts, m_strShareImgUrl, sharePicture } = g_config;
  const text = Math.floor(random() * texts.length);
  const picture = pictures[g_the_global_data.get_kind_id()]?.[text] ?? 0;
  return { title: texts[text] ?? '', imageUrl: (picture && m_strShareImgUrl.find(picture)) || sharePicture };
}
