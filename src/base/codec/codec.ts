/** Turns records into bytes at a position of a view, and back. */
export { sizeof, TGet, TSet, type WireRecord } from './nested';
export { readBuffer } from './read';
export { writeBuffer } from './write';
