import type { WireRecord } from '../../../src/base/record';

/** The records of the bodies that the server has made. */
export const layouts = new WeakMap<Uint8Array, WireRecord>();
