import { rm } from 'node:fs/promises';
import { join } from 'node:path';

/** So many old builds of a page stay at most: more than a developer opens while somebody else plays on. */
const STAY = 30;

/**
 * Removes the files of old builds. An open page loads modules only when it needs them, and always those of its own
 * build. So the last builds stay from which somebody has opened the page; the others go with the next one.
 */
export function oldBuilds(folder) {
  /** Those of all pages, the newest first. */
  let builds = [];
  return {
    /** Whoever opens a page asks for its files. */
    noteAsked(address) {
      const file = address.split('?', 1)[0].slice(1) || 'index.html';
      const build = builds.find(({ files }) => files.has(file));
      if (build) build.isOpened = true;
    },
    pluginFor: (page) => ({
      name: 'old-builds',
      async writeBundle(_, bundle) {
        const opened = builds.filter((build) => build.page === page && build.isOpened).slice(0, STAY);
        const stays = (build) => build.page !== page || opened.includes(build);
        const gone = builds.filter((build) => !stays(build)).flatMap(({ files }) => [...files]);
        builds = [{ page, files: new Set(Object.keys(bundle)) }, ...builds.filter(stays)];
        const unused = gone.filter((file) => !builds.some(({ files }) => files.has(file)));
        // What a virus scanner holds on Windows goes when the server ends.
        await Promise.allSettled(unused.map((file) => rm(join(folder, file))));
      },
    }),
  };
}
