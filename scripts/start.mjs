import { installPackages } from './lib/install.mjs';

installPackages();
// Not before: it needs them.
const { serve } = await import('./lib/serve.mjs');
const { HOST, PORT } = process.env;
const { addresses } = await serve({ host: HOST || undefined, port: Number(PORT) || undefined, watch: true });
for (const address of addresses) console.log(`\n  Game     ${address}\n  Gallery  ${address}gallery.html`);
console.log();
// An orderly end, which clears up.
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit());
