import { settings } from '../src/base/settings';
import { type Clock, realClock } from './clock';
import { games } from './games';
import type { GameKind } from './games/TableGame';

/** Clients up to this version show shop, safe box and activities. */
export const BUSINESS_VERSION = 323;

/** What a developer or a test may want otherwise. */
export interface ServerOptions {
  /** Of the accounts test01 to test05. */
  testPassword: string;
  games: GameKind[];
  /** Seconds until bots take the chairs that stay free. */
  botsAfter: number;
  /** Without them everybody has signed in for today already, and no panel opens by itself over the lobby. */
  hasDailyGifts: boolean;
  /** Clients below the oldest version, or by choice below the newest, are refused. */
  versions?: { newest: number; oldest: number };
  /** Signs an edition's web requests. */
  signingKey(edition: string): string | undefined;
  clock: Clock;
  random(): number;
  /** What a person at the console should know: accounts, phone codes. */
  tell(text: string): void;
  /** A mistake of the server's own. It goes on. */
  onFault(fault: unknown): void;
}

export const defaults: ServerOptions = {
  testPassword: '123456',
  games,
  botsAfter: 5,
  hasDailyGifts: true,
  signingKey: (edition) => settings.editions[edition]?.signingKey,
  clock: realClock,
  random: Math.random,
  tell: console.info,
  onFault: console.error,
};
