import { createHintStore } from '../../cards/hints';

/** The hints of this table. */
export const HintData = createHintStore<number[]>();
