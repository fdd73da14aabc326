import type { Plugin } from 'vite';

/** Empties a module of a package that only registers something for later, with all that it brings along. */
export const leaveOut = (id: RegExp): Plugin => ({
  name: 'leave-out',
  transform: { filter: { id }, handler: () => ({ code: '', map: null }) },
});
