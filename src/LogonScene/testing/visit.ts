/*
 * Opens the log-on scene on a test stage, with a pretended platform and socket lines that the test
 * answers itself. What the device remembers is stored before returnToLogon, since the scene starts
 * from it. A test then usually calls configure(), which accepts the gate and answers its first
 * request; from there taps and entries cause requests that asked() reads and answer() replies to.
 */
import {
  CMD_GATE_Web,
  MDM_GG_GATE,
  SUB_GG_GATE_WEB,
  SUB_GG_GATE_WEB_RESP,
  WT_CONFIG,
} from '../../base/CMD_Gate';
import { g_the_global_data } from '../../base/class_global_data';
import { returnToLogon } from '../../base/logon/returnToLogon';
import { listen } from '../../base/socket/testing';
import { stage as tree } from '../../engine';
import { testStage } from '../../engine/testing';
import { hosts } from '../../platform/hosts';
import type { PlatformName } from '../../platform/profile';
import { pretend } from '../../platform/testing';
import { LogonLayer } from '../LogonLayer';
import { scene } from '../LogonScene.prefab';

interface Setting {
  platform?: PlatformName;
  /** Account and digest that the device remembers. */
  saved?: [string, string];
  hasAgreed?: boolean;
  isSwitching?: boolean;
  answers?: Parameters<typeof pretend>[1];
}

/** A visit to the log-on scene without a browser, with servers that say what the test wants. */
export function visit({
  platform = 'browser',
  saved,
  hasAgreed = true,
  isSwitching = false,
  answers,
}: Setting = {}) {
  const host = pretend(platform, answers);
  // Set after pretend(), so that this reply is the one in force; it is the same for any request.
  hosts.request = async () => ({ status: 200, text: '{"rescode":0,"realip":"1.2.3.4"}' });
  const lines = listen();
  if (saved) g_the_global_data.set_local_accout(...saved);
  if (hasAgreed) g_the_global_data.set_config_value('agree_service', '1');
  const stage = testStage();
  tree.defineScene('LogonScene', () => scene);
  tree.defineScene('LobbyScene', () => ({ name: 'Lobby' }));
  returnToLogon(isSwitching);
  stage.run(0.1);

  // Takes the newest line whose address ends this way, so after a reconnection the old one is
  // passed over.
  const lineTo = (path: string) => lines.findLast(({ url }) => url.endsWith(path))!;
  // A node that does not exist counts as hidden, and so does one whose parent is hidden.
  const visible = (path: string) => tree.world.find(`Canvas/${path}`)?.activeInHierarchy ?? false;
  return {
    ...stage,
    host,
    lines,
    lineTo,
    layer: tree.world.getComponentBelow(LogonLayer)!,
    visible,
    tap: (path: string) => stage.tap(`Canvas/${path}`),
    write: (path: string, text: string) => stage.write(`Canvas/${path}`, text),
    /** What the message box says, if it is open. */
    told: () => (visible('TipNode') ? stage.text('Canvas/TipNode/public_bg/view') : ''),
    ok() {
      stage.tap('Canvas/TipNode/public_bg/btn_sure');
      stage.run(0.3);
    },
    /** The address of the newest web request, and a way to answer it. */
    asked() {
      const gate = lineTo('gate');
      const { nAskid, szUrl, nWebType } = gate.read(new CMD_GATE_Web());
      // The newest packet must be a web request; anything else would give a meaningless id and
      // address.
      if (gate.last.sub !== SUB_GG_GATE_WEB) throw new Error('Nothing was asked');
      return { id: nAskid, url: szUrl, isConfiguration: nWebType === WT_CONFIG };
    },
    answer(reply: object | string, flag = 0) {
      // A string goes out untouched, so a test can send a broken reply such as '<html>'.
      const body = new TextEncoder().encode(typeof reply === 'string' ? reply : JSON.stringify(reply));
      // Three 32-bit integers, 12 bytes: the flag, the id of the newest request and the body's
      // length in bytes, not characters. '不行' counts as 6.
      const head = new Uint8Array(Int32Array.of(flag, this.asked().id, body.length).buffer);
      lineTo('gate').say(MDM_GG_GATE, SUB_GG_GATE_WEB_RESP, head, body);
    },
    /** The gate is there, and the configuration with it. */
    configure(reply: object = { rescode: 0, resdata: [] }) {
      // The line must be accepted first, because answer() looks up the request that came over it.
      lineTo('gate').accept();
      this.answer(reply);
      stage.run(0.3);
      return this;
    },
  };
}

export type Visit = ReturnType<typeof visit>;
