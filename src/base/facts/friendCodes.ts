// What client and server agree on where friends are concerned.

/** How somebody stands to the user. */
export const FRIEND = 0;
/** The user has asked them, and waits for the answer. */
export const ASKED = 1;
/** They have asked the user. */
export const ASKS = 2;

/** The answer to a request. */
export const AGREED = 1;
export const REFUSED = 0;

/** Joins or leaves the group of those who typed the same four digits. */
export const COME = 1;
export const LEAVE = 0;

/** Judgements of a player. */
export const OP_DISLIKE = 0;
export const OP_LIKE = 1;
