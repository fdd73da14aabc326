/*
 * Passes a name, a size and colours to the shared puffer builder.
 */
import type { Creature } from '../../../art/arcade/creature';
import { cream, puffer } from './smallParts';

export const pufferfish: Creature = puffer('河豚鱼', 96, ['#4E8C99', '#8FBFBE', cream], '#DCEBDD', [
  '#F4C05A',
  '#8FBFBE',
]);
