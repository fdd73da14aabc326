const SIDES = 4;
const OWN = 2;

/** On which of a table's four sides a chair is shown. Chairs keep their distance: with three players one side stays empty. */
export const viewOfChair = (chair: number, ownChair: number) =>
  (((chair + SIDES - ownChair) % SIDES) + OWN) % SIDES;
