import type { NodeData } from '../../engine';
import type { Brush, Picture } from '../../engine/picture';
import { painted } from '../painted';

/** A scene is larger than the design size, because few screens have its shape. */
const width = 1600;
const height = 960;

/** The edges of the painted field, seen from the design's upper left corner. */
export const edge = { left: -160, top: -120, right: 1440, foot: 840 } as const;

/** A background whose measures count from the upper left corner of the design's 1280 × 720. */
export function scene(name: string, draw: (c: Brush) => void): Picture {
  return painted(name, [width, height], (c) => {
    c.translate(-edge.left, -edge.top);
    draw(c);
  });
}

export function fillField(c: Brush, paint: string | CanvasGradient, top: number = edge.top) {
  c.fillStyle = paint;
  c.fillRect(edge.left, top, width, edge.foot - top);
}

/** What stands behind everything else. On the widest and the narrowest windows it grows. */
export const backdrop = (picture: Picture): NodeData => ({
  name: 'scenery',
  align: { covers: true },
  sprite: { picture },
});
