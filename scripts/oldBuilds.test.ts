/*
 * Plays through a series of builds in a temporary folder and checks after them which files
 * `oldBuilds` has kept.
 */
import { mkdtemp, readdir, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { oldBuilds } from './lib/oldBuilds.mjs';

test('of old builds the last 30 stay from which somebody has opened the page', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'builds-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  const builds = oldBuilds(folder);
  // Does what a bundler would: writes the files, then reports them together with the page itself,
  // which never reaches the disk.
  const build = async (page: string, ...files: string[]) => {
    for (const file of files) await writeFile(join(folder, file), '');
    await builds
      .pluginFor(page)
      .writeBundle({}, Object.fromEntries([page, ...files].map((file) => [file, {}])));
    return (await readdir(folder)).sort();
  };
  await build('gallery.html', 'gallery', 'both');
  await build('index.html', 'a', 'both');
  // Nobody opened the build with `a`, so that goes, while `both` still belongs to the gallery's
  // build.
  expect(await build('index.html', 'b')).toEqual(['b', 'both', 'gallery']);
  // The address without its query stands for `index.html`, whose newest build is `b`.
  builds.noteAsked('/?try-edition=298');
  await build('index.html', 'c');
  expect(await build('index.html', 'd')).toEqual(['b', 'both', 'd', 'gallery']);
  // After the last round 30 opened builds are kept: `b`, `d` and `later0` to `later27`. Opening
  // `later28` makes 31, and `b` drops out.
  for (let i = 0; i < 29; i++) {
    builds.noteAsked('/index.html');
    expect(await build('index.html', `later${i}`)).toContain('b');
  }
  builds.noteAsked('/');
  expect(await build('index.html', 'e')).not.toContain('b');
});
