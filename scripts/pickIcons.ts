import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Plugin } from 'vite';

interface IconSet {
  width: number;
  icons: Record<string, { body: string } | undefined>;
}

const require = createRequire(import.meta.url);

/**
 * Gives the page `moduleName`: the named icons out of an icon package, each as
 * the paths that a canvas can fill. The packages hold thousands; none else is shipped.
 */
export function pickIcons(moduleName: string, packageName: string, names: readonly string[]): Plugin {
  const id = `\0${moduleName}`;
  return {
    name: `pick-icons:${moduleName}`,
    resolveId: (source) => (source === moduleName ? id : undefined),
    load: (source) => (source === id ? moduleText(packageName, names) : undefined),
  };
}

function moduleText(packageName: string, names: readonly string[]) {
  const set: IconSet = JSON.parse(readFileSync(require.resolve(`${packageName}/icons.json`), 'utf8'));
  const picked = names.map((name) => {
    const icon = set.icons[name];
    if (!icon) throw new Error(`${packageName} has no icon "${name}"`);
    return [name, { field: set.width, shapes: shapes(icon.body) }];
  });
  return `export default ${JSON.stringify(Object.fromEntries(picked))}`;
}

/** The fill colour and the outline of each path in an SVG body. */
function shapes(body: string) {
  return [...body.matchAll(/<path[^>]*>/g)].map(([path]) => [
    /fill="([^"]*)"/.exec(path)?.[1] ?? 'currentColor',
    / d="([^"]*)"/.exec(path)?.[1] ?? '',
  ]);
}
