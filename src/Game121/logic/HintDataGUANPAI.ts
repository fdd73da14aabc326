import { createHintStore } from '../../cards/hints';
import type { Combo } from '../../cards/landlord/combo';

export const HintData = createHintStore<Combo>();
