/*
 * Configures the shared puffer builder with a name and golden and coral colours.
 */
import type { Creature } from '../../../art/arcade/creature';
import { puffer } from './smallParts';

export const goldPuffer: Creature = puffer(
  '金河豚鱼',
  112,
  ['#E08E12', '#FFC93F', '#FFF0B8'],
  '#E0634A',
  ['#E0634A', '#FFB13B'],
  '#FFF3CF',
);
