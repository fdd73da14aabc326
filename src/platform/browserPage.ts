/** Longest text that the clipboard gets. */
const MOST = 9999;

/** Copies a text from within a click. Gives whether it worked. */
export function copyText(text: string): boolean {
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
 * Opens an app by its scheme. Only phones have it, and in a frame of its own a browser that doesn't know it
 * keeps the page.
 */
export function openApp(address: string): void {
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
 * A window that says `text` until it gets an address. Browsers allow it inside a touch only, and give null where
 * the user doesn't want any.
 */
export function openWindow(text: string): PageWindow | null {
  const page = globalThis.open?.('', '_blank');
  if (!page) return null;
  // What it will show is no part of the game, and must not reach it.
  page.opener = null;
  page.document.title = text;
  page.document.body.textContent = text;
  page.document.body.style.cssText =
    'margin:40vh 24px 0;font:20px sans-serif;text-align:center;color:#0c3f3a';
  return page;
}
