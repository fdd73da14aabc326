/**
 * Maps points and boxes between a node's own space and the spaces around it. A matrix made by
 * `place` is chained with its parent's through `combine`; `apply` then leads outwards and
 * `applyInverse` back inwards, where `contains` can test against an unturned box. The functions
 * keep no state and return new objects.
 */
export interface Point {
  x: number;
  y: number;
}

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** x' = a·x + c·y + tx, y' = b·x + d·y + ty */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/**
 * Scales first, then turns from the x axis towards the y axis, then shifts. With 90 degrees and
 * scaleX 2, the point (1, 0) lands at (x, y + 2).
 */
export function place(x: number, y: number, degrees: number, scaleX: number, scaleY: number): Matrix {
  const turn = (degrees * Math.PI) / 180;
  const cos = degrees ? Math.cos(turn) : 1;
  const sin = degrees ? Math.sin(turn) : 0;
  return { a: cos * scaleX, b: sin * scaleX, c: -sin * scaleY, d: cos * scaleY, tx: x, ty: y };
}

/** First `inner`, then `outer`. */
export function combine(outer: Matrix, inner: Matrix): Matrix {
  return {
    a: outer.a * inner.a + outer.c * inner.b,
    b: outer.b * inner.a + outer.d * inner.b,
    c: outer.a * inner.c + outer.c * inner.d,
    d: outer.b * inner.c + outer.d * inner.d,
    tx: outer.a * inner.tx + outer.c * inner.ty + outer.tx,
    ty: outer.b * inner.tx + outer.d * inner.ty + outer.ty,
  };
}

export function apply(m: Matrix, x: number, y: number): Point {
  return { x: m.a * x + m.c * y + m.tx, y: m.b * x + m.d * y + m.ty };
}

/** The way back; a matrix squeezed to nothing sends every point to a place that no box contains. */
export function applyInverse(m: Matrix, x: number, y: number): Point {
  const size = m.a * m.d - m.b * m.c;
  if (size === 0) return { x: Number.NaN, y: Number.NaN };
  const dx = x - m.tx;
  const dy = y - m.ty;
  return { x: (m.d * dx - m.c * dy) / size, y: (m.a * dy - m.b * dx) / size };
}

/**
 * The upright box around all four mapped corners, since a turn or a negative scale can make any of
 * them the outermost. A 2 by 1 box at the origin, turned by 90 degrees, gives x -1, width 1 and
 * height 2.
 */
export function boundsOf(m: Matrix, box: Rect): Rect {
  const right = box.x + box.width;
  const top = box.y + box.height;
  const corners = [
    apply(m, box.x, box.y),
    apply(m, right, box.y),
    apply(m, box.x, top),
    apply(m, right, top),
  ];
  const xs = corners.map((p) => p.x);
  const ys = corners.map((p) => p.y);
  const x = Math.min(...xs);
  const y = Math.min(...ys);
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

/**
 * Edges belong to the box. NaN fails every comparison, so such a point is outside.
 */
export function contains(box: Rect, p: Point) {
  return p.x >= box.x && p.x <= box.x + box.width && p.y >= box.y && p.y <= box.y + box.height;
}
