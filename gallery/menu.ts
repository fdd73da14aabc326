/*
 * Builds the menu page: links to the entries beside a frame, and buttons that change the frame's
 * size. A link loads the same page with `entry` set into the frame, so the menu itself stays open.
 */
import type { Entry } from './entries';

const sizes = ['1280 × 720', '844 × 390', '1024 × 768'];

/** Shows the list of all entries, and the chosen one in a frame with the size of a phone. */
export function showMenu(entries: Entry[]) {
  document.body.innerHTML = `
    <style>
      body { display: grid; grid-template-columns: 240px 1fr; font: 15px sans-serif; color: #fff6dc }
      nav { overflow: auto; padding: 12px; background: #082c29 }
      a, button { display: block; padding: 6px 8px; border-radius: 6px; color: inherit; text-decoration: none }
      a:hover, a[aria-current] { background: #196a59 }
      button { display: inline-block; margin: 0 4px 8px 0; border: 0; background: #125347; font: inherit }
      main { overflow: auto; padding: 12px }
      iframe { border: 0; background: #0a2e2a }
    </style>
    <nav><p></p></nav>
    <main><iframe name="entry" title="entry"></iframe></main>`;
  const nav = document.querySelector('nav')!;
  const frame = document.querySelector('iframe')!;
  // '844 × 390' gives width '844' and height '390'. The separator must match the one in `sizes`,
  // spaces included.
  const resize = (size: string) => ([frame.width, frame.height] = size.split(' × ') as [string, string]);
  for (const size of sizes) {
    const button = Object.assign(document.createElement('button'), {
      textContent: size,
      onclick: () => resize(size),
    });
    // The buttons go into the paragraph, so they stay above the links, which are appended to `nav`
    // itself.
    nav.firstElementChild!.append(button);
  }
  for (const { name } of entries) {
    const link = document.createElement('a');
    link.textContent = name;
    // Must equal the frame's name, or the entry opens outside it.
    link.target = 'entry';
    link.href = `?entry=${encodeURIComponent(name)}`;
    link.onclick = () => {
      nav.querySelector('[aria-current]')?.removeAttribute('aria-current');
      link.setAttribute('aria-current', 'true');
    };
    nav.append(link);
  }
  resize(sizes[0]);
  // Opens the first entry at the start; without entries nothing is clicked.
  nav.querySelector('a')?.click();
}
