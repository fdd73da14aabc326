/** Gold that the shop gives for one diamond. */
export const GOLD_FOR_DIAMOND = 5000;
/** Gold that a new nickname costs, and that a bound phone brings. */
export const RENAMING = 1000;
export const PHONE_REWARD = 3000;
