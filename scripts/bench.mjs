// Runs the measurements in bench/, or only those whose name contains one of the given words.
import { readdirSync } from 'node:fs';
import { fail } from './lib/fail.mjs';
import { installPackages, root } from './lib/install.mjs';

const END = '.bench.ts';
const all = readdirSync(`${root}bench`)
  .filter((file) => file.endsWith(END))
  .map((file) => file.slice(0, -END.length));
const words = process.argv.slice(2);
/**
 * One word that fits no name stops the whole run, even if others fit, and does so before anything
 * is installed.
 */
const unknown = words.find((word) => !all.some((name) => name.includes(word)));
if (unknown) fail(`There is no measurement "${unknown}", only ${all.join(', ')}.`);
installPackages();
/**
 * Imported only here, because a static import would be resolved before `installPackages` has run,
 * and fail without packages.
 */
const { createServer } = await import('vite');
const vite = await createServer({
  root,
  logLevel: 'error',
  server: { middlewareMode: true, hmr: false, ws: false, watch: null },
});
let broken = 0;
for (const file of all) {
  // One fitting word is enough; without words every measurement runs.
  if (words.length > 0 && !words.some((word) => file.includes(word))) continue;
  const { name, run } = (await vite.ssrLoadModule(`/bench/${file}${END}`)).default;
  console.log(`\n${name}`);
  for (const { label, ms, limit = Infinity, unit = 'ms' } of await run()) {
    // A result equal to its limit still holds, and one without a limit can't break it.
    const held = ms <= limit;
    if (!held) broken++;
    const bound = limit === Infinity ? '' : `at most ${limit.toFixed(3)}${held ? '' : '   BROKEN'}`;
    console.log(`  ${label.padEnd(56)}${ms.toFixed(3).padStart(9)} ${unit}   ${bound}`);
  }
}
await vite.close();
console.log(broken ? `\n${broken} limits are broken` : '\nAll limits hold');
// The exit code is 1 however many limits are broken, so that a calling script notices.
process.exit(broken ? 1 : 0);
