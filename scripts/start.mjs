import { installPackages } from './lib/install.mjs';

installPackages();
// Not before: it needs them.
const { serve } = await import('./lib/serve.mjs');
const { address } = await serve({ port: Number(process.env.PORT) || undefined, watch: true });
console.log(`\n  Game     ${address}\n  Gallery  ${address}gallery.html\n`);
// An orderly end, which clears up.
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit());
