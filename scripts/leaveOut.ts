import type { Plugin } from 'vite';

/** Empties modules of packages that only register something for later, with all that they bring along. */
export const leaveOut = (id: RegExp): Plugin => ({
  name: 'leave-out',
  transform: { filter: { id }, handler: () => ({ code: 'export default () => {};', map: null }) },
});
