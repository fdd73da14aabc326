import { createHintStore } from '../../cards/hints';

/** The plays that the hint button of this table goes through. */
export const HintData = createHintStore<number[]>();
