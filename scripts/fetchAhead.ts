import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

/**
 * Has the browser fetch files before a module asks for them. Those of `now` come with the page. Those of `later` stand
 * in `<template id="ahead">`, and are fetched when the page puts its content into the head. All of them run only when
 * they are imported.
 */
export function fetchAhead({ now, later }: { now: string; later: readonly string[] }): Plugin {
  let base = '/';
  const links = (files: readonly string[]): HtmlTagDescriptor[] =>
    files.map((file) => ({
      tag: 'link',
      attrs: { rel: 'modulepreload', crossorigin: true, href: `${base}${file}` },
      injectTo: 'head',
    }));
  return {
    name: 'fetch-ahead',
    configResolved(config) {
      base = config.base;
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const first = filesOf(now, bundle).filter((file) => !html.includes(file));
        const all = new Set(later.flatMap((module) => filesOf(module, bundle)));
        const rest = [...all].filter((file) => !html.includes(file) && !first.includes(file));
        const template = { tag: 'template', attrs: { id: 'ahead' }, children: links(rest) };
        return [...links(first), { ...template, injectTo: 'head' }];
      },
    },
  };
}

/** The file that holds the module, and all files that it imports at once. */
function filesOf(module: string, bundle: Rolldown.OutputBundle) {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
  const first = chunks.find(({ moduleIds }) => moduleIds.some((id) => id.endsWith(module)));
  const found = new Set(first ? [first.fileName] : []);
  for (const name of found)
    for (const next of chunks.find(({ fileName }) => fileName === name)?.imports ?? []) found.add(next);
  return [...found];
}
