/** Where an order is looked for: among the player's own trades, or among what is on offer. */
export const FIND_TYPE_HIS = 1;
export const FIND_TYPE_PURCH = 2;
