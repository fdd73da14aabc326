/** Ends a recording, or its way to the others; the player reads why. */
export class VoiceFailure extends Error {}

/** Brings a recorded clip to an address and gives the name that it has there; null when somebody else has told why not. */
export type Delivery = (address: string) => Promise<string | null>;

/** How a platform records: one clip at a time. */
export interface Recorder {
  /** `fail` may be called as long as the recording runs. */
  start(name: string, fail: (reason: VoiceFailure) => void): void;
  /** Gives the way to deliver what was said; null when nobody has been heard yet. */
  stop(name: string): Promise<Delivery | null>;
  cancel(name: string): void;
}
