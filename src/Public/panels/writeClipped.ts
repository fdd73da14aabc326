import type { Label } from '../../engine';

/**
 * Writes a text, cut off with "…" after `most` units. The label is as wide as the text, so that the next one
 * in a row follows it.
 */
export function writeClipped(label: Label, text: string, most: number) {
  label.set({ text, overflow: 'none' });
  if (label.node.width <= most) return;
  label.node.width = most;
  label.set({ overflow: 'clip', align: 'left' });
}
