import { Refusal } from '../gate/Refusal';
import type { UserServices } from '../gate/services';

/** Gives users the address for the upload of their own voice messages. */
export const voiceServices: UserServices = {
  '/game/alitoken': ({ world, query, user }) => {
    const path = query.get('ossObject') ?? '';
    const [, owner] = /^VOICE\/\d+\/(\d+)_\d+\.mp3$/.exec(path) ?? [];
    if (Number(owner) !== user.id) throw new Refusal('语音文件名错误');
    // The address has no host: with one, clients would use https, which this server does not have.
    return { token: `/${world.clips.expect(path)}` };
  },
};
