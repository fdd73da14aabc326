/*
 * Runs the scripts with wrong arguments, settings or Node versions, and checks that each ends with
 * exit code 1 and a single line on stderr that names the problem.
 */
import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';

/**
 * Loaded ahead of the script, this makes `process.versions` report Node 18.
 */
const olderNode =
  '--import "data:text/javascript,Object.defineProperty(process,`versions`,{value:{node:`18.20.8`}})"';
/**
 * Makes every attempt to listen fail with EACCES, a tick later so that the caller can already wait
 * for the event. From 65000 on, all 536 ports are tried in vain.
 */
const noPort =
  '--import "data:text/javascript,process.getBuiltinModule(`net`).Server.prototype.listen=function(){return(setImmediate(()=>this.emit(`error`,{code:`EACCES`})),this)}"';

test.each<[command: string, env: Record<string, string>, sentence: RegExp]>([
  ['start', { PORT: '99999' }, /^PORT .*"99999"/],
  ['start', { HOST: '192.0.2.1' }, /^HOST .*"192.0.2.1"/],
  ['start', { PORT: '65000', NODE_OPTIONS: noPort }, /^No port from 65000 /],
  ['start 8080', {}, /PORT=8080;? npm start/],
  ['test src/Game205', {}, /npx vitest run .*src\/Game205/],
  ['test', { CHROMIUM: '/nowhere' }, /^CHROMIUM .*\/nowhere/],
  ['bench drawing nothing', {}, /"nothing".*, drawing, /],
  ['start', { NODE_OPTIONS: olderNode }, /^This is Node 18/],
  ['test', { NODE_OPTIONS: olderNode }, /^This is Node 18/],
  ['bench', { NODE_OPTIONS: olderNode }, /^This is Node 18/],
])('npm run %s with %j ends in one sentence', (command, env, sentence) => {
  const [script, ...words] = command.split(' ');
  const options = { env: { ...process.env, ...env }, encoding: 'utf8', timeout: 20_000 } as const;
  const { status, stderr } = spawnSync('node', [`scripts/${script}.mjs`, ...words], options);
  expect(stderr).toMatch(sentence);
  // A run stopped by the timeout has the status null and fails here, too.
  expect([status, stderr.trim().split('\n').length]).toEqual([1, 1]);
});
