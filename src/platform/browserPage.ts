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
