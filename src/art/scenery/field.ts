import type { NodeData } from '../../engine';
import type { Brush, Picture } from '../../engine/picture';
import { painted } from '../painted';

/** A scene is larger than the design size, because few screens have its shape. */
const width = 1600;
const height = 960;

/** The edges of the painted field, seen from the design's upper left corner. */
export const edge = { left: -160, top: -120, right: 1440, foot: 840 } as const;

/**
 * A background whose measures count from the upper left corner of the design's 1280 × 720. Only what a node shows of
 * it is painted. A node larger than the scene gets it larger.
 */
export function scene(name: string, draw: (c: Brush) => void) {
  const paint: Picture['paint'] = (c, w, h) => {
    const scale = Math.max(1, w / width, h / height);
    c.translate(w / 2, h / 2);
    c.scale(scale, scale);
    c.translate(-edge.left - width / 2, -edge.top - height / 2);
    draw(c);
  };
  return painted(name, [width, height], paint, { stretches: true });
}

export function fillField(c: Brush, paint: string | CanvasGradient, top: number = edge.top) {
  c.fillStyle = paint;
  c.fillRect(edge.left, top, width, edge.foot - top);
}

/** What stands behind everything else, as large as the screen. */
export const backdrop = (picture: Picture): NodeData => ({
  name: 'scenery',
  align: { left: 0, right: 0, top: 0, bottom: 0 },
  sprite: { picture },
});
