import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { chromiumPath } from '../../scripts/lib/chromium.mjs';
import { serve } from '../../scripts/lib/serve.mjs';

declare module 'vitest' {
  interface ProvidedContext {
    address: string;
    browser: string;
  }
}

/** Starts the browser and the server of `npm start`, which all browser tests share. */
export default async function open({ provide }: TestProject) {
  const server = await serve({ port: 0, quiet: true });
  // Pages that may use the microphone hear a beep each second.
  const args = ['--use-fake-device-for-media-stream'];
  const browser = await chromium.launchServer({ executablePath: chromiumPath(), args });
  provide('address', server.address);
  provide('browser', browser.wsEndpoint());
  return async () => {
    await browser.close();
    await server.close();
  };
}
