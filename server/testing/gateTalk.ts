import {
  AT_MSG,
  CMD_GATE_WS,
  CMD_GATE_WSResp,
  MDM_GG_GATE,
  SUB_GG_GATE_WS,
  SUB_GG_GATE_WS_RESP,
} from '../../src/base/CMD_Gate';
import { fromUtf8, toUtf8 } from '../../src/base/tools/encodings';
import { fill } from '../wire/packet';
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

/** A user at the gate, who hears what the server says by its name. */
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

  /** Says something and gives the answer, which has the same name. */
  ask(cmd: string, content?: object) {
    this.say(cmd, content);
    return this.hears(cmd);
  }

  leave() {
    this.client.close();
  }
}
