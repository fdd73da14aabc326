import type { Label } from '../../engine';

/** A text as long as it is, or as long as there is room: then it ends in "…". What follows it in a row moves up. */
export function writeClipped(label: Label, text: string, most: number): void {
  label.set({ text, overflow: 'none' });
  if (label.node.width <= most) return;
  label.node.width = most;
  label.set({ overflow: 'clip', align: 'left' });
}
