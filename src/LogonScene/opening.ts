import { text } from '../art';
import { textOn } from '../art/colours';
import { g_the_global_data } from '../base/class_global_data';
import { loadSettings, SettingsError } from '../base/deployment/readSettings';
import { pageAddress, settings } from '../base/settings';
import { isLeavingTab } from '../base/storage/tabUser';
import { quietly } from '../base/storage/textTables';
import { call, instantiate, type Node, stage } from '../engine';
import { loadingSign } from '../Public/overlays/LoadingLayer.prefab';
import { wholeScreen } from '../Public/popupNodes';
import { hideRing } from '../platform/browserPage';
import { hosts, rememberIn } from '../platform/hosts';

/** Milliseconds before the page shows that it is loading, and between two requests for its settings. */
const EMPTY = 1500;
const PAUSE = 3000;

/** The notice on the page while its edition is not known yet. */
let notice: Node | null = null;

function say(words: string, goesOn = true) {
  notice?.destroy();
  const line = text(words, 28, textOn.dark, { name: 'line', pos: [0, -64] });
  const children = goesOn ? [loadingSign(48), line] : [line];
  notice = instantiate({ name: 'Opening', align: wholeScreen, children });
  stage.world.addChild(notice);
  // Not before the first frame: on a slow phone the engine is still under way.
  notice.runAction(call(hideRing));
}

/** Tells that the Android app lacks its host: without it there is neither a connection nor a store. */
export function missHost() {
  say('No gameHost: docs/hosts.md says what Android needs', false);
}

/** Finds out the page's edition, however long its server takes. False when there is no such edition. */
export async function chooseEdition(wanted?: number) {
  const slow = setTimeout(() => say('请稍候…'), EMPTY);
  for (let hurdle = await hurdleToSettings(); hurdle; hurdle = await hurdleToSettings()) {
    clearTimeout(slow);
    say(`${hurdle}，正在重试…`);
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  clearTimeout(slow);
  settings.edition = wanted ?? settings.edition;
  const isThere = Object.hasOwn(settings.editions, settings.edition);
  if (isThere) {
    notice?.destroy();
    openStore();
  } else {
    console.warn(`There is no edition ${settings.edition}: see "edition" in settings.json`);
    say(`没有编号为 ${settings.edition} 的版本`, false);
  }
  return isThere;
}

/**
 * Editions that follow each other at one address remember things apart. The first one keeps the plain names, which it
 * has always had.
 */
function openStore() {
  const own = String(settings.edition);
  const first = quietly(() => hosts.store.read('edition') || hosts.store.write('edition', own));
  if (first && first !== own) rememberIn(own);
  g_the_global_data.m_bIsSwitching = isLeavingTab();
}

/** Asks for the settings. Gives what stands in their way, for the player; the console tells an operator more. */
async function hurdleToSettings() {
  try {
    await loadSettings();
    return '';
  } catch (error) {
    console.warn((error as Error).message);
    if (error instanceof SettingsError) return '游戏设置无法读取';
    // An app's page has no server with settings of its own, so the built-in ones hold.
    return pageAddress() === '' ? '' : '网络连接异常';
  }
}
