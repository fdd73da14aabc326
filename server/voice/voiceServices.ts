import { Refusal } from '../gate/Refusal';
import type { UserServices } from '../gate/services';

/** Says where a user may put a voice message of their own. */
export const voiceServices: UserServices = {
  '/game/alitoken': ({ world, query, user }) => {
    const path = query.get('ossObject') ?? '';
    const [, owner] = /^VOICE\/\d+\/(\d+)_\d+\.mp3$/.exec(path) ?? [];
    if (Number(owner) !== user.id) throw new Refusal('语音文件名错误');
    // Without a host: clients would ask for https, which this server hasn't got.
    return { token: `/${world.clips.expect(path)}` };
  },
};
