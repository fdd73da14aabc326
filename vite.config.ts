import { defineConfig } from 'vitest/config';
import { pickIcons } from './scripts/pickIcons.ts';
import { faceNames, iconNames } from './src/art/iconNames.ts';

export default defineConfig({
  plugins: [
    pickIcons('virtual:icons', '@iconify-json/ph', iconNames),
    pickIcons('virtual:faces', '@iconify-json/fluent-emoji-flat', faceNames),
  ],
  build: { target: 'es2022', rollupOptions: { input: { index: 'index.html', gallery: 'gallery.html' } } },
  test: {
    include: ['src/**/*.test.ts', 'server/**/*.test.ts', 'tests/play/**/*.test.ts'],
    environment: 'node',
  },
});
