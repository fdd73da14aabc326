/** A talk lies beside the list of friends, at the right of the panel's page. */
export const talkSize = [472, 528] as const;
