import { fail } from './lib/fail.mjs';
import { installPackages } from './lib/install.mjs';
import { anotherPort, placeToServe } from './lib/place.mjs';

if (process.argv[2]) fail(`HOST and PORT say where to serve, as in ${anotherPort}.`);
const place = await placeToServe(process.env);
installPackages();
// Exits in the regular way, which removes the built pages.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, () => process.exit());
console.log('Building the pages, which takes some seconds …');
// Imported only now, because it needs the installed packages.
const { serve } = await import('./lib/serve.mjs');
const { addresses } = await serve({ ...place, watch: true }).catch((error) => {
  if (error.name !== 'SettingsError') throw error;
  fail(`public/${error.message}`);
});
for (const address of addresses) console.log(`\n  Game     ${address}\n  Gallery  ${address}gallery.html`);
console.log();
