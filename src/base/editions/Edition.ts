import type { PlatformName } from '../../platform/profile';

type ByKind = Record<number, string>;

/** A regional edition: its name, versions, games and texts. Games are listed by their kind ids. */
export interface Edition {
  /** Short name in web requests, file paths and package names. */
  code: string;
  product: string;
  /** App store that the build is for; 0 for none in particular. */
  market: number;
  versions: Record<PlatformName, { number: number; suffix: string }>;
  pushPort: number;
  /** Order of the games in the lobby. */
  lobby: number[];
  replays: number[];
  dialect: string;
  province: string;
  city: string;

  /** The games of the selection, in its order, with their names there. */
  choice: [kind: number, name: string][];
  matches: [kind: number, name: string][];
  /** Short names in the list of played rounds, and in profiles. */
  recordNames: ByKind;
  profileNames: ByKind;
  /** Games whose friend tables have no voice messages. */
  silent: ByKind;
  scenes: ByKind;
  /** Script packages that the mini game loads before the scene. */
  scripts: ByKind;
  phrases: Record<number, string[]>;

  shareTexts: string[];
  /** Keys of the pictures for messenger cards: game kinds, and 0 to 2 for the general ones. */
  sharePictures: number[];
}
