import { USER_RIGHT_ROBOT } from '../../src/base/lobbyEnums';

/** What a user owns. None of it can fall below nothing. */
export interface Holdings {
  gold: number;
  bankGold: number;
  diamonds: number;
  gifts: number;
  tickets: number;
}

export interface User extends Holdings {
  readonly id: number;
  readonly account: string;
  /** MD5 of the password: what every connection shows to say who it is. Empty for those who never log on. */
  digest: string;
  nickname: string;
  gender: number;
  face: number;
  rights: number;
  experience: number;
  /** Level of membership. */
  pay: number;
  /** Where they live, if they say so. */
  city?: string;
  signature?: string;
  phone: string;
  wins: number;
  losses: number;
  draws: number;
  /** Gold, less what was lost. */
  wonThisWeek: number;
  hasWeeksAward: boolean;
  readonly daily: Daily;
  readonly referral: Referral;
  /** Number of the last exchange of diamonds. */
  lastExchange: string;
}

/** Takes a free chair, or is company. */
export const isBot = ({ rights }: User) => (rights & USER_RIGHT_ROBOT) !== 0;

/** What is given once a day, or a few times: the day numbers when it was taken last. */
export interface Daily {
  signedOn: number;
  signedInARow: number;
  sharedOn: number;
  relievedOn: number;
  reliefs: number;
  /** Other games that were rewarded. */
  triedGames: number[];
}

/** Whom a user has brought, and what that has earned. */
export interface Referral {
  /** Who brought this user; 0 for nobody. */
  introducer: number;
  /** Ids of those who came. */
  brought: number[];
  /** Those of them who have played enough. */
  settled: number[];
  waiting: { gold: number; diamonds: number };
  taken: { gold: number; diamonds: number };
}
