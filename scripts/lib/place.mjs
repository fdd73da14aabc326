import { once } from 'node:events';
import { createServer } from 'node:net';
import { fail } from './fail.mjs';

const LAST_PORT = 65535;

/** Where `npm start` serves. Ends the script when it can't do so there, which is known before anything is built. */
export async function placeToServe({ HOST, PORT }) {
  const host = HOST || '127.0.0.1';
  const port = Number(PORT || 5173);
  if (!Number.isInteger(port) || port < 0 || port > LAST_PORT)
    fail(`PORT is a number up to ${LAST_PORT}, not "${PORT}".`);
  const trial = createServer().listen(port, host);
  await once(trial, 'listening').catch(({ code }) => {
    if (code === 'EACCES')
      fail(`Port ${port} is for administrators only: PORT=8080 npm start takes another one.`);
    // The next free port will do.
    if (code !== 'EADDRINUSE')
      fail(`HOST is an address of this machine, such as 0.0.0.0 for all of them, not "${host}".`);
  });
  trial.close();
  return { host, port };
}
