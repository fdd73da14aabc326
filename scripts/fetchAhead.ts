import type { Plugin, Rolldown } from 'vite';

/**
 * Lists the files of a scene in the page, inside `<template id="ahead">`. They are fetched when the page puts the
 * template's content into its head, and run only when the scene is loaded.
 */
export function fetchAhead(scene: string): Plugin {
  let base = '/';
  return {
    name: 'fetch-ahead',
    configResolved(config) {
      base = config.base;
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const files = filesOf(scene, bundle).filter((file) => !html.includes(file));
        const children = files.map((file) => ({
          tag: 'link',
          attrs: { rel: 'modulepreload', crossorigin: true, href: `${base}${file}` },
        }));
        return [{ tag: 'template', attrs: { id: 'ahead' }, children, injectTo: 'head' }];
      },
    },
  };
}

/** The file that holds the module, and all files that it imports at once. */
function filesOf(module: string, bundle: Rolldown.OutputBundle) {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
  const first = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith(module));
  const found = new Set(first ? [first.fileName] : []);
  for (const name of found)
    for (const next of chunks.find(({ fileName }) => fileName === name)?.imports ?? []) found.add(next);
  return [...found];
}
