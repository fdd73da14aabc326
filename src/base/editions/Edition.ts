import type { PlatformName } from '../../platform/profile';

type ByKind = Record<number, string>;

/** A regional edition: its name, versions, games and texts. Games are listed by their kinds. */
export interface Edition {
  /** Short name in web requests, file paths and package names. */
  code: string;
  product: string;
  /** App store that the build is for; 0 for none in particular. */
  market: number;
  versions: Record<PlatformName, { number: number; suffix: string }>;
  pushPort: number;
  dialect: string;
  province: string;
  city: string;

  /** The games of the lobby, in the order that a player can change. */
  lobby: readonly number[];
  /** Games without a tile in the lobby or a friend room: a button of their own opens them. */
  besides: readonly number[];
  /** The games of friend rooms and those of matches. Players see them from the last to the first. */
  choice: readonly number[];
  matches: readonly number[];
  replays: readonly number[];
  /** Games whose friend tables have no voice messages. */
  silent: readonly number[];
  /**
   * By the first digit of a friend room's number, its game; 0 is a digit without a game. Of a game that stands twice,
   * the practice server's rooms have the last digit.
   */
  roomDigits: readonly number[];
  /** Games that the mini game has at its start; it loads the others' scripts before their scene. */
  atOnce: readonly number[];

  /** What the edition calls its games where that differs from `games.ts`. */
  names: ByKind;
  /** The same in the list of played rounds and in profiles. With an empty name a game goes by its common one there. */
  recordNames: ByKind;
  profileNames: ByKind;
  /** The quick phrases of most games, and of the others. */
  phrases: string[];
  otherPhrases: Record<number, string[]>;

  shareTexts: string[];
  /** Keys of the pictures for messenger cards: game kinds, and 0 to 2 for the general ones. */
  sharePictures: number[];
}

/** Makes an edition. The compiler finds a game of friend rooms that has no digit. */
export const edition = <const Digits extends readonly number[]>(
  parts: Edition & { choice: readonly Digits[number][]; roomDigits: Digits },
): Edition => parts;
