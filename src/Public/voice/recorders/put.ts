import { hosts } from '../../../platform/hosts';
import type { WebQuestion } from '../../../platform/web';
import { type Delivery, VoiceFailure } from './Recorder';

/** Stores a clip by a web request. The storage has signed the address for exactly this kind of request. */
export const put =
  (name: string, body: WebQuestion['body']): Delivery =>
  async (address) => {
    const headers = { 'Content-type': '' };
    const status = await hosts.request(address, { method: 'PUT', headers, body }).then(
      (answer) => answer.status,
      () => 0,
    );
    if (status < 200 || status >= 300) throw new VoiceFailure(`上传录音异常(${status})`);
    return name;
  };
