// Numbers of the friend service, which client and server share.

/** Relation of another player to the user. */
export const FRIEND = 0;
/** The user has sent a friend request, which is not answered yet. */
export const ASKED = 1;
/** The other player has sent the user a friend request. */
export const ASKS = 2;

/** The answer to a request. */
export const AGREED = 1;
export const REFUSED = 0;

/** Joins or leaves the group of players who typed the same four digits. */
export const COME = 1;
export const LEAVE = 0;

/** Judgements of a player. */
export const OP_DISLIKE = 0;
export const OP_LIKE = 1;
