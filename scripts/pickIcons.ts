import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Plugin } from 'vite';

interface IconSet {
  width: number;
  icons: Record<string, { body: string } | undefined>;
}

const require = createRequire(import.meta.url);

/**
 * Provides the module `moduleName` with the named icons of an icon package, as paths that a canvas can fill.
 * The other icons, thousands of them, are left out.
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
 * Adds the icons that a file names to that file, each as a module of its own, so that a page downloads only
 * the icons that it shows. `home` is the file that exports the table `icons`.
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

/** Returns a function that finds an icon's size and shapes by its name. */
function pictures(packageName: string) {
  const set: IconSet = JSON.parse(readFileSync(require.resolve(`${packageName}/icons.json`), 'utf8'));
  return (name: string) => {
    const icon = set.icons[name];
    if (!icon) throw new Error(`${packageName} has no icon "${name}"`);
    return { field: set.width, shapes: shapes(icon.body, set.width > 100 ? 1 : 2) };
  };
}

/** The fill colour and outline of each path in an SVG image. `digits` behind the point suffice for the outlines. */
function shapes(body: string, digits: number) {
  return [...body.matchAll(/<path[^>]*>/g)].map(([path]) => [
    /fill="([^"]*)"/.exec(path)?.[1] ?? 'currentColor',
    rounded(/ d="([^"]*)"/.exec(path)?.[1] ?? '', digits),
  ]);
}

/** Shortens the numbers of an outline. Two of them may follow each other without a blank: "1.25.5". */
const rounded = (outline: string, digits: number) =>
  outline.replace(/(\d*\.\d+)(?=(\.?))/g, (_, number, point) => {
    const short = String(Number(Number(number).toFixed(digits)));
    return point && !short.includes('.') ? `${short} ` : short;
  });
