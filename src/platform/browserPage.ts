import { isPhone } from '../engine/isPhone';

/** Longest text that the clipboard gets. */
const MOST = 9999;

/** Copies a text; works only inside a click. Returns whether it did. */
export function copyText(text: string) {
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true;
  field.style.cssText = 'position:fixed;opacity:0';
  document.body.append(field);
  field.select();
  field.setSelectionRange(0, MOST);
  const copied = document.execCommand('copy');
  field.remove();
  return copied;
}

/**
 * Opens an app by its scheme, on phones only. It does so in a frame, so that the page stays when the browser
 * does not know the scheme.
 */
export function openApp(address: string) {
  if (!/Android|iPhone|iPad/i.test(navigator.userAgent)) return;
  const frame = document.createElement('iframe');
  frame.hidden = true;
  frame.src = address;
  document.body.append(frame);
  setTimeout(() => frame.remove(), 2000);
}

/** A second window of the browser. */
export interface PageWindow {
  readonly closed: boolean;
  readonly location: { href: string };
  close(): void;
}

/**
 * Opens a window that shows `text` until it gets an address. Works only inside a touch; null when the browser blocks it,
 * or gives this page itself. On phones always null: an app's own browser may have this page alone, and lose the game.
 */
export function openWindow(text: string): PageWindow | null {
  const page = isPhone() ? null : globalThis.open?.('', '_blank');
  if (!page || page === globalThis.window) return null;
  // The window will show a foreign page, which must not reach the game.
  page.opener = null;
  page.document.title = text;
  page.document.body.textContent = text;
  page.document.body.style.cssText =
    'margin:40vh 24px 0;font:20px sans-serif;text-align:center;color:#0c3f3a';
  return page;
}

/**
 * Shows a foreign page in a window of its own. Where there is none, this page goes there itself, and the way back leads
 * into the game. `leave` is told how to go on before that can happen.
 */
export function openPage(address: string, leave = (goOn: () => void) => goOn()) {
  const opensWindow = () => {
    const page = globalThis.open(address, '_blank');
    if (page) page.opener = null;
    return Boolean(page);
  };
  const goThere = () => {
    location.href = address;
  };
  // On phones the attempt itself may take this page there.
  if (isPhone()) leave(() => opensWindow() || goThere());
  else if (!opensWindow()) leave(goThere);
}

/** Has the files come that the page lists as wanted next. The line is idle while a player logs on. */
export function fetchAhead() {
  const list = globalThis.document?.querySelector<HTMLTemplateElement>('template#ahead');
  if (list) document.head.append(list.content);
}

/** Asks the server for all files of the client that the page has had, and has the browser keep these. */
export function renewFiles() {
  const files = document.querySelectorAll<HTMLScriptElement & HTMLLinkElement>('[crossorigin]');
  // biome-ignore lint/style/noRestrictedGlobals: the mini game has no such files
  return Promise.allSettled(Array.from(files, ({ src, href }) => fetch(src || href, { cache: 'reload' })));
}

/** Ends the ring that turns on the page until something is drawn. */
export function hideRing() {
  const ring = globalThis.document?.querySelector<HTMLElement>('body > i');
  if (ring) ring.hidden = true;
}
