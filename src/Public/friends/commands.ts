import type { struct_friend_ws_msg } from '../../base/lobbyRecords';

type Wish = struct_friend_ws_msg;
const user = ({ userid }: Wish) => ({ userid });
const judgement = ({ userid, opcode }: Wish) => ({ userid, opcode });

/** What a command tells the server besides its name, in the order in which the server reads it. */
const contents: Readonly<Record<string, (wish: Wish) => object>> = {
  find4num: ({ number: num, action }) => ({ num, action }),
  findid: user,
  add4num: ({ number: num }) => ({ num }),
  addid: user,
  opreq: judgement,
  delf: user,
  finfo: user,
  goodbad: judgement,
  fchat: ({ userid, value: msg }) => ({ userid, msg }),
  fsound: ({ userid, value: url, time }) => ({ userid, url, time }),
  reqgamedata: user,
};

export const friendCommand = (cmd: string, wish: Wish): string =>
  JSON.stringify({ cmd, type: 'friend', ...contents[cmd]?.(wish) });
