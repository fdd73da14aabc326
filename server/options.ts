import { settings } from '../src/base/settings';
import { type Clock, realClock } from './clock';
import { games } from './games';
import type { GameKind } from './games/TableGame';

/** Clients up to this version show the shop, the safe box and the activities. */
export const BUSINESS_VERSION = 323;

/** Settings that a developer or a test can change. */
export interface ServerOptions {
  /** Password of the accounts test01 to test05. */
  testPassword: string;
  games: GameKind[];
  /** Seconds until bots take the free chairs. */
  botsAfter: number;
  /**
   * Without daily gifts every user counts as signed in for today, so that no panel opens by itself in the
   * lobby.
   */
  hasDailyGifts: boolean;
  /**
   * Versions that clients compare with their own. They refuse to log on below `oldest`, and by default also
   * below `newest`.
   */
  versions?: { newest: number; oldest: number };
  /** The key that signs the web requests of an edition. */
  signingKey(edition: string): string | undefined;
  /** Writes the JSON of the gate's answers. Clients also take that of other servers. */
  write(content: object): string;
  clock: Clock;
  random(): number;
  /** Shows the person at the console accounts and phone codes. */
  tell(text: string): void;
  /** Reports a fault of the server itself, which goes on. */
  onFault(fault: unknown): void;
}

export const defaults: ServerOptions = {
  testPassword: '123456',
  games,
  botsAfter: 5,
  hasDailyGifts: true,
  signingKey: (edition) => settings.editions[edition]?.signingKey,
  write: (content) => JSON.stringify(content),
  clock: realClock,
  random: Math.random,
  tell: console.info,
  onFault: console.error,
};
