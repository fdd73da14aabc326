import { defineConfig } from 'vitest/config';
import { fetchAhead } from './scripts/fetchAhead.ts';
import { leaveOut } from './scripts/leaveOut.ts';
import { iconLicenses } from './scripts/licenses.ts';
import { bringIcons, pickIcons } from './scripts/pickIcons.ts';
import { faceNames } from './src/art/faceNames.ts';
import { iconNames } from './src/art/iconNames.ts';

/** What the renderer could do, and never has to do here. */
const unused = [
  // All pictures are painted, and nobody asks for them back.
  'spritesheet/init',
  'VideoSource',
  'glUpload(Compressed|Cube)TextureResource',
  '(Extract|GenerateTexture|(Renderable|Texture)GC|Hello)System',
  // Tints are numbers, not words.
  'colord/index',
  'colord/plugins/names',
  // Masks are rectangles.
  'AlphaMask(Pipe)?',
  'Gl(Graphics|Mesh)Adaptor',
  // Graphics cards are spoken to by WebGL alone, in functions that are not written at run time.
  'GpuProgram',
  '.*UboSystem',
  'ParticleBuffer',
  'generate(Particle|Ubo)\\w*Polyfill',
  'GenerateShaderSyncCode',
  'generateUniformsSync',
];

/** Lies beside the page. Players don't download it. */
const licenses = 'licenses.txt';

export default defineConfig({
  // Players may find the page in any folder of a server.
  base: './',
  plugins: [
    bringIcons('/src/art/icons.ts', '@iconify-json/ph', iconNames),
    pickIcons('virtual:faces', '@iconify-json/fluent-emoji-flat', faceNames),
    leaveOut(unused),
    iconLicenses(licenses),
    fetchAhead({
      now: '/engine/render/startEngine.ts',
      // The lobby, and what all tables share.
      later: ['/Lobby/LobbyScene.prefab.ts', '/table/TableScene.ts'],
    }),
  ],
  build: { target: ['es2022', 'safari15'], license: { fileName: licenses } },
  optimizeDeps: { entries: ['index.html', 'gallery.html'], include: ['pixi.js', 'pixi.js/graphics'] },
  test: {
    // They come up faster than processes.
    pool: 'threads',
    // These only end what hangs: no test waits for them, and a busy machine needs its time.
    testTimeout: 600_000,
    hookTimeout: 600_000,
    projects: [
      {
        extends: true,
        test: {
          name: 'rules',
          include: [
            'scripts/*.test.ts',
            'src/**/*.test.ts',
            'server/**/*.test.ts',
            'tests/play/**/*.test.ts',
          ],
          environment: 'node',
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: 'tests/browser/server.ts',
          // After the others: pages that wait for a busy machine run out of time.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
