import type { Label } from '../../engine';

/** Space around the text of a bubble. */
const MARGIN = { width: 15, height: 10 };

/** Breaks the label's text at a width, and returns the size for its background. */
export function getLableRealSize(label: Label, most: number) {
  label.set({ overflow: 'none' });
  const width = Math.min(label.node.width, most);
  label.set({ overflow: 'wrap' });
  label.node.width = width + 1;
  return { width: width + MARGIN.width, height: label.node.height + MARGIN.height };
}
