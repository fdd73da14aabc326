import { installPackages } from './lib/install.mjs';

installPackages();
// Imported only now, because it needs the installed packages.
const { serve } = await import('./lib/serve.mjs');
const { HOST, PORT } = process.env;
const { addresses } = await serve({ host: HOST || undefined, port: Number(PORT) || undefined, watch: true });
for (const address of addresses) console.log(`\n  Game     ${address}\n  Gallery  ${address}gallery.html`);
console.log();
// Exits in the regular way, which removes the built pages.
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit());
