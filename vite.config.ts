import { defineConfig } from 'vitest/config';

export default defineConfig({
  build: { target: 'es2022', rollupOptions: { input: { index: 'index.html', gallery: 'gallery.html' } } },
  test: {
    include: ['src/**/*.test.ts', 'server/**/*.test.ts', 'tests/play/**/*.test.ts'],
    environment: 'node',
  },
});
