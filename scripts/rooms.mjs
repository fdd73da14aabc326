// Checks which folders use which: each import in src/ and server/ has to be allowed by this table, or `npm
// run check` fails. Also finds classes with too long a chain of base classes.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path/posix';
import { pathToFileURL } from 'node:url';
import { root } from './lib/install.mjs';

const services = [
  'src/engine',
  'src/art',
  'src/platform',
  'src/base',
  'src/baseHeadImg',
  'src/android',
  'src/ios',
];
/** What scenes and tables share. A panel does not know the scene around it. */
const panels = ['src/Public', 'src/Public/panels', 'src/Lobby/rules'];
const screens = [...services, ...panels];
const rules = ['src/base', 'src/cards', 'src/mahjong'];
const tables = [
  'src/table',
  'src/cards/widgets',
  'src/cards/landlord/table',
  'src/cards/bombs/table',
  'src/mahjong/widgets',
  'src/mahjong/table',
];

/**
 * One row for each room, with the rooms that it may use. A folder without a row belongs to the room around
 * it.
 */
const rooms = {
  'src/main.ts': [...screens, 'src/engine/render', 'src/LogonScene'],
  'src/afterLogon.ts': ['src/base', 'src/engine', 'src/Lobby'],
  'src/engine': [],
  'src/engine/render': ['src/engine', 'pixi.js'],
  'src/art': ['src/engine'],
  'src/platform': ['src/engine'],
  'src/base': services,
  'src/baseHeadImg': services,
  'src/android': ['src/engine', 'src/platform'],
  'src/ios': ['src/engine', 'src/platform'],
  ...Object.fromEntries(panels.map((panel) => [panel, screens])),
  'src/LogonScene': screens,
  'src/Lobby': screens,
  'src/table': screens,
  'src/cards': ['src/base'],
  'src/cards/widgets': [...screens, 'src/table', 'src/cards'],
  'src/cards/landlord/table': [...screens, 'src/table', 'src/cards', 'src/cards/widgets'],
  'src/cards/bombs/table': [...screens, 'src/table', 'src/cards', 'src/cards/widgets'],
  'src/mahjong': ['src/base'],
  'src/mahjong/widgets': [...screens, 'src/table', 'src/mahjong'],
  'src/mahjong/table': [...screens, 'src/table', 'src/mahjong', 'src/mahjong/widgets'],
  'src/Game*': [...screens, ...rules, ...tables, 'src/Game*/common', 'src/Game*/logic'],
  'src/Game*/common': rules,
  'src/Game*/logic': rules,
  server: [...rules, 'src/Game*/common', 'src/Game*/logic'],
  'pixi.js': [],
};

const anyGame = (path) => path.replace(/^src\/Game\w+/, 'src/Game*');
const roomOf = (path) =>
  Object.keys(rooms)
    .filter((room) => `${anyGame(path)}/`.startsWith(`${room}/`))
    .sort((a, b) => b.length - a.length)[0];
const gameOf = (path) => /^src\/Game\w+/.exec(path)?.[0];
const isHelper = (path) => /\/testing(\/|\.ts$|$)/.test(path);

/** Why an import is not allowed; undefined if it is. Tests may import everything. */
export function objection(file, used) {
  if (file.endsWith('.test.ts') || isHelper(file)) return;
  if (isHelper(used)) return 'is for tests alone';
  const from = roomOf(file);
  const to = roomOf(used);
  if (!from) return 'asks for a row of its folder in scripts/rooms.mjs';
  if (to && to !== from && !rooms[from].includes(to)) return `is closed to ${from} (scripts/rooms.mjs)`;
  if (gameOf(file) && gameOf(used) && gameOf(file) !== gameOf(used)) return 'belongs to another game';
}

const sources = () =>
  ['src', 'server']
    .flatMap((top) =>
      readdirSync(root + top, { recursive: true }).map((file) => join(top, file.replaceAll('\\', '/'))),
    )
    .filter((file) => file.endsWith('.ts'))
    .map((file) => [file, readFileSync(root + file, 'utf8')]);

/** All imports that the table does not allow, one line each. */
export function objections() {
  return sources().flatMap(([file, text]) =>
    [...text.matchAll(/(?:\bfrom|^import|\bimport\() ?'([^']+)'/gm)]
      .map(([, name]) => (name.startsWith('.') ? join(file, '..', name) : name))
      .map((used) => ({ used, why: objection(file, used) }))
      .filter(({ why }) => why)
      .map(({ used, why }) => `${file}: ${used} ${why}`),
  );
}

/**
 * The most base classes that a class may have: a reader has to know them all. Instead of another layer, a
 * class gets parts.
 */
const HIGHEST = 9;

/** All classes with too many base classes, one line each. */
export function towers(files = sources()) {
  const classes = files.flatMap(([file, text]) =>
    [...text.matchAll(/\bclass (\w+)(?:<.*>)? extends (\w+)/g)].map(([, name, base]) => ({
      file,
      name,
      base,
      text,
    })),
  );
  /**
   * The base class. Several games have a class of the same name; it is the one in the same file, or the
   * imported one.
   */
  const baseOf = ({ file, base, text }) => {
    const from = new RegExp(`\\b${base}\\b[^;]* from '([^']+)'`).exec(text)?.[1];
    const home = from ? `${join(file, '..', from)}.ts` : file;
    const named = classes.filter(({ name }) => name === base);
    return named.find((one) => one.file === home) ?? (named.length === 1 ? named[0] : undefined);
  };
  const chain = (one) => (one ? [one.name, ...(baseOf(one) ? chain(baseOf(one)) : [one.base])] : []);
  return classes
    .map((one) => ({ file: one.file, names: chain(one) }))
    .filter(({ names }) => names.length - 1 > HIGHEST)
    .map(({ file, names }) => `${file}: ${names.join(' < ')} stands on ${names.length - 1} classes`);
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const lines = [...objections(), ...towers()];
  for (const line of lines) console.error(line);
  process.exitCode = lines.length ? 1 : 0;
}
