/*
 * Sets up a panel for a test: user data, a stage with the message box over it, and a gate that
 * sends nothing. Web requests are kept in a list until the test answers them, and socket messages
 * are parsed and collected. The returned helpers tap, write and read by path, and move the stage's
 * time on where a reply or a tap on the message box needs it.
 */
import { vi } from 'vitest';
import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import type { WebHandler } from '../../base/gate/gate';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { type NodeData, stage as tree } from '../../engine';
import { testStage } from '../../engine/testing';
import type { PlatformName } from '../../platform/profile';
import { pretend } from '../../platform/testing';
import { tipNode } from '../overlays/TipScript.prefab';
import { placeMessageBox } from '../speech';

interface Question {
  url: string;
  target: object | null;
  method: WebHandler;
}

/** Shows a panel over an empty scene, with a gate whose answers the test decides. */
export function visitPanel(panel: NodeData, user: object = {}, platform: PlatformName = 'browser') {
  const host = pretend(platform);
  g_config.init_parameter(205);
  g_the_global_data._the_user_data.reset();
  // Later values win: the user has the id 1001 unless `user` brings its own `_int_user_id`.
  Object.assign(g_the_global_data._the_user_data, { _int_user_id: 1001 }, user);
  const questions: Question[] = [];
  const said: Record<string, unknown>[] = [];
  g_the_web_socket.m_bIsAuthSuccess = true;
  vi.spyOn(g_the_web_socket, 'sendWeb').mockImplementation((url, target, method) =>
    questions.push({ url, target, method }),
  );
  // `push` returns the new length, so the comparison is true and each send reports success. A text
  // that is not JSON throws here, also the empty default.
  vi.spyOn(g_the_web_socket, 'send').mockImplementation((text = '') => said.push(JSON.parse(text)) > 0);
  const loadScene = vi.spyOn(tree, 'loadScene').mockImplementation(() => {});
  const stage = testStage();
  // The helpers put 'Canvas/' before their paths, so the scene must keep this name. `visible`
  // searches from the scene itself and takes paths without it.
  const scene = stage.show({ name: 'Canvas', size: [1280, 720], children: [panel] });
  placeMessageBox(scene, tipNode);
  // A node that does not exist counts as hidden, so a misspelt path gives false and no error.
  const visible = (path: string) => scene.find(path)?.activeInHierarchy ?? false;
  const inBox = (button: string) => {
    stage.tap(`Canvas/TipNode/public_bg/${button}`);
    stage.run(0.3);
  };
  return {
    ...stage,
    scene,
    host,
    /** The JSON messages that the gate got. */
    said,
    loadScene,
    visible,
    tap: (path: string) => stage.tap(`Canvas/${path}`),
    write: (path: string, text: string) => stage.write(`Canvas/${path}`, text),
    text: (path: string) => stage.text(`Canvas/${path}`),
    /** What the message box says, if it is open. */
    told: () => (visible('TipNode') ? stage.text('Canvas/TipNode/public_bg/view') : ''),
    ok: () => inBox('btn_sure'),
    yes: () => inBox('btn_ok'),
    no: () => inBox('btn_cancel'),
    /** Returns the path and the own values of the newest web request, and forgets it. */
    asked() {
      // Takes the address apart: 'v2/a/b?x=1&keyword=ab&numid=7&q=2&app_key=k' gives '/a/b &q=2'.
      // With no request, or an address of another form, both parts stay empty and the result is
      // ''.
      const [, path = '', own = ''] =
        /^v2(.+?)\?.*?keyword=\w+(?:&numid=\d+)?(?:&openid=)?(.*)&app_key/.exec(
          questions.at(-1)?.url ?? '',
        ) ?? [];
      return `${path} ${own}`.trim();
    },
    answer(reply: object | string, flag = 0) {
      // Takes the newest request out of the list, so several open ones are answered last first.
      // With none open this throws.
      const { target, method } = questions.pop()!;
      // A string goes through unchanged, which lets a test answer with text that is not JSON.
      const result = typeof reply === 'string' ? reply : JSON.stringify(reply);
      method.call(target as never, null, { flag, result, tag: '' });
      stage.run(0.3);
    },
    hasAsked: () => questions.length > 0,
  };
}
