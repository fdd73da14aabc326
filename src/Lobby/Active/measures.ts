/** Room for the titles, left of an activity's picture. */
export const rail = 230;
/** The jade around the picture. */
export const frame = 9;
