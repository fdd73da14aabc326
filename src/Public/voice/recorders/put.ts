import { type Delivery, VoiceFailure } from './Recorder';

/** Milliseconds after which an upload will hardly end any more. */
const PATIENCE = 60_000;

/** Delivers a clip by a web request. The storage has signed the address for exactly this kind of request. */
export const put =
  (name: string, body: BodyInit): Delivery =>
  async (address) => {
    const headers = { 'Content-type': '' };
    const signal = AbortSignal.timeout(PATIENCE);
    const status = await fetch(address, { method: 'PUT', headers, body, signal }).then(
      (response) => response.status,
      () => 0,
    );
    if (status !== 200) throw new VoiceFailure(`上传录音异常(${status})`);
    return name;
  };
