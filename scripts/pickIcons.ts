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
    load: (source) => {
      if (source !== id) return undefined;
      const picture = pictures(packageName);
      return `export default ${JSON.stringify(Object.fromEntries(names.map((name) => [name, picture(name)])))}`;
    },
  };
}

const icon = 'virtual:icon/';

/**
 * Adds to every file the icons that it names, each a module of its own: what a page doesn't show it doesn't
 * download. `home` is the file that exports the table `icons`.
 */
export function bringIcons(home: string, packageName: string, names: readonly string[]): Plugin {
  const picture = pictures(packageName);
  const named = new RegExp(`'(${names.join('|')})'`, 'g');
  return {
    name: 'bring-icons',
    enforce: 'pre',
    resolveId: (source) => (source.startsWith(icon) ? `\0${source}` : undefined),
    load(source) {
      if (!source.startsWith(`\0${icon}`)) return undefined;
      const name = source.slice(icon.length + 1);
      return `import { icons } from '${home}';\nicons['${name}'] = ${JSON.stringify(picture(name))};`;
    },
    transform: {
      filter: { id: /\.ts$/, code: named },
      handler(code) {
        const found = new Set(Array.from(code.matchAll(named), ([, name]) => name));
        return { code: `${code}${[...found].map((name) => `import '${icon}${name}';`).join('')}`, map: null };
      },
    },
  };
}

/** Finds the field and shapes of an icon. */
function pictures(packageName: string) {
  const set: IconSet = JSON.parse(readFileSync(require.resolve(`${packageName}/icons.json`), 'utf8'));
  return (name: string) => {
    const icon = set.icons[name];
    if (!icon) throw new Error(`${packageName} has no icon "${name}"`);
    return { field: set.width, shapes: shapes(icon.body) };
  };
}

/** The fill colour and the outline of each path in an SVG body. */
function shapes(body: string) {
  return [...body.matchAll(/<path[^>]*>/g)].map(([path]) => [
    /fill="([^"]*)"/.exec(path)?.[1] ?? 'currentColor',
    / d="([^"]*)"/.exec(path)?.[1] ?? '',
  ]);
}
