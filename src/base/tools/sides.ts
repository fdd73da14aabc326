const SIDES = 4;
const OWN = 2;

/** The side of a table, of four, on which a chair is shown. With three players one side stays empty. */
export const sideOfChair = (chair: number, ownChair: number) =>
  (((chair + SIDES - ownChair) % SIDES) + OWN) % SIDES;
