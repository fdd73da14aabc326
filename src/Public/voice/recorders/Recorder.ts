/** Thrown when a clip cannot be recorded or stored; the player reads the message. */
export class VoiceFailure extends Error {}

/**
 * Stores a recorded clip at an address and returns its name there; null when the failure was told elsewhere.
 */
export type Delivery = (address: string) => Promise<string | null>;

/** How a platform records: one clip at a time. */
export interface Recorder {
  /** Starts a recording. `fail` may be called as long as it runs. */
  start(name: string, fail: (reason: VoiceFailure) => void): void;
  /** Ends the recording and returns how to store the clip; null when the microphone was not open yet. */
  stop(name: string): Promise<Delivery | null>;
  cancel(name: string): void;
}
