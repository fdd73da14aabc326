import type { Reader, Concern as SceneConcern } from '../base/frame/Concern';
import type { WireRecord } from '../base/record';
import { type RecordType, readBody } from '../base/socket/bodies';

/** One thing that a table can do, with all that reaches it. The functions that it names are called on the part. */
export interface Concern extends SceneConcern {
  /** Messages of the game itself, by sub id. */
  readonly plays?: SceneConcern['reads'];
  /** The scene's nodes are there. */
  load?(): void;
  /** The scene has taken its place in the room. */
  enter?(): void;
  /** The scene goes. */
  leave?(): void;
  /** The player may do other things than before: shows the buttons for them. */
  refresh?(): void;
  /** The table is cleared for a new hand. */
  clear?(): void;
}

/**
 * Reads a record and hands it on. A body that is too short to be this message changes nothing; one that ends in a
 * text may travel short: `least` is what must be there.
 */
export const reader =
  <R extends WireRecord>(type: RecordType<R>, use: (record: R) => void, least?: number): Reader =>
  (view, size) => {
    const record = readBody(type, view, size, least);
    if (record) use(record);
  };
