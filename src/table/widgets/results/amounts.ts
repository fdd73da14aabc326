/*
 * Writes a signed, coloured amount into a label and shows it.
 */
import { numeric } from '../../../art';
import { points, textOn } from '../../../art/colours';
import type { Label } from '../../../engine';
import { signed } from './bill';

/** Shows a player's gain or loss on paper. */
export function showAmount(label: Label, amount: number) {
  label.text = signed(amount);
  // Zero reads +0, yet takes the hint colour, not the gain's.
  label.color = numeric(amount === 0 ? textOn.paperHint : points.paper[amount < 0 ? 'loss' : 'gain']);
  label.node.active = true;
}
