import {
  AT_MSG,
  CMD_GATE_Web,
  CMD_GATE_WebResp,
  CMD_GATE_WS,
  CMD_GATE_WSResp,
  MDM_GG_GATE,
  SUB_GG_GATE_WEB,
  SUB_GG_GATE_WEB_RESP,
  SUB_GG_GATE_WS,
  SUB_GG_GATE_WS_RESP,
  WT_SSL,
} from '../../src/base/CMD_Gate';
import { fill } from '../../src/base/record';
import { fromUtf8, toUtf8 } from '../../src/base/tools/encodings';
import { md5 } from '../../src/base/tools/md5';
import { type OpenServer, PASSWORD } from './evening';
import type { TestClient } from './TestClient';

export function say(client: TestClient, nActionType: number, content?: object) {
  const szMsg = content ? toUtf8(JSON.stringify(content)) : '';
  const record = fill(CMD_GATE_WS, { nActionType, nLen: szMsg.length, szMsg });
  client.send(MDM_GG_GATE, SUB_GG_GATE_WS, record, 33 + szMsg.length);
}

export async function heard(client: TestClient) {
  const packet = await client.next(MDM_GG_GATE, SUB_GG_GATE_WS_RESP);
  const { nActionType, szMsg } = packet.read(CMD_GATE_WSResp);
  return [nActionType, szMsg && JSON.parse(fromUtf8(szMsg))];
}

const KEY = '0123456789abcdef0123456789abcdef';

/**
 * The address of a web service, signed like the client's: the pairs sorted by name, each value right after
 * its name.
 */
export function signed(path: string, query: Record<string, string> = {}) {
  const pairs = Object.entries({ kindid: '205', ...query });
  const text = [...pairs]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .flat()
    .join('');
  const signature = md5(`v2&${path}&GET&${KEY}${text}`);
  const shown = pairs.map(([name, value]) => `${name}=${value}`).join('&');
  return `v2${path}?${shown}&app_key=0-205&_signature=${signature}`;
}

/** Sends a web request through the gate, and returns the reply. */
export async function askWeb(client: TestClient, szUrl: string, nWebType = WT_SSL) {
  const record = fill(CMD_GATE_Web, { nAskid: 7, nWebType, nLen: szUrl.length, szUrl });
  client.send(MDM_GG_GATE, SUB_GG_GATE_WEB, record, 37 + szUrl.length);
  const reply = (await client.next(MDM_GG_GATE, SUB_GG_GATE_WEB_RESP)).read(CMD_GATE_WebResp);
  if (reply.nFlag !== 0 || reply.nAskid !== 7)
    throw new Error(`Flag ${reply.nFlag} of request ${reply.nAskid}`);
  return JSON.parse(fromUtf8(reply.szMsg));
}

/** A user at the gate, who can wait for a command by its name. */
export class GateUser {
  private constructor(
    readonly id: number,
    private readonly client: TestClient,
  ) {}

  static async signIn(server: OpenServer, userid: number) {
    const user = new GateUser(userid, await server.connect('gate'));
    user.say('login', { userid, passwd: PASSWORD });
    await user.hears('userdata');
    return user;
  }

  say(cmd: string, content: object = {}) {
    say(this.client, AT_MSG, { cmd, type: 'friend', ...content });
  }

  async hears(cmd: string) {
    for (;;) {
      const [, message] = await heard(this.client);
      if (message.cmd === cmd) return message;
    }
  }

  /** Sends a command and returns the answer, which has the same name. */
  ask(cmd: string, content?: object) {
    this.say(cmd, content);
    return this.hears(cmd);
  }

  /** Returns the code and the text of the answer. */
  async web(path: string, query?: Record<string, string>) {
    const { rescode, resmsg } = await this.service(path, query);
    return [rescode, resmsg];
  }

  service(path: string, query?: Record<string, string>) {
    return askWeb(this.client, signed(path, query));
  }

  leave() {
    this.client.close();
  }
}
