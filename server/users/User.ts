import { USER_RIGHT_ROBOT } from '../../src/base/facts/lobbyEnums';

/** What a user owns. No amount can fall below 0. */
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
  /** MD5 of the password, which clients send on each connection. Empty for bots, who never log on. */
  digest: string;
  nickname: string;
  gender: number;
  face: number;
  rights: number;
  experience: number;
  /** Level of membership. */
  pay: number;
  /** The user's city, if known. */
  city?: string;
  signature?: string;
  phone: string;
  wins: number;
  losses: number;
  draws: number;
  /** Gold with which each week's winnings begin: bots in the rankings don't play for it. */
  readonly weeklyGift: number;
  readonly week: Week;
  readonly daily: Daily;
  readonly referral: Referral;
}

/** Whether the user is a bot, at a table or among the friends. */
export const isBot = ({ rights }: User) => (rights & USER_RIGHT_ROBOT) !== 0;

/** What counts for the week's ranking. */
export interface Week {
  /** Which week it was, counted from 1970. */
  number: number;
  /** Gold won, less what was lost. */
  won: number;
  hasAward: boolean;
}

/** When the user last took each daily gift, as day numbers, and how often. */
export interface Daily {
  signedOn: number;
  signedInARow: number;
  sharedOn: number;
  relievedOn: number;
  reliefs: number;
  /** Recommended games for which the user has been rewarded. */
  triedGames: number[];
}

/** The friends whom a user has brought, and the rewards for them. */
interface Referral {
  /** Id of the user who brought this one; 0 if there is none. */
  introducer: number;
  /** Ids of the friends. */
  brought: number[];
  /** Those of them who have played enough for the second reward. */
  settled: number[];
  waiting: { gold: number; diamonds: number };
  taken: { gold: number; diamonds: number };
}
