// Runs the measurements in bench/, or only those whose file name contains the given word.
import { readdirSync } from 'node:fs';
import { installPackages, root } from './lib/install.mjs';

installPackages();
const { createServer } = await import('vite');
const wanted = process.argv[2] ?? '';
const files = readdirSync(`${root}bench`).filter(
  (file) => file.endsWith('.bench.ts') && file.includes(wanted),
);
const vite = await createServer({
  root,
  logLevel: 'error',
  server: { middlewareMode: true, hmr: false, ws: false, watch: null },
});
let broken = 0;
for (const file of files) {
  const { name, run } = (await vite.ssrLoadModule(`/bench/${file}`)).default;
  console.log(`\n${name}`);
  for (const { label, ms, limit = Infinity, unit = 'ms' } of await run()) {
    const held = ms <= limit;
    if (!held) broken++;
    const bound = limit === Infinity ? '' : `at most ${limit.toFixed(3)}${held ? '' : '   BROKEN'}`;
    console.log(`  ${label.padEnd(56)}${ms.toFixed(3).padStart(9)} ${unit}   ${bound}`);
  }
}
await vite.close();
console.log(broken ? `\n${broken} limits are broken` : '\nAll limits hold');
process.exit(broken ? 1 : 0);
