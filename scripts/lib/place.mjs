import { once } from 'node:events';
import { createServer } from 'node:net';
import { fail } from './fail.mjs';

const LAST_PORT = 65535;
const isWindows = process.platform === 'win32';
/** Tells the reader how to choose a port, on Windows in PowerShell. */
export const anotherPort = isWindows ? '$env:PORT=8080; npm start' : 'PORT=8080 npm start';

/** Where `npm start` serves. Ends the script when it can't do so there, which is known before anything is built. */
export async function placeToServe({ HOST, PORT }) {
  const host = HOST || '127.0.0.1';
  const port = Number(PORT || 5173);
  if (!Number.isInteger(port) || port < 0 || port > LAST_PORT)
    fail(`PORT is a number up to ${LAST_PORT}, not "${PORT}".`);
  await freePort(host, port);
  return { host, port };
}

/**
 * The first port from `port` on that is free. Used ones are passed over, and so are those that Windows keeps for itself,
 * often hundreds in a row. Ends the script when none is left.
 */
export async function freePort(host, port) {
  for (let next = port; next <= LAST_PORT; next++) {
    const problem = await problemAt(host, next);
    if (!problem && !(await isUsedElsewhere(next))) return next;
    if (problem === 'EACCES' && next < 1024 && !isWindows)
      fail(`Port ${next} is for administrators only: ${anotherPort} takes another one.`);
    if (problem && !['EACCES', 'EADDRINUSE'].includes(problem))
      fail(`HOST is an address of this machine, such as 0.0.0.0 for all of them, not "${host}".`);
  }
  fail(`No port from ${port} on is free: ${anotherPort} takes another one.`);
}

/** Whether somebody serves there on other addresses of this machine. Not every system objects to that by itself. */
const isUsedElsewhere = async (port) =>
  [await problemAt('0.0.0.0', port), await problemAt('::', port)].includes('EADDRINUSE');

/** Why the system lets nobody serve there, as the code of its error. */
async function problemAt(host, port) {
  const trial = createServer().listen(port, host);
  const problem = await once(trial, 'listening').then(
    () => undefined,
    ({ code }) => code,
  );
  trial.close();
  return problem;
}
