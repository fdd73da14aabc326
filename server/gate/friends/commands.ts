import type { User } from '../../users/User';
import { type Command, own, type Request } from '../command';
import { Refusal } from '../Refusal';
import { cards } from './cards';
import type { Friends } from './Friends';
import { meetings } from './meetings';
import { requests } from './requests';
import { talks } from './talks';

/** Commands of the friend centre. Each returns its answer, or undefined if the client expects none. */
export type FriendServices = Record<
  string,
  (friends: Friends, user: User, request: Request) => object | undefined
>;

/** The commands for the gate. Their answers tell whether the request was done, and if not, why. */
export const friendCommands: Record<string, Command> = Object.fromEntries(
  Object.entries({ ...requests, ...meetings, ...talks, ...cards }).map(([cmd, serve]) => [
    cmd,
    own((session, request, user) => {
      try {
        const answer = serve(session.gate.friends, user, request);
        if (answer) session.push({ cmd, rescode: 0, resmsg: '', ...answer });
      } catch (reason) {
        if (!(reason instanceof Refusal)) throw reason;
        session.push({ cmd, rescode: reason.code, resmsg: reason.text });
      }
    }),
  ]),
);
