import { text } from '../art';
import { textOn } from '../art/colours';
import { loadSettings, pageAddress, settings } from '../base/settings';
import { instantiate, type Node, stage } from '../engine';
import { loadingSign } from '../Public/LoadingLayer.prefab';
import { wholeScreen } from '../Public/popupNodes';

/** Milliseconds for which a page may stay empty, and between two questions. */
const EMPTY = 1500;
const PAUSE = 3000;

/** What is seen as long as nobody knows which edition this page is. */
let notice: Node | null = null;

function say(words: string, goesOn = true): void {
  notice?.destroy();
  const line = text(words, 28, textOn.dark, { name: 'line', pos: [0, -64] });
  const children = goesOn ? [loadingSign(48), line] : [line];
  notice = instantiate({ name: 'Opening', align: wholeScreen, children });
  stage.world.addChild(notice);
}

/** Without its host an Android app has neither a line nor a store. */
export function missHost(): void {
  say('No gameHost: docs/hosts.md says what Android needs', false);
}

/** Finds out which edition the page is, however long its server takes. False when there is no such edition. */
export async function chooseEdition(wanted?: number): Promise<boolean> {
  const slow = setTimeout(() => say('请稍候…'), EMPTY);
  while (!(await isToldSettings())) {
    clearTimeout(slow);
    say('网络连接异常，正在重试…');
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  clearTimeout(slow);
  settings.edition = wanted ?? settings.edition;
  const isThere = Object.hasOwn(settings.editions, settings.edition);
  if (isThere) notice?.destroy();
  else say(`没有编号为 ${settings.edition} 的版本`, false);
  return isThere;
}

async function isToldSettings(): Promise<boolean> {
  try {
    await loadSettings();
    return true;
  } catch (error) {
    console.warn(String(error));
    // Behind the page of an app there is no server that could have choices of its own.
    return pageAddress() === '';
  }
}
