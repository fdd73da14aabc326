import type { structCallback } from '../platform/structCallback';

/** The callbacks that wait for an answer of the host, by the kind of question. A new one replaces the old. */
export const waiting = {
  dialog: null,
  battery: null,
  payment: null,
  photo: null,
  messenger: null,
  logon: null,
  recording: null,
  upload: null,
  download: null,
} as Record<Question, Holder>;

/** The callbacks of downloads by file name: several may run at once, and the answers name the file. */
export const downloads = new Map<string, Holder>();

export type Question =
  'dialog' | 'battery' | 'payment' | 'photo' | 'messenger' | 'logon' | 'recording' | 'upload' | 'download';
export type Holder = structCallback | null;

/** The callbacks of each open socket, by its number. */
export const socketHolders = new Map<number, structCallback>();

/** Where the host's package lies, as it says itself, and the edition's mini program. */
export const appPackage = { path: '', miniProgramId: '' };
