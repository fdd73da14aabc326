/** What happens during a check for new files, or while they are fetched. */
export type UpdateNews =
  | 'no manifest'
  | 'manifest not loaded'
  | 'manifest unreadable'
  | 'up to date'
  | 'new version'
  | 'progress'
  | 'finished'
  | 'failed'
  | 'file failed'
  | 'unpacking failed';

export interface UpdateEvent {
  code: UpdateNews;
  /** Parts of the bytes and of the files that have come, 0 to 1; no numbers before anything has. */
  bytes?: number;
  files?: number;
  filesDone?: number;
  filesInAll?: number;
}

export interface UpdateOptions {
  /** Folder for the new files. */
  storage: string;
  /** Above 0 when the first version is the newer one. */
  compare(one: string, other: string): number;
  /** A file that is not what the manifest lists is thrown away and counts as failed. */
  isSound(file: { digest: string; listed: string }): boolean;
  /** Files fetched at a time. */
  tasks: number;
}

/** Compares the app's files with those on the server, and fetches what has changed. */
export interface UpdateManager {
  /** Called with the news of a running check or update. */
  listener: ((event: UpdateEvent) => void) | null;
  hasManifest(): boolean;
  loadManifest(address: string): void;
  /** Folders that the loaded manifest adds to the search paths. */
  searchPaths(): string[];
  check(): void;
  update(): void;
  updateFailedFiles(): void;
}

/** The part of an app that can renew its own files. */
export interface UpdateHost {
  createManager(options: UpdateOptions): UpdateManager;
  /** Where files are looked for, the first folder first. */
  searchPaths: string[];
  restart(): void;
}
