import './platform/olderPhones';
import { soundByPath } from './art/sounds';
import { sans, serif } from './art/type';
import { MSG_KEY_BACK_PRESS } from './base/globalData/notifications';
import { NotificationCenter } from './base/NotificationCenter';
import { stage } from './engine';
import { scene as logonScene } from './LogonScene/LogonScene.prefab';
import { chooseEdition, missHost } from './LogonScene/opening';
import { catchBackButton } from './platform/backButton';
import { fetchAhead } from './platform/browserPage';
import { isAndroid, isH5 } from './platform/profile';
import { meetHost, readSwitches } from './platform/start';

stage.defineScene('LogonScene', () => logonScene);
stage.defineScene('LobbyScene', async () => (await import('./afterLogon')).lobbyScene);
stage.events.on('back', (value) => NotificationCenter.postNotification(MSG_KEY_BACK_PRESS, value));

/**
 * Starts the client. Not at the top level with `await`, because all modules in the same file would wait, too.
 */
async function start() {
  // As the stylesheet has it, which may fail to come.
  document.body.style.cssText = 'position:fixed;inset:0;margin:0';
  const edition = readSwitches(location.search);
  const missing = meetHost();
  if (missing.length > 0) console.warn(`gameHost lacks ${missing.join(', ')}`);
  const isFirstScene = () => stage.sceneName === 'LogonScene';
  if (isH5()) catchBackButton(() => stage.goBack(), isFirstScene);
  // In a file of its own, so that a slow phone does not run all of the page in one go.
  const engine = import('./engine/render').then(({ startEngine }) =>
    startEngine({ fonts: { sans, serif }, background: 0x0c3f3a, soundByPath }),
  );
  if (isAndroid() && missing.includes('native.call')) return engine.then(missHost);
  const [isThere] = await Promise.all([chooseEdition(edition), engine]);
  if (isThere) stage.loadScene('LogonScene', fetchAhead);
}

start();
