/*
 * Creates one store for hints, each a number list, shared by importers.
 */
import { createHintStore } from '../../cards/hints';

export const HintData = createHintStore<number[]>();
