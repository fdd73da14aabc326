import { AGREED, FRIEND } from '../../../src/base/facts/friendCodes';
import type { User } from '../../users/User';
import type { Friends } from './Friends';

const answers: [heard: RegExp, words: string][] = [
  [/送你/, '谢谢！真漂亮。'],
  [/你好|您好|嗨|在吗|hi|hello/i, '你好呀！今天手气怎么样？'],
  [/打|来|局|牌|麻将/, '好啊，房间开好喊我一声。'],
  [/谢/, '别客气。'],
  [/再见|拜|晚安/, '回见，下次再打两圈。'],
];
const OTHERWISE = '哈哈，有空一起打两圈。';

/** Bots as friends, for users who play alone: they accept requests, come to tables, and answer messages. */
export class Company {
  /** Users who have got requests from the neighbours. */
  private readonly met = new Set<number>();

  constructor(private readonly friends: Friends) {}

  /** Gives a new user requests from the neighbours. */
  meet({ id }: User) {
    if (this.met.has(id)) return;
    this.met.add(id);
    const { ties, world } = this.friends;
    for (const neighbour of world.users.neighbours) {
      if (ties.between(id, neighbour.id) === undefined) ties.ask(neighbour.id, id);
    }
  }

  beAsked(bot: User, user: User) {
    const { ties, gate, world } = this.friends;
    // A bot from a table would else be removed when that ends.
    world.users.keep(bot.id);
    world.clock.after(1.5, () => {
      if (ties.between(bot.id, user.id) === undefined) return;
      ties.join(bot.id, user.id);
      gate.tell(user.id, { cmd: 'opreq', userid: bot.id, opcode: AGREED });
    });
  }

  /** Comes to the player's table; to the given chair, if it is free. */
  beCalled(bot: User, host: User, chair: number) {
    const { members, clock } = this.friends.world;
    clock.after(2.5, () => members.get(host.id)?.table?.bots.call(bot, chair));
  }

  hear(bot: User, user: User, text: string) {
    const msg = answers.find(([heard]) => heard.test(text))?.[1] ?? OTHERWISE;
    this.friends.world.clock.after(1 + Math.min(2, text.length / 10), () => {
      const isFriend = this.friends.ties.between(bot.id, user.id) === FRIEND;
      if (isFriend) this.friends.send(user.id, 'fchat', { userid: bot.id, msg });
    });
  }
}
