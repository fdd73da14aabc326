import { installPackages } from './lib/install.mjs';
import { serve } from './lib/serve.mjs';

installPackages();
const { address } = await serve({ port: Number(process.env.PORT) || undefined });
console.log(`\n  Game     ${address}\n  Gallery  ${address}gallery.html\n`);
