import { afterEach, expect, test, vi } from 'vitest';
import type { Brush } from '../../engine/picture';
import { Enamel } from './enamel';

afterEach(() => vi.unstubAllGlobals());

test("a path of the messenger's runtime, which is of no class of the page, is filled like any other", () => {
  vi.stubGlobal('Path2D', class {});
  const filled: unknown[] = [];
  const brush = { fill: (path: unknown) => void filled.push(path) } as unknown as Brush;
  const ring = { arc() {} } as unknown as Path2D;
  new Enamel(brush, 1).flat(ring, '#fff');
  expect(filled).toEqual([ring]);
});
