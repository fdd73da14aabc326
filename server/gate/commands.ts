/*
 * Maps the name of a JSON command to the code that answers it. GateSession looks a request up here
 * and runs it; most answers go back through the session's push. Login signs the session in at the
 * gate, and the commands made with `own` run only after that. User data and lists of rounds are
 * read from the world on each request, so nothing is kept here between calls.
 */
import type { Round } from '../rounds/Rounds';
import type { User } from '../users/User';
import type { World } from '../World';
import { type Command, open, own, type Request } from './command';
import { friendCommands } from './friends/commands';
import type { GateSession } from './GateSession';
import { giftCommands } from './gifts';
import { marketCommands } from './market';
import { rankCommands } from './ranks';

/** All JSON commands by name. Each feature has a table of its own, which is listed here. */
export const commands: Record<string, Command> = {
  login: open((session, { userid, passwd }) => {
    const user = session.world.users.identify(Number(userid), String(passwd), session.line.address);
    if (!user) return session.refuse();
    // Signing in comes before the answer, because packets carry the id of the session's user. It
    // also runs the requests that were waiting for a user.
    session.gate.signIn(session, user);
    session.push(userData(session, user));
    session.gate.friends.tellNews(user);
  }),
  refinfo: own((session, _, user) => session.push(userData(session, user))),
  heart: own((session) => session.heartReturned()),
  req_faceurl: own((session, { userid }) => {
    session.push(faceNews(session.world, Number(userid)));
  }),
  reqsig: own((session, { cmd }, { signature: sig = '' }) => {
    session.push({ cmd, rescode: 0, resmsg: '', sig });
  }),
  frecordlist: own((session, request, user) => listRounds(session, request, user, true)),
  get_goldroom_his: own((session, request, user) => listRounds(session, request, user, false)),
  ...friendCommands,
  ...rankCommands,
  ...giftCommands,
  ...marketCommands,
};

/** Tells the address of a player's picture. */
export const faceNews = ({ pictures }: World, userid: number) => ({
  cmd: 'req_faceurl',
  userid,
  faceurl: pictures.addressOf(userid),
});

/** The user's data. The room is taken from the user's seat, and not from the request. */
function userData({ world }: GateSession, user: User) {
  // The room's code is given only to a user who sits at a table as a player; onlookers and users
  // without a table get 0.
  const place = world.members.get(user.id);
  const userdata = {
    gift: user.gifts,
    ticket: user.tickets,
    IsInGame: place?.table && !place.isOnlooker ? place.room.code : 0,
    diamond: user.diamonds,
    bankgold: user.bankGold,
    BodyGold: user.gold,
    pay: user.pay,
  };
  return { cmd: 'userdata', userdata };
}

function listRounds(session: GateSession, request: Request, user: User, areFriendly: boolean) {
  const { cmd, pageNum, pageSize } = request;
  // A pass above 0 marks a round at a friend table; the two commands split the user's rounds by
  // it.
  const rounds = session.world.rounds.of(user.id).filter(({ pass }) => pass > 0 === areFriendly);
  // A missing, zero or unreadable size gives 5 rows, and a size of 50 gives 20. Pages count from
  // 0, so page 2 of 5 rows starts at index 10.
  const size = Math.min(20, Number(pageSize) || 5);
  const start = size * (Number(pageNum) || 0);
  const list = rounds.slice(start, start + size).map(roundRow);
  session.push({ cmd, totalCount: rounds.length, pageNum, list });
}

function roundRow({ kind, pass, key, players }: Round) {
  const row: Record<string, unknown> = { kindid: kind, passwd: pass, msec: key, playedgames: 1 };
  // The row has fields for four seats whatever the game; a seat without a player gets an empty
  // name and a score of 0.
  for (let seat = 0; seat < 4; seat++) {
    row[`account${seat}`] = players[seat]?.nickname ?? '';
    row[`score${seat}`] = players[seat]?.amount ?? 0;
  }
  return row;
}
