import type { Plugin } from 'vite';

/** Stands for all that such a module exports: functions, classes, and what they register. */
const nothing = 'Object.assign(function () {}, { extension: { type: [] }, from() {} })';

/** Empties modules of packages, with all that they bring along. Each is named by the end of its path. */
export const leaveOut = (modules: string[]): Plugin => ({
  name: 'leave-out',
  transform: {
    filter: { id: new RegExp(`/(${modules.join('|')})\\.mjs$`) },
    handler(code) {
      const exported = Array.from(code.matchAll(/export ?\{([^}]*)\}/g), ([, names]) => names.split(','));
      const names = exported.flat().map((name) => `nothing as ${name.split(' as ').pop()}`);
      return { code: `const nothing = ${nothing}; export { ${names} };`, map: null };
    },
  },
});
