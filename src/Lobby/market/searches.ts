/** Where an order is searched for: in the player's own trades, or in the offers. */
export const FIND_TYPE_HIS = 1;
export const FIND_TYPE_PURCH = 2;
