import type { Component } from '../engine';

// What lets players speak to each other. Tables and talks do without it where it is not bound.

/** Lies over the screen while a speak button is held, and tells when to record. */
export interface SpeakOverlay extends Component {
  SetTargetSrc(owner: Component): void;
  /** A friend's talk has rules of its own. */
  SetTargetSender(button: Component, source?: 'UserChatLayer'): void;
  OnEventStart(finger: unknown): void;
  OnEventMove(finger: unknown): void;
  OnEventCancel(finger: unknown): void;
  OnEventEnd(finger: unknown): void;
}

/** Records voice clips, and plays them by their address. */
export interface VoiceClips {
  startRecord(source: Component): void;
  stopRecord(): void;
  cancelRecord(): void;
  playRecordByUrl(url: string): void;
  addRecordSec(url: string, seconds: number): void;
}

export const RECORDINFOMESSAGE = 'RECORDINFOMESSAGE';
export const RECORDERRORMESSAGE = 'RECORDERRORMESSAGE';

/** The own clip has been stored, or could not be; `src` is who recorded it. */
export interface ClipStored {
  url: string;
  sec: number;
  src: object;
}
export interface ClipFailed {
  message: string;
  src: object;
}

/** Records as long as the button is held. */
export function holdToSpeak(
  button: Component,
  overlay: SpeakOverlay,
  owner: Component,
  source?: 'UserChatLayer',
): void {
  const { node } = button;
  node.on('touchstart', overlay.OnEventStart, overlay);
  node.on('touchmove', overlay.OnEventMove, overlay);
  node.on('touchcancel', overlay.OnEventCancel, overlay);
  node.on('touchend', overlay.OnEventEnd, overlay);
  overlay.SetTargetSrc(owner);
  overlay.SetTargetSender(button, source);
}
