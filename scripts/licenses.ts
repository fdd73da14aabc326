import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

/**
 * Adds the licences of the icon sets to `file`, in which Vite writes those of the bundled packages. It doesn't see the
 * icons, which come as modules of our own, and their packages hold no licence text.
 */
export const iconLicenses = (file: string): Plugin => ({
  name: 'icon-licenses',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const licenses = bundle[file];
      if (licenses?.type !== 'asset') throw new Error(`${file} is missing`);
      licenses.source += readFileSync(new URL('./iconLicenses.md', import.meta.url), 'utf8');
    },
  },
});
