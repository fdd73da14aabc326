/** Gold that the shop gives for one diamond. */
export const GOLD_FOR_DIAMOND = 5000;
