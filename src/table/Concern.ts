import type { Reader, SceneConcern } from '../base/frame/Concern';
import type { WireRecord } from '../base/record';
import { leastSize, type RecordType, readBody } from '../base/socket/bodies';

/**
 * A part of a table that handles one subject, with all events that belong to it. Its functions are called on
 * the part.
 */
export interface Concern extends SceneConcern {
  /** Messages of the game itself, by sub id. */
  readonly plays?: SceneConcern['reads'];
  /** Called when the scene's nodes exist. */
  load?(): void;
  /** Called when the scene has attached itself to the room session. */
  enter?(): void;
  /** Called when the scene ends. */
  leave?(): void;
  /** Shows the buttons for what the player can do now. */
  refresh?(): void;
  /** Clears the part for a new hand. */
  clear?(): void;
  /** Removes what belongs to the present turn, which the server tells anew after a lost line. */
  forgetTurn?(): void;
}

/**
 * Makes a handler that reads a record and hands it on. It ignores a body that is too short: below `least`, or without
 * something that stands before the record's last list.
 */
export const reader =
  <R extends WireRecord>(type: RecordType<R>, use: (record: R) => void, least?: number): Reader =>
  (view, size) => {
    const record = readBody(type, view, size, least ?? (size < type.fieldSize ? leastSize(type) : 0));
    if (record) use(record);
  };
